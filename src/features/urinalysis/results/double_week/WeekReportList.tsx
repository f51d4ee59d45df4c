/*
 * Lists past two-week reports in cards, one card per month. A collector over WeekReportAdapter
 * supplies the records: pulling down asks for newer ones and reaching the end for older ones.
 * Pressing a row puts that report in the place of this list, so going back from it does not return
 * here.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { DeviceHeight } from '../../../../common/components/edges/deviceSize';
import { Icon } from '../../../../common/components/icons/Icon';
import { PullToRefresh } from '../../../../common/components/lists/PullToRefresh';
import { SafeSectionList } from '../../../../common/components/lists/SafeLists';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { HeadTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { WeekReportsEmpty } from '../../../../common/img/scenes/WeekReportsEmpty';
import { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import { sectionsBy } from '../../../../health_data/lists/sectionsBy';
import { useRecordPages } from '../../../../health_data/lists/useRecordPages';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import type { WeekReport } from './WeekReport';
import { WeekReportAdapter } from './WeekReportAdapter';

type Props = FromAppContext<'session'> & ScreenProps<'WeekReportList'>;

/**
 * Serves as both the grouping key and the title of a section. Only the first day counts: a report
 * from 25 March to 7 April stands under March.
 */
const monthOf = ({ startDate }: WeekReport) => dayjs.unix(startDate).format('YYYY年M月');
/**
 * Takes Unix seconds, as startDate and endDate hold them, and gives the day in the device's time
 * zone. The same report reads "03.25-04.07".
 */
const dayOf = (seconds: number) => dayjs.unix(seconds).format('MM.DD');

/** The earlier reports on two weeks each, by month. */
function WeekReportList({ session, navigation }: Props) {
  const { colors } = useTheme();
  // The records are reversed further down with toReversed, which makes a copy. Reversing in place
  // would disturb the order that the collector keeps for itself.
  const { collector, loadNewer, loadOlder, state } = useRecordPages(
    () => new TimeSeriesDataCollector(new WeekReportAdapter(session), { fulfil: 'week' }),
  );

  // The list, including its empty view, waits for the loaded state, so nobody is told that there
  // are no reports while loading still runs or has failed. Retrying repeats the request for newer
  // records.
  if (state !== 'loaded') return <LoadGuard state={state} onRetry={loadNewer} />;
  return (
    <SafeSectionList
      style={{ backgroundColor: colors.lightGray }}
      contentContainerStyle={styles.content}
      sections={sectionsBy(collector.records.toReversed(), monthOf)}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      refreshControl={<PullToRefresh refreshing={collector.forwarding} onRefresh={() => void loadNewer()} />}
      onEndReached={() => void loadOlder()}
      renderSectionHeader={({ section: { title } }) => (
        <Title3TextV2 accessibilityRole="header" style={styles.month}>
          {title}
        </Title3TextV2>
      )}
      renderItem={({ item, index, section: { data } }) => (
        <Button
          style={[
            styles.row,
            index === 0 ? styles.first : { borderTopWidth: 1, borderTopColor: colors.lightGray },
            index === data.length - 1 && styles.last,
          ]}
          onPress={() => navigation.replace('WeekReport', { reportId: item.id })}
        >
          <View style={styles.name}>
            <HeadTextV2>{`${dayOf(item.startDate)}-${dayOf(item.endDate)}`}</HeadTextV2>
            <HeadTextV2>健康周报</HeadTextV2>
          </View>
          <Icon icon="FORWARD" size={20} color="gray35" />
        </Button>
      )}
      ListEmptyComponent={<NoReports />}
    />
  );
}

/**
 * Supplies the session from the app context; navigation comes from the navigator.
 */
export default withAppContext(['session'])(WeekReportList);

/**
 * Can stand below its use, because the list reads it only when it renders, after the module has
 * been evaluated.
 */
const NoReports = () => (
  <View style={styles.empty}>
    <WeekReportsEmpty />
    <HeadTextV2 color="gray70">暂无历史周报</HeadTextV2>
  </View>
);

/**
 * The corners of a month's card come from its rows: the first is rounded above and the last below,
 * so a single row gets both. Rows after the first draw a divider instead.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 8, paddingHorizontal: 16, paddingBottom: 24 },
  month: { paddingTop: 16, paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: 'white',
  },
  first: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  last: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  name: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, flexShrink: 1 },
  empty: { alignItems: 'center', gap: 16, marginTop: DeviceHeight / 4 },
});
