import { useEffect, useRef, useState } from 'react';

import { show } from '../../../common/components/toast';
import { sleep } from '../../../ground/async';
import type { DataRecord, TimeSeriesDataCollector } from '../collectors';

/** A list at its end would ask again at once. */
const REST_AFTER_FAILURE_MS = 2000;

/** Pages the records of a list that shows the newest first. What fails is told, and what is there stays. */
export function useRecordPages<Item extends DataRecord>(createCollector: () => TimeSeriesDataCollector<Item>, pageSize = 8) {
  const [collector] = useState(createCollector);
  const [hasFailed, setHasFailed] = useState(false);
  const isResting = useRef(false);
  const hasLeft = useRef(false);

  async function succeeds(load: Promise<unknown>) {
    try {
      await load;
      return true;
    } catch (error) {
      console.warn('The records did not load', error);
      if (!hasLeft.current) show('获取数据失败');
      return false;
    }
  }

  async function loadNewer() {
    if (collector.forwarding) return;
    setHasFailed(false);
    setHasFailed(!(await succeeds(collector.forward())));
  }

  async function loadOlder() {
    if (isResting.current || collector.backwarding || !collector.records.length) return;
    if (await succeeds(collector.backward({ limit: pageSize }))) return;
    isResting.current = true;
    await sleep(REST_AFTER_FAILURE_MS);
    isResting.current = false;
  }

  useEffect(() => {
    hasLeft.current = false;
    const subscription = collector.createEventSubscription();
    subscription.start();
    void loadNewer();
    return () => {
      hasLeft.current = true;
      subscription.stop();
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a list has one collector, which starts with it
  }, [collector]);

  return { collector, loadNewer, loadOlder, hasNothing: hasFailed && !collector.ready };
}
