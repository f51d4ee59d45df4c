import { collection } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import { perAccount, type World } from '../World';
import type { Toilet } from './Toilet';

/** What a toilet is told to do. */
export interface TestStart {
  /** The server gives it out before it passes the start on. */
  id: string;
  /** Who is tested. */
  uid: string;
  type: 'urinalysis' | 'ecg';
  /** The slot whose chip is used, by its place among all. */
  boxIndex?: number;
}

const PHASES = ['START', 'SAMPLING', 'ANALYSIS'] as const;
type Phase = (typeof PHASES)[number];

interface HealthTest {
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
}

/** The estimate for a phase without an end. */
const USUAL_MS = 30_000;

const now = () => Math.floor(Date.now() / 1000);

/** The tests that toilets make right now. */
export class HealthTests implements World {
  /** How long each phase takes, in milliseconds. One that is `Infinity` lasts until the test's `goOn`. */
  readonly phases: Record<Phase, number> = { START: 12_000, SAMPLING: 30_000, ANALYSIS: 18_000 };
  /** What an ECG finds, one value after the other. */
  ecg: { values: Record<string, number>; millisEach: number } = {
    values: { HeartRate: 72, SNA: 46, RR: 16, QT: 392, HRV: 41, Stress: 28 },
    millisEach: 4000,
  };

  readonly of = perAccount((): HealthTest[] => []);
  readonly routes = [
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

  private async run(toilet: Toilet, { id, uid, type, boxIndex }: TestStart) {
    const test: HealthTest = {
      id,
      test_type: type,
      test_provider: `device:${toilet.id}`,
      start_time: now(),
      start_params: { box_index: boxIndex },
      end: false,
    };
    const running = this.of(uid);
    running.push(test);
    for (const phase of PHASES) await this.goThrough(phase, test);
    running.splice(running.indexOf(test), 1);

    if (type === 'urinalysis') toilet.useChip(boxIndex);
    this.simulator.toilets.show();
    this.simulator.reports.finishTest(uid, { type: type === 'ecg' ? 'EcgReport' : 'BasicUrinalysisReportV3' });
  }

  private goThrough(phase: Phase, test: HealthTest) {
    const millis = this.phases[phase];
    const hasEnd = Number.isFinite(millis);
    test.status = { status: phase, time: now(), est_end_time: now() + Math.ceil((hasEnd ? millis : USUAL_MS) / 1000) };
    return new Promise<void>((resolve) => {
      test.goOn = resolve;
      if (hasEnd) setTimeout(resolve, millis).unref();
    });
  }

  private measuredBy({ test_type, status }: HealthTest) {
    if (test_type !== 'ecg' || status?.status !== 'SAMPLING') return undefined;
    const count = (Date.now() - status.time * 1000) / this.ecg.millisEach;
    return Object.fromEntries(Object.entries(this.ecg.values).slice(0, count));
  }
}
