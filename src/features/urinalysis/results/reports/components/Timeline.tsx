import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../../../common/components/theme';
import { Drawing } from '../../../../../platform/views/Drawing';
import { CARD_HEIGHT } from './TestReportCard';

const WIDTH = 40;

/** Small dots that lead from one report to the next, with a ring beside each. */
export function Timeline() {
  const dots = [0, 1, 2, 3, 4, 5].flatMap((step) => [5 + step * 7, CARD_HEIGHT - 5 - step * 7]);
  const body = [
    ...dots.map((y) => `<circle cx="${WIDTH / 2}" cy="${y}" r="1" fill="#fff" fill-opacity=".3"/>`),
    `<circle cx="${WIDTH / 2}" cy="${CARD_HEIGHT / 2}" r="3.5" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="2"/>`,
  ];
  return (
    <View style={styles.line}>
      <Drawing body={body.join('')} viewBox={`0 0 ${WIDTH} ${CARD_HEIGHT}`} />
    </View>
  );
}

/** Marks where a month begins. */
export function TimelineDot() {
  const { colors } = useTheme();
  return (
    <View style={[styles.ring, { backgroundColor: colors.white30 }]}>
      <View style={[styles.dot, { backgroundColor: colors.white }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { width: WIDTH, height: CARD_HEIGHT },
  ring: { padding: 3, marginHorizontal: (WIDTH - 12) / 2, borderRadius: 6 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
