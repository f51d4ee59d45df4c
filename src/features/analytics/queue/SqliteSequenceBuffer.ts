/*
 * Keeps a queue of items as JSON text in an SQLite table, under offsets that grow by one. The
 * constructor starts opening the database at once; that restores the last offset from the meta
 * table and both ends of the queue from the items table. Writes and removals then keep head and
 * tail in step, so that count needs no query.
 */
import type { SqlDatabase, SqlStatement } from '../../../platform/databases';
import { phone } from '../../../platform/phone';

export interface Entry<Item> {
  offset: number;
  data: Item;
}

interface Row {
  offset: number;
  data: string;
}

/**
 * A queue in a database of its own. Each item gets a number that no other ever had, so the numbers from head to tail have no
 * gaps. Writes must come one after another.
 */
export class SqliteSequenceBuffer<Item> {
  ready = false;
  head?: Entry<Item>;
  tail?: Entry<Item>;
  private database!: SqlDatabase;
  private lastOffset = 0;
  private readonly opened: Promise<void>;

  constructor(name: string) {
    this.opened = this.open(name);
    // Whoever calls waitForReady still gets the rejection, since this handler hangs on a branch of
    // the same promise.
    this.opened.catch((error: unknown) => console.warn('Failed to open database, error:', error));
  }

  /** Everything else may be used only afterwards. */
  waitForReady() {
    return this.opened;
  }

  get count() {
    return this.head && this.tail ? this.tail.offset - this.head.offset + 1 : 0;
  }

  async put(item: Item) {
    const [offset] = await this.batchPut([item]);
    return offset!;
  }

  async batchPut(items: Item[]) {
    // With lastOffset 3, two items get 4 and 5. It moves on only after the write, so a second
    // batch begun meanwhile would compute the same numbers.
    const entries = items.map((data, index) => ({ offset: this.lastOffset + index + 1, data }));
    const tail = entries.at(-1);
    if (!tail) return [];
    await this.database.runTogether([
      ['INSERT OR REPLACE INTO meta (key, value) VALUES (?, ?)', ['offset', String(tail.offset)]],
      ...entries.map(({ offset, data }): SqlStatement => [
        'INSERT INTO items (offset, data) VALUES (?, ?)',
        [offset, JSON.stringify(data)],
      ]),
    ]);
    this.lastOffset = tail.offset;
    // The oldest entry changes here only if the queue was empty.
    this.head ??= entries[0];
    this.tail = tail;
    return entries.map(({ offset }) => offset);
  }

  readAfterOffset(offset: number, { limit = 100 } = {}) {
    return this.select('WHERE offset > ? ORDER BY offset LIMIT ?', [offset, limit]);
  }

  async removeBeforeOffset(offset: number) {
    await this.database.run('DELETE FROM items WHERE offset < ?', [offset]);
    // The last offset stays as it is, so an emptied queue goes on counting where it was.
    await this.findEnds();
  }

  async shutdown() {
    await this.database.close();
  }

  private async open(name: string) {
    this.database = await phone.databases.open(name);
    try {
      await this.database.runTogether([
        ['CREATE TABLE IF NOT EXISTS items (offset INTEGER PRIMARY KEY ASC, data VARCHAR)'],
        ['CREATE TABLE IF NOT EXISTS meta (key VARCHAR PRIMARY KEY, value VARCHAR)'],
      ]);
      const [last] = await this.database.run<{ value: string }>('SELECT value FROM meta WHERE key = ?', ['offset']);
      // A new database has no such row, so its first item gets 1.
      this.lastOffset = Number(last?.value ?? 0);
      await this.findEnds();
      this.ready = true;
    } catch (error) {
      await this.database.close();
      throw error;
    }
  }

  private async findEnds() {
    const [head] = await this.select('ORDER BY offset LIMIT 1');
    const [tail] = await this.select('ORDER BY offset DESC LIMIT 1');
    // An empty table gives undefined for both, which clears the old ends.
    Object.assign(this, { head, tail });
  }

  private async select(which: string, values: number[] = []): Promise<Entry<Item>[]> {
    const rows = await this.database.run<Row>(`SELECT offset, data FROM items ${which}`, values);
    return rows.map(({ offset, data }) => ({ offset, data: JSON.parse(data) as Item }));
  }
}
