import dayjs from 'dayjs';

import type { DataAdapter, DataRecord } from './DataAdapter';

/** The span of time up to which a loaded page is completed. */
export type Fulfil = 'day' | 'week' | 'month';

interface Page {
  /** The page ends before this time; without it, with the newest record. */
  endTime?: number;
  limit: number;
  fulfil?: Fulfil;
  /** The page reaches back to this time at least. */
  utilTime?: number;
}

/** Some servers know whole seconds only, so pages meet at one. */
export const secondAfter = (millis: number) => (Math.floor(millis / 1000) + 1) * 1000;

/** The newest records before a time, and the time from which on none is missing. */
export async function loadPage<Item extends DataRecord>(
  adapter: DataAdapter<Item>,
  { endTime, limit, fulfil, utilTime = Infinity }: Page,
): Promise<{ records: Item[]; from: number }> {
  const records = await adapter.query({ endTime, limit, order: 'desc' });
  const oldest = records.at(-1);
  if (!oldest || records.length < limit) return { records, from: -Infinity };
  const from = Math.min(fulfil ? dayjs(oldest.at).startOf(fulfil).valueOf() : oldest.at, utilTime);
  if (from === oldest.at) return { records, from };
  const rest = await adapter.query({ startTime: from, endTime: secondAfter(oldest.at), order: 'desc' });
  return { records: [...records, ...rest], from };
}
