import { stopwatch } from '../../ground/clock';
import type { DataAdapter, DataRecord } from './DataAdapter';
import { DataCollector } from './DataCollector';

const FETCH_MS = 30_000;

/** Follows the announcements from the first moment until `destroy`, and can ask the server again on its own. */
export abstract class FetchingDataCollector<Item extends DataRecord> extends DataCollector<Item> {
  private readonly subscription = this.createEventSubscription();
  private timer?: ReturnType<typeof setInterval>;
  private isFetching = false;
  private rested = () => 0;

  constructor(
    adapter: DataAdapter<Item>,
    private readonly fetchMillis = FETCH_MS,
  ) {
    super(adapter);
    this.subscription.start();
  }

  abstract collect(): Promise<void>;

  /** What it does on its own, again and again. */
  protected _refresh() {
    return this.collect();
  }

  /** After a long rest it asks at once. */
  enableAutoFetch() {
    const isOutdated = this.rested() > this.fetchMillis;
    this.disableAutoFetch();
    this.timer = setInterval(() => void this._fetchQuietly(), this.fetchMillis);
    if (isOutdated) void this._fetchQuietly();
  }

  disableAutoFetch() {
    clearInterval(this.timer);
    this.rested = stopwatch();
  }

  destroy() {
    this.disableAutoFetch();
    this.subscription.stop();
  }

  protected async _fetchQuietly() {
    if (this.isFetching) return;
    this.isFetching = true;
    await this._refresh().catch((error: unknown) => console.warn('The newest records did not load', error));
    this.isFetching = false;
  }
}
