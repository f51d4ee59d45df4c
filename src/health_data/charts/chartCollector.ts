import type { TimeRange } from '../../common/components/controls/rangeLabel';
import { AllTimeDataCollector, TimeSeriesDataCollector, type DataRecord } from '../collectors';
import { indexFacts } from './indexFacts';

/** Where a chart finds its records, and more of them. */
export interface ChartCollector {
  readonly records: readonly DataRecord[];
  readonly backwarding: boolean;
  readonly backwardExhausted: boolean;
  backward(page: { limit: number }): Promise<unknown>;
}

const nothing: ChartCollector = { records: [], backwarding: false, backwardExhausted: true, backward: async () => {} };

/** A link can bring any JSON in the place of a collector. Then there is nothing to show. */
export const readCollector = (value: unknown): ChartCollector =>
  value instanceof TimeSeriesDataCollector || value instanceof AllTimeDataCollector ? value : nothing;

const PAGE = 8;

/**
 * Pages back until there is an older value of the index, of which many records may have none. A page that fails is asked
 * for again when the chart next reaches its end.
 */
export async function loadOlder(collector: ChartCollector, termId?: string, hasLeft = () => false) {
  if (collector.backwarding) return;
  try {
    for (let limit = PAGE; !collector.backwardExhausted && !hasLeft(); limit *= 2) {
      const held = collector.records.length;
      await collector.backward({ limit });
      const added = collector.records.slice(0, collector.records.length - held);
      if (!added.length || !termId || indexFacts(added, termId).length) return;
    }
  } catch (error) {
    console.warn('Older records did not load', error);
  }
}

/** What a chart shows between two times in Unix seconds, both included. */
export const visibleIn = <Datum extends { at: number }>(data: readonly Datum[], [start = Infinity, end = Infinity]: TimeRange) =>
  data.filter(({ at }) => Math.floor(at / 1000) >= start && Math.floor(at / 1000) <= end);
