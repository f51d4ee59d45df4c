import type { FeedbackCommand } from '../calendar/Feedback';

export interface JourneyChange {
  cmd: 'join_journey' | 'quit_journey' | 'finish_journey';
  journeyId: string;
  /** The first day, as "YYYY-MM-DD". */
  start_date?: string;
  /** What the answers to the questions before a journey have led to. */
  result?: object;
}

interface ActionChange {
  cmd: 'update_action' | 'update_setting';
  actionId?: string;
  /** What was reached by now. Unless given, the action is done with one step. */
  progress?: number;
  result?: object;
  /** Whether it is about the person's actions, which is the default, or about their journeys. */
  type?: 'action' | 'journey';
}

export type JourneyCommand = JourneyChange | ActionChange;

/** How the server wants to hear of it. */
export function feedbackOf(command: JourneyCommand, uid: string): { target: string; content: FeedbackCommand } {
  const { cmd } = command;
  const settings = settingsOf(command);
  return { target: targetOf(command, uid), content: { cmd, ...(hasFields(settings) && { settings }) } };
}

const targetOf = (command: JourneyCommand, uid: string) =>
  'journeyId' in command ? `journey:${command.journeyId}:${uid}` : `${command.type ?? 'action'}:${uid}`;

function settingsOf(command: JourneyCommand) {
  if ('journeyId' in command) {
    const { start_date, result } = command;
    return { ...(start_date && { start_date }), ...result };
  }
  const { actionId, progress = 1, result = {} } = command;
  return actionId ? { [actionId]: { ...(progress && { progress }), ...(hasFields(result) && { result }) } } : {};
}

const hasFields = (record: object) => Object.keys(record).length > 0;
