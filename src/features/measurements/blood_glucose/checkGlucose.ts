import { rangeHint } from '../../../health_data/readings/rangeHint';

const BOUNDS = [0, 40] as const;

/** What the field keeps of the typed text, and what is wrong with it. */
export function checkGlucose(typed: string) {
  const text = typed
    .replace(/[^\d.]/g, '')
    .split('.')
    .slice(0, 2)
    .join('.');
  return { text, hint: rangeHint(text, BOUNDS) };
}

/** A lone point is no value. */
export const canBeSaved = ({ text, hint }: ReturnType<typeof checkGlucose>) => !hint && Number.isFinite(parseFloat(text));
