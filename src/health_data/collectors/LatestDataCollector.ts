import { runInAction } from 'mobx';

import type { DataAdapter, DataRecord } from './DataAdapter';
import { Events } from './events';
import { FetchingDataCollector } from './FetchingDataCollector';
import { loadPage, type Fulfil } from './loadPage';

/** More than one, so that the next is at hand when the newest is deleted. */
const LIMIT = 3;

/** Keeps `latestRecord`, the newest record of a source, and tells the other collectors what has come or changed. */
export class LatestDataCollector<Item extends DataRecord = DataRecord> extends FetchingDataCollector<Item> {
  private readonly fulfil?: Fulfil;
  /** The time of the newest record that the other collectors have heard of. */
  private knownUntil = Infinity;

  constructor(adapter: DataAdapter<Item>, { fulfil }: { fulfil?: Fulfil } = {}) {
    super(adapter);
    this.fulfil = fulfil;
  }

  async collect() {
    const news = await this._load(async () => {
      const known = new Map(this._records.map(({ id, json }) => [id, json]));
      const { records } = await loadPage(this._adapter, { limit: LIMIT, fulfil: this.fulfil });
      // More can come at once than it looks at: a bracelet hands over a whole night.
      const areAllNew = records.length > 0 && records.every(({ at }) => at > this.knownUntil);
      const found = areAllNew ? await this._adapter.query({ startTime: this.knownUntil, order: 'desc' }) : records;
      runInAction(() => this._hold(this._upToDate(found)));

      const isFirst = this.knownUntil === Infinity;
      this.knownUntil = this.latestRecord?.at ?? (isFirst ? 0 : this.knownUntil);
      // Not by their times: a result can come late, and one with a time to come would hide all others.
      return isFirst ? [] : this._records.filter(({ id, json }) => known.get(id) !== json);
    });
    news.forEach((record) => this.session.eventStream?.emit(Events.RECORD_UPDATED, { record, sender: this }));
  }

  /** The next one is to be at hand, however many go. */
  override deleteRecord(record: { id: string }) {
    const held = this._records.length;
    super.deleteRecord(record);
    if (this._records.length < held && this._records.length < 2) void this._fetchQuietly();
  }

  protected override _covers() {
    return true;
  }
}
