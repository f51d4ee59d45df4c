import { rounded } from '../../../ground/rounded';
import { bodyHint } from '../../../health_data/readings/rangeHint';
import type { ResultEntry } from '../../../health_data/result_data/ResultDataDocument';

/** The values of a measurement, in the order in which a document holds them. */
const UNITS = { BodyHeight: 'cm', Weight: 'kg', BMI: '' };

export type BodyTermId = keyof typeof UNITS;

/** What a field keeps of the typed text once it is left: nobody weighs nothing. */
export const leftAt = (text: string) => (text && Number(text) === 0 ? '1' : text);

const isNumber = (text: string) => /^\d+(\.\d*)?$/.test(text.trim());

/** Empty unless there are two numbers that somebody can have. */
export function bmiOf(height: string, weight: string) {
  if (!isNumber(height) || !isNumber(weight)) return '';
  if (bodyHint('height', height) || bodyHint('weight', weight)) return '';
  return rounded(Number(weight) / (Number(height) / 100) ** 2, 1).toFixed(1);
}

/** Null as long as they cannot be saved. */
export function entriesOf(height: string, weight: string): ResultEntry[] | null {
  const BMI = bmiOf(height, weight);
  if (!BMI) return null;
  return Object.entries({ BodyHeight: height, Weight: weight, BMI }).map(([id, value]) => ({
    term_ref: `lab_tests:${id}`,
    value,
    unit: UNITS[id as BodyTermId],
  }));
}
