import { content, fruitAnswers, moodButtons, question } from '../../journeyContents';
import { stateOf, type PlannedAction } from '../calendar/Calendar';
import type { Term } from '../calendar/actionTerms';

/** Journeys have kinds of their own for what counts up to a target. */
const kinds: Record<string, string> = { time_progress: 'progress', quantity_progress: 'progress' };

const ADVICE = 'reason_of_regular_test';

/** What people do in another way on a journey than in the calendar. */
const ownWays: Record<string, object> = {
  emotion_diary: { type: 'choice', buttons: moodButtons },
  VC_supplement: { pick_action: fruitAnswers },
  important_drink_water: { record_id: 'important_drink_water', pick_action: [question] },
  [ADVICE]: { type: 'content' },
};

/** The variants of the advice that are meant for the person. */
const selections = { 'urinalysis-desc': 'poor' };

/** A kind of action as journeys describe it. */
export function detailOf(term: Term) {
  const { active } = term.actions ?? {};
  const descriptor = { ...active, type: kinds[active?.type ?? ''] ?? active?.type, ...ownWays[term.id] };
  const amounts = active?.content_btn?.items.flatMap((item) => ('input' in item ? [item.input] : []));
  return {
    ...term,
    scale: active?.type === 'time_progress' ? 'time' : 'quantity',
    ...(amounts?.length && { input_range: amounts }),
    tips: [term.subtitle],
    ...(term.id === ADVICE && { content }),
    actions: { active: descriptor, done: descriptor },
  };
}

export const planDayOf = (date: string, actions: readonly PlannedAction[]) => ({
  date,
  actions: actions
    .filter((action) => action.date === date)
    .map((action) => ({
      ...action,
      state: stateOf(action),
      button_text: '开始',
      ...(action.type === ADVICE && { desc: { selections } }),
    })),
});
