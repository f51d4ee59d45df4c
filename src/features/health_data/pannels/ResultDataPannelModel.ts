/*
 * Joins the reading, following and writing of one category's documents in a panel model. The
 * adapter fetches records, the collector over it keeps the newest, and the writer works on the
 * same session and category. After a write, notifyUpdate puts the change on the session's event
 * stream.
 */
import type { Session } from '../../../ground/session';
import { Events, LatestDataCollector } from '../collectors';
import { ResultDataAdapter } from '../result_data/ResultDataAdapter';
import type { ResultDataDocument } from '../result_data/ResultDataDocument';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { ResultDataWriter } from '../result_data/ResultDataWriter';
import { CollectingPannelModel } from './CollectingPannelModel';
import type { PannelParts } from './PannelModel';

/** The result documents of one category, with the newest one at hand. */
export class ResultDataPannelModel extends CollectingPannelModel<LatestDataCollector<ResultDataRecord>> {
  readonly session: Session;
  readonly dataAdapter: ResultDataAdapter;
  readonly writer: ResultDataWriter;

  constructor({ session, ...terms }: PannelParts, category: string) {
    // Held in a local first, because the base class needs the collector and this cannot be used
    // before super.
    const dataAdapter = new ResultDataAdapter(session, { ...terms, category });
    super(new LatestDataCollector(dataAdapter));
    this.session = session;
    this.dataAdapter = dataAdapter;
    this.writer = new ResultDataWriter(session, category);
  }

  get latestRecord() {
    return this.collector.latestRecord;
  }

  /** Tells the open screens of a document that was just written. */
  notifyUpdate(json: ResultDataDocument, kind?: 'update'): void;
  notifyUpdate(json: { id: string }, kind: 'delete'): void;
  notifyUpdate(json: ResultDataDocument | { id: string }, kind = 'update') {
    // A deletion carries only the id, an update a whole record built as the adapter builds those
    // it queries. Without an event stream nothing is sent.
    if (kind === 'delete') this.session.eventStream?.emit(Events.RECORD_DELETED, { recordId: (json as { id: string }).id });
    else {
      const record = this.dataAdapter.buildResultDataRecord(json as ResultDataDocument);
      this.session.eventStream?.emit(Events.RECORD_UPDATED, { record });
    }
  }
}
