import { TERM_REF } from './bloodPressure';

const bounds = (termId: string) => (termId === TERM_REF.HeartRate ? [30, 250] : [30, 300]) as [number, number];

/** What a field keeps of the typed text, and what is wrong with it. */
export function checkValue(termId: string, typed: string) {
  const text = typed.replace(/\D/g, '');
  const [low, high] = bounds(termId);
  if (text && Number(text) > high) return { text, hint: '高于合理范围' };
  return { text, hint: text && Number(text) < low ? '低于合理范围' : '' };
}
