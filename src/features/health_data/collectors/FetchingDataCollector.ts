import type { DataAdapter, DataRecord } from './DataAdapter';
import { DataCollector } from './DataCollector';

/** Follows the announcements from the first moment until `destroy`, and can ask the server again on its own. */
export abstract class FetchingDataCollector<Item extends DataRecord> extends DataCollector<Item> {
  /**
   * Created once the base constructor is done, but before a subclass has set its own fields, so
   * createEventSubscription must not rely on those.
   */
  private readonly subscription = this.createEventSubscription();
  private timer?: ReturnType<typeof setInterval>;
  private isFetching = false;

  constructor(
    adapter: DataAdapter<Item>,
    /** 0: never. */
    private readonly fetchMillis: number,
  ) {
    super(adapter);
    this.subscription.start();
  }

  abstract collect(): Promise<void>;

  enableAutoFetch() {
    // Clears an earlier timer first; otherwise a second call would leave one running that nothing
    // can stop.
    this.disableAutoFetch();
    if (this.fetchMillis > 0) this.timer = setInterval(() => void this.fetchQuietly(), this.fetchMillis);
  }

  disableAutoFetch() {
    clearInterval(this.timer);
  }

  destroy() {
    this.disableAutoFetch();
    this.subscription.stop();
  }

  private async fetchQuietly() {
    // A slow fetch makes the timer skip a turn. Direct calls of collect are not held back.
    if (this.isFetching) return;
    this.isFetching = true;
    // The catch also lets the next line run, so one failure does not block later turns.
    await this.collect().catch((error: unknown) => console.warn('The newest records did not load', error));
    this.isFetching = false;
  }
}
