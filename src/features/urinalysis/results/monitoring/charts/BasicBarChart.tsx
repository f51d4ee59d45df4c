/*
 * Reads two sets of series, paints the full bars first and the filled ones over them in the same
 * bands, so that the grey shows only where the filling ends. The value axis gives the heights, and
 * the plot's measured width gives the bands.
 */
import { scaleBand } from 'd3-scale';

import { number } from '../../../../../ground/readers';
import { chartName, labelsIn, seriesIn, textsIn, type ChartEntry } from './chartEntry';
import { ChartView, NoChartData } from './ChartView';
import { Legend } from './Legend';
import { gridLines, PlotFrame } from './PlotFrame';
import { valueAxisOf } from './valueAxis';

const FULL = 'rgb(221,221,221)';
const FILLED = 'rgb(250,191,90)';

/** The share of a band that stays free between two bars. */
const GAP = 0.55;

/** Grey bars with round ends, each filled as far as something was reached. */
export function BasicBarChart({ data }: { data: ChartEntry }) {
  const axis = valueAxisOf(data);
  const full = seriesIn(data.fullData).map((values) => values.map(number));
  const filled = seriesIn(data.fillData).map((values) => values.map(number));
  // The longest full series sets the number of bands; filled values beyond it are cut off. The
  // leading 0 keeps the maximum at 0 when there are no series.
  const count = Math.max(0, ...full.map((values) => values.length));
  if (!axis || !count) return <NoChartData />;

  const legends = textsIn(data.legends);
  const labels = labelsIn(data);
  const { yOf } = axis;

  function bars(series: typeof full, color: string, width: number) {
    const band = bandsOf(count, width);
    return series.flatMap((values) =>
      values.slice(0, count).map((value = 0, index) => {
        // A bar spans from zero to its value: 5 runs from `yOf(5)` down to `yOf(0)`, and -3 from
        // `yOf(0)` down to `yOf(-3)`. An unreadable value counts as 0 and gets no height.
        const [top, bottom] = [yOf(Math.max(value, 0)), yOf(Math.min(value, 0))];
        const radius = band.bandwidth() / 2;
        return `<rect x="${band(index)}" y="${top}" width="${2 * radius}" height="${bottom - top}" rx="${radius}" fill="${color}"/>`;
      }),
    );
  }

  return (
    <ChartView name={chartName(data, legends, [full.flat(), filled.flat()])}>
      <Legend texts={legends} colors={[FULL, FILLED]} justifyContent="flex-end" />
      <PlotFrame
        axis={axis}
        labels={labels}
        labelAt={(index, width) => {
          // In a plot 300 wide, four labels share the 260 between the margins. Each step is 65 and
          // each band 29.25, so the first label has its middle at 52.5.
          const band = bandsOf(labels.length, width);
          return band(index)! + band.bandwidth() / 2;
        }}
        draw={(width) => [gridLines(axis, width), ...bars(full, FULL, width), ...bars(filled, FILLED, width)].join('')}
      />
    </ChartView>
  );
}

/** Bars and labels share their bands, so that each label stands below its bar. */
const bandsOf = (count: number, width: number) =>
  scaleBand<number>([...Array(count).keys()], [20, Math.max(width - 20, 20)])
    .paddingInner(GAP)
    .paddingOuter(GAP / 2);
