import { useHasLeft } from '../../common/components/hooks/useHasLeft';
import { loadOlder, type ChartCollector } from './chartCollector';

/** For a chart that has reached its oldest value. Once the chart has gone, nobody searches on. */
export function useOlderRecords(collector: ChartCollector, termId?: string) {
  const hasLeft = useHasLeft();
  return () => void loadOlder(collector, termId, hasLeft);
}
