/*
 * Draws a legend with a gradient, the names of the lines, and a grid of coloured cells with labels
 * below. Names and lines sit in separate columns and meet only because both use the same line
 * height and spacing. Each cell gets its colour from `getColor`, by the value, the entry's range
 * and the heat colours.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';

import { CaptionText } from '../../../../../common/components/text/typography';
import { UnScaleText } from '../../../../../common/components/text/UnScaleText';
import { number } from '../../../../../ground/readers';
import { chartName, labelsIn, numbersIn, seriesIn, textsIn, type ChartEntry } from './chartEntry';
import { ChartView, NoChartData } from './ChartView';
import { getColor } from './heatColor';

export interface HeatmapChartProps {
  data: ChartEntry;
  /** From low to high. */
  heatColors: readonly [string, string, ...string[]];
  /**
   * Used for the names as well as the lines. With a height of 16 and a space of 16, the third name
   * and the third line both begin at 64.
   */
  lineHeight: number;
  /** Below every line but the last. */
  lineSpace: number;
  /** Between the names of the lines and the grid. */
  marginLeft: number;
  borderStyle?: { width?: number; color?: string };
  /**
   * The height of a cell, 16 when left out. Its width is an equal share of the line.
   */
  pointStyle?: { height?: number };
  /**
   * Added to the cell style, so the labels share the width just as the cells do. With as many
   * labels as values, each stands below its column.
   */
  xAxisStyle?: TextStyle;
  /**
   * The gradient has no content of its own, so its width and height have to come from here.
   */
  legendStyle?: ViewStyle;
}

export function HeatmapChart({ data, heatColors, lineHeight, lineSpace, marginLeft, ...styling }: HeatmapChartProps) {
  const { borderStyle = {}, pointStyle = {}, xAxisStyle, legendStyle } = styling;
  const range = numbersIn(data.range, 'min', 'step');
  // Unreadable values stay in the list as undefined, so that the later ones keep their columns.
  const lines = seriesIn(data.data).map((values) => values.map(number));
  // A step of zero or less cannot divide values into colours, so such a range counts as no data.
  if (!range || range.step <= 0 || !lines.length) return <NoChartData />;

  const names = textsIn(data.yAxis);
  // Both places are always filled, with an empty text where the legend or one of its ends is
  // missing.
  const [least, most] = textsIn([(data.legend as ChartEntry | null)?.min, (data.legend as ChartEntry | null)?.max]);
  const line = { height: lineHeight };
  const cell = { height: pointStyle.height ?? 16, borderWidth: borderStyle.width, borderColor: borderStyle.color };
  return (
    <ChartView name={chartName(data, names, lines)}>
      <View style={styles.chart}>
        <View style={styles.legend}>
          <UnScaleText style={styles.legendText}>{least}</UnScaleText>
          <LinearGradient colors={heatColors} start={[0, 0]} end={[1, 0]} style={legendStyle} />
          <UnScaleText style={styles.legendText}>{most}</UnScaleText>
        </View>
        <View style={[styles.row, { gap: marginLeft }]}>
          <View style={{ gap: lineSpace }}>
            {names.map((name, index) => (
              <CaptionText key={index} fixedScale color="gray" style={{ height: lineHeight, lineHeight }}>
                {name}
              </CaptionText>
            ))}
          </View>
          <View style={styles.grid}>
            <View style={{ gap: lineSpace }}>
              {lines.map((values, index) => (
                <View key={index} style={[styles.row, line]}>
                  {values.map((value, column) => (
                    <View key={column} style={[styles.cell, cell, { backgroundColor: getColor(value, range, heatColors) }]} />
                  ))}
                </View>
              ))}
            </View>
            <View style={[styles.row, styles.columns]}>
              {labelsIn(data).map((label, index) => (
                <UnScaleText key={index} style={[styles.cell, xAxisStyle]}>
                  {label}
                </UnScaleText>
              ))}
            </View>
          </View>
        </View>
      </View>
    </ChartView>
  );
}

const styles = StyleSheet.create({
  chart: { marginVertical: 8, marginHorizontal: 26 },
  legend: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginBottom: 16 },
  legendText: { fontSize: 8, color: 'gray' },
  row: { flexDirection: 'row' },
  grid: { flex: 1 },
  cell: { flex: 1 },
  columns: { marginTop: 8 },
});
