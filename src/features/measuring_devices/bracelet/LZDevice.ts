import { autorun, compareStructural, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { sleep } from '../../../ground/async';
import { stopwatch } from '../../../ground/clock';
import { text } from '../../../ground/readers';
import { phone } from '../../../platform/phone';
import { TPDevice, type TPDeviceParts } from '../TPDevice';
import { Inbox, type Handler } from './Inbox';
import { LZManager } from './LZManager';

const SYNC_EVERY_MS = 60_000;
const SYNC_AGAIN_MS = 5000;
/** A bracelet hands over its data in a burst. */
const QUIET_MS = 3000;
const ROUND_EVERY_MS = 15_000;
const CONFIG_AGAIN_MS = 15_000;

/** One of those that their maker's module serves. While it runs, it hands over what it measures by itself. */
export abstract class LZDevice extends TPDevice {
  static readonly TYPE: string = 'lz_device';
  connectStatus = 'CONNECTION_UNINITIALIZED';
  batteryStatus: object | null = null;
  /** By the type of the data, in the order in which they have their turn. */
  protected abstract readonly dataHandlers: ReadonlyMap<string, Handler>;

  private readonly dataToHandle: Inbox;
  private sinceData = () => Infinity;
  /** Ends with the stop. What it still does then, the next run need not do. */
  private run: { isOver: boolean } | null = null;
  private round: Promise<void> = Promise.resolve();
  private endSubscriptions: (() => void)[] = [];
  private appliedConfigs: readonly unknown[] | null = null;
  private isApplying = false;

  constructor(parts: TPDeviceParts) {
    super(parts);
    this.dataToHandle = new Inbox(this.healthDataManager.session.kvStore, `${this.id.toUpperCase()}.received`);
    makeObservable(this, { connectStatus: observable, batteryStatus: observableRef });
  }

  get configs(): readonly unknown[] {
    const { configs } = this.json as { configs?: unknown };
    return Array.isArray(configs) ? configs : [];
  }

  override start() {
    if (this.run) return;
    const run = (this.run = { isOver: false });
    this.endSubscriptions = [
      LZManager.onDeviceEvent('receiveData', this.id, (data) => this.receive(data)),
      LZManager.onDeviceEvent('connectStatusChange', this.id, ({ connectStatus }) =>
        runInAction(() => (this.connectStatus = text(connectStatus) ?? this.connectStatus)),
      ),
      LZManager.onDeviceEvent('batteryStatusChange', this.id, (status) => runInAction(() => (this.batteryStatus = status))),
      autorun(() => this.needsConfigs && void this.applyConfigs()),
    ];
    void this.syncData(run);
    void this.handleData(run);
  }

  override stop() {
    if (!this.run) return;
    this.run.isOver = true;
    this.run = null;
    LZManager.removeDevice({ deviceId: this.id, mac: this.mac ?? '' });
    this.endSubscriptions.forEach((end) => end());
    runInAction(() => (this.connectStatus = 'DISCONNECTED'));
  }

  /** Nobody would come back for what it has just handed over. */
  override retire() {
    super.retire();
    this.round = this.round.then(() => this.handleAll());
  }

  /** Puts something into the queue of its type. Nobody would ever take what is of another kind. */
  protected receive({ dataType, ...data }: Record<string, unknown>) {
    const type = String(dataType);
    if (!this.dataHandlers.has(type)) return;
    this.sinceData = stopwatch();
    this.dataToHandle.put(type, { ...data, _id: phone.ids.timeBased() });
  }

  private async syncData(run: { isOver: boolean }) {
    while (!run.isOver) {
      const isSynced = this.connectStatus === 'CONNECTED' && (await this.syncOnce());
      await sleep(isSynced ? SYNC_EVERY_MS : SYNC_AGAIN_MS);
    }
  }

  private async syncOnce() {
    try {
      await LZManager.syncData(this.mac ?? '');
      return true;
    } catch (error) {
      console.warn(`Failed to sync ${this.deviceId}`, error);
      return false;
    }
  }

  /** Goes on without new data: what could not be uploaded gets its next try. */
  private async handleData(run: { isOver: boolean }) {
    while (!run.isOver) {
      if (this.sinceData() < QUIET_MS) {
        await sleep(QUIET_MS);
        continue;
      }
      // After a quick stop and start the last round can still be on its way, with the same saved lists.
      await (this.round = this.round.then(() => this.handleAll()));
      await sleep(ROUND_EVERY_MS);
    }
  }

  private async handleAll() {
    for (const [type, handle] of this.dataHandlers) {
      await this.dataToHandle.handle(type, (taken) =>
        handle(taken).catch((error: unknown) => {
          console.error(`Failed to handle ${type} of ${this.deviceId}`, error);
          return taken;
        }),
      );
    }
  }

  private get needsConfigs() {
    return this.connectStatus === 'CONNECTED' && !compareStructural(this.appliedConfigs, this.configs);
  }

  /** From the last one to the first. A bracelet that was away gets all of them again. */
  private async applyConfigs() {
    if (this.isApplying) return;
    this.isApplying = true;
    while (this.needsConfigs) {
      const { configs } = this;
      const left = [...configs];
      while (left.length && this.needsConfigs && compareStructural(configs, this.configs)) {
        if (await this.applyConfig(left.at(-1))) left.pop();
        else await sleep(CONFIG_AGAIN_MS);
      }
      if (!left.length) this.appliedConfigs = configs;
    }
    this.isApplying = false;
  }

  private async applyConfig(config: unknown) {
    try {
      await LZManager.updateConfig(this.mac ?? '', config);
      return true;
    } catch (error) {
      console.warn(`Failed to configure ${this.deviceId}`, error);
      return false;
    }
  }
}
