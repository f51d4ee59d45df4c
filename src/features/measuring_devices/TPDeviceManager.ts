import { action, makeObservable, observableRef, reaction } from 'mobx';

import { Latch } from '../../ground/async';
import { ServerDocument } from '../../ground/documents/ServerDocument';
import { listOf } from '../../ground/readers';
import { forList, isRefusal } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import { deviceKinds } from './deviceKinds';
import { TPDevice, tpDeviceInfo, typeOf, type TPDeviceInfo } from './TPDevice';

/** The account's measuring devices. They run while the account is in front. */
export class TPDeviceManager {
  readonly session: Session;
  readonly healthDataManager: HealthDataManager;
  /** One object for each device for as long as it is listed: two that run would upload everything twice. */
  tpDevices: readonly TPDevice[] = [];

  private readonly list: ServerDocument<TPDeviceInfo[]>;
  private readonly _initLatch = new Latch();
  private isInFront = false;
  /** What the server was told to add, and may have added without our hearing of it. */
  private readonly unanswered = new Set<string>();

  constructor({ session, healthDataManager }: { session: Session; healthDataManager: HealthDataManager }) {
    this.session = session;
    this.healthDataManager = healthDataManager;
    this.list = new ServerDocument({
      session,
      key: 'tp_devices',
      reader: listOf(tpDeviceInfo),
      request: () => session.requestHealthCenterApi(this.path(), forList()),
    });
    makeObservable<this, 'follow'>(this, { tpDevices: observableRef, follow: action });
    reaction(
      () => this.list.value,
      (infos) => infos && this.follow(infos),
      { fireImmediately: true },
    );
  }

  start() {
    void this.reloadDevices();
  }

  /** Never fails: `state` tells how it went. */
  reloadDevices = () => this.list.load();

  /** Whether there is a list to show. */
  get state() {
    return this.list.state;
  }

  /** For screens that are about to show the list: nobody else asks again when it did not load. */
  ensureDevices() {
    if (this.list.progress === 'failed') void this.reloadDevices();
  }

  waitForInit() {
    return this._initLatch.waitForFree();
  }

  startDevices() {
    this.isInFront = true;
    this.tpDevices.forEach((device) => device.start());
  }

  stopDevices() {
    this.isInFront = false;
    this.tpDevices.forEach((device) => device.stop());
  }

  getDevices(type: string) {
    return this.tpDevices.filter((device) => device.type === type);
  }

  getDevice(deviceId: string) {
    return this.tpDevices.find((device) => device.deviceId === deviceId);
  }

  /** Fails with the status 409 when the account has the device already. */
  async bind(deviceId: string, body: object) {
    const answer = await this.send('POST', deviceId, body).catch((error: unknown) => {
      if (isRefusal(error) && !this.unanswered.has(deviceId)) throw error;
    });
    const info = tpDeviceInfo(answer);
    if (info) await this.list.change((infos) => [...without(info.id, infos), info], nothingToSend);
    else await this.lookFor(deviceId);
    this.unanswered.delete(deviceId);
  }

  /** Fails when the server does not follow; then the device stays. */
  removeTPDevice({ deviceId }: TPDevice) {
    return this.list.change(
      (infos) => without(deviceId, infos),
      () => this.send('DELETE', deviceId),
    );
  }

  createDeviceInstance(json: TPDeviceInfo) {
    const Device = deviceKinds.get(typeOf(json))?.Device ?? TPDevice;
    return new Device({
      json,
      healthDataManager: this.healthDataManager,
      change: (fields) =>
        this.list.change(
          (infos) => infos.map((info) => (info.id === json.id ? { ...info, ...fields } : info)),
          () => this.send('PUT', json.id, fields),
        ),
    });
  }

  /** The answer got lost. Only the list tells whether the device was added, and perhaps not before the next try. */
  private async lookFor(deviceId: string) {
    this.unanswered.add(deviceId);
    await this.list.loadOrFail();
    if (!this.getDevice(deviceId)) throw new Error(`The server did not add ${deviceId}`);
  }

  private follow(infos: readonly TPDeviceInfo[]) {
    const known = new Map(this.tpDevices.map((device) => [device.deviceId, device]));
    const listed = new Map(infos.map((info) => [info.id, info]));
    this.tpDevices = [...listed.values()].map((info) => {
      const device = known.get(info.id);
      device?.loadFromJson(info);
      return device ?? this.createDeviceInstance(info);
    });
    known.forEach((device, id) => listed.has(id) || device.retire());
    if (this.isInFront) this.tpDevices.forEach((device) => known.has(device.deviceId) || device.start());
    this._initLatch.free();
  }

  /** Not repeated by itself: a device that was added the first time would be refused the second. */
  private send(method: string, deviceId: string, body?: object) {
    const options = { request: { method, body }, config: method === 'POST' ? { retries: 0 } : {} };
    return this.session.requestHealthCenterApi(this.path(deviceId), options);
  }

  private path(...ids: string[]) {
    return ['/users', this.session.uid, 'third_party_devices', ...ids.map(inPath)].join('/');
  }
}

const nothingToSend = async () => {};

const without = (id: string, infos: readonly TPDeviceInfo[]) => infos.filter((info) => info.id !== id);

/** The server knows scales by their addresses, with ":" as it is. */
const inPath = (id: string) => encodeURIComponent(id).replaceAll('%3A', ':');
