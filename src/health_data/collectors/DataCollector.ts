import { action, compareStructural, makeObservable, observableRef } from 'mobx';

import { AsyncLock } from '../../ground/async';
import type { DataAdapter, DataRecord } from './DataAdapter';
import { EventSubscription, type RecordFollower } from './EventSubscription';

/** What all collectors share: they hold records of one source, oldest first, and take in what the app announces. */
export abstract class DataCollector<Item extends DataRecord> implements RecordFollower {
  _records: readonly Item[] = [];
  /** One load at a time. */
  readonly _lock = new AsyncLock();
  /** What was announced since the running load began, by id; null for what was deleted. It wins over the answer. */
  private readonly news = new Map<string, Item | null>();

  constructor(readonly _adapter: DataAdapter<Item>) {
    makeObservable(this, { _records: observableRef, updateRecord: action, deleteRecord: action });
  }

  get session() {
    return this._adapter.session;
  }

  get records() {
    return this._records;
  }

  get latestRecord(): Item | null {
    return this.records.at(-1) ?? null;
  }

  createEventSubscription() {
    return new EventSubscription(this);
  }

  /** Hears of every record that the app writes, until the function is called that it gives back. */
  follow() {
    const subscription = this.createEventSubscription();
    subscription.start();
    return () => subscription.stop();
  }

  updateRecord(record: DataRecord, { sender }: { sender?: unknown } = {}) {
    if (sender === this || !this._isCollectorRecord(record)) return;
    const held = this._records.find(({ id }) => id === record.id);
    held?.loadFromJson(record.json);
    this.news.set(record.id, held ?? record);
    this._hold([...this._records, held ?? record]);
  }

  deleteRecord({ id }: { id: string }) {
    this.news.set(id, null);
    this._hold(this._records.filter((record) => record.id !== id));
  }

  _isCollectorRecord(record: DataRecord): record is Item {
    return this._adapter.isAdapterRecord(record);
  }

  /** Whether a record has its place in the part of time that this collector shows. */
  protected abstract _covers(record: Item): boolean;

  protected _load<Result>(work: () => Promise<Result>) {
    return this._lock.executeWithLock(() => {
      this.news.clear();
      return work();
    }, {});
  }

  /**
   * An answer to "desc" with the news since, oldest first: of one minute, too, the server tells which came last. A record
   * that is held already stays the same object, so that the screens which show it go on. `others` stay beside them.
   */
  protected _upToDate(newestFirst: readonly Item[], others: readonly Item[] = []) {
    const held = new Map(this._records.map((record) => [record.id, record]));
    const found = newestFirst.map((answered) => {
      const announced = this.news.get(answered.id);
      if (announced !== undefined) return announced;
      const record = held.get(answered.id) ?? answered;
      if (!compareStructural(record.json, answered.json)) record.loadFromJson(answered.json);
      return record;
    });
    return [...found.reverse(), ...others, ...this.news.values()].filter((record) => record !== null);
  }

  protected _hold(records: readonly Item[]) {
    const unique = [...new Map(records.map((record) => [record.id, record])).values()];
    const placed = unique.filter((record) => Number.isFinite(record.at) && this._covers(record));
    this._records = placed.sort((one, other) => one.at - other.at);
  }
}
