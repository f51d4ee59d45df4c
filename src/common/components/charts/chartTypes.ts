import type { TimeRangeControlProps } from '../controls/TimeRangeControl';
import type { TimeScale } from './timeScales';

export type RangeLevel = 'low' | 'normal' | 'high';
export type PointColor = string | { stroke?: string; fill?: string };
export type ChartLabel = number | string | { value: number | string; color?: string };

export interface ChartSeries<Datum> {
  valueGetter: (datum: Datum) => unknown;
  termId?: string | readonly string[];
}

/** A datum among those of one place of the chart. */
export interface WrappedDatum<Datum> {
  d: Datum;
  /** At the time of the pick it was the one chosen elsewhere. */
  isListSelected: boolean;
}

export interface TimeScaleChartProps<Datum> {
  /**
   * Charts of an index and of values from elsewhere: one place is a day (an hour on the scale of a day), colours
   * depend on the value, and what is picked is dropped when it leaves the window.
   */
  chartType?: 'INDEX' | 'EXTERNAL';
  /** Numbers, or the words of `valueRange` in their order. */
  scale?: 'Qn' | 'Ord' | '';
  /** Oldest first. */
  data: readonly Datum[];
  /** Unix seconds. */
  timeGetter: (datum: Datum) => number;
  series: readonly ChartSeries<Datum>[];
  timeScale?: TimeScale;
  valueRange: readonly (number | string)[];
  yLabels?: readonly ChartLabel[];
  yGrids?: readonly ChartLabel[];
  normalRange?: readonly (number | string)[] | null;
  ordValues?: readonly string[] | null;
  /** These two are asked for a value with a `chartType`, otherwise for a datum and its series. */
  pointColor?: PointColor | ((of: never, series: ChartSeries<Datum>) => PointColor | undefined);
  rangeLevel?: RangeLevel | ((of: never, series: ChartSeries<Datum>) => RangeLevel);
  selectedLineColor?: string | ((of: never) => string | undefined);
  tintColor?: string;
  /** Of the lines behind the points, and of the one between those of an index. */
  gridColor?: string;
  /** Of the times below. */
  labelColor?: string;
  /** Picked when the chart first shows: the newest datum unless it is given, none as long as it is null. */
  initialSelected?: Datum | null;
  /** False while the screen shows no picked datum. */
  hasSelected?: boolean;
  /** The time of a datum that was chosen elsewhere, in milliseconds. It is marked in the place of the picked one. */
  listSelectedT?: number | null;
  width?: number;
  scrollEnabled?: boolean;
  closePanResponder?: boolean;
  onScroll?: (report: { timeRangeControlProps: TimeRangeControlProps }) => void;
  /** With all that stands at the same place: for an index that of a day, or of an hour on the scale of a day. */
  onSelect?: (datum: Datum, x: number, place: WrappedDatum<Datum>[]) => void;
  /** The window has reached the oldest datum. */
  onEndReached?: () => void;
  onClear?: () => void;
  /** False once the first datum is picked. */
  changeIsInit?: (isInit: boolean) => void;
}
