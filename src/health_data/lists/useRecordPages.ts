import { useEffect, useState } from 'react';

import type { LoadState } from '../../ground/Loadable';
import type { DataRecord, TimeSeriesDataCollector } from '../collectors';
import { SCREENFUL, useSharedPages } from './useSharedPages';

/** Pages a collector of its own, for a list that begins with the newest records and hears of those to come. */
export function useRecordPages<Item extends DataRecord>(createCollector: () => TimeSeriesDataCollector<Item>) {
  const [collector] = useState(createCollector);
  const [hasFailed, setHasFailed] = useState(false);
  const pages = useSharedPages(collector);

  async function loadNewer() {
    setHasFailed(!(await pages.loadNewer()));
    if (collector.records.length < SCREENFUL) await pages.loadOlder();
  }

  useEffect(() => {
    const stopFollowing = collector.follow();
    void loadNewer();
    return stopFollowing;
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a list has one collector, which starts with it
  }, [collector]);

  // Behind a filter the first pages can be empty, and the one that failed may have had something.
  const hasNothing = hasFailed && !collector.records.length && !collector.forwarding;
  const state: LoadState = hasNothing ? 'failed' : collector.ready ? 'loaded' : 'loading';
  return { collector, state, loadNewer, loadOlder: pages.loadOlder };
}
