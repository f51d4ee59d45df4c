import { expected, type Reader } from '../../ground/readers';
import { forList, type Params } from '../../ground/requests';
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

  /** Completes with one for each document that the server sent, in their order, and with nothing for an unreadable one. */
  abstract _query(query: Asked): Promise<(Item | undefined)[]>;

  /** Whether a record that was announced belongs here. */
  abstract isAdapterRecord(record: unknown): record is Item;

  /** For `_query`. An answer without a list fails: else all records would seem to be gone. */
  protected async ask<Json>(path: string, params: Params, read: Reader<Json>, build: (json: Json) => Item) {
    const documents = await this.session.requestHealthCenterApi<unknown[]>(path, forList(params));
    return expected(documents, `list for ${path}`).map((document) => {
      const json = read(document);
      return json && build(json);
    });
  }

  /** How servers ask for a part of a list. */
  protected paramsOf({ startTime, endTime, limit, order = 'asc' }: Query) {
    const range = { start: inSeconds(startTime), end: inSeconds(endTime) };
    return { owner: this.session.uid, reverse: order === 'desc', limit, ...range };
  }

  /** Keys that only one kind of source knows go through to it. */
  async query(query: Asked = {} as Asked) {
    return (await this._query(query)).filter((record) => record !== undefined);
  }

  /**
   * The records that have a place in time, and how many documents the server sent: only when these are fewer than it was
   * asked for, there are no more.
   */
  async queryPage(query: Asked) {
    const sent = await this._query(query);
    return { records: sent.filter((record) => record !== undefined && Number.isFinite(record.at)) as Item[], sent: sent.length };
  }
}
