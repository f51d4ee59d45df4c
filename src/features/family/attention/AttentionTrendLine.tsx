import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

const RADIUS = 2.5;

interface Point {
  /** From 0 to 1. */
  y: number;
  color?: string;
}

interface AttentionTrendLineProps {
  /** How many points have room. */
  size?: number;
  hLines?: readonly Point[];
  /** The oldest first. */
  points?: readonly Point[];
}

/** A small line of the newest points, the last of them always on the right. */
export function AttentionTrendLine({ size = 7, hLines = [], points = [] }: AttentionTrendLineProps) {
  const [{ width, height }, setPlace] = useState({ width: 0, height: 0 });
  const first = RADIUS + width / (2 * size);
  const xOf = (slot: number) => first + (slot * (width - 2 * first)) / (size - 1);
  const yOf = (y: number) => height - RADIUS - y * (height - 2 * RADIUS);

  const shown = points.slice(-size);
  const dots = shown.map(({ y, color = 'white' }, index) => ({ x: xOf(size - shown.length + index), y: yOf(y), color }));
  const lines = hLines.map(
    ({ y, color = 'white' }) =>
      `<path d="M${xOf(-0.5)} ${yOf(y)}H${xOf(size - 0.5)}" stroke="${color}" stroke-width=".5" stroke-dasharray="2 2"/>`,
  );
  const body = `${lines.join('')}
<polyline points="${dots.map(({ x, y }) => `${x},${y}`).join(' ')}" fill="none" stroke="#FFFFFFB3" stroke-width=".5"/>
${dots.map(({ x, y, color }) => `<circle cx="${x}" cy="${y}" r="${RADIUS}" fill="${color}"/>`).join('')}`;
  return (
    <View style={styles.chart} onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout)}>
      {width > 0 && <Drawing viewBox={`0 0 ${width} ${height}`} body={body} />}
    </View>
  );
}

const styles = StyleSheet.create({ chart: { width: 100, height: 30 } });
