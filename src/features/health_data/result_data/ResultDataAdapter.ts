/*
 * Fetches result documents from the health centre and turns them into records that share one
 * context of session and vocabularies. A query goes out with its times in seconds, and the answer
 * is filtered by isDocument before buildResultDataRecord wraps each entry. Records built elsewhere
 * from a document can go through the same method.
 */
import { assert } from '../../../ground/async';
import { transformFromSirenArray } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { DataAdapter, type Query } from '../collectors/DataAdapter';
import type { ResultDataDocument } from './ResultDataDocument';
import { resultDataPath } from './resultDataPath';
import { ResultDataRecord, type ResultDataContext } from './ResultDataRecord';
import { ResultDataWriter } from './ResultDataWriter';

type Terms = Omit<ResultDataContext, 'session'>;

/** The result documents of one category, or of all. */
export class ResultDataAdapter extends DataAdapter<ResultDataRecord> {
  readonly category: string | null;
  private readonly context: ResultDataContext;

  constructor(
    readonly session: Session,
    { labTestTerms, healthTagTerms, category = null }: Terms & { category?: string | null },
  ) {
    super();
    assert(session && labTestTerms && healthTagTerms, 'Result documents need a session and both vocabularies');
    this.category = category;
    this.context = { session, labTestTerms, healthTagTerms };
  }

  /**
   * Without a query it asks for ascending order and sets no bounds of time or number.
   */
  async _query({ startTime, endTime, limit, order = 'asc' }: Query = {}) {
    const documents = await this.session.requestHealthCenterApi<unknown[]>(resultDataPath(this.session), {
      request: {
        params: {
          owner: this.session.uid,
          reverse: order === 'desc',
          category: this.category,
          start: inSeconds(startTime),
          end: inSeconds(endTime),
          limit,
        },
      },
      config: { transformer: transformFromSirenArray },
    });
    // An empty answer becomes an empty list, and an unusable entry is dropped without failing the
    // rest. So fewer records than the limit can come back.
    return (documents ?? []).filter(isDocument).map((json) => this.buildResultDataRecord(json));
  }

  async queryById(id: string) {
    return this.buildResultDataRecord(await new ResultDataWriter(this.session, this.category ?? '').find(id));
  }

  buildResultDataRecord(json: ResultDataDocument) {
    return new ResultDataRecord(json, this.context);
  }

  isAdapterRecord(record: unknown): record is ResultDataRecord {
    // With no category, a record of any category belongs here.
    return record instanceof ResultDataRecord && (!this.category || record.category === this.category);
  }
}

/**
 * Compares with undefined so that time 0 is kept as a bound. 1500 becomes 1.5, without rounding.
 */
const inSeconds = (millis?: number) => (millis === undefined ? undefined : millis / 1000);

/** One that has no name or no time has no place in any list. */
function isDocument(json: unknown): json is ResultDataDocument {
  // Object() turns null into an empty object, so taking it apart does not throw. Number.isFinite
  // also refuses a time given as a string.
  const { _id, start_time } = Object(json) as Partial<ResultDataDocument>;
  return typeof _id === 'string' && Number.isFinite(start_time);
}
