import { useEffect, useRef, useState } from 'react';

import type { ChartCollector } from './chartCollector';

const PAGE = 40;

/**
 * What a chart was opened for can be months old, and its collector empty. Pages back until that record is there, or any
 * when none is wanted, or until a page brings nothing.
 */
export function useRecordSearch(collector: ChartCollector, wanted?: string) {
  const isThere = () => collector.records.some(({ id }) => !wanted || id === wanted);
  const isDone = () => isThere() || collector.backwardExhausted;
  const [status, setStatus] = useState<'searching' | 'done' | 'failed'>(() => (isDone() ? 'done' : 'searching'));
  const hasLeft = useRef(false);

  async function search() {
    setStatus(isDone() ? 'done' : 'searching');
    try {
      for (let known = -1; !isDone() && collector.records.length > known && !hasLeft.current;) {
        known = collector.records.length;
        await collector.backward({ limit: PAGE });
      }
      setStatus('done');
    } catch (error) {
      console.warn('The records of the chart did not load', error);
      setStatus('failed');
    }
  }

  useEffect(() => {
    hasLeft.current = false;
    void search();
    return () => void (hasLeft.current = true);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each collector
  }, [collector]);

  return { status, search };
}
