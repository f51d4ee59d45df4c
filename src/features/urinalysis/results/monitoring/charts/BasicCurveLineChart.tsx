/*
 * Reads the series as lists of points, scales them by the entry's own x range and the shared value
 * axis, and draws each as a curve inside the plot frame. Legend, curves and spoken name all go by
 * the index of a series, so that index must stay the same throughout.
 */
import { scaleLinear } from 'd3-scale';
import { curveMonotoneX, line } from 'd3-shape';

import { listOf, number, recordOf, type Read } from '../../../../../ground/readers';
import { chartName, labelsIn, numbersIn, seriesIn, textsIn, type ChartEntry } from './chartEntry';
import { ChartView, NoChartData } from './ChartView';
import { Legend } from './Legend';
import { gridLines, PlotFrame } from './PlotFrame';
import { valueAxisOf } from './valueAxis';

/**
 * The length of this list is also the limit on how many series are drawn.
 */
const COLORS = ['rgb(75,195,187)', 'rgb(221,200,175)', 'rgb(250,191,90)', 'rgb(250,101,75)'];
const LABEL_INSET = 20;

const readPoints = listOf(recordOf({ x: number, y: number }, {}));
type Points = Read<typeof readPoints>;

/** Up to four smooth lines. */
export function BasicCurveLineChart({ data }: { data: ChartEntry }) {
  const axis = valueAxisOf(data);
  const range = numbersIn(data.range, 'xMin', 'xMax');
  // A series that cannot be read becomes an empty one and is not dropped, since the later series
  // would otherwise take the wrong colour and name.
  const series = seriesIn(data.data)
    .slice(0, COLORS.length)
    .map((points) => readPoints(points) ?? []);
  if (!axis || !range || !series.some((points) => points.length)) return <NoChartData />;

  const legends = textsIn(data.legends);
  const labels = labelsIn(data);
  return (
    <ChartView
      name={chartName(
        data,
        legends,
        series.map((points) => points.map(({ y }) => y)),
      )}
    >
      <Legend texts={legends} colors={COLORS} justifyContent="space-around" />
      <PlotFrame
        axis={axis}
        labels={labels}
        labelAt={(index, width) => {
          // Labels spread evenly between the insets: of five labels in a plot 320 wide, the second
          // stands at 20 + 0.25 * 280 = 90. A single label goes to the middle, which also avoids a
          // division by zero.
          const share = labels.length > 1 ? index / (labels.length - 1) : 0.5;
          return LABEL_INSET + share * (width - 2 * LABEL_INSET);
        }}
        draw={(width) => {
          // The range maps to 8 units inside either edge, which leaves room for round line ends
          // and single dots. The scale does not clamp, so a point outside the range lands outside
          // these insets.
          const xOf = scaleLinear([range.xMin, range.xMax], [8, width - 8]);
          const curves = series.map((points, index) => curve(points, xOf, axis.yOf, COLORS[index]!));
          return curves.join('') + gridLines(axis, width);
        }}
      />
    </ChartView>
  );
}

type Scale = (value: number) => number;

function curve(points: Points, xOf: Scale, yOf: Scale, color: string) {
  const [first] = points;
  // One point alone makes no line.
  if (first && points.length === 1) return `<circle cx="${xOf(first.x)}" cy="${yOf(first.y)}" r="2.5" fill="${color}"/>`;
  const path = line<Points[number]>(
    ({ x }) => xOf(x),
    ({ y }) => yOf(y),
  ).curve(curveMonotoneX)(points);
  // An empty series yields no path and therefore adds nothing to the drawing.
  return path ? `<path d="${path}" fill="none" stroke="${color}" stroke-width="1.5" stroke-linecap="round"/>` : '';
}
