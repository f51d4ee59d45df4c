import type { Session } from '../../ground/session';
import { inSeconds } from '../../ground/unixTime';

/** What collectors hold, whichever source it comes from. */
export interface DataRecord {
  readonly id: string;
  /** In milliseconds. */
  readonly at: number;
  readonly json: object;
  /** Takes in another state of the same record. */
  loadFromJson(json: object): void;
}

/** Times in milliseconds. */
export interface Query {
  startTime?: number;
  endTime?: number;
  limit?: number;
  /** "asc" unless given. */
  order?: 'asc' | 'desc';
}

/** A source of records. Each kind says how to ask for them, and which records are its own. */
export abstract class DataAdapter<Item extends DataRecord = DataRecord, Asked extends Query = Query> {
  abstract readonly session: Session;

  /** Completes with the records in the order that was asked for. */
  abstract _query(query: Asked): Promise<Item[]>;

  /** Whether a record that was announced belongs here. */
  abstract isAdapterRecord(record: unknown): record is Item;

  /** How servers ask for a part of a list. */
  protected paramsOf({ startTime, endTime, limit, order = 'asc' }: Query) {
    const range = { start: inSeconds(startTime), end: inSeconds(endTime) };
    return { owner: this.session.uid, reverse: order === 'desc', limit, ...range };
  }

  /** Keys that only one kind of source knows go through to it. */
  query(query: Asked = {} as Asked) {
    return this._query(query);
  }
}
