import { rangeHint } from '../../../health_data/readings/rangeHint';
import { TERM_REF } from './bloodPressure';

const boundsOf = (termId: string) => (termId === TERM_REF.HeartRate ? ([30, 250] as const) : ([30, 300] as const));

/** What a field keeps of the typed text, and what is wrong with it. */
export function checkValue(termId: string, typed: string) {
  const text = typed.replace(/\D/g, '');
  return { text, hint: rangeHint(text, boundsOf(termId)) };
}
