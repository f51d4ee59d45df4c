import { sleep } from '../../../ground/async';
import { md5 } from '../../../ground/md5';
import type { Databases, SqlDatabase, SqlStatement, SqlValue } from '../../../platform/databases';

/** The account's screens draw first. */
const OPEN_AFTER_MS = 500;

export interface SequenceRecord {
  id: string;
  /** Its place in the row. */
  seq: number;
}

interface Filter {
  id?: string;
  /** One place, or those from `start` up to but not with `end`. */
  seq?: number | { start?: number; end?: number };
}

interface Row extends Record<string, SqlValue> {
  id: string;
  content: string;
  seq: number;
}

/** Keeps the records of one account's applet apart from all others. */
export const genAppletNameSpace = (uid: string, applet: string) => md5(`${uid}:${applet}`);

/** Opens the records of that name, or begins them. */
export async function openSequenceStorage<Entry extends SequenceRecord>(
  namespace: string,
  name: string,
  open: Databases['open'],
) {
  const table = `N_${namespace}_S_${name}`;
  await sleep(OPEN_AFTER_MS);
  const storage = new SequenceStorage<Entry>(table, await open(`${table}.db`));
  await storage.ensure();
  return storage;
}

/** Records in a row, in a database of their own. */
export class SequenceStorage<Entry extends SequenceRecord> {
  constructor(
    private readonly table: string,
    private readonly database: SqlDatabase,
  ) {}

  async ensure() {
    const { table } = this;
    await this.database.run(`CREATE TABLE IF NOT EXISTS ${table} (id VARCHAR PRIMARY KEY,content VARCHAR,seq BIGINT)`);
    await this.database.run(`CREATE UNIQUE INDEX IF NOT EXISTS ${table}_ID_INDEX ON ${table} (id)`);
    await this.database.run(`CREATE INDEX IF NOT EXISTS ${table}_TS_INDEX ON ${table} (seq, id)`);
  }

  /** Takes the place of the record with the same id; without `replace` it fails when there is one. */
  async save(record: Entry, replace = true) {
    await this.database.run(...this.saving(record, replace));
  }

  /** Saves all of them, or none. */
  batchSave(records: readonly Entry[], replace = true) {
    return this.database.runTogether(records.map((record) => this.saving(record, replace)));
  }

  async find({ id, seq }: Filter = {}, { desc, limit }: { desc?: boolean; limit?: number } = {}) {
    const { start, end } = typeof seq === 'object' ? seq : {};
    const conditions: [condition: string, value?: SqlValue][] = [
      ['id = ?', id],
      ['seq = ?', typeof seq === 'number' ? seq : undefined],
      ['seq >= ?', start],
      ['seq < ?', end],
    ];
    const wanted = conditions.filter(([, value]) => value !== undefined);
    const clauses = [
      `SELECT * FROM ${this.table}`,
      wanted.length && `WHERE ${wanted.map(([condition]) => condition).join(' AND ')}`,
      desc !== undefined && `ORDER BY seq ${desc ? 'DESC' : 'ASC'}`,
      limit !== undefined && 'LIMIT ?',
    ];
    const values = [...wanted.map(([, value]) => value!), ...(limit === undefined ? [] : [limit])];
    const rows = await this.database.run<Row>(clauses.filter(Boolean).join(' '), values);
    return rows.map(({ content, ...place }) => ({ ...JSON.parse(content), ...place }) as Entry);
  }

  async remove(id: string) {
    await this.database.run(`DELETE FROM ${this.table} WHERE id = ?`, [id]);
  }

  private saving({ id, seq, ...content }: Entry, replace: boolean): SqlStatement {
    const verb = replace ? 'REPLACE' : 'INSERT';
    return [`${verb} INTO ${this.table} (content, seq, id) VALUES (?, ?, ?)`, [JSON.stringify(content), seq, id]];
  }
}
