/*
 * Shows a record's tags and remark and offers the editor beside them. The observer reads both
 * through getters on the record's observable `json`, so a reload or a saved change draws them anew
 * without any state here. What the editor hands back goes to `record.updateTags`, which also
 * announces the update, since `notify` is left at its default.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadTextV2 } from '../../common/components/text/typography';
import { useTheme, type ColorName } from '../../common/components/theme';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { HealthTagChips } from './HealthTagChips';
import { LifeRecordEditor } from './LifeRecordEditor';

interface LifeRecordProps {
  record: ResultDataRecord;
  /** Of the names of the tags. */
  tagColor?: ColorName;
  /** Stands above the tags. Without it, their place says what could be there. */
  title?: ReactNode;
}

/** What mattered when a record was measured: its tags and its remark, to read and to change. */
export const LifeRecord = observer(function LifeRecord({ record, tagColor, title }: LifeRecordProps) {
  const { colors } = useTheme();
  // Read during the render, so that the observer follows them.
  const { healthTags, healthComment } = record;
  // `healthComment` is null when the custom tags join to an empty text, so the bar and the remark
  // appear only when there is something to read.
  const remark = healthComment?.value ?? null;
  return (
    <>
      <View style={[styles.tags, { borderTopColor: colors.lineGray }]}>
        <View style={styles.chips}>
          {title}
          {healthTags.length > 0 && <HealthTagChips healthTags={healthTags} fontColor={tagColor} />}
          {!title && !healthTags.length && <BodyTextV2 color="gray50">生活记录</BodyTextV2>}
        </View>
        <LifeRecordEditor healthTagsSelected={healthTags} remark={remark} onFinish={(tags) => record.updateTags(tags)} />
      </View>
      {remark && (
        <View style={styles.remark}>
          <View style={[styles.bar, { backgroundColor: colors.warn }]} />
          <HeadTextV2 color="gray70" style={styles.text}>{`备注: ${remark}`}</HeadTextV2>
        </View>
      )}
    </>
  );
});

/**
 * `flex: 1` gives the chips and the remark the width that is left beside the button and the bar,
 * so long text wraps there.
 */
const styles = StyleSheet.create({
  tags: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 16, borderTopWidth: StyleSheet.hairlineWidth },
  chips: { flex: 1, gap: 8 },
  remark: { flexDirection: 'row', gap: 8 },
  bar: { width: 3, marginVertical: 6, borderRadius: 2 },
  text: { flex: 1 },
});
