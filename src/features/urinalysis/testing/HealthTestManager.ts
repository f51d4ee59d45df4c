import { action, makeObservable, observable, observableRef } from 'mobx';

import { sleep } from '../../../ground/async';
import { Loadable } from '../../../ground/Loadable';
import type { Session } from '../../../ground/session';
import { HealthTestRecord, type HealthTestInfo } from './HealthTestRecord';
import { queryTests } from './queryTests';

const BUSY_PAUSE_MS = 3000;
const IDLE_PAUSE_MS = 10_000;
/** Emitted on the session's event stream when the server no longer lists a test. Its report is there, or about to be. */
export const TEST_ENDED = 'health_test_ended';

/**
 * The tests that run on the account's toilets. It goes on asking in the background: a test is followed from the toilet,
 * with the phone in a pocket.
 */
export class HealthTestManager {
  /** What the server lists, then what has been started and is not listed yet. A new list with each change. */
  tests: readonly HealthTestRecord[] = [];
  /** The last question went unanswered: the tests can be further on than they seem. */
  isOutOfTouch = false;

  /** One record for each test as long as the store lives, so that screens redraw only for what is new. */
  private readonly testPool = new Map<string, HealthTestRecord>();
  private readonly initTests = new Map<string, HealthTestRecord>();
  private readonly list: Loadable<HealthTestInfo[]>;
  private isMonitoring = false;

  constructor(readonly session: Session) {
    this.list = new Loadable(() => queryTests(session), session);
    makeObservable<this, 'show' | 'hear'>(this, { tests: observableRef, isOutOfTouch: observable, show: action, hear: action });
  }

  /** Settles only after `stop`. */
  async start() {
    if (this.isMonitoring) return;
    this.isMonitoring = true;
    while (this.isMonitoring) {
      await this.refresh().catch((error: unknown) => console.warn('Failed to query health tests', error));
      await sleep(this.tests.length ? BUSY_PAUSE_MS : IDLE_PAUSE_MS);
    }
  }

  stop() {
    this.isMonitoring = false;
  }

  /** Shows a test that is being started until `removeInitTest`, or instead of an older one with the same id. */
  initTest(info: HealthTestInfo) {
    this.initTests.set(info.id, new HealthTestRecord(info, true));
    this.show();
  }

  removeInitTest(id: string) {
    if (this.initTests.delete(id)) this.show();
  }

  /** Also for those who cannot wait for the next round. Without an answer all stays as it is. */
  async refresh() {
    try {
      const infos = await this.list.loadOrFail();
      this.hear(true);
      if (!infos) return;
      const listed = infos.map((info) => this.load(info));
      const hasEnded = this.tests.some((test) => !test.isInitTest && !listed.includes(test));
      this.show(listed);
      if (hasEnded) this.session.eventStream?.emit(TEST_ENDED);
    } catch (error) {
      this.hear(false);
      throw error;
    }
  }

  private hear(hasAnswered: boolean) {
    this.isOutOfTouch = !hasAnswered;
  }

  private load(info: HealthTestInfo) {
    const known = this.testPool.get(info.id);
    if (!known) {
      const test = new HealthTestRecord(info);
      this.testPool.set(test.id, test);
      return test;
    }
    if (differs(info.status, known.statusObj) || differs(info.ecg_data, known.ecgData)) known.realodFromInfo(info);
    return known;
  }

  private show(listed = this.tests.filter(({ isInitTest }) => !isInitTest)) {
    this.tests = [...listed, ...this.initTests.values()];
  }
}

const differs = (news: object = {}, known: object) =>
  Object.entries(news).some(([name, value]) => value !== Reflect.get(known, name));
