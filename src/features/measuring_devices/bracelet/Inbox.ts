import { listOf, recordOf, tableFrom, text } from '../../../ground/readers';
import type { KVStore } from '../../../ground/storage';
import type { Parcel } from './Outbox';

/** Something that the bracelet has handed over, and will not again. */
export type Payload = Parcel & Record<string, unknown>;

/** Completes with what must be handled once more. */
export type Handler = (payloads: readonly Payload[]) => Promise<readonly Payload[]>;

const readQueues = tableFrom(listOf(recordOf({ _id: text }, {})));

/** What waits for its turn, by the type of the data. The phone has a copy, since the app can be closed at any time. */
export class Inbox {
  private readonly queues = new Map<string, readonly Payload[]>();
  private restored?: Promise<void>;
  private copied = Promise.resolve();
  private isCopyAsked = false;

  constructor(
    private readonly kvStore: KVStore,
    private readonly key: string,
  ) {}

  put(type: string, payload: Payload) {
    this.set(type, [...this.queueOf(type), payload]);
  }

  /** What comes while they are handled waits for the next time. */
  async handle(type: string, handle: Handler) {
    await this.restoreOnce().catch((error: unknown) => console.warn(`Cannot read ${this.key}`, error));
    const taken = this.queueOf(type);
    const left = await handle(taken);
    if (taken.length) this.set(type, [...left, ...this.queueOf(type).filter((payload) => !taken.includes(payload))]);
  }

  private queueOf(type: string) {
    return this.queues.get(type) ?? [];
  }

  private set(type: string, queue: readonly Payload[]) {
    this.queues.set(type, queue);
    if (this.isCopyAsked) return; // one for a whole burst
    this.isCopyAsked = true;
    this.copied = this.copied.then(() => this.copy()).catch((error: unknown) => console.warn(`Cannot keep ${this.key}`, error));
  }

  private async copy() {
    this.isCopyAsked = false;
    await this.restoreOnce(); // else the copy would replace what could not be read
    await this.kvStore.setItem(this.key, Object.fromEntries(this.queues));
  }

  private restoreOnce() {
    this.restored ??= this.restore().catch((error: unknown) => {
      this.restored = undefined;
      throw error;
    });
    return this.restored;
  }

  private async restore() {
    const kept = readQueues(await this.kvStore.getItem<unknown>(this.key)) ?? {};
    for (const [type, queue] of Object.entries(kept)) this.queues.set(type, [...queue, ...this.queueOf(type)]);
  }
}
