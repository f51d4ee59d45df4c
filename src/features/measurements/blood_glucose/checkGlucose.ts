import { rangeHint } from '../../../health_data/readings/rangeHint';

const BOUNDS = [0, 40] as const;

/** The typed value, and what is wrong with it. */
export const checkGlucose = (text: string) => ({ text, hint: rangeHint(text, BOUNDS) });

export const canBeSaved = ({ text, hint }: ReturnType<typeof checkGlucose>) => !hint && Number.isFinite(parseFloat(text));
