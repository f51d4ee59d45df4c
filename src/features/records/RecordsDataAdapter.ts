/*
 * Fetches the records of the session's user and wraps each in a RecordsData that holds the same
 * session. _query turns a general query into request parameters and hands ask both the reader for
 * the raw JSON and buildRecord as the last step.
 */
import { assert } from '../../ground/async';
import type { Session } from '../../ground/session';
import { inWholeSeconds } from '../../ground/unixTime';
import { DataAdapter, type Query } from '../../health_data/collectors';
import { readRecord, RecordsData, type RecordCategory, type RecordDocument } from './RecordsData';

/** The drinks or the medicines of the account. */
export class RecordsDataAdapter extends DataAdapter<RecordsData> {
  readonly category?: RecordCategory;

  constructor(
    readonly session: Session,
    { category }: { category?: RecordCategory } = {},
  ) {
    super();
    assert(session, 'Records need a session');
    this.category = category;
  }

  /**
   * Only 'desc' sets reverse; a missing order counts as ascending. The time limits go out in whole
   * seconds.
   */
  _query({ startTime, endTime, limit, order }: Query = {}) {
    const params = {
      reverse: order === 'desc',
      category: this.category,
      start_date: inWholeSeconds(startTime),
      end_date: inWholeSeconds(endTime),
      limit,
    };
    return this.ask(`/users/${this.session.uid}/records`, params, readRecord, (json) => this.buildRecord(json));
  }

  buildRecord(json: RecordDocument) {
    return new RecordsData(json, this.session);
  }

  /**
   * The class alone is not enough, since drinks and medicines share it: an adapter for 'drinking'
   * turns down a 'medical' record.
   */
  isAdapterRecord(record: unknown): record is RecordsData {
    return record instanceof RecordsData && record.category === this.category;
  }
}
