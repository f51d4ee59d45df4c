import { action, makeObservable, observable } from 'mobx';

import { anyId, expected, recordOf, text } from '../../ground/readers';
import { forList, type Requestor } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { signOfStart } from './signOfStart';
import type { DeviceCommandMessage, ToiletDeviceInfo, UrineTestItem } from './toiletRecords';
import type { ToiletRemoteController } from './ToiletRemoteController';
import { ToiletState } from './ToiletState';

const startAnswer = recordOf({}, { action_id: anyId, thread_id: anyId, health_test_id: anyId });

interface ToiletParts {
  session: Session;
  /** Sends one request at a time over all toilets of the account. */
  requestHealthCenterApiInQueue: Requestor;
  /** Loads the account's list of toilets, and with it this one. */
  reloadDevices: () => Promise<unknown>;
}

interface StartUrinalysisAction {
  start_params?: { action_id?: unknown };
  failed?: boolean;
  error?: { message?: unknown };
}

/** One toilet of the account, and everything that the app can tell it. Only the `DeviceManager` makes them. */
export class ToiletDevice extends ToiletState {
  readonly session: Session;
  /** It was told to test, and nobody knows yet what becomes of that. Another start could use up a second chip. */
  isStarting = false;
  private readonly requestHealthCenterApiInQueue: Requestor;
  private readonly reloadDevices: () => Promise<unknown>;

  constructor(info: ToiletDeviceInfo, { session, requestHealthCenterApiInQueue, reloadDevices }: ToiletParts) {
    super(info);
    this.session = session;
    this.requestHealthCenterApiInQueue = requestHealthCenterApiInQueue;
    this.reloadDevices = reloadDevices;
    makeObservable(this, { isStarting: observable, setStarting: action });
  }

  setStarting(isStarting: boolean) {
    this.isStarting = isStarting;
  }

  async reload() {
    await this.reloadDevices();
  }

  /** Changes what the account has written down about the toilet, such as its name. */
  update(fields: { name?: string }) {
    return this.change('PUT', `/users/${this.session.uid}/devices/${this.pathId}`, fields);
  }

  /** The list that follows often still shows the old state: the toilet takes its time. */
  sendMessage(message: DeviceCommandMessage) {
    return this.change('POST', this.path('messages'), message);
  }

  setUrinalysisSwitch(on = false) {
    return this.tell(on ? 'urinalysis.enable' : 'urinalysis.disable');
  }

  setEcgSwitch(on = false) {
    return this.tell(on ? 'ecg.enable' : 'ecg.disable');
  }

  /** HHmm. */
  setAutocleanTime(time: string) {
    return this.tell('autoclean.time.update', { time });
  }

  async triggerUrinalysis(
    dipstickType?: string,
    { reportTypes, syncMode = false, boxIndex }: { reportTypes?: string[]; syncMode?: boolean; boxIndex?: number } = {},
  ) {
    const body = { dipstick_type: dipstickType ?? null, report_types: reportTypes ?? null, box_index: boxIndex ?? null };
    const answer = startAnswer(await this.start('start_urinalysis_actions', body)) ?? {};
    const { action_id: actionId, thread_id: threadId, health_test_id: healthTestId } = answer;
    if (syncMode) await this.waitUrinalysisResponse(actionId);
    return { actionId, threadId, healthTestId };
  }

  /**
   * Completes once the toilet has taken the start. Else it rejects with a plain record of the action and, unless the
   * toilet gives no reason, a `message` for people.
   */
  async waitUrinalysisResponse(actionId: string | undefined, patience?: { timeoutMillis: number }) {
    const look = () => this.findStartAction(actionId);
    const action = await signOfStart(this.session, look, patience).catch(() => undefined);
    if (!action) throw { actionId, message: '设备无响应' };
    if (action.failed) throw { actionId, message: text(action.error?.message), isRefused: true };
  }

  /** Completes with what the same start over Bluetooth needs. */
  triggerEcg() {
    return this.start<Record<string, unknown>>('start_ecg_actions');
  }

  setAutoTest(on = false) {
    return this.change('PUT', this.path('auto_testing', 'status'), { is_auto_testing: on });
  }

