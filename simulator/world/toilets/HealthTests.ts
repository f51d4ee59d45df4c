import type { UrineTestItem } from '../../../src/features/toilets/toiletRecords';
import { clock } from '../../clock';
import { collection, done } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { ReportType } from '../reports/testKinds';
import { perAccount, type World } from '../World';
import { outcomes } from './outcomes';
import type { Toilet } from './Toilet';
import { UrineProgress } from './UrineProgress';

/** What a toilet is told to do. */
export interface TestStart {
  /** The server gives it out before it passes the start on. */
  id: string;
  /** Who is tested. */
  uid: string;
  type: 'urinalysis' | 'ecg';
  /** The slot whose chip is used, by its place among all. */
  boxIndex?: number;
  actionId?: string;
  /** What people chose to know. */
  item?: UrineTestItem;
}

const PHASES = ['START', 'SAMPLING', 'ANALYSIS'] as const;
const progress = { START: 'triggering', SAMPLING: 'collecting', ANALYSIS: 'analyzing' } as const;
/** How the time of a chosen test is divided. */
const shares = { START: 0.1, SAMPLING: 0.3, ANALYSIS: 0.6 };
type Phase = (typeof PHASES)[number];

export interface HealthTest {
  id: string;
  test_type: TestStart['type'];
  test_provider: string;
  /** Unix seconds, as all times here. */
  start_time: number;
  start_params: { box_index?: number };
  status?: { status: Phase; time: number; est_end_time: number };
  end: boolean;
  /** Ends its phase. Not for the phone. */
  goOn?: () => void;
  /** Ends the test without a report. */
  fail?: (reason: string) => void;
}

/** The estimate for a phase without an end. */
const USUAL_MS = 30_000;

/** The tests that toilets make right now. */
export class HealthTests implements World {
  /**
   * How long each phase takes, in milliseconds, unless people chose a test that has a duration of its own. One that is
   * `Infinity` lasts until the test's `goOn`.
   */
  readonly phases: Record<Phase, number> = { START: 12_000, SAMPLING: 30_000, ANALYSIS: 18_000 };
  /** What an ECG finds, one value after the other. */
  ecg: { values: Record<string, number>; millisEach: number } = {
    values: { HeartRate: 72, SNA: 46, RR: 16, QT: 392, HRV: 41, Stress: 28 },
    millisEach: 4000,
  };

  nextOutcome: keyof typeof outcomes = 'good';

  readonly of = perAccount((): HealthTest[] => []);
  readonly progressOf = perAccount((uid) => new UrineProgress(this.simulator, uid));
  readonly routes = [
    anyone('PUT /simulator/next_outcome', ({ body: { outcome } }) => {
      this.nextOutcome = outcome as typeof this.nextOutcome;
      this.simulator.events.show('nextOutcome', outcome);
      return done;
    }),
    signedIn('GET /api/health_center/users/:uid/health_tests', ({ account: { uid } }) => {
      this.simulator.toilets.ownedBy(uid).forEach((toilet) => toilet.catchUp());
      return collection(this.of(uid).map((test) => ({ ...test, ecg_data: this.measuredBy(test) })));
    }),
  ];
  private readonly begun = new Set<string>();

  constructor(private readonly simulator: Simulator) {}

  /** Happens once, though the same start can reach a toilet from the server and over Bluetooth. */
  begin(toilet: Toilet, start: TestStart) {
    if (this.begun.has(start.id)) return;
    this.begun.add(start.id);
    void this.run(toilet, start);
  }

  private async run(toilet: Toilet, start: TestStart) {
    const { id, uid, type, item } = start;
    const boxIndex = type === 'urinalysis' ? (start.boxIndex ?? toilet.slotFor(item)) : start.boxIndex;
    const test: HealthTest = {
      id,
      test_type: type,
      test_provider: `device:${toilet.id}`,
      start_time: clock.unix(),
      start_params: { box_index: boxIndex },
      end: false,
    };
    const running = this.of(uid);
    running.push(test);
    toilet.tests.set(type, test);
    const tell = (...news: [status: Parameters<UrineProgress['show']>[0], error?: string]) =>
      type === 'urinalysis' && this.progressOf(uid).show(news[0], start, news[1]);
    let failure: string | undefined;
    for (const phase of PHASES) {
      tell(progress[phase]);
      const passed = this.goThrough(phase, test, item);
      this.simulator.toilets.show();
      failure = await passed;
      if (failure) break;
    }
    running.splice(running.indexOf(test), 1);
    toilet.tests.delete(type);
    const outcome = outcomes[this.nextOutcome];
    failure ??= outcome.failure?.[type];
    const error = { id: 'test_error', time: clock.unix(), message: failure };
    if (failure) toilet.state.errors = [error, ...(toilet.state.errors ?? [])];

    if (type === 'urinalysis') toilet.useChip(boxIndex);
    this.simulator.toilets.show();
    if (failure) return tell('failed', failure);
    const reportType = type === 'ecg' ? 'EcgReport' : (item?.report_type as ReportType | undefined);
    this.simulator.reports.finishTest(uid, { type: reportType, values: outcome[type] });
    tell('success');
  }

  /** Completes with the reason when the test fails in it. */
  private goThrough(phase: Phase, test: HealthTest, { duration }: UrineTestItem = {}) {
    const isLimited = Number.isFinite(this.phases[phase]);
    const millis = isLimited && duration ? duration * shares[phase] * 1000 : this.phases[phase];
    const time = clock.unix();
    test.status = { status: phase, time, est_end_time: time + Math.ceil((isLimited ? millis : USUAL_MS) / 1000) };
    return new Promise<string | undefined>((resolve) => {
      test.goOn = () => resolve(undefined);
      test.fail = resolve;
      if (isLimited) setTimeout(test.goOn, millis).unref();
    });
  }

  private measuredBy({ test_type, status }: HealthTest) {
    if (test_type !== 'ecg' || status?.status !== 'SAMPLING') return undefined;
    const count = (clock.now() - status.time * 1000) / this.ecg.millisEach;
    return Object.fromEntries(Object.entries(this.ecg.values).slice(0, count));
  }
}
