import { Events, LatestDataCollector, type DataAdapter, type DataRecord, type Fulfil } from '../collectors';
import { CollectingPannelModel } from './CollectingPannelModel';

/** Keeps the newest record of its source at hand. */
export abstract class LatestRecordPannelModel<
  Item extends DataRecord,
  Adapter extends DataAdapter<Item>,
> extends CollectingPannelModel<LatestDataCollector<Item>> {
  constructor(
    readonly dataAdapter: Adapter,
    options?: { fulfil?: Fulfil },
  ) {
    super(new LatestDataCollector(dataAdapter, options));
  }

  get session() {
    return this.dataAdapter.session;
  }

  get latestRecord() {
    return this.collector.latestRecord;
  }

  /** Tells the open screens of a document that was just written. */
  notifyUpdate(json: Item['json'], kind?: 'update'): void;
  notifyUpdate(json: { id: string }, kind: 'delete'): void;
  notifyUpdate(json: Item['json'] | { id: string }, kind = 'update') {
    const { eventStream } = this.session;
    if (kind === 'delete') eventStream?.emit(Events.RECORD_DELETED, { recordId: (json as { id: string }).id });
    else eventStream?.emit(Events.RECORD_UPDATED, { record: this._buildRecord(json) });
  }

  protected abstract _buildRecord(json: Item['json']): Item;
}
