/*
 * Draws an action that a single press completes: the press sends the check-in through the visit,
 * and once the visit lists it as done, or when the action is not active, the same button only
 * leaves the screen.
 */
import { checkIn } from '../checkIn';
import { ActionFrame, ControlButton } from '../frame/ActionFrame';
import { actionScreen, type ActionScreenProps } from '../frame/actionScreen';
import { useActionVisit } from '../frame/useActionVisit';

/** An action that one check-in completes. */
function CalendarActionDetailScreen(props: ActionScreenProps) {
  const { action, term, calendarActions } = props;
  const visit = useActionVisit(props);
  const punch = () => visit.change('打卡', () => checkIn(calendarActions, action, term.actions?.actionInfo));
  // `visit.done` closes the action as soon as the check-in is listed there, even while
  // `action.state` still says active.
  const isOpen = action.state === 'active' && !visit.done.includes('打卡');
  const title = isOpen ? '打卡' : action.state === 'planned' ? '未开始' : '已完成';
  return (
    <ActionFrame
      {...props}
      visit={visit}
      controls={<ControlButton type={action.type} title={title} onPress={isOpen ? () => void punch() : visit.leave} />}
    />
  );
}

export default actionScreen(CalendarActionDetailScreen);
