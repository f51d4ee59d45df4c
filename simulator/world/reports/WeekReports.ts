import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { linkExpiredPage } from '../../pages/reports/linkExpiredPage';
import { noWeekReportPage } from '../../pages/reports/noWeekReportPage';
import { weekReportPage } from '../../pages/reports/weekReportPage';
import { collection, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';

/** What is written about two weeks. Times are Unix seconds. */
export interface WeekReport {
  _id: string;
  created_time: number;
  start_date: number;
  end_date: number;
  type: string;
  provider: string;
  clinic_id: string;
  thread_id: string;
}

const REPORTS = '/api/health_center/users/:uid/double_week/reports';
const DEMO_REPORTS = 13;

const secondsOf = (date: Date) => date.getTime() / 1000;

/** Every two weeks, how things went. */
export class WeekReports implements World {
  /** Oldest first. */
  readonly of = perAccount((): WeekReport[] => []);

  readonly routes = [
    signedIn(`GET ${REPORTS}`, ({ account, query }) => {
      const { reverse, start_date = -Infinity, end_date = Infinity, limit = Infinity } = query;
      const found = this.of(account.uid).filter(
        ({ created_time: time }) => time >= Number(start_date) && time < Number(end_date),
      );
      return collection((reverse === 'true' ? found.toReversed() : found).slice(0, Number(limit)));
    }),

    signedIn(`GET ${REPORTS}/:id`, ({ account, params }) => resource(this.find(account, params.id))),

    anyone('GET /sites/week_report', ({ query: { token, doc_id, name = '', hh } }) => {
      const account = this.simulator.accounts.ofToken(token);
      if (!account) return linkExpiredPage;
      if (!doc_id && !this.of(account.uid).length) return noWeekReportPage;
      const report = this.find(account, doc_id);
      const { start_date, end_date } = report;
      const tests = this.simulator.reports
        .of(account.uid)
        .filter(({ created_time: time }) => time >= start_date && time <= end_date);
      return weekReportPage({ report, tests, reader: name, headerHeight: Number(hh) || 0 });
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  /** About the two weeks that end on this day, written the morning after. */
  add(uid: string, lastDay: Date) {
    const day = (days: number, ...time: [hours: number, minutes?: number, seconds?: number]) => {
      const date = new Date(lastDay);
      date.setDate(date.getDate() + days);
      date.setHours(time[0], time[1] ?? 0, time[2] ?? 0, 0);
      return secondsOf(date);
    };
    const report = {
      _id: randomUUID(),
      created_time: day(1, 6),
      start_date: day(-13, 0),
      end_date: day(0, 23, 59, 59),
      type: 'double_week',
      provider: '澜栖',
      clinic_id: 'lanqi',
      thread_id: randomUUID(),
    };
    this.of(uid).push(report);
    return report;
  }

  fillDemoAccount({ uid }: Account) {
    for (let age = DEMO_REPORTS; age > 0; age--) {
      const daysAgo = 14 * age - 12;
      this.add(uid, clock.dayjs().subtract(daysAgo, 'day').toDate());
    }
  }

  private find({ uid }: Account, id?: string) {
    const report = id ? this.of(uid).find(({ _id }) => _id === id) : this.of(uid).at(-1);
    if (!report) throw new Refusal(404, 'NotFound', `There is no report ${id ?? ''}`);
    return report;
  }
}
