import { collection } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import { isDone } from '../calendar/Calendar';
import { dayFromToday, daysFrom } from '../calendar/days';
import type { Command } from '../calendar/Feedbacks';
import { perAccount, type World } from '../World';
import { catalogue } from './catalogue';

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
  ];

  constructor(private readonly simulator: Simulator) {}

  join(uid: string, id: string, startDate = dayFromToday(0)) {
    this.end(uid, id, 'out');
    this.of(uid).push({ id, state: 'running', startDate });
    const { period = 0, actions = {} } = this.list.find((journey) => journey.id === id) ?? {};
    const { calendar } = this.simulator;
    daysFrom(startDate, period || HORIZON).forEach((date, day) => {
      for (const [type, every] of Object.entries(actions)) {
        const isPlanned = calendar.of(uid).some((action) => action.type === type && action.date === date);
        if (day % every === 0 && !isPlanned) calendar.plan(uid, type, date, { journeys: [id] });
      }
    });
  }

  /** What is still to do goes with it. */
  end(uid: string, id: string, state: 'finished' | 'out') {
    const { calendar } = this.simulator;
    for (const journey of this.of(uid)) if (journey.id === id && journey.state === 'running') journey.state = state;
    const left = calendar.of(uid).filter((action) => action.journeys?.includes(id) && !isDone(action));
    for (const action of left) if (action.date >= dayFromToday(0)) calendar.cancel(uid, action);
  }

  obey(uid: string, id: string, { cmd, settings = {} }: Command) {
    if (cmd === 'join_journey') this.join(uid, id, settings.start_date as string | undefined);
    if (cmd === 'quit_journey') this.end(uid, id, 'out');
    if (cmd === 'finish_journey') this.end(uid, id, 'finished');
  }
}
