import { useEffect, useRef } from 'react';

import { loadOlder, type ChartCollector } from './chartCollector';

/** For a chart that has reached its oldest value. Once the chart has gone, nobody searches on. */
export function useOlderRecords(collector: ChartCollector, termId?: string) {
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => void (hasLeft.current = true);
  }, []);
  return () => void loadOlder(collector, termId, () => hasLeft.current);
}
