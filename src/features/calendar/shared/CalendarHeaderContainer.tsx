import { Scene } from '../../../common/img/Scene';
import { actionDrawings } from './actionDrawings';
import { calendarLookOf } from './actionLooks';

/** The picture at the head of an action's screen. */
const CalendarHeaderContainer = ({ id, width = 248 }: { id: string; width?: number }) => (
  <Scene {...actionDrawings[calendarLookOf(id).actionBgImg]} width={width} />
);

export default CalendarHeaderContainer;
