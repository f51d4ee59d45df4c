import { randomUUID } from 'node:crypto';

import { collection } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';
import { actionTerms } from './actionTerms';

interface PlannedAction {
  id: string;
  type: string;
  state: 'planned' | 'active' | 'done' | 'expired';
  /** Such as "2024-03-06". */
  date: string;
  target: number;
  progress: number;
}

const DAY_MS = 86_400_000;

/** A day of the server's own calendar. */
export function dayFromToday(days: number) {
  const day = new Date();
  day.setDate(day.getDate() + days);
  return dateOf(day);
}

const dateOf = (time: Date) =>
  [time.getFullYear(), time.getMonth() + 1, time.getDate()].map((part) => String(part).padStart(2, '0')).join('-');

/** What people have planned, day by day. */
export class Calendar implements World {
  /** Whoever changes them tells the phones with `announce`. */
  readonly of = perAccount((): PlannedAction[] => []);

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/user_actions', ({ account, query: { start_date = '', end_date = '' } }) => {
      const days = [];
      for (let time = Date.parse(start_date); time <= Date.parse(end_date); time += DAY_MS) {
        const date = new Date(time).toISOString().slice(0, 10);
        days.push({ date, actions: this.of(account.uid).filter((action) => action.date === date) });
      }
      return collection(days);
    }),
    anyone('GET /api/health_center/action_items', () => collection(actionTerms)),
  ];

  constructor(private readonly simulator: Simulator) {
    simulator.sockets.serve('/users/:uid/journeys/journey_data_events');
  }

  plan(uid: string, type: string, date = dayFromToday(0), fields: Partial<PlannedAction> = {}) {
    const { default_target: target = 1 } = actionTerms.find(({ id }) => id === type) ?? {};
    const state = date === dayFromToday(0) ? 'active' : 'planned';
    const action: PlannedAction = { id: randomUUID(), type, state, date, target, progress: 0, ...fields };
    this.of(uid).push(action);
    this.announce(uid);
    return action;
  }

  complete(uid: string, action: PlannedAction) {
    Object.assign(action, { state: 'done', progress: action.target });
    this.announce(uid);
  }

  cancel(uid: string, action: PlannedAction) {
    const actions = this.of(uid);
    actions.splice(actions.indexOf(action), 1);
    this.announce(uid);
  }

  /** After a urinalysis: the one that was planned for that day is done. */
  noteTest(uid: string, seconds: number) {
    const date = dateOf(new Date(seconds * 1000));
    const planned = this.of(uid).find(
      (action) => action.date === date && /urinalysis/.test(action.type) && action.state !== 'done',
    );
    if (planned) this.complete(uid, planned);
  }

  fillDemoAccount({ uid }: Account) {
    for (const type of ['drink_water_2000', 'moment_of_meditation', 'lack_of_sunlight']) this.plan(uid, type);
    this.plan(uid, 'morning_basic_urinalysis', dayFromToday(2));
  }

  private announce(uid: string) {
    this.simulator.sockets.send(`/users/${uid}/journeys/journey_data_events`, 'journey_data');
  }
}
