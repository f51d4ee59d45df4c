import { rangeHint } from '../../../health_data/readings/rangeHint';
import { TERM_REF } from './bloodPressure';

const boundsOf = (termId: string) => (termId === TERM_REF.HeartRate ? ([30, 250] as const) : ([30, 300] as const));

/** A typed value, and what is wrong with it. */
export const checkValue = (termId: string, text: string) => ({ text, hint: rangeHint(text, boundsOf(termId)) });
