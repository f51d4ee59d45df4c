import { StyleSheet, View } from 'react-native';

import { PullToRefresh } from '../../../../../common/components/lists/PullToRefresh';
import { SafeSectionList } from '../../../../../common/components/lists/SafeLists';
import { LoadGuard } from '../../../../../common/components/placeholders/LoadGuard';
import { HeadTextV2, Title2TextV2 } from '../../../../../common/components/text/typography';
import { useTheme } from '../../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../../common/context/withAppContext';
import { ReportsEmpty } from '../../../../../common/img/scenes/ReportsEmpty';
import { TimeSeriesDataCollector } from '../../../../../health_data/collectors';
import { byMonth } from '../../../../../health_data/lists/byMonth';
import { useRecordPages } from '../../../../../health_data/lists/useRecordPages';
import { TestReportsAdapter } from '../TestReportsAdapter';
import { TestReportCard } from './TestReportCard';
import { Timeline, TimelineDot } from './Timeline';

interface TestReportListProps {
  /** Whose reports. */
  uid: string;
  /** The types of reports, joined by ",". All unless given. */
  types?: string;
}

type Props = TestReportListProps & FromAppContext<'session'>;

/** The reports of one person and kind, newest first, by month. */
export const TestReportList = withAppContext(['session'])(function TestReportList({ session, uid, types }: Props) {
  const { colors } = useTheme();
  const { collector, loadNewer, loadOlder, state } = useRecordPages(
    () => new TimeSeriesDataCollector(new TestReportsAdapter(session, { type: types, otherUid: uid }), { fulfil: 'week' }),
  );
  const reports = collector.records.toReversed();
  const latestBasicReportId = reports.find(({ type }) => type === 'BasicUrinalysisReportV3')?.id;

  if (state !== 'loaded') return <LoadGuard dark state={state} onRetry={loadNewer} />;
  return (
    <SafeSectionList
      style={{ backgroundColor: colors.dark }}
      contentContainerStyle={styles.content}
      sections={byMonth(reports)}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      refreshControl={<PullToRefresh refreshing={collector.forwarding} onRefresh={() => void loadNewer()} />}
      onEndReached={() => void loadOlder()}
      renderSectionHeader={({ section: { title } }) => (
        <View style={styles.month}>
          <TimelineDot />
          <Title2TextV2 color="white" accessibilityRole="header">
            {title}
          </Title2TextV2>
        </View>
      )}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <Timeline />
          <TestReportCard report={item} mode="dark" isOwner={uid === session.uid} latestBasicReportId={latestBasicReportId} />
        </View>
      )}
      ListEmptyComponent={<NoReports />}
    />
  );
});

const NoReports = () => (
  <View style={styles.empty}>
    <ReportsEmpty width={196} />
    <HeadTextV2 color="white50">暂无检测报告</HeadTextV2>
  </View>
);

const styles = StyleSheet.create({
  content: { paddingTop: 8, paddingBottom: 24 },
  month: { flexDirection: 'row', alignItems: 'center', height: 48 },
  row: { flexDirection: 'row', marginBottom: 12 },
  empty: { alignItems: 'center', gap: 16, marginTop: '45%' },
});
