/*
 * Shows a list that grows at both ends: opening it or pulling it down loads forward to newer
 * records, and reaching its end loads backward to older ones. The collector holds the records and
 * the loading flags, and the observer redraws as they change. Both loads run through succeeds,
 * which turns a rejection into false, so neither caller needs a catch.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailedView } from '../../../../common/components/LoadFailedView';
import { show } from '../../../../common/components/toast';
import { HeadTextV2 } from '../../../../common/components/typography';
import { EmptyPicture } from '../../../../common/img/scenes/EmptyPicture';
import { sleep } from '../../../../ground/async';
import { TimeSeriesDataCollector } from '../../collectors';
import type { ResultDataAdapter } from '../../result_data/ResultDataAdapter';
import type { ResultDataRecord } from '../../result_data/ResultDataRecord';
import { RecordHistoryList, type RecordHistoryListProps } from '../RecordHistoryList';

interface ReadingHistoryProps extends Omit<RecordHistoryListProps, 'data'> {
  dataAdapter: ResultDataAdapter;
  /** Which records show. It stays as it was at first: give the component a `key` for each filter. */
  options?: ConstructorParameters<typeof TimeSeriesDataCollector<ResultDataRecord>>[1];
}

const PAGE = 8;
/** A list at its end would ask again at once. */
const REST_AFTER_FAILURE_MS = 2000;

/** All readings of a kind, newest first. */
export const ReadingHistory = observer(function ReadingHistory({ dataAdapter, options, ...list }: ReadingHistoryProps) {
  // The initializer runs once, so the collector and what it has loaded survive each redraw.
  const [collector] = useState(() => new TimeSeriesDataCollector(dataAdapter, options));
  const [hasFailed, setHasFailed] = useState(false);
  const isResting = useRef(false);
  // A ref, not state: a load that ends after the screen has closed must read the present value,
  // not that of an old render.
  const hasLeft = useRef(false);
  const { records, ready, forwarding } = collector;
  // While a retry runs hasFailed is still true, so forwarding hides the failure view in the
  // meantime. Once the collector is ready, a failed refresh leaves the list as it is.
  const hasNothing = hasFailed && !ready && !forwarding;

  async function succeeds(load: Promise<unknown>) {
    try {
      await load;
      return true;
    } catch (error) {
      console.warn('The history did not load', error);
      if (!hasLeft.current) show('获取数据失败');
      return false;
    }
  }

  async function loadNewer() {
    if (!collector.forwarding) setHasFailed(!(await succeeds(collector.forward())));
  }

  async function loadOlder() {
    // Skips the call while resting after a failure, while an older page is on its way, and while
    // there is no record yet to go back from.
    if (isResting.current || collector.backwarding || !collector.records.length) return;
    if (await succeeds(collector.backward({ limit: PAGE }))) return;
    isResting.current = true;
    await sleep(REST_AFTER_FAILURE_MS);
    isResting.current = false;
  }

  // Refs outlive a cleanup, so hasLeft is cleared in case React runs the effect again on the same
  // component.
  useEffect(() => {
    hasLeft.current = false;
    void loadNewer();
    return () => void (hasLeft.current = true);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when it opens
  }, []);

  // The records are copied before they are reversed, because reverse works in place and would turn
  // round the collector's own array.
  return (
    <RecordHistoryList
      {...list}
      data={[...records].reverse()}
      refreshing={forwarding}
      onRefresh={() => void loadNewer()}
      onEndReached={() => void loadOlder()}
      contentContainerStyle={styles.content}
      ListEmptyComponent={hasNothing ? <LoadFailedView onRetry={() => void loadNewer()} /> : ready ? <NoReadings /> : null}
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
