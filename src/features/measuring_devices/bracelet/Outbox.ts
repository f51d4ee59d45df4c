import { sleep } from '../../../ground/async';
import { listOf, recordOf, text } from '../../../ground/readers';
import { Refusals } from '../../../ground/requests/Refusals';
import type { KVStore } from '../../../ground/storage';

const PAUSE_MS = 500;

/** What belongs to one upload. The server takes each `_id` once, so a second try does no harm. */
export interface Parcel {
  _id: string;
}

const readParcels = listOf(recordOf({ _id: text }, {}));

/** Uploads what a device hands over only once, and keeps on the phone what the server does not have yet. */
export class Outbox<Item extends Parcel> {
  private readonly refusals = new Refusals();

  constructor(
    private readonly kvStore: KVStore,
    private readonly key: string,
    private readonly upload: (item: Item) => Promise<unknown>,
    /** Puts them in order, and leaves out what is not worth an upload. */
    private readonly arrange = (items: readonly Item[]) => items,
  ) {}

  /** Tries what waits, too. Completes with what could neither be uploaded nor kept. */
  async send(news: readonly Item[]): Promise<Item[]> {
    const saved = await this.read();
    // The app can have been closed right after they were saved, and bring them once more.
    const known = new Map([...(saved ?? []), ...news].map((item) => [item._id, item]));
    const items = this.arrange([...known.values()]);
    if (!items.length) return [];
    // Before the first upload: the app can be closed at any time.
    const isKept = saved !== null && (!news.length || (await this.keep(items)));

    const failed = items.filter(({ _id }) => this.refusals.rests(_id));
    for (const item of items.filter((item) => !failed.includes(item))) {
      try {
        await this.upload(item);
      } catch (error) {
        console.warn(`Failed to upload ${this.key}`, error);
        this.refusals.note(item._id, error);
        failed.push(item);
      }
      await sleep(PAUSE_MS);
    }
    const isUpToDate = failed.length === items.length ? isKept : saved !== null && (await this.keep(failed));
    return isUpToDate || isKept ? [] : failed.filter((item) => news.includes(item));
  }

  /** Null when the phone's storage fails. */
  private async read() {
    try {
      return (readParcels(await this.kvStore.getItem<unknown>(this.key)) ?? []) as unknown as Item[];
    } catch (error) {
      console.warn(`Cannot read ${this.key}`, error);
      return null;
    }
  }

  private async keep(items: readonly Item[]) {
    try {
      await this.kvStore.setItem(this.key, items);
      return true;
    } catch (error) {
      console.warn(`Cannot keep ${this.key}`, error);
      return false;
    }
  }
}
