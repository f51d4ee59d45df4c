import { action, makeObservable, observable, observableRef } from 'mobx';

import { AsyncLock, RepeatingTask, sleep } from '../../ground/async';
import type { ChannelsManager } from '../../ground/channels/ChannelsManager';
import { stopwatch } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import { expected, listOf, recordOf, text } from '../../ground/readers';
import { forList, type RequestError, type Requestor } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { MessageCenter } from '../messages/MessageCenter';
import type { MessageManager } from '../messages/MessageManager';
import { ToiletDevice } from './ToiletDevice';
import { toiletDeviceInfo, type ToiletDeviceInfo } from './toiletRecords';
import { newest } from './ToiletState';

export const DEVICE_MESSAGE_CHANNEL_INFO = { id: 'device_message', title: '我的设备' };

const STORAGE_KEY = 'deviceManagerState';
const REFRESH_MS = 30_000;
const BIND_PATIENCE_MS = 30_000;
const BIND_PAUSE_MS = 5000;

const toiletList = listOf(toiletDeviceInfo);
const keptState = recordOf({}, { devices: toiletList, triggerDeviceId: text, triggerItemId: text });

/** The account's toilets. They show at once after a restart, and follow the server while the account is in front. */
export class DeviceManager {
  readonly session: Session;
  readonly messageManager: MessageManager;
  devices: readonly ToiletDevice[] = [];
  _defaultTriggerDeviceId: string | null = null;
  /** An empty record, which is no item's id, until one is chosen. */
  _defaultTriggerItemId: string | object = {};

  /** One object for each toilet as long as the store lives, so that screens which hold one see what is new. */
  private readonly _devicePool = new Map<string, ToiletDevice>();
  /** Toilets that were asked for and are not known to be added. One that is in the list by now was added by that. */
  private readonly _wanted = new Set<string>();
  private readonly _lock = new AsyncLock();
  private readonly _list: Loadable<unknown>;
  private readonly _executor = new RepeatingTask(() => this.fetchDevices(), { repeatMillis: REFRESH_MS });

  constructor({ session, messageManager }: DeviceManagerParts) {
    this.session = session;
    this.messageManager = messageManager;
    this._list = new Loadable(() => this.queryList(), session);
    makeObservable<this, 'updateDevices' | 'restore' | 'drop' | 'keepTriggerDevice'>(this, {
      devices: observableRef,
      _defaultTriggerDeviceId: observable,
      _defaultTriggerItemId: observableRef,
      selectDefaultTriggerDeviceId: action,
      selectDefaultTriggerItemId: action,
      restore: action,
      updateDevices: action,
      drop: action,
      keepTriggerDevice: action,
    });
  }

  /** Shows the toilets of the last time. A list from the server waits until that is done. */
  start() {
    return this._lock.executeWithLock(async () => this.restore(await this.session.kvStore.getItem(STORAGE_KEY, {})));
  }

  foreground() {
    this._executor.start();
    this._executor.resume();
  }

  background() {
    this._executor.pause();
  }

  stop() {
    this._executor.stop();
  }

  async fetchDevices() {
    const infos = await this._list.loadOrFail();
    if (infos) {
      this.updateDevices(infos);
      await this.persist();
    }
    return this.devices;
  }

  /** Without any toilets: whether the server has said so, or nobody knows yet. */
  get state() {
    return this.devices.length ? 'loaded' : this._list.state;
  }

  /** Completes when the toilet is in the list. One that is still busy with its last owner is asked again while `isWanted`. */
  async bindDevice(id: string, bindCode?: string, password: string | null = null, isWanted = () => true) {
    const waited = stopwatch();
    if (!this.devices.some((device) => device.id === id)) this._wanted.add(id);
    const body = { id, password, bind_code: bindCode };
    for (;;) {
      try {
        await this.send('POST', this.path(), body);
        break;
      } catch (error) {
        const isTaken = (error as RequestError).status === 409;
        // On a bad line an answer gets lost, and the next says that the toilet is taken: by this account.
        if (isTaken && this._wanted.has(id) && (await this.isListed(id))) return void this._wanted.delete(id);
        if (!isTaken || waited() > BIND_PATIENCE_MS) throw error;
        await sleep(BIND_PAUSE_MS);
        if (!isWanted()) throw error;
      }
    }
    await this.fetchDevices();
    this._wanted.delete(id);
  }

  /** Fails with the status 403 when the password is missing or wrong, with 404 when the server does not know the toilet. */
  async validDevicePassword(id: string, password: string | null = null) {
    await this.send('POST', this.path(), { id, password, dry_run: true });
  }

