import dayjs from 'dayjs';

import { clock } from '../../ground/clock';
import type { DataRecord } from './DataAdapter';
import { Events } from './events';
import { FixedTimeRangeDataCollector } from './FixedTimeRangeDataCollector';

/** What "all time" means. */
const YEARS = 3;

export const startOfAllTime = (now: number) => dayjs(now).subtract(YEARS, 'year').valueOf();

/** Holds all records of a source at once. To screens it looks like a series that has no more pages to load. */
export class AllTimeDataCollector<Item extends DataRecord = DataRecord> extends FixedTimeRangeDataCollector<Item> {
  readonly forwarding = false;
  readonly backwarding = false;
  readonly backwardExhausted = false;
  /** Moves on with each announced record. Before the first one every record of an answer stays. */
  private window = { startTime: -Infinity, endTime: Infinity };

  override updateRecord(record: DataRecord, from: { sender?: unknown } = {}) {
    if (from.sender === this || !this._isCollectorRecord(record)) return;
    const now = clock.now();
    this.window = { startTime: startOfAllTime(now), endTime: now };
    super.updateRecord(record, from);
  }

  async forward(_page?: object) {}

  async backward(_page?: object) {}

  /** A long history is loaded once. After that only what is new comes in, for every collector that it concerns. */
  protected override async _refresh() {
    // One of a toilet whose clock is ahead would hide all others until its time.
    const hasBeen = ({ at }: Item) => at <= clock.now();
    const newest = this.records.findLast(hasBeen);
    if (!newest) return this.collect();
    const found = await this._adapter.query({ startTime: newest.at, order: 'asc' });
    const held = new Set(this.records.map(({ id }) => id));
    for (const record of found.filter((one) => hasBeen(one) && !held.has(one.id))) {
      this.session.eventStream?.emit(Events.RECORD_UPDATED, { record });
    }
  }

  /** What comes in later belongs here, too. */
  protected override _queriedTimes() {
    return { startTime: this._range.startTime };
  }

  protected override _covers(record: Item) {
    const { startTime, endTime } = this.window;
    return record.at >= startTime && record.at < endTime && (this._range.filter?.(record) ?? true);
  }
}
