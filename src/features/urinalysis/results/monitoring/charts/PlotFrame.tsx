import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { UnScaleText } from '../../../../../common/components/text/UnScaleText';
import { Drawing } from '../../../../../platform/views/Drawing';
import { PLOT_HEIGHT, type ValueAxis } from './valueAxis';

interface PlotFrameProps {
  axis: ValueAxis;
  /** What stands below the plot, and where its middle is in a plot of this width. */
  labels: readonly string[];
  labelAt: (index: number, width: number) => number;
  /** The SVG of the plot. */
  draw: (width: number) => string;
}

const LABEL_WIDTH = 60;

/** A plot with its values on the left and its positions below. */
export function PlotFrame({ axis: { yOf, ticks }, labels, labelAt, draw }: PlotFrameProps) {
  const [width, setWidth] = useState(0);
  return (
    <View style={styles.frame}>
      <View>
        {ticks.map((tick) => (
          // Without a height all of them begin at the top, and the widest makes room for itself.
          <View key={tick} style={[styles.tick, { top: yOf(tick) - 8 }]}>
            <UnScaleText style={styles.value}>{tick}</UnScaleText>
          </View>
        ))}
      </View>
      <View style={styles.right} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View style={styles.plot}>{width > 0 && <Drawing viewBox={`0 0 ${width} ${PLOT_HEIGHT}`} body={draw(width)} />}</View>
        {width > 0 &&
          labels.map((label, index) => (
            <UnScaleText key={index} numberOfLines={1} style={[styles.label, { left: labelAt(index, width) - LABEL_WIDTH / 2 }]}>
              {label}
            </UnScaleText>
          ))}
      </View>
    </View>
  );
}

export const gridLines = ({ yOf, ticks }: ValueAxis, width: number) =>
  ticks.map((tick) => `<path d="M0 ${yOf(tick)}H${width}" stroke="rgba(63,64,82,0.1)"/>`).join('');

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', gap: 12, height: 223, marginHorizontal: 10 },
  tick: { height: 0 },
  value: { fontSize: 12, lineHeight: 16, color: 'rgb(63,64,82)', fontVariant: ['tabular-nums'], textAlign: 'right' },
  right: { flex: 1 },
  plot: { height: PLOT_HEIGHT },
  label: {
    position: 'absolute',
    bottom: 0,
    width: LABEL_WIDTH,
    fontSize: 10,
    lineHeight: 14,
    color: 'rgba(63,64,82,0.7)',
    textAlign: 'center',
  },
});
