import { computed, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { clock } from '../../ground/clock';
import type { DataAdapter, DataRecord } from './DataAdapter';
import { DataCollector } from './DataCollector';
import { loadPage, secondAfter, type Fulfil } from './loadPage';

const PAGE_SIZE = 20;

interface Paging {
  limit?: number;
  /** In milliseconds: the page reaches this time at least. */
  utilTime?: number;
}

interface Options<Item> {
  fulfil?: Fulfil;
  filter?: (record: Item) => boolean;
}

/**
 * Pages the records of a source along time, from the newest on. It holds every record between the ends that it has
 * reached, so pages meet without a gap, and with no record twice.
 */
export class TimeSeriesDataCollector<Item extends DataRecord = DataRecord> extends DataCollector<Item> {
  forwarding = false;
  backwarding = false;
  backwardExhausted = false;
  /** The times between which the server was asked for everything; null before the first load. */
  private loaded: { from: number; to: number } | null = null;
  private readonly options: Options<Item>;

  constructor(adapter: DataAdapter<Item>, options: Options<Item> = {}) {
    super(adapter);
    this.options = options;
    makeObservable<this, 'loaded'>(this, {
      forwarding: observable,
      backwarding: observable,
      backwardExhausted: observable,
      loaded: observableRef,
      ready: computed,
      records: computed,
    });
  }

  /** A first load has succeeded. */
  get ready() {
    return this.loaded !== null;
  }

  override get records() {
    const { filter } = this.options;
    return filter ? this._records.filter(filter) : this._records;
  }

  /**
   * Adds all that is newer than what was loaded, or the newest page when nothing is held, and completes with what it
   * added. It always reaches the present, whatever `utilTime` says: a gap would never close.
   */
  forward(_until: Pick<Paging, 'utilTime'> = {}) {
    return this.run('forwarding', async () => {
      const before = new Set(this._records);
      if (this._records.length && this.loaded) await this.loadNewer(this.loaded);
      if (!this.records.length || !this.loaded) await this.loadOlder({});
      return this.records.filter((record) => !before.has(record));
    });
  }

  /** Adds a page of older records, the newest ones when nothing is held. */
  async backward(page: Paging = {}) {
    if (this.backwardExhausted) return;
    await this.run('backwarding', () => this.loadOlder(page));
  }

  protected override _covers(record: Item) {
    return !this.loaded || record.at >= this.loaded.from;
  }

  private async run<Result>(flag: 'forwarding' | 'backwarding', work: () => Promise<Result>) {
    runInAction(() => (this[flag] = true));
    try {
      return await this._load(work);
    } finally {
      runInAction(() => (this[flag] = false));
    }
  }

  private async loadNewer({ from, to }: { from: number; to: number }) {
    const startTime = Number.isFinite(to) ? secondAfter(to) - 1000 : undefined;
    const answer = await this._adapter.query({ startTime, order: 'asc' });
    this.take(answer.reverse(), from);
  }

  /** With a filter a page can bring nothing to show. It goes on until there is something, or nothing is left. */
  private async loadOlder(page: Paging) {
    const shown = this.records.length;
    do await this.loadOlderPage(page);
    while (this.records.length <= shown && !this.backwardExhausted);
  }

  private async loadOlderPage({ limit = PAGE_SIZE, utilTime }: Paging) {
    const oldest = this.loaded ? this._records[0] : undefined;
    const endTime = oldest && secondAfter(oldest.at);
    // Those that are held already can come once more, and must not use up the page.
    const held = new Set(this._records.filter(({ at }) => at <= (endTime ?? Infinity)).map(({ id }) => id));
    const { fulfil } = this.options;
    const { records, from } = await loadPage(this._adapter, { endTime, limit: limit + held.size, held, fulfil, utilTime });
    this.take(
      records,
      from,
      records.every(({ id }) => held.has(id)),
    );
  }

  private take(answer: readonly Item[], from: number, isLast = this.backwardExhausted) {
    runInAction(() => {
      // One with a time to come must not hide what is measured until then.
      const times = answer.map(({ at }) => Math.min(at, clock.now()));
      this.loaded = { from, to: Math.max(this.loaded?.to ?? -Infinity, ...times) };
      this.backwardExhausted = isLast;
      this._hold(this._upToDate(answer, this._records));
    });
  }
}
