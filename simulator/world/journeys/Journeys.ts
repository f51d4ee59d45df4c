import { collection, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { isDone, type PlannedAction } from '../calendar/Calendar';
import { dayFromToday, daysBetween, daysFrom } from '../calendar/days';
import type { Command } from '../calendar/Feedbacks';
import { perAccount, type World } from '../World';
import { catalogue } from './catalogue';
import { officeHabit } from './officeHabit';
import { detailOf, planDayOf } from './plans';

interface JoinedJourney {
  id: string;
  state: 'running' | 'finished' | 'out';
  /** "YYYY-MM-DD" */
  startDate: string;
}

const API = '/api/health_center';
const USER = `${API}/users/:uid`;
/** So far ahead the days of a journey without a limit are planned. */
const HORIZON = 28;

/** Programmes of daily actions. */
export class Journeys implements World {
  /** What can be joined. */
  readonly list = structuredClone(catalogue) as (typeof catalogue)[number][];
  readonly of = perAccount((): JoinedJourney[] => []);

  readonly routes = [
    signedIn(`GET ${API}/journeys`, () =>
      collection(this.list.map(({ id, title, subtitle, period, qnr_id }) => ({ id, title, subtitle, period, qnr_id }))),
    ),
    signedIn(`GET ${USER}/journeys`, ({ account }) => collection(this.of(account.uid))),

    signedIn(`GET ${USER}/journeys_plan`, ({ account }) => {
      const actions = this.simulator.calendar.of(account.uid).filter(({ journeys }) => journeys?.length);
      const terms = this.simulator.calendar.terms.filter(({ id }) => actions.some(({ type }) => type === id));
      const days = daysFrom(dayFromToday(0), 7).map((date) => planDayOf(date, actions));
      return resource({ plan: days, details: terms.map(detailOf) });
    }),

    signedIn(`GET ${USER}/journeys_reports`, ({ account }) =>
      collection(
        this.of(account.uid)
          .filter(({ state }) => state === 'running')
          .map((journey) => ({ id: journey.id, entries: [this.headerOf(account.uid, journey)] })),
      ),
    ),
  ];

  /** The actions that came with a journey. The others were the person's own before. */
  private readonly brought = new WeakSet<PlannedAction>();
  private readonly officePlans = perAccount((): ReturnType<typeof officeHabit>['plans'] => []);

  constructor(private readonly simulator: Simulator) {}

  /** People who sit all day have a plan in their notebook. */
  addOfficeHabit(uid: string) {
    const { plans, entries } = officeHabit();
    this.officePlans(uid).push(...plans);
    this.simulator.notebooks.add(uid, { _id: `office_habit_${uid}`, type: 'office_habit', entries });
  }

  /** Writes into that plan what was done today. */
  noteProgress(uid: string, { settings = {} }: Command) {
    const today = this.officePlans(uid).find(({ date }) => date === dayFromToday(0));
    for (const action of today?.actions ?? []) {
      const { progress = action.progress } = Object(settings[action.id]) as { progress?: number };
      Object.assign(action, { progress }, progress >= action.goal && { state: 'done' });
    }
  }

  join(uid: string, id: string, startDate = dayFromToday(0)) {
    this.end(uid, id, 'out');
    this.of(uid).push({ id, state: 'running', startDate });
    const { period = 0, actions = {} } = this.list.find((journey) => journey.id === id) ?? {};
    const { calendar } = this.simulator;
    daysFrom(startDate, period || HORIZON).forEach((date, day) => {
      for (const [type, every] of Object.entries(actions)) {
        if (day % every) continue;
        const planned = calendar.of(uid).find((action) => action.type === type && action.date === date);
        if (planned) planned.journeys = [...new Set(planned.journeys).add(id)];
        else this.brought.add(calendar.plan(uid, type, date, { journeys: [id] }));
      }
    });
  }

  /** What it has brought and is still to do goes with it. */
  end(uid: string, id: string, state: 'finished' | 'out') {
    const { calendar } = this.simulator;
    for (const journey of this.of(uid)) if (journey.id === id && journey.state !== 'out') journey.state = state;
    for (const action of calendar.of(uid).filter(({ date, journeys }) => date >= dayFromToday(0) && journeys?.includes(id))) {
      action.journeys = action.journeys?.filter((other) => other !== id);
      if (this.brought.has(action) && !action.journeys?.length && !isDone(action)) calendar.cancel(uid, action);
    }
  }

  obey(uid: string, id: string, { cmd, settings = {} }: Command) {
    if (cmd === 'join_journey') this.join(uid, id, settings.start_date as string | undefined);
    // Either somebody leaves it, or they know by now that it is over.
    if (cmd === 'quit_journey' || cmd === 'finish_journey') this.end(uid, id, 'out');
  }

  fillDemoAccount({ uid }: Account) {
    this.addOfficeHabit(uid);
  }

  private headerOf(uid: string, { id, startDate }: JoinedJourney) {
    const { title, subtitle } = this.list.find((journey) => journey.id === id) ?? {};
    const start_days = daysBetween(startDate, dayFromToday(0)).length;
    const today = this.simulator.calendar
      .of(uid)
      .filter(({ date, journeys }) => date === dayFromToday(0) && journeys?.includes(id));
    const left = today.filter((action) => !isDone(action)).length;
    const message = left ? `今天还有 ${left} 项行动` : '今天的行动都完成了';
    const texts = { actions_state: '今天也请照顾好自己', message, subtext: message };
    return { section: 'header', type: 'header', id, title, subtitle, start_days, ...texts };
  }
}
