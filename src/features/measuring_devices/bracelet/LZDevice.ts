import { autorun, compareStructural, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { sleep } from '../../../ground/async';
import { anyRecord, listOf, text } from '../../../ground/readers';
import { phone } from '../../../platform/phone';
import { TPDevice, type TPDeviceParts } from '../TPDevice';
import { LZManager } from './LZManager';

const SYNC_EVERY_MS = 60_000;
const SYNC_AGAIN_MS = 5000;
/** A bracelet hands over its data in a burst. */
const QUIET_MS = 3000;
const CONFIG_AGAIN_MS = 15_000;

/** One of those that their maker's module serves. While it runs, it hands over what it measures by itself. */
export abstract class LZDevice extends TPDevice {
  static readonly TYPE: string = 'lz_device';
  connectStatus = 'CONNECTION_UNINITIALIZED';
  batteryStatus: object | null = null;
  /** By the type of the data. Each holds what comes of it. */
  protected abstract readonly dataHandlers: Readonly<Record<string, (data: Record<string, unknown>) => void>>;

  /** The ids of what is held until it is quiet, by what it is about. */
  private held = new Map<string, string>();
  private quiet?: ReturnType<typeof setTimeout>;
  /** Ends with the stop. What it still does then, the next run need not do. */
  private run: { isOver: boolean } | null = null;
  private endSubscriptions: (() => void)[] = [];
  private appliedConfigs: readonly unknown[] | null = null;
  private isApplying = false;

  constructor(parts: TPDeviceParts) {
    super(parts);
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
    this.takeOver().catch((error: unknown) => console.warn(`Cannot take over the data of ${this.deviceId}`, error));
  }

  override stop() {
    if (!this.run) return;
    this.run.isOver = true;
    this.run = null;
    LZManager.removeDevice({ deviceId: this.id, mac: this.mac ?? '' });
    this.endSubscriptions.forEach((end) => end());
    runInAction(() => (this.connectStatus = 'DISCONNECTED'));
    this.letGo();
  }

  /**
   * The device will not hand it over again, so the phone keeps it from now on. What comes of the same before it is quiet can
   * still be joined with it.
   */
  protected hold<Written extends object>(
    pannelId: string,
    about: string,
    join: (known?: Written) => Written,
    id = this.held.get(about) ?? phone.ids.timeBased(),
  ) {
    const { unsentReadings } = this.healthDataManager;
    this.held.set(about, id);
    unsentReadings.hold({ id, pannelId, written: join(unsentReadings.get(id) as Written | undefined) });
  }

  private receive({ dataType, ...data }: Record<string, unknown>) {
    const type = String(dataType);
    if (!Object.hasOwn(this.dataHandlers, type)) return;
    this.dataHandlers[type]!(data);
    clearTimeout(this.quiet);
    this.quiet = setTimeout(() => this.letGo(), QUIET_MS);
  }

  private letGo() {
    clearTimeout(this.quiet);
    this.healthDataManager.unsentReadings.release(...this.held.values());
    this.held.clear();
  }

  /** Earlier versions kept lists of their own: of what had just come, and of what was to be uploaded. */
  private async takeOver() {
    const { kvStore } = this.healthDataManager.session;
    for (const name of ['received', ...Object.keys(this.dataHandlers)]) {
      const key = `${this.id.toUpperCase()}.${name}`;
      const kept = await kvStore.getItem<unknown>(key);
      if (!kept) continue;
      for (const [dataType, list] of Object.entries(name === 'received' ? kept : { [name]: kept })) {
        listOf(anyRecord)(list)?.forEach((data) => this.receive({ ...data, dataType }));
      }
      await kvStore.removeItem(key);
    }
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
