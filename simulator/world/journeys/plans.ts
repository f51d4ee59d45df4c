import { stateOf, type PlannedAction } from '../calendar/Calendar';
import type { Term } from '../calendar/actionTerms';

/** Journeys have kinds of their own for what counts up to a target. */
const kinds: Record<string, string> = { time_progress: 'progress', quantity_progress: 'progress' };

/** A kind of action as journeys describe it. */
export function detailOf(term: Term) {
  const { active } = term.actions ?? {};
  const describe = (type = '') => ({ ...active, type: kinds[type] ?? type });
  const amounts = active?.content_btn?.items.flatMap((item) => ('input' in item ? [item.input] : []));
  return {
    ...term,
    scale: active?.type === 'time_progress' ? 'time' : 'quantity',
    ...(amounts?.length && { input_range: amounts }),
    tips: [term.subtitle],
    actions: { active: describe(active?.type), done: describe(active?.type) },
  };
}

export const planDayOf = (date: string, actions: readonly PlannedAction[]) => ({
  date,
  actions: actions
    .filter((action) => action.date === date)
    .map((action) => ({ ...action, state: stateOf(action), button_text: '开始' })),
});
