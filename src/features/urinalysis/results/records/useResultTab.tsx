import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { PullToRefresh } from '../../../../common/components/lists/PullToRefresh';
import { sleep } from '../../../../ground/async';
import { Loadable } from '../../../../ground/Loadable';
import type { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import { useSharedPages } from '../../../../health_data/lists/useSharedPages';
import type { ResultDataRecord } from '../../../../health_data/result_data/ResultDataRecord';
import type { Navigation } from '../../../../navigation/routeTypes';
import { NoResultHintBar } from './NoResultHintBar';

/** So that the screen has come to rest before its content is drawn. */
const FIRST_LOAD_AFTER_MS = 500;
/** After so many pulls somebody may wonder. */
const PULLS_UNTIL_HINT = 3;

/** What both tabs of the results do: a first load, a pull for news, and a hint when none comes. */
export function useResultTab(collector: TimeSeriesDataCollector<ResultDataRecord>, loadFirst: () => Promise<unknown>) {
  const navigation = useNavigation<Navigation>();
  const [first] = useState(() => new Loadable(loadFirst));
  const [emptyPulls, setEmptyPulls] = useState(0);
  const { loadNewer, loadOlder } = useSharedPages(collector);

  useEffect(() => {
    const timer = setTimeout(() => void first.load(), FIRST_LOAD_AFTER_MS);
    return () => clearTimeout(timer);
  }, [first]);

  // A result can also arrive by itself, between two pulls.
  const newest = collector.latestRecord?.id;
  useEffect(() => setEmptyPulls(0), [newest]);

  async function pull() {
    const news = await loadNewer();
    if (news) setEmptyPulls((count) => (news.length ? 0 : count + 1));
  }

  function showReasons() {
    navigation.navigate('ToiletUrinalysisErrorHint');
    void sleep(FIRST_LOAD_AFTER_MS).then(() => setEmptyPulls(0));
  }

  return {
    state: first.state,
    load: first.load,
    loadOlder,
    refreshControl: <PullToRefresh refreshing={collector.forwarding} onRefresh={() => void pull()} />,
    hint: emptyPulls >= PULLS_UNTIL_HINT ? <NoResultHintBar onPress={showReasons} /> : null,
  };
}
