import type { Simulator } from '../Simulator';
import type { Account } from './Accounts';
import { dayFromToday } from './calendar/days';
import { perAccount, type World } from './World';

const CHANNEL = 'plant_game';
const ADVICE = 'garden';

/** In grams, for each test and each action. */
const REWARDS = { daily_urinalysis: 20, daily_checkin: 10 };
type TaskName = keyof typeof REWARDS;

const TESTS_A_DAY = 3;

const taskOf = (name: TaskName, title: string, description: string) => ({
  id: name,
  name,
  title,
  description,
  category: 'fertilizer_collection',
  total_amount: 0,
});

function newGarden() {
  /** A day for each test that was rewarded. */
  const testDays: string[] = [];
  const testsToday = () => testDays.filter((day) => day === dayFromToday(0)).length;
  const game = {
    plant_descriptions: [
      { name: 'tomato', title: '番茄', progress_fertilizer: 30, max_progress: 8 },
      { name: 'cucumber', title: '黄瓜', progress_fertilizer: 20, max_progress: 8 },
    ],
    tasks: [
      {
        ...taskOf('daily_urinalysis', '每日尿检', '每次20克，每天3次'),
        max_collect_times: TESTS_A_DAY,
        get current_collect_times() {
          return testsToday();
        },
      },
      taskOf('daily_checkin', '每日打卡', '每项行动10克'),
    ],
    fertilizer_amount: 60,
  };
  return { game, testDays, testsToday };
}

/** The gardens that people grow with what they earn by tests and actions. */
export class Gardens implements World {
  readonly routes = [];
  private readonly of = perAccount(newGarden);

  constructor(private readonly simulator: Simulator) {}

  welcome({ uid }: Account) {
    this.define(uid, {});
  }

  /** Changes the game of an account: `server.gardens.define(uid, { fertilizer_amount: 20 })`. */
  define(uid: string, changes: object) {
    const { game } = this.of(uid);
    this.simulator.channels.writeAdvice(uid, CHANNEL, { game_state: Object.assign(game, changes) }, ADVICE);
  }

  noteTest(uid: string) {
    const { testDays, testsToday } = this.of(uid);
    if (testsToday() === TESTS_A_DAY) return;
    testDays.push(dayFromToday(0));
    this.reward(uid, 'daily_urinalysis');
  }

  noteCheckIn(uid: string) {
    this.reward(uid, 'daily_checkin');
  }

  /** What the app has stored after its last move. */
  snapshotOf(uid: string) {
    const results = this.simulator.channels.resultsOf(`/users/${uid}/channels/${CHANNEL}`);
    return (results.find(({ _id }) => _id === ADVICE)?.content as { snapshot?: object } | undefined)?.snapshot;
  }

  fillDemoAccount({ uid }: Account) {
    this.define(uid, {
      fertilizer_amount: 90,
      current_plant: { name: 'tomato', fertilizer: 120, progress: 4, mature: false },
      harvest_baskets: [{ plant_name: 'tomato', amount: 3 }],
    });
    this.noteTest(uid);
    this.noteCheckIn(uid);
  }

  private reward(uid: string, name: TaskName) {
    const task = this.of(uid).game.tasks.find((task) => task.name === name);
    if (task) task.total_amount += REWARDS[name];
    this.define(uid, {});
  }
}
