import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { clock } from '../../ground/clock';
import { expected, listOf } from '../../ground/readers';
import { forList } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { Questionnaire } from './questionnaires/Questionnaire';
import { readQnr, readQnrInfo, readQuestion, type QnrInfo } from './questionnaires/questions';
import { reportQuestionsPath, requestReports, type EvaluationReportRecord, type ReportRange } from './questionnaires/reports';

const readCatalogue = listOf(readQnrInfo);
const readQuestions = listOf(readQuestion);

/** The questionnaires that people can answer, and what came of those that the account has answered. */
export class HealthEvaluationManager {
  /** How the last request went, whichever screen has sent it. */
  state: 'init' | 'loading' | 'running' | 'failed' = 'init';
  allHElist: readonly QnrInfo[] = [];
  /** Newest first, as far as they have been asked for. */
  doneHElist: readonly EvaluationReportRecord[] = [];

  constructor(readonly session: Session) {
    makeObservable(this, { state: observable, allHElist: observableRef, doneHElist: observableRef });
  }

  async queryAll() {
    await this.query('Failed to fetch all health evaluation list', async () => {
      const answer = await this.session.requestHealthCenterApi('/questionnaires', forList({ app_id: 'kyv_app' }));
      const catalogue = expected(readCatalogue(answer), 'questionnaires');
      runInAction(() => (this.allHElist = catalogue));
    });
  }

  async queryFinished(range: ReportRange = {}) {
    await this.query('Failed to fetch finished health evaluation list', async () =>
      this.update(await requestReports(this.session, range)),
    );
  }

  /** Adds reports to those that are held. Of two with one id, the newly fetched one stays. */
  update(fetched: readonly EvaluationReportRecord[]) {
    const byId = new Map([...this.doneHElist, ...fetched].map((report) => [report.id, report]));
    const timeOf = ({ updated_time = 0 }: EvaluationReportRecord) => updated_time;
    runInAction(() => (this.doneHElist = [...byId.values()].sort((one, other) => timeOf(other) - timeOf(one))));
  }

  queryOlderReports() {
    const oldest = this.doneHElist.findLast(({ updated_time }) => updated_time);
    return this.queryFinished({ before: oldest?.updated_time ?? clock.now() / 1000 });
  }

  queryNewerReports() {
    const [newest] = this.doneHElist;
    return newest ? this.queryFinished({ after: newest.updated_time, order: 1 }) : this.queryOlderReports();
  }

  /** Nothing when the catalogue lacks it: some questionnaires are only for those whom a feature sends there. */
  async getQnrInfo(id: string) {
    if (!this.allHElist.length) await this.queryAll();
    return this.allHElist.find((info) => info.id === id);
  }

  /** To answer it, or with `wrap` false as it is. */
  getQnr(id: string, wrap?: true): Promise<Questionnaire | undefined>;
  getQnr(id: string, wrap: false): Promise<QnrInfo | undefined>;
  getQnr(id: string, wrap = true) {
    return this.query('Failed to fetch questionaire', async () => {
      const answer = await this.session.requestHealthCenterApi(`/questionnaires/${encodeURIComponent(id)}`);
      return wrap
        ? new Questionnaire(this.session, expected(readQnr(answer), 'questions'))
        : expected(readQnrInfo(answer), 'questionnaire');
    });
  }

  /** To change what somebody has answered for a report. */
  getReportQnr(reportId: string) {
    return this.query('Failed to fetch questions', async () => {
      const answer = await this.session.requestHealthCenterApi(reportQuestionsPath(this.session, reportId));
      return new Questionnaire(this.session, { questions: expected(readQuestions(answer), 'questions') }, reportId);
    });
  }

  async getReport(id: string) {
    const held = () => this.doneHElist.find((report) => report.id === id);
    if (!held()) await this.queryNewerReports();
    return held();
  }

  /** Never fails: what could not be fetched is nothing. */
  private async query<Result>(failure: string, request: () => Promise<Result>) {
    const note = (state: this['state']) => runInAction(() => (this.state = state));
    note('loading');
    try {
      const result = await request();
      note('running');
      return result;
    } catch (error) {
      console.error(failure, error);
      note('failed');
      return undefined;
    }
  }
}
