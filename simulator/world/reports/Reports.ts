import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { labTests } from '../health_data/vocabulary';
import { perAccount, type World } from '../World';
import { basicReport } from './basicReport';
import { demoTests, testsOfEveryLevel } from './demoTests';
import { summarize } from './levels';
import { selectedBy } from './selectedBy';
import { testKinds, type ReportType, type Values } from './testKinds';

export interface Report {
  _id: string;
  uid: string;
  type: string;
  title?: string;
  is_new: boolean;
  /** Unix seconds. */
  created_time: number;
  updated_time: number;
  /** The values that it is about. */
  result_data_ids: string[];
  [field: string]: unknown;
}

export interface FinishedTest {
  type?: ReportType;
  /** Unix seconds. */
  time?: number;
  /** What differs from a healthy person's test. */
  values?: Values;
  /** What the person noted. */
  tags?: object[];
  isNew?: boolean;
}

const REPORTS = '/api/health_center/users/:uid/reports';

/** What came of the tests. */
export class Reports implements World {
  readonly of = perAccount((): Report[] => []);

  readonly routes = [
    signedIn(
      `GET ${REPORTS}`,
      ({ params, query }) => collection(selectedBy(query, this.of(params.uid))),
      (account, uid) => this.simulator.families.relativesOf(account).includes(uid),
    ),

    signedIn(`GET ${REPORTS}/:id`, ({ account, params }) => resource(this.find(account, params.id))),

    signedIn(`PUT ${REPORTS}/:id`, ({ account, params, body }) => {
      const report = this.find(account, params.id);
      if (body.read === true && report.uid === account.uid) report.is_new = false;
      if (body.update_time === true) report.updated_time = clock.unix();
      return resource(report);
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  /** What a toilet's test leaves behind: the values that it measured, and a report on them. */
  finishTest(
    uid: string,
    { type = 'BasicUrinalysisReportV3', time = clock.unix(), values, tags = [], isNew = true }: FinishedTest = {},
  ) {
    const { category, title, label, ver, healthy } = testKinds[type];
    const measured = { ...healthy, ...values };
    const entries = Object.entries(measured).map(([id, value]) => {
      const unit = labTests.find((test) => test.id === id)?.unit;
      return { term_ref: `lab_tests:${id}`, value, unit };
    });
    const summary = summarize(measured);
    const _id = randomUUID();
    const result = this.simulator.healthData.addDocument(uid, {
      uid,
      category,
      title,
      start_time: time,
      entries,
      tags,
      clinical_notebooks: [{ clinical_notebook_id: _id }],
    });
    if (category === 'urinalysis') {
      this.tellOthers(uid, { score: summary.score, time, isNew });
      this.writeBasicReport(uid, result._id, measured, time);
    }
    if (isNew) this.simulator.talks.tellFamily(uid, _id);
    return this.add(uid, {
      _id,
      type,
      title,
      test_type: label,
      ver,
      created_time: time,
      updated_time: time,
      is_new: isNew,
      summary,
      result_data_ids: [result._id],
    });
  }

  private writeBasicReport(uid: string, urine_id: string, values: Values, time: number) {
    const times = { created_time: time, updated_time: time };
    this.simulator.notebooks.add(uid, {
      _id: urine_id,
      type: 'BasicUrinalysisReport',
      urine_id,
      ...times,
      ...basicReport(values, time),
    });
  }

  /** A report of its own, with nothing but these fields. */
  add(uid: string, fields: Partial<Report> = {}) {
    const time = clock.unix();
    const origin = { _id: randomUUID(), uid, type: 'BasicUrinalysisReportV3', is_new: true, result_data_ids: [] };
    const report = { ...origin, created_time: time, updated_time: time, ...fields };
    this.of(uid).push(report);
    return report;
  }

  private tellOthers(uid: string, { score, time, isNew }: { score: number; time: number; isNew: boolean }) {
    this.simulator.rankings.rank(uid, score, time);
    this.simulator.calendar.noteTest(uid, time);
    if (!isNew) return;
    this.simulator.gardens.noteTest(uid);
    this.simulator.unreadNews.announce(uid, 'report');
  }

  fillDemoAccount(demo: Account) {
    const own = testsOfEveryLevel();
    own.forEach((test) => this.finishTest(demo.uid, test));
    const [, ...relatives] = this.simulator.families.relativesOf(demo);
    relatives.forEach((uid, person) => demoTests(person + 2).forEach((test) => this.finishTest(uid, test)));
    // Once the test was made again in the same morning.
    const [, first] = own.filter(({ type }) => type === 'BasicUrinalysisReportV3');
    this.finishTest(demo.uid, { ...first, time: first!.time! + 45 * 60, values: { PH: '8.3', MA: '23' } });
  }

  /** One of the account's, or of somebody in its family. */
  find(account: Account, id: string) {
    return this.findAmong(this.simulator.families.relativesOf(account), id);
  }

  findAmong(uids: readonly string[], id: string) {
    const report = uids.flatMap((uid) => this.of(uid)).find(({ _id }) => _id === id);
    if (!report) throw new Refusal(404, 'NotFound', `There is no report ${id}`);
    return report;
  }
}
