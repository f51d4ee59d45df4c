/*
 * Looks up a toilet over Bluetooth to learn its address in the Wi-Fi network, then runs its tests
 * by HTTP requests to that address and records how each one ended. The subTests getter joins the
 * fixed list of tests with the stored endings and with the set of those running now. Executing an
 * entry hands this task to the test, which calls back into the request methods here. An ending
 * replaces json as a whole and then asks the context to save. What is running lives in memory
 * alone, so a task read from storage starts with nothing running.
 */
import dayjs from 'dayjs';
import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { DiscoveredToiletDevice } from '../../bluetooth/devices/DiscoveredToiletDevice';
import { Steps } from '../../bluetooth/procedures/Steps';
import type { ToiletBleConnection } from '../../bluetooth/ToiletBleConnection';
import { TimeoutError } from '../../ground/async';
import { clock } from '../../ground/clock';
import { anyRecord, number, recordOf, tableFrom, text, type Reader } from '../../ground/readers';
import { RequestError, requestWithRetry } from '../../ground/requests';
import type { TaskContext } from '../TaskManager';
import { SUB_TESTS, type ToiletSubTest } from './subTests';

const TYPE = 'testing_toilet';
const ID_PREFIX = 'kyv-toilet-device.';

const ANSWER_MS = 5000;
const SHORT_WORK_MS = 15_000;
const LONG_WORK_MS = 120_000;

/** How a test has ended last. */
interface SubTestRecord {
  /**
   * Absent just in the empty record that stands for a test without an ending.
   */
  status?: 'success' | 'error';
  message?: string | null;
  error?: string | null;
}

type SubTestStatus = 'init' | 'running' | 'success' | 'error';

/** As the phone keeps it. */
interface ToiletTestRecord {
  type: typeof TYPE;
  /** In milliseconds. */
  created?: number;
  sn: string;
  ip: string;
  ssid?: string;
  bleMac?: string;
  /** By their ids, those that have ended. */
  tests?: Record<string, SubTestRecord>;
}

export interface UrinalysisResult {
  status: string;
  result?: unknown;
}

/**
 * Gives the matching value, or undefined for anything else; the comparison is strict.
 */
const oneOf =
  <Value extends string>(...values: Value[]): Reader<Value> =>
  (value) =>
    values.find((known) => known === value);
/**
 * An empty text becomes undefined, so an empty sn or ip counts as absent.
 */
const filled: Reader<string> = (value) => text(value) || undefined;

/**
 * The first group is what a task cannot do without, the second what may be absent, the same split
 * as in ToiletTestRecord.
 */
const readTask: Reader<ToiletTestRecord> = recordOf(
  { type: oneOf(TYPE), sn: filled, ip: filled },
  {
    created: number,
    ssid: text,
    bleMac: text,
    tests: tableFrom(recordOf({ status: oneOf('success', 'error') }, { message: text, error: text })),
  },
);
const readResult: Reader<UrinalysisResult> = recordOf({ status: text }, {});

/** The tests of one toilet. It is found over Bluetooth once, and from then on told what to do in its own network. */
export class ToiletTestTask {
  static readonly TYPE = TYPE;
  /** What was stored, if it makes a task. */
  static readonly read = readTask;

  /** Replaced whole at each change. */
  json: ToiletTestRecord;
  /** The ids of the tests that run now. */
  readonly running = observable.set<string>();

  /** Finds the toilet beside the phone. `steps` can end that early; then nothing stays open. */
  static async create(serialNumber: string, context?: TaskContext, steps = new Steps()) {
    const discovery = DiscoveredToiletDevice.createDiscovery();
    // Stays undefined until connecting has succeeded, so that the cleanup below has nothing to
    // disconnect after a failed search.
    let connection: Pick<ToiletBleConnection, 'disconnect'> | undefined;
    try {
      const isWanted = (toilet: DiscoveredToiletDevice) => toilet.serialNumber === serialNumber;
      const toilet = await steps.find(discovery, isWanted, `无法找到序列号为：${serialNumber}的蓝牙设备`);
      const connected = await steps.connect(toilet);
      connection = connected;
      await steps.run(() => connected.start());
      const { ip, essid } = await steps.run(() => connected.getWifiStatus());
      // Later requests all go to this address, so a toilet without one cannot become a task.
      if (!ip) throw new Error('无法添加设备, 设备IP无效');
      if (!essid) throw new Error('无法添加设备, 设备SSID无效');
      return new ToiletTestTask(
        { type: TYPE, created: clock.now(), sn: serialNumber, ip, ssid: essid, bleMac: toilet.macAddress },
        context,
      );
    } finally {
      // Runs after success too: the task keeps the address and needs Bluetooth no more.
      discovery.stopScan();
      connection?.disconnect();
    }
  }

