/*
 * Joins the band of normal values and the dashed grid lines into one SVG body, then lays the
 * labels over it as text views. Band, lines and labels take their height from the same `yOf`, so a
 * label and a grid line of equal value meet. Labels, and a band with either bound missing, are
 * left out when `yOf` gives no height.
 */
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { UnScaleText } from '../text/UnScaleText';
import { useTheme } from '../theme';
import { anyColor } from '../theme/anyColor';
import type { TimeScaleChartProps } from './chartTypes';
import { labelColor, labelValue, PLOT, type valueAxis } from './valueAxis';

type ChartGroundProps = Pick<TimeScaleChartProps<unknown>, 'yLabels' | 'yGrids' | 'normalRange' | 'gridColor'> & {
  width: number;
  /** Where the plot begins. */
  left: number;
  yOf: ReturnType<typeof valueAxis>;
};

/** What stands still behind the points: the band of normal values, lines, and what they stand for. */
export function ChartGround({ width, left, yOf, yLabels = [], yGrids = [], normalRange, gridColor }: ChartGroundProps) {
  const theme = useTheme();
  const { bigText, colors } = theme;
  const lines = yGrids.map((grid) => {
    const stroke = anyColor(theme, gridColor ?? labelColor(grid) ?? 'lineGray');
    return `<path d="M${left - PLOT.edge} ${yOf(labelValue(grid))}H${width}" stroke="${stroke}" stroke-opacity=".6" stroke-dasharray="3 3"/>`;
  });
  // A range of one entry gives the same height twice, and the band is then 2 high instead of
  // vanishing.
  const [low, high] = [yOf(normalRange?.[0]), yOf(normalRange?.at(-1))];
  // Heights grow downwards in SVG, so the upper bound has the smaller y: with `low` 120 and `high`
  // 80 the band starts at 80 and is 40 high.
  const band =
    low === undefined || high === undefined
      ? ''
      : `<rect x="${left - PLOT.edge}" y="${high}" width="${width}" height="${Math.max(low - high, 2)}" fill="${colors.green}" fill-opacity=".08"/>`;
  return (
    <View style={StyleSheet.absoluteFill}>
      <Drawing viewBox={`0 0 ${width} ${PLOT.height}`} body={band + lines.join('')} />
      {yLabels.map((label) => {
        const y = yOf(labelValue(label));
        if (y === undefined) return null;
        const color = anyColor(theme, labelColor(label) ?? 'gray50');
        // Up to three digits, or one digit with one decimal, have room for the bigger font: "120"
        // and "5.5" do, "12.5" stays at 11.
        const isShort = /^\d{1,3}$|^\d\.\d$/.test(String(labelValue(label)));
        return (
          <UnScaleText
            key={labelValue(label)}
            numberOfLines={1}
            style={[
              styles.label,
              { top: y - LABEL / 2, width: left - PLOT.edge - 4, color, fontSize: bigText && isShort ? 14 : 11 },
            ]}
          >
            {labelValue(label)}
          </UnScaleText>
        );
      })}
    </View>
  );
}

const LABEL = 16;

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    lineHeight: LABEL,
    textAlign: 'right',
    fontVariant: ['tabular-nums'],
  },
});
