/*
 * Shows one medicine: a fixed icon in a square badge, then the name, the dose and, if there is
 * one, the note.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { RecordContent } from '../RecordsData';

/**
 * The value may be a number or a text, and the template joins either with the unit: 2 and 片 read
 * "2 片". The empty defaults keep the word "undefined" out of the dose when a field is missing. A
 * missing note takes its whole line with it.
 */
export function MedicineRecordContent({ content: { title, value = '', unit = '', note } }: { content: RecordContent }) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <View style={[styles.badge, { backgroundColor: colors.white10 }]}>
        <Icon icon={IconNames.RECORD_MEDICINE_LIST_DEFAULT} size={28} color="white" />
      </View>
      <View style={styles.texts}>
        <Title2TextV2 color="white">{title}</Title2TextV2>
        <Title3TextV2 color="green">{`${value} ${unit}`}</Title3TextV2>
        {note && <BodyTextV2 color="white50">{`备注：${note}`}</BodyTextV2>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', gap: 16 },
  badge: { alignItems: 'center', justifyContent: 'center', width: 56, height: 56, borderRadius: 16 },
  texts: { flexShrink: 1, gap: 2 },
});