  constructor(
    json: ToiletTestRecord,
    private readonly context?: TaskContext,
  ) {
    this.json = json;
    // Observed by reference: a change inside json would redraw nothing, so replace the object as
    // _replaceSubTestJson does. The running set is observable by itself.
    makeObservable(this, { json: observableRef });
  }

  get type() {
    return this.json.type;
  }

  get id() {
    // Serial number A1 created at 1700000000000 gives testing_toilet.A1.1700000000000, so two
    // tasks of one toilet differ by their time.
    return `${this.type}.${this.serialNumber}.${this.createdTime}`;
  }

  get serialNumber() {
    return this.json.sn;
  }

  get ip() {
    return this.json.ip;
  }

  get ssid() {
    return this.json.ssid;
  }

  get bleMacAddress() {
    return this.json.bleMac;
  }

  get createdTime() {
    return this.json.created;
  }

  get createdText() {
    return this.createdTime === undefined ? '' : dayjs(this.createdTime).format('YYYY年M月D日 HH:mm:ss');
  }

  /** All tests, with how they stand. */
  get subTests() {
    return SUB_TESTS.map((subTest) => ({
      ...subTest,
      status: this._statusForTest(subTest.id),
      error: this._errorForTest(subTest.id),
      message: this._subTestJson(subTest.id).message,
      // The way to start a test, rather than the run that the spread copies along: only execute
      // marks it as running and stores its ending.
      execute: (argument?: unknown) => this.execute(subTest, argument),
    }));
  }

  /**
   * The order of the checks matters. A running test outweighs all else, and tests with
   * ignore_failed count only for the first two checks. If just the drain has failed and the rest
   * is untouched, the result is unfinished, not error; once the three needed tests have succeeded
   * it is success, whatever the drain did.
   */
  get status() {
    const { subTests } = this;
    if (subTests.some(({ status }) => status === 'running')) return 'running';
    if (subTests.every(({ status }) => status === 'init')) return 'init';
    const needed = subTests.filter(({ ignore_failed }) => !ignore_failed);
    if (needed.every(({ status }) => status === 'success')) return 'success';
    return needed.some(({ status }) => status === 'error') ? 'error' : 'unfinished';
  }

  save() {
    // Nobody waits for the saving, and without a context nothing is stored.
    void this.context?.save();
  }

  /** Fails with what a technician should read. */
  async requestApi(
    path = '/',
    { method = 'GET', body, timeoutMillis = ANSWER_MS }: { method?: string; body?: object; timeoutMillis?: number } = {},
  ) {
    const url = `http://${this.ip}${path.startsWith('/') ? '' : '/'}${path}`;
    try {
      // The await keeps a rejection inside this try; a bare return would let it pass the catch
      // untranslated.
      return await requestWithRetry(url, { method, body, ownLine: true }, { timeoutMillis });
    } catch (error) {
      if (error instanceof TimeoutError) throw new Error('执行超时');
      if (error instanceof RequestError) {
        const reason = text((error as { error?: unknown }).error);
        // The same error is thrown on with a new message, because the urinalysis polling still
        // reads its status to recognise a 404. Status 500 with the reason busy reads "API返回错误码:
        // 500: busy"; without a reason the last part falls away.
        error.message = [`API返回错误码: ${error.status}`, reason].filter(Boolean).join(': ');
      }
      throw error;
    }
  }

  /** Who answers at the address. What is no toilet has no serial number. */
  async getDeviceStatus() {
    const answer = await this.requestApi('/service/api/status');
    const id = text(anyRecord(await answer.json().catch(() => null)).device_id) ?? '';
    // Cut by length, not compared: kyv-toilet-device.A1 gives A1, and an id shorter than the
    // prefix gives an empty serial number, which fails the check in checkIPAndExecute.
    return { id, serialNumber: id.slice(ID_PREFIX.length) };
  }