  /** A silent removal takes the toilet off the list at once, and tells with false that the server did not follow. */
  async removeDevice(id: string, { silent = false } = {}) {
    if (silent) this.drop(id);
    try {
      await this.send('DELETE', this.path(id));
    } catch (error) {
      if (!silent) throw error;
      console.error('Silently remove device failed', error);
      this.fetchDevices().catch((reason: unknown) => console.warn('The toilet that stays is not listed yet', reason));
      return false;
    }
    // A list that was on its way meanwhile still had the toilet.
    this.drop(id);
    this.keepTriggerDevice();
    return true;
  }

  async checkDevicePassword(id: string) {
    const answer = await this.session.requestHealthCenterApi<{ has_password?: boolean }>(passwordPath(id));
    return answer?.has_password;
  }

  async updateDevicePassword(id: string, password: string) {
    await this.session.requestHealthCenterApi(passwordPath(id), { request: { method: 'PUT', body: { new_password: password } } });
  }

  /** Never fails: what cannot be kept costs the next start its list, not this one. */
  async persist() {
    // The key that starts tests over Bluetooth is no business of the phone's storage. It comes back with the first list.
    const devices = this.devices.map(({ info: { status: { auth_code, ...status } = {}, ...info } }) => ({ ...info, status }));
    const state = { devices, triggerDeviceId: this.defaultTriggerDeviceId, triggerItemId: this.defaultTriggerItemId };
    try {
      if (!this.session.ended) await this.session.kvStore.setItem(STORAGE_KEY, state);
    } catch (error) {
      console.error('Cannot keep the toilets', error);
    }
  }

  /** The toilet, and the item of its tests, that people start from the test home. */
  get defaultTriggerDeviceId() {
    return this._defaultTriggerDeviceId;
  }

  get defaultTriggerItemId() {
    return this._defaultTriggerItemId;
  }

  selectDefaultTriggerDeviceId(id: string | null) {
    this._defaultTriggerDeviceId = id;
  }

  selectDefaultTriggerItemId(id: string) {
    this._defaultTriggerItemId = id;
  }

  get errorSummary() {
    return {
      noticeError: this.devices.some(({ errors }) => errors.length > 0),
      latestTestError: newest(this.devices.flatMap(({ latestTestError }) => latestTestError ?? [])),
    };
  }

  /** One request at a time, over all toilets. Nothing that waits for another one may run in here. */
  _requestHealthCenterApiInQueue: Requestor = (path, options) =>
    this._lock.executeWithLock(() => this.session.requestHealthCenterApi(path, options), {});

  private async queryList() {
    return expected(await this._requestHealthCenterApiInQueue(this.path(), forList()), 'list of toilets');
  }

  private restore(kept: unknown) {
    const { devices, triggerDeviceId, triggerItemId } = keptState(kept) ?? {};
    this._defaultTriggerDeviceId = triggerDeviceId ?? null;
    if (triggerItemId) this._defaultTriggerItemId = triggerItemId;
    this.updateDevices(devices);
  }

  private updateDevices(infos: unknown) {
    if (this.session.ended) return;
    this.devices = [...new Set(toiletList(infos)?.map((info) => this.load(info)))];
    this._devicePool.forEach((device) => (device.removed = !this.devices.includes(device)));
    this.keepTriggerDevice();
    this.messageManager.registerDevice(this.devices);
  }

  private load(info: ToiletDeviceInfo) {
    const known = this._devicePool.get(info.device_id);
    if (known) {
      known.realodFromInfo(info);
      return known;
    }
    const device = new ToiletDevice(info, {
      session: this.session,
      requestHealthCenterApiInQueue: this._requestHealthCenterApiInQueue,
      reloadDevices: () => this.fetchDevices(),
    });
    this._devicePool.set(device.id, device);
    return device;
  }

  private async isListed(id: string) {
    const devices = await this.fetchDevices().catch(() => this.devices);
    return devices.some((device) => device.id === id);
  }

  private drop(id: string) {
    this.devices = this.devices.filter((device) => device.id !== id);
  }

  /** When the toilet for tests has gone, the first takes its place. */
  private keepTriggerDevice() {
    const isListed = this.devices.some(({ id }) => id === this.defaultTriggerDeviceId);
    if (!isListed && this.devices[0]) this._defaultTriggerDeviceId = this.devices[0].id;
  }

  private send(method: string, path: string, body?: object) {
    return this._requestHealthCenterApiInQueue(path, { request: { method, body } });
  }

  private path(...id: string[]) {
    return ['/users', this.session.uid, 'devices', ...id.map(encodeURIComponent)].join('/');
  }
}

const passwordPath = (id: string) => `/devices/${encodeURIComponent(id)}/password`;

interface DeviceManagerParts {
  session: Session;
  channels: ChannelsManager;
  messageCenter: MessageCenter;
  messageManager: MessageManager;
}
