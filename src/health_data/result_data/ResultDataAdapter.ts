import { assert } from '../../ground/async';
import type { Session } from '../../ground/session';
import { DataAdapter, type Query } from '../collectors/DataAdapter';
import { readResultDocument, type ResultDataDocument } from './ResultDataDocument';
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

  _query(query: Query = {}) {
    const params = { ...this.paramsOf(query), category: this.category };
    return this.ask(resultDataPath(this.session), params, readResultDocument, (json) => this.buildResultDataRecord(json));
  }

  async queryById(id: string) {
    return this.buildResultDataRecord(await new ResultDataWriter(this.session, this.category ?? '').find(id));
  }

  buildResultDataRecord(json: ResultDataDocument) {
    return new ResultDataRecord(json, this.context);
  }

  isAdapterRecord(record: unknown): record is ResultDataRecord {
    return record instanceof ResultDataRecord && (!this.category || record.category === this.category);
  }
}
