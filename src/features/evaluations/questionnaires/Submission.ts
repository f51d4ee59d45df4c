import { clock, CLOCK_DOUBT } from '../../../ground/clock';
import { unlessRefused } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { readReport, reportsPath, requestReports, type EvaluationReportRecord } from './reports';

/** Answers to a questionnaire on their way to the server. However often they are sent, it makes one report of them. */
export class Submission {
  private report?: EvaluationReportRecord;
  /** When the first try was made of which nobody knows how it ended, in Unix seconds. */
  private lostAt?: number;

  constructor(
    private readonly session: Session,
    readonly body: { qnr_id?: string },
    /** The reports from before. Somebody can answer twice within the tolerance. */
    private readonly known: readonly EvaluationReportRecord[],
  ) {}

  /** Fails when the server has no report, or when nobody can tell. */
  async send() {
    this.report ??= (await this.findReport()) ?? (await this.post()) ?? (await this.findReport());
    if (!this.report) throw new Error('The server has made no report of the answers');
    return this.report;
  }

  private async findReport() {
    if (!this.lostAt) return undefined;
    const reports = await requestReports(this.session, { after: this.lostAt - CLOCK_DOUBT });
    const isNew = ({ id }: EvaluationReportRecord) => !this.known.some((earlier) => earlier.id === id);
    return reports.find((report) => report.qnr_id === this.body.qnr_id && isNew(report));
  }

  private async post() {
    const sentAt = clock.now() / 1000;
    const request = { method: 'POST', body: this.body };
    const answer = await this.session
      .requestHealthCenterApi(reportsPath(this.session), { request, config: { retries: 0 } })
      .catch(unlessRefused);
    const report = readReport(answer);
    if (!report) this.lostAt ??= sentAt;
    return report;
  }
}
