import type { TimeScale } from '../../common/components/charts/timeScales';

/** By how much a sum is divided, however many days the chart shows. */
const DIVISORS: Record<TimeScale, number> = { day: 1, week: 8, month: 31 };

/** Calories are told to two decimals, all else in whole numbers. */
export function averageOf(values: readonly { value: number }[], timeScale: TimeScale, type?: string) {
  const average = values.reduce((sum, { value }) => sum + value, 0) / DIVISORS[timeScale];
  const precision = type === 'CALORIE' ? 100 : 1;
  return Math.round(average * precision) / precision;
}
