/*
 * Shows one record: its time, the values that the caller passes as children, then its tags and
 * remark. All of it is read from the record during render and no copy is kept in state, so the
 * observer redraws when an observable part changes. The editor opens with the same tags and
 * remark, and its result goes back through updateTags.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme, type ColorName } from '../../../../common/components/theme';
import { BodyTextV2, HeadTextV2 } from '../../../../common/components/typography';
import { formatCalendar } from '../../../../ground/dates';
import type { ResultDataRecord } from '../../result_data/ResultDataRecord';
import { HealthTagChips } from '../tags/HealthTagChips';
import { LifeRecordEditor } from '../tags/LifeRecordEditor';

interface SelectedReadingProps {
  record: ResultDataRecord;
  /** Of the line beside the remark. */
  tintColor: ColorName;
  /** Its values. */
  children: ReactNode;
}

/** The reading that is selected in a chart, and what mattered then. */
export const SelectedReading = observer(function SelectedReading({ record, tintColor, children }: SelectedReadingProps) {
  const { colors } = useTheme();
  const { healthTags, healthComment } = record;
  // A record without a comment gives null, which leaves out the remark and its bar below.
  const remark = healthComment?.value ?? null;
  return (
    <View style={styles.reading}>
      <BodyTextV2 color="gray70">{formatCalendar(record.at)}</BodyTextV2>
      {children}
      <View style={[styles.tags, { borderTopColor: colors.lineGray }]}>
        {healthTags.length ? (
          <HealthTagChips healthTags={healthTags} style={styles.chips} />
        ) : (
          <BodyTextV2 color="gray50" style={styles.chips}>
            生活记录
          </BodyTextV2>
        )}
        <LifeRecordEditor healthTagsSelected={healthTags} remark={remark} onFinish={(tags) => record.updateTags(tags)} />
      </View>
      {remark && (
        <View style={styles.remark}>
          <View style={[styles.bar, { backgroundColor: colors[tintColor] }]} />
          <HeadTextV2 color="gray70" style={styles.text}>{`备注: ${remark}`}</HeadTextV2>
        </View>
      )}
    </View>
  );
});

/**
 * Tags and their placeholder both take flex 1, which keeps the editor at the right end of the row.
 * The bar has no height of its own: the row stretches it to the height of the remark, less 6 above
 * and below.
 */
const styles = StyleSheet.create({
  reading: { paddingHorizontal: 16, paddingTop: 16, gap: 12 },
  tags: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 16, borderTopWidth: StyleSheet.hairlineWidth },
  chips: { flex: 1 },
  remark: { flexDirection: 'row', gap: 8 },
  bar: { width: 3, marginVertical: 6, borderRadius: 2 },
  text: { flex: 1 },
});
