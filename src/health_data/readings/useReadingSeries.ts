import { useEffect, useState } from 'react';

import { show } from '../../common/components/dialogs/toast';
import { useHasLeft } from '../../common/components/hooks/useHasLeft';
import { TimeSeriesDataCollector, type DataAdapter, type DataRecord } from '../collectors';

/** The records of a chart: the newest month at first, an older one each time that the chart has reached its oldest. */
export function useReadingSeries<Item extends DataRecord>(dataAdapter: DataAdapter<Item>) {
  const [collector] = useState(() => new TimeSeriesDataCollector(dataAdapter, { fulfil: 'month' }));
  const [hasFailed, setHasFailed] = useState(false);
  const hasLeft = useHasLeft();

  /** With a time, in milliseconds, the page reaches back to it. */
  async function loadOlder(utilTime?: number) {
    if (collector.backwarding || collector.backwardExhausted) return;
    setHasFailed(false);
    try {
      await collector.backward({ limit: 1, utilTime });
    } catch (error) {
      console.warn('Older readings did not load', error);
      if (hasLeft()) return;
      setHasFailed(true);
      show('获取数据失败');
    }
  }

  useEffect(() => {
    const stopFollowing = collector.follow();
    void loadOlder();
    return stopFollowing;
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a chart has one collector, which starts with it
  }, [collector]);

  return { collector, loadOlder, hasNothing: hasFailed && !collector.ready };
}
