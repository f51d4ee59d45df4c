/*
 * Shows health records in a sectioned list, one section for each month, with a sticky title above
 * its rows. `byRecentMonth` turns the flat data into sections on each render. Every row shows day
 * and time, then what the caller's `renderRecord` returns, and below that tags and remark if there
 * are any.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View, type SectionListProps } from 'react-native';

import { PullToRefresh } from '../../common/components/lists/PullToRefresh';
import { SafeSectionList } from '../../common/components/lists/SafeLists';
import { BodyTextV2, Title2TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { HealthTagChips } from '../tags/HealthTagChips';
import { RemarkLink } from '../tags/RemarkLink';
import { byRecentMonth } from './byMonth';

/**
 * A section starts wherever the title differs from the one before, so data out of order would show
 * a month twice.
 */
interface Month {
  title: string;
  data: ResultDataRecord[];
}

export interface RecordHistoryListProps extends Omit<SectionListProps<ResultDataRecord, Month>, 'sections' | 'data'> {
  /** Newest first. */
  data: readonly ResultDataRecord[];
  /**
   * Called while a row renders, so observables that it reads render only that row again.
   */
  renderRecord: (record: ResultDataRecord) => ReactNode;
}

/** Records by month, with their tags and remarks. */
export const RecordHistoryList = observer(function RecordHistoryList({
  data,
  renderRecord,
  onRefresh,
  refreshing,
  ...props
}: RecordHistoryListProps) {
  const { colors } = useTheme();
  // The order of the props matters: a caller can replace the refresh control and the footer, which
  // stand before the spread, but not the sections, keys and renderers after it. The titles need
  // their background, since rows scroll beneath them while they stick.
  return (
    <SafeSectionList
      stickySectionHeadersEnabled
      refreshControl={onRefresh ? <PullToRefresh refreshing={refreshing ?? false} onRefresh={onRefresh} /> : undefined}
      ListFooterComponent={<View style={styles.footer} />}
      {...props}
      sections={byRecentMonth(data)}
      keyExtractor={({ id }) => id}
      renderSectionHeader={({ section }) => (
        <Title2TextV2 accessibilityRole="header" style={[styles.month, { backgroundColor: colors.white }]}>
          {section.title}
        </Title2TextV2>
      )}
      renderItem={({ item }) => <HistoryRow record={item} renderRecord={renderRecord} />}
    />
  );
});

/**
 * An observer of its own, because the list calls `renderItem` outside the tracked render of its
 * parent.
 */
const HistoryRow = observer(function HistoryRow({
  record,
  renderRecord,
}: Pick<RecordHistoryListProps, 'renderRecord'> & { record: ResultDataRecord }) {
  const { colors } = useTheme();
  const { healthTags, healthComment } = record;
  // The month is left to the section title: noon on the 15th reads "15日 12:00".
  return (
    <View style={[styles.row, { borderBottomColor: colors.lineGray }]}>
      <View style={styles.value}>
        <BodyTextV2 color="gray70">{dayjs(record.at).format('DD日 HH:mm')}</BodyTextV2>
        {renderRecord(record)}
      </View>
      {(healthTags.length > 0 || healthComment) && (
        <View style={styles.notes}>
          <HealthTagChips healthTags={healthTags} />
          {healthComment && <RemarkLink remark={healthComment.value} />}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  month: { paddingVertical: 12, paddingHorizontal: 16 },
  row: { marginHorizontal: 16, paddingVertical: 14, borderBottomWidth: StyleSheet.hairlineWidth },
  value: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  notes: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    rowGap: 8,
    marginTop: 8,
    paddingLeft: 16,
  },
  footer: { height: 128 },
});
