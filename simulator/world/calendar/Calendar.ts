import { randomUUID } from 'node:crypto';

import { collection, done, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';
import { actionTerms, type Term } from './actionTerms';
import { dateOf, dayFromToday, daysBetween, daysFrom } from './days';
import { demoPlan } from './demoPlan';
import type { Command } from './Feedbacks';

export interface PlannedAction {
  id: string;
  type: string;
  /** Such as "2024-03-06". */
  date: string;
  target: number;
  progress: number;
  /** The person has made up for it after its day. */
  expired_finish?: boolean;
  result?: unknown;
  /** From the first to the last day to which a test can be moved. */
  adjustable_date?: [first: string, last: string];
  /** The ids of those that it belongs to. */
  journeys?: string[];
}

export const isDone = ({ progress, target }: PlannedAction) => progress >= target;

export function stateOf(action: PlannedAction) {
  const today = dayFromToday(0);
  if (isDone(action)) return 'done';
  return action.date === today ? 'active' : action.date < today ? 'expired' : 'planned';
}

const withState = (action: PlannedAction) => ({ ...action, state: stateOf(action) });

/** What people have planned, day by day. */
export class Calendar implements World {
  /** Whoever changes them tells the phones with `announce`. */
  readonly of = perAccount((): PlannedAction[] => []);
  /** What people can plan. */
  readonly terms: Term[] = [...actionTerms];

  readonly routes = [
    anyone('GET /api/health_center/action_items', () => collection(this.terms)),

    signedIn('GET /api/health_center/users/:uid/user_actions', ({ account, query: { start_date = '', end_date = '' } }) => {
      const actionsOn = (date: string) => this.of(account.uid).filter((action) => action.date === date);
      return collection(daysBetween(start_date, end_date).map((date) => ({ date, actions: actionsOn(date).map(withState) })));
    }),
    signedIn('GET /api/health_center/users/:uid/user_actions/:id', ({ account, params }) =>
      resource(withState(this.find(account.uid, params.id))),
    ),
    signedIn('PUT /api/health_center/users/:uid/user_actions/:id', ({ account, params }) => {
      this.find(account.uid, params.id).expired_finish = true;
      this.announce(account.uid);
      return done;
    }),
    signedIn('DELETE /api/health_center/users/:uid/user_actions/:id', ({ account, params }) => {
      this.cancel(account.uid, this.find(account.uid, params.id));
      return done;
    }),

    signedIn('GET /api/health_center/users/:uid/double_week/plan', ({ account }) => {
      const [first, last] = [dayFromToday(-6), dayFromToday(13)];
      const tests = this.of(account.uid).filter(({ type, date }) => /urinalysis/.test(type) && date >= first && date <= last);
      tests.sort((one, other) => (one.date < other.date ? -1 : 1));
      return collection(tests.map(({ date, adjustable_date = [date, daysFrom(date, 4).at(-1)] }) => ({ adjustable_date })));
    }),
  ];

  constructor(private readonly simulator: Simulator) {
    simulator.sockets.serve('/users/:uid/journeys/journey_data_events');
  }

  plan(uid: string, type: string, date = dayFromToday(0), fields: Partial<PlannedAction> = {}) {
    const { default_target: target = 1 } = this.terms.find(({ id }) => id === type) ?? {};
    const action: PlannedAction = { id: randomUUID(), type, date, target, progress: 0, ...fields };
    this.of(uid).push(action);
    this.announce(uid);
    return action;
  }

  complete(uid: string, action: PlannedAction) {
    action.progress = action.target;
    this.simulator.gardens.noteCheckIn(uid);
    this.announce(uid);
  }

  cancel(uid: string, action: PlannedAction) {
    const actions = this.of(uid);
    actions.splice(actions.indexOf(action), 1);
    this.announce(uid);
  }

  /** After a urinalysis or another measurement: the one that was planned for that day is done. */
  noteTest(uid: string, seconds: number, kind = /urinalysis/) {
    const date = dateOf(new Date(seconds * 1000));
    const planned = this.of(uid).find((action) => action.date === date && kind.test(action.type) && !isDone(action));
    if (planned) this.complete(uid, planned);
  }

  /** Carries out a command: for each kind of action that it names, with what it says of it. */
  obey(uid: string, { cmd, settings = {} }: Command) {
    const countDone = () => this.of(uid).filter(isDone).length;
    const before = countDone();
    for (const [type, said] of Object.entries(settings)) {
      const { start_date, date, to_date, ...fields } = Object(said) as Record<string, unknown>;
      const on = (date: unknown) => this.of(uid).find((action) => action.type === type && action.date === date);
      if (cmd === 'create_action') {
        const week = daysFrom(String(start_date ?? dayFromToday(0)), 7);
        week.filter((date) => !on(date)).forEach((date) => this.plan(uid, type, date));
      }
      if (cmd === 'update_action' && 'target' in fields) {
        const coming = this.of(uid).filter((action) => action.type === type && action.date >= dayFromToday(0));
        coming.forEach((action) => Object.assign(action, fields));
      } else if (cmd === 'update_action') {
        const moved = to_date && { id: randomUUID(), date: String(to_date) };
        Object.assign(on(moved ? date : dayFromToday(0)) ?? {}, moved || fields);
      }
      if (cmd === 'remove_action' && on(date)) this.cancel(uid, on(date)!);
    }
    if (countDone() > before) this.simulator.gardens.noteCheckIn(uid);
  }

  /** Tells the phones that something has changed. */
  announce(uid: string) {
    this.simulator.sockets.send(`/users/${uid}/journeys/journey_data_events`, 'journey_data');
  }

  fillDemoAccount({ uid }: Account) {
    for (const { type, day, ...fields } of demoPlan()) this.plan(uid, type, dayFromToday(day), fields);
  }

  private find(uid: string, id: string) {
    const action = this.of(uid).find((action) => action.id === id);
    if (!action) throw new Refusal(404, 'NotFound', 'There is no such action');
    return action;
  }
}
