import { useHasLeft } from '../../common/components/hooks/useHasLeft';
import { useLoadable } from '../../common/context/useLoadable';
import type { ChartCollector } from './chartCollector';

const PAGE = 40;

/**
 * What a chart was opened for can be months old, and its collector empty. Pages back until that record is there, or any
 * when none is wanted, or until a page brings nothing.
 */
export function useRecordSearch(collector: ChartCollector, wanted?: string) {
  const isThere = () => collector.records.some(({ id }) => !wanted || id === wanted);
  const isDone = () => isThere() || collector.backwardExhausted;
  const hasLeft = useHasLeft();

  const { state, load } = useLoadable(async () => {
    for (let known = -1; !isDone() && collector.records.length > known && !hasLeft();) {
      known = collector.records.length;
      await collector.backward({ limit: PAGE });
    }
  }, collector);
  return { state: isDone() ? ('loaded' as const) : state, load };
}
