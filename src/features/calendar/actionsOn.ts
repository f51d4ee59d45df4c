import type { LoadState } from '../../ground/Loadable';
import type { ActionTerm } from './ActionTerm';
import type { CalendarActions } from './CalendarActions';
import { actionsByNow, type UserAction } from './calendarDays';

/** Something to read, which stands in no list of things to do. */
const SHORT_READ = '科普小知识';

export interface ActionWithTerm {
  action: UserAction;
  term: ActionTerm;
}

interface DayActions {
  state: LoadState;
  actions: readonly ActionWithTerm[];
}

/** What people see of a day: its actions with their terms, without which nobody knows what they are about. */
export function actionsOn({ days, growth, actionTerms }: CalendarActions, date: string): DayActions {
  const day = days.find((day) => day.date === date);
  if (!day?.actions.length) return { state: day ? 'loaded' : growth.progress, actions: [] };
  if (!actionTerms) return { state: 'loading', actions: [] };
  const actions = actionsByNow(day).flatMap((action) => {
    const term = actionTerms[action.type];
    return term && term.subtitle !== SHORT_READ ? [{ action, term }] : [];
  });
  return { state: 'loaded', actions };
}
