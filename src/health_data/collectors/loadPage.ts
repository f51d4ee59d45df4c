import dayjs from 'dayjs';

import type { DataAdapter, DataRecord } from './DataAdapter';

/** The span of time up to which a loaded page is completed. */
export type Fulfil = 'day' | 'week' | 'month';

interface Page {
  /** The page ends before this time; without it, with the newest record. */
  endTime?: number;
  limit: number;
  /** The ids of those that can come once more. */
  held?: ReadonlySet<string>;
  fulfil?: Fulfil;
  /** The page reaches back to this time at least. */
  utilTime?: number;
}

/** Some servers know whole seconds only, so pages meet at one. */
export const secondAfter = (millis: number) => (Math.floor(millis / 1000) + 1) * 1000;

/** The newest records before a time, and the time from which on none is missing. */
export async function loadPage<Item extends DataRecord>(
  adapter: DataAdapter<Item>,
  { endTime, limit, held, fulfil, utilTime = Infinity }: Page,
): Promise<{ records: Item[]; from: number }> {
  const { records, sent } = await adapter.queryPage({ endTime, limit, order: 'desc' });
  if (sent < limit) return { records, from: -Infinity };
  const oldest = records.at(-1);
  // Nothing new can be read. What lies beyond comes with a longer page.
  if (!oldest || records.every(({ id }) => held?.has(id)))
    return loadPage(adapter, { endTime, limit: limit * 2, held, fulfil, utilTime });
  const from = Math.min(fulfil ? dayjs(oldest.at).startOf(fulfil).valueOf() : oldest.at, utilTime);
  if (from === oldest.at) return { records, from };
  const rest = await adapter.query({ startTime: from, endTime: secondAfter(oldest.at), order: 'desc' });
  return { records: [...records, ...rest], from };
}