  /** Each person has one time of their own: the start as HHmm, the duration in minutes. */
  setAutoTestTime(start: string, duration: number) {
    return this.change('PUT', this.path('auto_testing', 'time'), { duration, start_time: start });
  }

  deleteAutoTestTime() {
    return this.change('DELETE', this.path('auto_testing', 'time'));
  }

  async bindRemoteControllerKey(index: number, testItems: readonly UrineTestItem[], readerMac?: string) {
    const paired = this.pairedMac('Cannot bind key without a valid remote controller');
    const { uid } = this.session;
    const body = { index, uid, test_items: testItems, remote_controller_mac_addr: readerMac ?? paired };
    await this.add('controller_keys', body, ({ keys }) => keys.some((key) => key.index === index && key.uid === uid));
  }

  async updateRemoteControllerKey(index: number, testItems: readonly UrineTestItem[]) {
    if (!this.remoteController) throw new Error('Cannot update key without a valid remote controller');
    await this.change('PUT', this.path('controller_keys', index), { test_items: testItems });
  }

  unbindRemoteControllerKey(index: number) {
    return this.change('DELETE', this.path('controller_keys', index));
  }

  async createFingerprint(title: string, pages: number[], testItems: readonly UrineTestItem[], readerMac?: string) {
    const paired = this.pairedMac('Cannot create fingerprint without a valid remote controller');
    const { uid } = this.session;
    const body = { title, uid, pages, test_items: testItems, remote_controller_mac_addr: readerMac ?? paired };
    await this.add('fingerprints', body, (reader) =>
      reader.fingerprintsForUser(uid).some((finger) => finger.pages?.includes(pages[0]!)),
    );
  }

  async updateFingerprint(id: string, testItems: readonly UrineTestItem[]) {
    if (!this.remoteController) throw new Error('Cannot update fp without a valid remote controller');
    await this.change('PUT', this.path('fingerprints', id), { test_items: testItems });
  }

  removeFingerprint(id: string) {
    return this.change('DELETE', this.path('fingerprints', id));
  }

  private tell(type: string, content = {}) {
    return this.sendMessage({ type, title: type, priority: 1, content });
  }

  private pairedMac(problem: string) {
    const mac = this.remoteController?.macAddress;
    if (!mac) throw new Error(problem);
    return mac;
  }

  /** What the toilet makes of a start, once it has answered. Somebody waits there, so this waits for no other request. */
  private async findStartAction(actionId: string | undefined) {
    const path = this.path('start_urinalysis_actions');
    const actions = await this.session.requestHealthCenterApi<StartUrinalysisAction[]>(path, {
      ...forList(),
      request: { isAwaited: true },
    });
    return expected(actions, 'list of starts').find(
      ({ start_params }) => actionId && anyId(start_params?.action_id) === actionId,
    );
  }

  private async change(method: string, path: string, body?: object) {
    await this.send(method, path, body);
    await this.reload();
  }

  /** The answer can be lost, or the list that follows. Nobody should bind a key or teach a finger a second time for that. */
  private async add(kind: string, body: object, isThere: (reader: ToiletRemoteController) => boolean) {
    try {
      await this.change('POST', this.path(kind), body);
    } catch (error) {
      await this.reload();
      if (!this.remoteController || !isThere(this.remoteController)) throw error;
    }
  }

  private send<Result>(method: string, path: string, body?: object) {
    return this.requestHealthCenterApiInQueue<Result>(path, { request: { method, body } });
  }

  /**
   * Sent once, whatever comes back: a second start would use up a second chip. And at once: behind a request that hangs, it would
   * go out when nobody is at the toilet any more.
   */
  private start<Result>(action: string, body?: object) {
    const request = { method: 'POST', body, ownLine: true };
    return this.session.requestHealthCenterApi<Result>(this.path(action), { request, config: { retries: 0 } });
  }

  private path(...resource: (string | number)[]) {
    return ['/devices', this.pathId, ...resource.map(encodeURIComponent)].join('/');
  }

  private get pathId() {
    return encodeURIComponent(this.id);
  }
}

/** The toilet that a screen was opened with. A link can open any screen with anything in its place. */
export function liveToilet(params: unknown) {
  const device = (params as { device?: unknown } | null | undefined)?.device;
  return device instanceof ToiletDevice ? device : undefined;
}
