import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { UnScaleText } from '../text/UnScaleText';
import { useTheme } from '../theme';
import { anyColor } from '../theme/anyColor';
import type { ChartSeries, RangeLevel, TimeScaleChartProps } from './chartTypes';
import { timeTicks } from './chartWindow';
import { drawPoints, RADIUS, SMALL_RADIUS, TINY_RADIUS, type ChartPoint } from './drawPoints';
import { PLOT, type valueAxis } from './valueAxis';

type ChartPointsProps<Datum> = Omit<TimeScaleChartProps<Datum>, 'width' | 'timeScale'> &
  Required<Pick<TimeScaleChartProps<Datum>, 'width' | 'timeScale'>> & {
    start: number;
    end: number;
    xOf: (time: number) => number;
    yOf: ReturnType<typeof valueAxis>;
    picked: Datum | null;
  };

/** The window with one more to each side, so that there is something to see while the content moves. */
export function ChartPoints<Datum>({ start, end, width, xOf, yOf, picked, ...props }: ChartPointsProps<Datum>) {
  const theme = useTheme();
  const { data, timeGetter, chartType, series, tintColor = 'main', gridColor = 'gray15', labelColor = 'gray50' } = props;
  const span = end - start;
  const drawn = around(data, timeGetter, start - span, end + span);

  function styleOf(datum: Datum, one: ChartSeries<Datum>, value: unknown) {
    const asked = (chartType ? value : datum) as never;
    const { pointColor, rangeLevel = 'normal' } = props;
    const color = typeof pointColor === 'function' ? pointColor(asked, one) : pointColor;
    const { stroke = tintColor, fill = typeof color === 'string' ? color : 'white' } =
      typeof color === 'string' ? { stroke: color } : (color ?? {});
    const level: RangeLevel = typeof rangeLevel === 'function' ? rangeLevel(asked, one) : rangeLevel;
    return { stroke: anyColor(theme, stroke), fill: anyColor(theme, fill), level };
  }

  // The edges of the window would cut a label that stands close to them.
  const isCut = (beyond: number) => Math.abs(beyond - PLOT.edge) < LABEL_WIDTH / 2;
  const ticks = timeTicks(props.timeScale, start - span, end + span).filter(
    ({ time }) => !isCut(xOf(start) - xOf(time)) && !isCut(xOf(time) - xOf(end)),
  );

  const shown = drawn.map(timeGetter).filter((time) => time >= start && time < end);
  // Early in the day, its points fill but the beginning of the window, and stand just as close there.
  const share = shown.length < FEW ? 1 : (shown.at(-1)! - shown[0]!) / span;
  const usualRadius = shown.length > MANY * share || props.timeScale === 'month' ? SMALL_RADIUS : RADIUS;
  const radius = shown.length > CROWD * share ? TINY_RADIUS : usualRadius;
  const lines = series.map((one) => {
    const points = drawn.flatMap((datum): ChartPoint[] => {
      const value = one.valueGetter(datum);
      const y = yOf(value);
      if (y === undefined) return [];
      return [{ x: xOf(timeGetter(datum)), y, isSelected: datum === picked, ...styleOf(datum, one, value) }];
    });
    return drawPoints(points, anyColor(theme, chartType ? gridColor : tintColor), radius);
  });

  return (
    <View style={[styles.layer, { left: -width, width: 3 * width }]}>
      <Drawing viewBox={`${-width} 0 ${3 * width} ${PLOT.height}`} body={pickedLine() + lines.join('')} />
      {ticks.map(({ time, label }) => (
        <UnScaleText
          key={time}
          style={[styles.tick, { left: width + xOf(time) - TICK_WIDTH / 2, color: anyColor(theme, labelColor) }]}
        >
          {label}
        </UnScaleText>
      ))}
    </View>
  );

  function pickedLine() {
    if (!picked) return '';
    const { selectedLineColor } = props;
    const asked = (chartType ? series[0]?.valueGetter(picked) : picked) as never;
    const color = typeof selectedLineColor === 'function' ? selectedLineColor(asked) : selectedLineColor;
    const x = xOf(timeGetter(picked));
    return `<path d="M${x} 0V${PLOT.height - PLOT.bottom + 4}" stroke="${anyColor(theme, color ?? tintColor)}" stroke-width="1.5"/>`;
  }
}

/** The data of that time, with one neighbour to each side, to which the line leads. */
function around<Datum>(data: readonly Datum[], timeGetter: (datum: Datum) => number, from: number, to: number) {
  const first = data.findIndex((datum) => timeGetter(datum) >= from);
  if (first < 0) return [];
  const after = data.findIndex((datum) => timeGetter(datum) > to);
  return data.slice(Math.max(first - 1, 0), after < 0 ? undefined : after + 1);
}

/** So few points say nothing about how close they stand. */
const FEW = 10;
/** More points than this across a window stand close, and overlap whatever their size. */
const MANY = 40;
const CROWD = 120;
/** Room for a label, and what it takes of it. */
const TICK_WIDTH = 48;
const LABEL_WIDTH = 32;

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, height: PLOT.height },
  tick: { position: 'absolute', bottom: 4, width: TICK_WIDTH, fontSize: 11, textAlign: 'center' },
});
