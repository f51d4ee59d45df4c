import { clock } from '../../ground/clock';
import type { ActionDescriptor } from './ActionTermActions';
import { actionCommands, type CalendarActions } from './CalendarActions';
import type { UserAction } from './calendarDays';

/** What the server wants to know when an action is planned, as its first button says. */
export const createParams = (descriptor: ActionDescriptor | undefined) =>
  descriptor?.content_btn?.items?.[0]?.cmd_settings?.create_params;

/** Tells the server of progress, with the command that the action's first button names. */
export async function checkIn(
  calendarActions: CalendarActions,
  { type, target }: UserAction,
  descriptor: ActionDescriptor | undefined,
  progress = target,
) {
  const name = descriptor?.content_btn?.items?.[0]?.btn_cmd ?? 'update_action_progress';
  // Nobody would ever confirm it.
  if (!actionCommands[name]) throw new Error(`The server names an unknown command: ${name}`);
  const params = createParams(descriptor);
  await calendarActions.getActionCmd(name)(type, { progress, create_params: params && { ...params, start_date: clock.today } });
}
