import { runInAction } from 'mobx';

import type { DataAdapter, DataRecord } from './DataAdapter';
import { Events } from './events';
import { FetchingDataCollector } from './FetchingDataCollector';
import { loadPage, type Fulfil } from './loadPage';

/** More than one, so that the next is at hand when the newest is deleted. */
const LIMIT = 3;

/** Keeps `latestRecord`, the newest record of a source, and tells the other collectors when there is a newer one. */
export class LatestDataCollector<Item extends DataRecord = DataRecord> extends FetchingDataCollector<Item> {
  private readonly fulfil?: Fulfil;
  /** The time of the newest record that the other collectors have heard of. */
  private knownUntil = Infinity;

  constructor(adapter: DataAdapter<Item>, { fulfil }: { fulfil?: Fulfil } = {}) {
    super(adapter);
    this.fulfil = fulfil;
  }

  async collect() {
    const knownUntil = Number.isFinite(this.knownUntil) ? (this.latestRecord?.at ?? this.knownUntil) : Infinity;
    await this._load(async () => {
      const { records } = await loadPage(this._adapter, { limit: LIMIT, fulfil: this.fulfil });
      // More can come at once than it looks at: a bracelet hands over a whole night.
      const areAllNew = records.length > 0 && records.every(({ at }) => at > knownUntil);
      const found = areAllNew ? await this._adapter.query({ startTime: knownUntil, order: 'desc' }) : records;
      runInAction(() => this._hold(this._upToDate(found)));
    });
    this.knownUntil = this.latestRecord?.at ?? (Number.isFinite(knownUntil) ? knownUntil : 0);
    const news = this._records.filter(({ at }) => at > knownUntil);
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
