import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import type { World } from '../World';
import { stateOf, type PlannedAction } from './Calendar';
import { dateOf, dayFromToday, daysFrom } from './days';
import type { Command } from './Feedbacks';
import { weekEntries } from './weekNote';

const TEST = 'morning_basic_urinalysis';
/** The days on which a new plan has its tests. */
const NEW_PLAN = [1, 5, 9, 13];
const DEMO_PLAN = [-17, -13, -9, -5, -1, 3, 7, 11];
const WEEK = 'GeneralRiskManagementPeriod';
const WEEKS_AROUND = 8;

const coverTips = { section: 'tips', type: 'CoverTipsEntry', title: '还没有检测计划' };

/** Plans of urine tests: the tests stand in the calendar, and notes tell of the plan and of each of its weeks. */
export class UrinePlans implements World {
  readonly routes = [];

  constructor(private readonly simulator: Simulator) {}

  obey(uid: string, { cmd, settings }: Command) {
    if (cmd === 'make_plan') this.make(uid);
    if (cmd === 'update_settings') Object.assign(this.settingsOf(uid) ?? {}, settings);
    if (cmd === 'cancel_plan') this.end(uid);
  }

  make(uid: string, days = NEW_PLAN) {
    this.end(uid);
    for (const day of days) {
      const adjustable_date: [string, string] = [dayFromToday(day - 1), dayFromToday(day + 2)];
      this.simulator.calendar.plan(uid, TEST, dayFromToday(day), { progress: day < 0 ? 1 : 0, adjustable_date });
    }
    this.planNote(uid).entries = [
      { section: 'state', type: 'GeneralRiskManagementPeriodStateEntry' },
      {
        section: 'settings',
        type: 'SettingsEntry',
        notify_enabled: true,
        notify_time: { morning_urine: '07:00', random_urine: '15:00' },
      },
    ];
    this.writeWeeks(uid);
  }

  /** What somebody reads who has never had a plan, if the id is that of a week. */
  weekWithoutPlan(_id: string) {
    const [, monday] = /^general_risk_management_period_.+_([\d-]{10})$/.exec(_id) ?? [];
    return monday ? { _id, type: WEEK, entries: weekEntries(monday, [], coverTips.title) } : undefined;
  }

  private end(uid: string) {
    for (const test of this.testsOf(uid)) if (stateOf(test) === 'planned') this.simulator.calendar.cancel(uid, test);
    this.planNote(uid).entries = [coverTips];
  }

  private testsOf(uid: string) {
    return this.simulator.calendar.of(uid).filter(({ type }) => type === TEST);
  }

  private settingsOf(uid: string) {
    return this.planNote(uid).entries?.find((entry) => 'section' in entry && entry.section === 'settings');
  }

  private planNote(uid: string) {
    return this.note(uid, `general_risk_management_${uid}`, 'GeneralRiskManagement');
  }

  private writeWeeks(uid: string) {
    const thisMonday = mondayOf(dayFromToday(0));
    for (let week = -WEEKS_AROUND; week <= WEEKS_AROUND; week++) {
      const monday = dateOf(new Date(`${thisMonday}T12:00`).getTime() + week * 7 * 86_400_000);
      const note = this.note(uid, `general_risk_management_period_${uid}_${monday}`, WEEK);
      const tests = (): PlannedAction[] => this.testsOf(uid).filter(({ date }) => daysFrom(monday, 7).includes(date));
      // What is done shows at once.
      Object.defineProperty(note, 'entries', { enumerable: true, configurable: true, get: () => weekEntries(monday, tests()) });
    }
  }

  private note(uid: string, _id: string, type: string) {
    const { notebooks } = this.simulator;
    return notebooks.of(uid).find((note) => note._id === _id) ?? notebooks.add(uid, { _id, type });
  }

  fillDemoAccount({ uid }: Account) {
    this.make(uid, DEMO_PLAN);
  }
}

function mondayOf(date: string) {
  const noon = new Date(`${date}T12:00`);
  return dateOf(noon.getTime() - ((noon.getDay() + 6) % 7) * 86_400_000);
}
