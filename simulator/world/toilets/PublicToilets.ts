/*
 * Plays a public toilet whose single state object decides every answer. A phone reads the device,
 * asks for a start and gets a message id back at once, then polls with that id until the toilet
 * has received it. Receipt comes from a timer, and if no test is running then, it begins one whose
 * own timer files a report and charges the account. Setting a condition swaps the whole state,
 * while the received ids stay.
 */
import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { done, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { World } from '../World';

const ITEM = 'urinalysis.urine_13';
const TEST_SECS = 60;

const readyToilet = () => ({
  mode: 'URINE_TEST',
  /** Unix seconds, as all times here. Without one it reports all the time. */
  lastReport: undefined as number | undefined,
  test: undefined as { start: number; end: number } | undefined,
  sticks: { [ITEM]: ['toilet_dipstick_v60'] } as Record<string, string[]>,
  /** In fen. */
  prices: [{ id: ITEM, unit_price: 990, discount_price: 800 as number | null }],
  /** How many milliseconds a start takes to reach it. */
  startTakes: 4000,
});

/** What can be the matter with it. */
const conditions = {
  ready: () => ({}),
  busy: () => ({ test: { start: clock.unix(), end: clock.unix() + 300 } }),
  // An hour old; the other conditions leave the time out, so each read answers with the present
  // second.
  silent: () => ({ lastReport: clock.unix() - 3600 }),
  empty: () => ({ sticks: {} }),
  deaf: () => ({ startTakes: Infinity }),
};
export type PublicToiletCondition = keyof typeof conditions;

/** The toilet of an office, on which everybody can test who scans its code. */
export class PublicToilets implements World {
  readonly serialNumber = 'AB123';
  state = readyToilet();
  private readonly received = new Set<string>();

  readonly routes = [
    anyone('PUT /simulator/public_toilet', ({ body }) => {
      this.put(body.condition as PublicToiletCondition);
      return done;
    }),

    signedIn('GET /api/health_center/qr_devices/:serial', ({ params, query }) => {
      this.check(params.serial, query.device_token);
      const { mode, lastReport = clock.unix(), test, sticks, prices } = this.state;
      return resource({
        device: { status: { last_update_time: lastReport, mode } },
        is_working: this.isWorking,
        start_time: test?.start,
        available_sticks: sticks,
        urinalysis_items: prices,
      });
    }),

    signedIn('POST /api/health_center/qr_devices/:serial/start_urinalysis', ({ account, params, query, body }) => {
      this.check(params.serial, query.device_token);
      if (!account.accepts(String(body.user_token))) throw new Refusal(403, 'Forbidden', 'The user token is unknown');
      const message_id = randomUUID();
      this.pass(message_id, account.uid);
      return resource({ message_id });
    }),

    signedIn('GET /api/health_center/qr_devices/:serial/start_urinalysis/:message', ({ params, query }) => {
      this.check(params.serial, query.device_token);
      return resource({ has_received: this.received.has(params.message) });
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  put(condition: PublicToiletCondition) {
    // Starts from a fresh ready toilet, so nothing of the previous condition or a running test
    // carries over. The spread is shallow: a condition replaces whole fields, as `empty` does with
    // `sticks`.
    this.state = { ...readyToilet(), ...conditions[condition]() };
    this.simulator.events.show('publicToilet', condition);
  }

  private get isWorking() {
    // Without a test this compares 0 with now, so it is false. A finished test stays in the state,
    // and only its end tells that it is over.
    return (this.state.test?.end ?? 0) > clock.unix();
  }

  private check(serial: string, token?: string) {
    if (serial !== this.serialNumber) throw new Refusal(404, 'NotFound', `There is no public toilet ${serial}`);
    // The serial must be the second dot-separated part, as in `x.AB123`; a missing token is
    // refused too.
    if (token?.split('.')[1] !== serial) throw new Refusal(403, 'Forbidden', 'The code belongs to another toilet');
  }

  private pass(message: string, uid: string) {
    const { startTakes } = this.state;
    // Node cuts a delay of `Infinity` down to 1 ms, so without this return a deaf toilet would
    // answer almost at once.
    if (!Number.isFinite(startTakes)) return;
    setTimeout(() => {
      this.received.add(message);
      // Checked on arrival, not on request: a busy toilet still confirms the message but begins no
      // second test.
      if (!this.isWorking) this.test(uid);
    }, startTakes).unref();
  }

  /** It ends with a report, and costs something. */
  private test(uid: string) {
    this.state.test = { start: clock.unix(), end: clock.unix() + TEST_SECS };
    setTimeout(() => {
      this.simulator.reports.finishTest(uid);
      this.simulator.orders.charge(uid);
    }, TEST_SECS * 1000).unref();
  }
}
