import { observer } from 'mobx-react-lite';

import type { ChartSeries, RangeLevel, TimeScaleChartProps } from '../../common/components/charts/chartTypes';
import { TimeScaleChart } from '../../common/components/charts/TimeScaleChart';
import { NORMAL, PICKED_LINE } from './chartColors';
import { NiceScale } from './chartScales';

interface ChartedTerm {
  scale: string;
  normalRange?: readonly (number | string)[] | null;
  ordValues?: readonly string[] | null;
}

interface ChartedFact {
  /** Milliseconds. */
  at: number;
  value: unknown;
  recordId?: string;
}

type PassedOn =
  | 'timeScale'
  | 'selectedLineColor'
  | 'gridColor'
  | 'scrollEnabled'
  | 'width'
  | 'closePanResponder'
  | 'onSelect'
  | 'onScroll'
  | 'onEndReached'
  | 'onClear'
  | 'changeIsInit'
  | 'hasSelected'
  | 'listSelectedT';

export interface IndexTimeChartProps<Fact extends ChartedFact> extends Pick<TimeScaleChartProps<Fact>, PassedOn> {
  term: ChartedTerm;
  /** Oldest first. */
  records: readonly Fact[];
  /** Picked at first, as soon as it is there. */
  initialRecordId?: string | null;
  alertColor?: string;
  pointColor?: TimeScaleChartProps<Fact>['pointColor'];
  showNormalRange?: boolean;
  labelColor?: string;
}

/** One index over time, with its normal range. */
export const IndexTimeChart = observer(Chart) as typeof Chart;

function Chart<Fact extends ChartedFact>({
  term,
  records,
  initialRecordId,
  alertColor = 'alert',
  showNormalRange = true,
  labelColor,
  ...props
}: IndexTimeChartProps<Fact>) {
  const axis = axisOf(term, records);
  const level = levelIn(term);
  const series: ChartSeries<Fact>[] = [{ valueGetter: ({ value }) => value }];
  return (
    <TimeScaleChart
      selectedLineColor={PICKED_LINE}
      pointColor={(value: unknown) => (isNormal(term, value) ? NORMAL : alertColor)}
      {...props}
      chartType="INDEX"
      scale={term.scale as 'Qn' | 'Ord'}
      data={records}
      timeGetter={({ at }) => at / 1000}
      series={series}
      valueRange={term.scale === 'Ord' ? axis : [axis[0]!, axis.at(-1)!]}
      labelColor={labelColor}
      yLabels={labelColor ? axis.map((value) => ({ value, color: labelColor })) : axis}
      yGrids={axis}
      normalRange={showNormalRange ? term.normalRange : null}
      ordValues={term.ordValues}
      rangeLevel={level}
      initialSelected={initialRecordId ? (records.find(({ recordId }) => recordId === initialRecordId) ?? null) : undefined}
    />
  );
}

/** The values that the axis names: all words of an ordinal index, or even steps around its numbers and normal range. */
export function axisOf({ scale, normalRange, ordValues }: ChartedTerm, records: readonly ChartedFact[]): (number | string)[] {
  if (scale === 'Ord') return [...(ordValues ?? [])];
  const ends = normalRange?.length ? [normalRange[0], normalRange.at(-1)] : [];
  const numbers = [...ends, ...records.map(({ value }) => value)]
    .filter((value) => value !== null && value !== '')
    .map(Number)
    .filter(Number.isFinite);
  const lowest = numbers.reduce<number | undefined>((low, value) => Math.min(low ?? value, value), undefined);
  const highest = numbers.reduce<number | undefined>((high, value) => Math.max(high ?? value, value), undefined);
  return new NiceScale({ minValue: lowest, maxValue: highest }).ticks;
}

function isNormal({ scale, normalRange }: ChartedTerm, value: unknown) {
  if (!normalRange?.length) return true;
  if (scale === 'Ord') return normalRange.includes(value as string);
  return Number(value) >= Number(normalRange[0]) && Number(value) <= Number(normalRange.at(-1));
}

/** Where a value lies, seen from the normal range. What cannot be compared counts as normal. */
function levelIn({ scale, normalRange, ordValues }: ChartedTerm) {
  const placeOf = (value: unknown) => (scale === 'Ord' ? (ordValues ?? []).indexOf(value as string) : Number(value));
  return (value: unknown): RangeLevel => {
    if (!normalRange?.length || !['Qn', 'Ord'].includes(scale)) return 'normal';
    const place = placeOf(value);
    if (place < placeOf(normalRange[0])) return 'low';
    return place > placeOf(normalRange.at(-1)) ? 'high' : 'normal';
  };
}
