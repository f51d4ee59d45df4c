/*
 * Puts a ring in memory before the persistent queue. A batch goes to the database first and then,
 * with its offsets, into the ring; a read is answered by the ring if it reaches back far enough,
 * else by the database. Writes, reads and removals take turns under one lock.
 */
import { AsyncLock } from '../../../ground/async';
import type { EliminationRingBuffer } from './EliminationRingBuffer';
import type { Entry, SqliteSequenceBuffer } from './SqliteSequenceBuffer';

/** Who keeps up with the writers reads from memory. */
export class TailReadingBoostSequenceBuffer<Item> {
  /** The ring still has what was removed. */
  private removeBefore = 0;
  private readonly lock = new AsyncLock();

  constructor(
    private readonly ring: EliminationRingBuffer<Entry<Item>>,
    private readonly persistent: SqliteSequenceBuffer<Item>,
  ) {}

  waitForReady() {
    return this.persistent.waitForReady();
  }

  get ready() {
    return this.persistent.ready;
  }

  get head() {
    return this.persistent.head;
  }

  get tail() {
    return this.persistent.tail;
  }

  get count() {
    return this.persistent.count;
  }

  async put(item: Item) {
    const [offset] = await this.batchPut([item]);
    return offset!;
  }

  batchPut(items: Item[]) {
    return this.lock.executeWithLock(async () => {
      // If this rejects, the ring is left as it was.
      const offsets = await this.persistent.batchPut(items);
      offsets.forEach((offset, index) => this.ring.put({ offset, data: items[index]! }));
      return offsets;
    });
  }

  readAfterOffset(offset: number, { limit = 100 } = {}) {
    return this.lock.executeWithLock(async () => {
      const after = Math.max(offset, this.removeBefore - 1);
      const { ring } = this;
      // With offsets 1 to 9 in a ring of four, headId is 5 and oldest is 6. Reading after 7 looks
      // after id 6 and begins with offset 8. An empty ring leaves the read to the database.
      const oldest = ring.count ? ring.findById(ring.headId).offset : Infinity;
      // Offsets have no gaps, so they lie as far apart as the ids.
      if (after >= oldest) return ring.findAfterId(ring.headId + after - oldest, { limit });
      return this.persistent.readAfterOffset(after, { limit });
    });
  }

  removeBeforeOffset(offset: number) {
    return this.lock.executeWithLock(async () => {
      // Taken before the removal, which can leave no tail.
      const { tail } = this;
      if (!tail) return;
      await this.persistent.removeBeforeOffset(offset);
      // What is put later stays readable.
      this.removeBefore = Math.max(this.removeBefore, Math.min(offset, tail.offset + 1));
    });
  }

  shutdown() {
    return this.persistent.shutdown();
  }
}
