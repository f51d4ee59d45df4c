import type { TimeScale } from '../../common/components/charts/timeScales';
import { rounded } from '../../ground/rounded';

/** By how much a sum is divided, however many days the chart shows. */
const DIVISORS: Record<TimeScale, number> = { day: 1, week: 8, month: 31 };

/** Calories are told to two decimals, all else in whole numbers. */
export function averageOf(values: readonly { value: number }[], timeScale: TimeScale, type?: string) {
  const average = values.reduce((sum, { value }) => sum + value, 0) / DIVISORS[timeScale];
  return rounded(average, type === 'CALORIE' ? 2 : 0);
}
