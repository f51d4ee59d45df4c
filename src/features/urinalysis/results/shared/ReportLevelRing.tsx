import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Drawing } from '../../../../platform/views/Drawing';
import type { TestReport } from '../../TestReport';
import { levelRing } from '../reports/levelRing';

const SIZE = 54;
const CENTRE = SIZE / 2;
const RADIUS = 24;

interface ReportLevelRingProps {
  report?: TestReport | null;
  styles?: StyleProp<ViewStyle>;
}

export function ReportLevelRing({ report, styles: style }: ReportLevelRingProps) {
  const { arcs, plain, isLined } = levelRing(report);
  const body = [
    plain && circle(RADIUS, `stroke-width="6" stroke-opacity="${plain}"`),
    isLined && circle(21, 'stroke-width="1"'),
    ...arcs.map(({ from, to, opacity }) => `<path d="${arcPath(from, to)}" stroke-width="6" stroke-opacity="${opacity}"/>`),
  ];
  return (
    <View style={[styles.ring, style]}>
      <Drawing body={`<g fill="none" stroke="#fff">${body.filter(Boolean).join('')}</g>`} viewBox={`0 0 ${SIZE} ${SIZE}`} />
    </View>
  );
}

const circle = (radius: number, stroke: string) => `<circle cx="${CENTRE}" cy="${CENTRE}" r="${radius}" ${stroke}/>`;

const arcPath = (from: number, to: number) =>
  `M${pointAt(from)}A${RADIUS} ${RADIUS} 0 ${to - from >= 180 ? 1 : 0} 0 ${pointAt(to)}`;

function pointAt(degrees: number) {
  const angle = (degrees * Math.PI) / 180;
  return `${CENTRE + RADIUS * Math.cos(angle)} ${CENTRE - RADIUS * Math.sin(angle)}`;
}

const styles = StyleSheet.create({ ring: { width: SIZE, height: SIZE } });
