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
  private hasCollected = false;

  constructor(adapter: DataAdapter<Item>, { fulfil }: { fulfil?: Fulfil } = {}) {
    super(adapter);
    this.fulfil = fulfil;
  }

  async collect() {
    const newestKnown = this.hasCollected ? (this.latestRecord?.at ?? 0) : Infinity;
    await this._load(async () => {
      const { records } = await loadPage(this._adapter, { limit: LIMIT, fulfil: this.fulfil });
      runInAction(() => this._hold(this._upToDate(records)));
    });
    this.hasCollected = true;
    const found = this._records.filter(({ at }) => at > newestKnown);
    found.forEach((record) => this.session.eventStream?.emit(Events.RECORD_UPDATED, { record, sender: this }));
  }

  protected override _covers() {
    return true;
  }
}
