import { Scene } from '../../../common/img/Scene';
import { actionDrawings } from './looks/actionDrawings';
import { calendarLookOf } from './looks/actionLooks';

/** The picture at the head of an action's screen. */
const CalendarHeaderContainer = ({ id }: { id: string }) => (
  <Scene {...actionDrawings[calendarLookOf(id).actionBgImg]} width={248} />
);

export default CalendarHeaderContainer;