  /** By now the address can belong to another toilet, which must not move. */
  async checkIPAndExecute<Result>(execute: () => Promise<Result>) {
    // Asked anew before each start. If the request itself fails, execute is not called either.
    // Later polling for a urinalysis result does not repeat the check.
    const { serialNumber } = await this.getDeviceStatus();
    if (serialNumber !== this.serialNumber) throw new Error('设备IP已改变，请重新创建任务');
    return execute();
  }

  async triggerUrinalysis() {
    const body = { uid: 'mock://user1', dipstick_type: 'toilet_dipstick_v602' };
    const answer = await this.requestApi('/director/api/urinalysis', { method: 'POST', body });
    return anyRecord(await answer.json());
  }

  async getUrinalysisResult(testId: string) {
    // Escaped, since a slash or question mark in the id would change the path.
    const answer = await this.requestApi(`/director/api/urinalysis/${encodeURIComponent(testId)}`);
    return readResult(await answer.json());
  }

  executeOpenCover() {
    return this.runPipeline('open_cover', SHORT_WORK_MS);
  }

  executeWaterOverflow() {
    return this.runPipeline('toilet_test_1', SHORT_WORK_MS);
  }

  executeToiletDrain() {
    return this.runPipeline('toilet_drain', LONG_WORK_MS);
  }

  executeTestSample() {
    return this.runPipeline('toilet_test_sample', LONG_WORK_MS);
  }

  executeTestClean() {
    return this.runPipeline('toilet_test_clean', LONG_WORK_MS);
  }

  /** It goes on for hours, so nobody waits for what comes of it. */
  async executeTestLoop() {
    // Not awaited, so the test counts as a success once the request is on its way. A later
    // failure, the time limit included, reaches just the log; without the catch it would be an
    // unhandled rejection.
    this.runPipeline('toilet_test_loop', SHORT_WORK_MS).catch((error: unknown) => console.warn('The loop has ended', error));
  }

  /**
   * The limit has to cover the toilet's work and not only the network, hence the longer one for
   * draining, sampling and cleaning.
   */
  private runPipeline(name: string, timeoutMillis: number) {
    return this.requestApi(`/director/api/pipelines/${name}/execution`, { method: 'POST', timeoutMillis });
  }

  /** Goes on when its screen has closed. `argument` is for the test. */
  private async execute({ id, title, run }: ToiletSubTest, argument?: unknown) {
    // No await stands between this check and the add below, so two quick presses cannot both get
    // through.
    if (this.running.has(id)) return;
    runInAction(() => this.running.add(id));
    try {
      const outcome = await run(this, argument);
      // A cancelled run keeps the earlier ending. Otherwise the old error is cleared, and an
      // undefined message also overwrites the old one through the spread.
      if (!outcome?.cancel) this._updateSubTestJson(id, { status: 'success', message: outcome?.message, error: null });
    } catch (error) {
      console.warn(`${title} has failed`, error);
      const reason = typeof error === 'string' ? error : (text((error as Error | undefined)?.message) ?? '');
      // Clears the message of an earlier success, which would otherwise stand beside the error.
      this._updateSubTestJson(id, { status: 'error', message: null, error: reason });
    } finally {
      // Comes after the ending is stored, so the status goes from running straight to the new
      // ending without showing the old one in between.
      runInAction(() => this.running.delete(id));
    }
  }

  private _subTestJson(id: string): SubTestRecord {
    return this.json.tests?.[id] ?? {};
  }

  private _updateSubTestJson(id: string, fields: SubTestRecord) {
    this._replaceSubTestJson(id, { ...this._subTestJson(id), ...fields });
  }

  private _replaceSubTestJson(id: string, record: SubTestRecord) {
    // Copies both levels, so the previous json stays as it was and observers see a new reference.
    runInAction(() => (this.json = { ...this.json, tests: { ...this.json.tests, [id]: record } }));
    this.save();
  }

  private _statusForTest(id: string): SubTestStatus {
    // Running wins over a stored ending, which stays in the record while the test is repeated.
    return this.running.has(id) ? 'running' : (this._subTestJson(id).status ?? 'init');
  }

  private _errorForTest(id: string) {
    // Hides the old error during a repeat; the message is read straight from the record and stays
    // visible.
    return this._statusForTest(id) === 'error' ? this._subTestJson(id).error : null;
  }
}
