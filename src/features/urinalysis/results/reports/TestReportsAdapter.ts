import { expected } from '../../../../ground/readers';
import type { Session } from '../../../../ground/session';
import { inSeconds } from '../../../../ground/unixTime';
import { DataAdapter, type Query } from '../../../../health_data/collectors/DataAdapter';
import { readReport, TestReport, type TestReportDocument } from '../../TestReport';
import { reportPath } from './reportPath';

interface Options {
  /** One type of report, or several joined by ",". Without it, all. */
  type?: string | null;
  /** Whose reports it lists, when they are not the account's own. */
  otherUid?: string | null;
}

/** The test reports of the account, or of somebody in the family. */
export class TestReportsAdapter extends DataAdapter<TestReport> {
  readonly uid: string;
  private readonly type?: string | null;

  constructor(
    readonly session: Session,
    { type, otherUid }: Options = {},
  ) {
    super();
    this.uid = otherUid ?? session.uid;
    this.type = type;
  }

  _query({ startTime, endTime, limit, order }: Query) {
    const params = {
      owner: this.uid,
      reverse: order === 'desc',
      ts_field: 'created_time',
      types: this.type,
      after: inSeconds(startTime),
      before: inSeconds(endTime),
      limit,
    };
    return this.ask(reportPath(this.uid), params, readReport, (json) => this.buildReport(json));
  }

  async queryById(id: string) {
    const answer = await this.session.requestHealthCenterApi(reportPath(this.session.uid, id), {
      request: { params: { summary: true } },
    });
    return this.buildReport(expected(readReport(answer), `report ${id}`));
  }

  /** Asks for what lets others look at the report for a while. */
  queryByIdForVisitorToken(id: string) {
    return this.session.requestHealthCenterApi<{ token?: string }>(reportPath(this.session.uid, id, 'visitor_token'));
  }

  buildReport(json: TestReportDocument) {
    return new TestReport(json, { session: this.session });
  }

  /** What is announced can belong to anybody in the family. */
  isAdapterRecord(record: unknown): record is TestReport {
    if (!(record instanceof TestReport) || record.uid !== this.uid) return false;
    return !this.type || this.type.split(',').includes(record.type ?? '');
  }
}
