import { useRef } from 'react';

import { show } from '../../common/components/dialogs/toast';
import { useHasLeft } from '../../common/components/hooks/useHasLeft';
import { sleep } from '../../ground/async';

interface SharedCollector<News> {
  readonly records: readonly unknown[];
  readonly forwarding: boolean;
  readonly backwardExhausted: boolean;
  forward(): Promise<News>;
  backward(page: { limit: number }): Promise<unknown>;
}

const PAGE = 8;
/** A shorter list has no end that somebody could reach. */
export const SCREENFUL = 20;
const REST_AFTER_FAILURE_MS = 2000;

/**
 * Pages a collector that several screens share, for a list of `countRows()` rows. A list tells only once that its end
 * was reached, so `loadOlder` goes on until there is another row and a full screen, also after a failure.
 */
export function useSharedPages<News>(
  collector: SharedCollector<News>,
  { countRows = () => collector.records.length, screenful = SCREENFUL } = {},
) {
  const isLoadingOlder = useRef(false);
  const isAskedAgain = useRef(false);
  const hasLeft = useHasLeft();

  /** Null when it failed, which people are told, but not again and again. */
  async function told<Result>(load: Promise<Result>, isKnown = false) {
    try {
      return { result: await load };
    } catch (error) {
      console.warn('The records did not load', error);
      if (!hasLeft() && !isKnown) show('获取数据失败');
      return null;
    }
  }

  /** Completes with what was new, or with null when that is unknown. */
  async function loadNewer() {
    if (collector.forwarding) return null;
    return (await told(collector.forward()))?.result ?? null;
  }

  async function loadOlder(): Promise<void> {
    // The list can reach its new end before the page counts as loaded, and tells of that end only once.
    isAskedAgain.current = isLoadingOlder.current;
    if (isLoadingOlder.current || !collector.records.length) return;
    isLoadingOlder.current = true;
    const shown = countRows();
    let hasFailed = false;
    while (countRows() < Math.max(shown + 1, screenful) && !collector.backwardExhausted && !hasLeft()) {
      const held = collector.records.length;
      hasFailed = !(await told(collector.backward({ limit: PAGE }), hasFailed));
      if (hasFailed) await sleep(REST_AFTER_FAILURE_MS);
      else if (collector.records.length === held) break;
    }
    isLoadingOlder.current = false;
    if (isAskedAgain.current) await loadOlder();
  }

  return { loadNewer, loadOlder };
}
