import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Footnote1TextV2, HeadTextV2 } from '../../common/components/text/typography';
import type { LabTestTerm } from '../ontology/LabTestTerm';
import { NORMAL, NORMAL_GROUND } from './chartColors';

/** What is normal for an index, if that is known. */
export const NormalRange = ({ term: { normalRangeTag, unit } }: { term: LabTestTerm }) =>
  normalRangeTag.length > 0 && (
    <View style={styles.row}>
      <HeadTextV2 style={styles.label}>正常范围</HeadTextV2>
      {normalRangeTag.map((tag) => (
        <View key={tag} style={styles.chip}>
          <BodyTextV2 color={NORMAL}>{tag}</BodyTextV2>
          {unit && (
            <Footnote1TextV2 color={NORMAL} style={styles.unit}>
              {unit}
            </Footnote1TextV2>
          )}
        </View>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  label: { flexGrow: 1 },
  chip: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 2,
    paddingVertical: 2,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: NORMAL_GROUND,
  },
  unit: { fontSize: 8 },
});
