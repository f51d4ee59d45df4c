import { scaleLinear } from 'd3-scale';

import { numbersIn, tickCount, type ChartEntry } from './chartEntry';

export const PLOT_HEIGHT = 201;
const INSET = 20;

/** Where values stand from the top of the plot, and the round ones that are named; nothing without a range. */
export function valueAxisOf(entry: ChartEntry) {
  const range = numbersIn(entry.range, 'yMin', 'yMax');
  if (!range) return undefined;
  const yOf = scaleLinear([range.yMin, range.yMax], [PLOT_HEIGHT - INSET, INSET]);
  return { yOf, ticks: yOf.ticks(tickCount(entry)) };
}

export type ValueAxis = NonNullable<ReturnType<typeof valueAxisOf>>;
