/*
 * Draws the levels of a result as a row of equally wide bars with their values below and a small
 * triangle over the person's own. The colour follows from a level's name, the mark from its place
 * in the row.
 */
import { StyleSheet, View } from 'react-native';

import { asChosen } from '../../../../common/components/controls/asChosen';
import { Footnote1TextV2 } from '../../../../common/components/text/typography';
import type { EvaluationReportRecord } from '../reports';

const colors = new Map([
  ['good', '#00D17B'],
  ['average', '#98DD5D'],
  ['alert', '#FFDD65'],
  ['poor', '#FF8E30'],
  ['dangerous', '#FF5946'],
]);

/** The levels that a result can have, with a mark over the person's own. */
export const Scale = ({ index, levels = [] }: NonNullable<EvaluationReportRecord['grading']>) => (
  <View style={styles.scale}>
    {levels.map(({ level = '', value }, place) => {
      // A level with a missing or unknown name gets a white bar.
      const color = colors.get(level) ?? 'white';
      // Places count from 0, so an index of 2 marks the third level. A missing index, or one past
      // the end, marks none.
      const isOwn = place === index;
      return (
        <View key={place} accessible {...asChosen(isOwn)} style={styles.level}>
          <View style={[styles.mark, { borderTopColor: isOwn ? color : 'transparent' }]} />
          <View style={[styles.bar, { backgroundColor: color }]} />
          <Footnote1TextV2 color={isOwn ? 'gray' : 'gray50'} style={styles.value}>
            {value}
          </Footnote1TextV2>
        </View>
      );
    })}
  </View>
);

/**
 * `mark` has no size of its own: its borders form a triangle 12 wide and 8 high that points down.
 * Other levels keep a transparent one, so all bars stay in line.
 */
const styles = StyleSheet.create({
  scale: { flexDirection: 'row', gap: 4 },
  level: { flex: 1, alignItems: 'center', gap: 6 },
  mark: {
    width: 0,
    height: 0,
    borderTopWidth: 8,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  bar: { alignSelf: 'stretch', height: 8, borderRadius: 4 },
  value: { textAlign: 'center' },
});
