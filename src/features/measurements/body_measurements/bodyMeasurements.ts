import type { ResultEntry } from '../../../health_data/result_data/ResultDataDocument';

/** The values of a measurement, in the order in which a document holds them. */
const UNITS = { BodyHeight: 'cm', Weight: 'kg', BMI: '' };

export type BodyTermId = keyof typeof UNITS;

/** What a field keeps of the typed text once it is left: nobody weighs nothing. */
export const leftAt = (text: string) => (text && Number(text) === 0 ? '1' : text);

const isNumber = (text: string) => /^\d+(\.\d*)?$/.test(text.trim());

/** Empty unless there are two numbers. */
export function bmiOf(height: string, weight: string) {
  if (!isNumber(height) || !isNumber(weight)) return '';
  return (Number(leftAt(weight)) / (Number(leftAt(height)) / 100) ** 2).toFixed(1);
}

/** Null as long as they cannot be saved. */
export function entriesOf(height: string, weight: string): ResultEntry[] | null {
  const BMI = bmiOf(height, weight);
  if (!BMI) return null;
  const values = { BodyHeight: leftAt(height), Weight: leftAt(weight), BMI };
  return Object.entries(values).map(([id, value]) => ({
    term_ref: `lab_tests:${id}`,
    value,
    unit: UNITS[id as BodyTermId],
  }));
}
