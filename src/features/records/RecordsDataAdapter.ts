import { assert } from '../../ground/async';
import { transformFromSirenArray } from '../../ground/requests';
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

  async _query({ startTime, endTime, limit, order }: Query = {}) {
    const params = {
      reverse: order === 'desc',
      category: this.category,
      start_date: inWholeSeconds(startTime),
      end_date: inWholeSeconds(endTime),
      limit,
    };
    const documents = await this.session.requestHealthCenterApi<unknown[]>(`/users/${this.session.uid}/records`, {
      request: { params },
      config: { transformer: transformFromSirenArray },
    });
    return (documents ?? []).map((document) => {
      const json = readRecord(document);
      return json && this.buildRecord(json);
    });
  }

  buildRecord(json: RecordDocument) {
    return new RecordsData(json, this.session);
  }

  isAdapterRecord(record: unknown): record is RecordsData {
    return record instanceof RecordsData && record.category === this.category;
  }
}
