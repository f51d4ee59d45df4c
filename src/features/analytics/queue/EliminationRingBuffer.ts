/** Keeps the newest items. Each has an id, counted from 0. */
export class EliminationRingBuffer<Item> {
  /** How many were ever put. */
  count = 0;
  private readonly slots: Item[] = [];

  constructor(private readonly size: number) {}

  /** -1 while there is none. */
  get headId() {
    return this.count ? Math.max(0, this.count - this.size) : -1;
  }

  get tailId() {
    return this.count - 1;
  }

  put(item: Item) {
    this.slots[this.count % this.size] = item;
    return this.count++;
  }

  findById(id: number) {
    if (id < this.headId || id > this.tailId) throw new RangeError(`Out of range for id: ${id}`);
    return this.slots[id % this.size]!;
  }

  findAfterId(id: number, { limit = this.size } = {}) {
    const first = Math.max(id + 1, this.headId, 0);
    const length = Math.min(limit, this.count - first);
    return Array.from({ length: Math.max(0, length) }, (_, index) => this.findById(first + index));
  }
}
