import { runInAction } from 'mobx';

import type { DataAdapter, DataRecord } from './DataAdapter';
import { FetchingDataCollector } from './FetchingDataCollector';

export interface FixedTimeRange<Item> {
  /** In milliseconds. */
  startTime?: number;
  /** None for a range that goes on. */
  endTime?: number | null;
  /** 0: as often as others do. */
  fetchRepeatMillis?: number;
  filter?: ((record: Item) => boolean) | null;
}

/** Holds every record of a span of time. A load that fails leaves the records as they are. */
export class FixedTimeRangeDataCollector<Item extends DataRecord = DataRecord> extends FetchingDataCollector<Item> {
  constructor(
    adapter: DataAdapter<Item>,
    protected readonly _range: FixedTimeRange<Item> = {},
  ) {
    super(adapter, _range.fetchRepeatMillis || undefined);
  }

  async collect() {
    await this._load(async () => {
      const answer = await this._adapter.query({ ...this._queriedTimes(), order: 'desc' });
      runInAction(() => this._hold(this._upToDate(answer)));
    });
  }

  protected _queriedTimes(): { startTime?: number; endTime?: number } {
    const { startTime, endTime } = this._range;
    return { startTime, endTime: endTime ?? undefined };
  }

  protected override _covers(record: Item) {
    const { startTime = -Infinity, endTime, filter } = this._range;
    return record.at >= startTime && record.at < (endTime ?? Infinity) && (filter?.(record) ?? true);
  }
}
