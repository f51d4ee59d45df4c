import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { LoadGuard } from '../../common/components/placeholders/LoadGuard';
import { HeadTextV2 } from '../../common/components/text/typography';
import { EmptyPicture } from '../../common/img/scenes/EmptyPicture';
import { TimeSeriesDataCollector } from '../collectors';
import { RecordHistoryList, type RecordHistoryListProps } from '../lists/RecordHistoryList';
import { useRecordPages } from '../lists/useRecordPages';
import type { ResultDataAdapter } from '../result_data/ResultDataAdapter';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';

interface ReadingHistoryProps extends Omit<RecordHistoryListProps, 'data'> {
  dataAdapter: ResultDataAdapter;
  /** Which records show. It stays as it was at first: give the component a `key` for each filter. */
  options?: ConstructorParameters<typeof TimeSeriesDataCollector<ResultDataRecord>>[1];
}

/** All readings of a kind, newest first. */
export const ReadingHistory = observer(function ReadingHistory({ dataAdapter, options, ...list }: ReadingHistoryProps) {
  const { collector, loadNewer, loadOlder, state } = useRecordPages(() => new TimeSeriesDataCollector(dataAdapter, options));
  const { records, forwarding } = collector;

  return (
    <RecordHistoryList
      {...list}
      data={[...records].reverse()}
      refreshing={forwarding}
      onRefresh={() => void loadNewer()}
      onEndReached={() => void loadOlder()}
      contentContainerStyle={styles.content}
      ListEmptyComponent={
        // While it loads, the list itself shows that.
        state === 'loading' ? null : (
          <LoadGuard state={state} onRetry={loadNewer}>
            <NoReadings />
          </LoadGuard>
        )
      }
    />
  );
});

const NoReadings = () => (
  <View style={styles.empty}>
    <EmptyPicture />
    <HeadTextV2 color="gray70">当前无数据</HeadTextV2>
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
