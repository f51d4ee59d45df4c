/*
 * Fetches two-week reports of the session's user from the health centre, as a range or singly by
 * id. Both ways read the answer with readWeekReport and pass through buildReport, so the records
 * carry the session they came from.
 */
import { expected } from '../../../../ground/readers';
import type { Session } from '../../../../ground/session';
import { inWholeSeconds } from '../../../../ground/unixTime';
import { DataAdapter, type Query } from '../../../../health_data/collectors/DataAdapter';
import { readWeekReport, WeekReport, type WeekReportDocument } from './WeekReport';

/** The reports on two weeks each, of one type or all. */
export class WeekReportAdapter extends DataAdapter<WeekReport> {
  constructor(
    readonly session: Session,
    private readonly filter: { type?: string } = {},
  ) {
    super();
  }

  _query({ startTime, endTime, limit, order }: Query) {
    // The server counts in whole seconds, so both ends of the range are converted.
    const range = { start_date: inWholeSeconds(startTime), end_date: inWholeSeconds(endTime) };
    // Only "desc" asks for the reverse order; a query without an order gets false.
    const params = { reverse: order === 'desc', ...range, limit };
    return this.ask(this.path(), params, readWeekReport, (json) => this.buildReport(json));
  }

  async queryById(id: string) {
    const answer = await this.session.requestHealthCenterApi(this.path(id), { request: { params: { summary: true } } });
    return this.buildReport(expected(readWeekReport(answer), `report ${id}`));
  }

  buildReport(json: WeekReportDocument) {
    return new WeekReport(json, { session: this.session });
  }

  /**
   * Without a type in the filter, any WeekReport is accepted.
   */
  isAdapterRecord(record: unknown): record is WeekReport {
    return record instanceof WeekReport && (!this.filter.type || record.type === this.filter.type);
  }

  /**
   * Without an argument this is the address of the collection. An id is encoded, so "a/b" becomes
   * "a%2Fb" and stays one segment.
   */
  private path(...id: string[]) {
    return ['/users', this.session.uid, 'double_week/reports', ...id.map(encodeURIComponent)].join('/');
  }
}
