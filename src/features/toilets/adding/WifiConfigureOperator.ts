import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import { DiscoveredToiletDevice } from '../../../bluetooth/devices';
import { Steps } from '../../../bluetooth/procedures/Steps';
import { tipsFor, type Tips } from '../../../bluetooth/procedures/tipsFor';
import type { ToiletBleConnection, WifiNetwork, WifiStatus } from '../../../bluetooth/ToiletBleConnection';
import { sleep } from '../../../ground/async';
import { phone } from '../../../platform/phone';
import type { ToiletDevice } from '../ToiletDevice';
import type { ProcedurePageHandle } from './ProcedurePageHandle';
import { WifiConfigureAction } from './WifiConfigureAction';

const SSID_PAUSE_MS = 2000;

export interface ListedNetwork extends WifiNetwork {
  /** The toilet is in it. */
  connected?: boolean;
}

interface Target {
  /** A toilet of the account, which is looked for and connected with. */
  device?: ToiletDevice;
  /** A toilet that is being added. Its connection stays open. */
  procedure?: ProcedurePageHandle;
}

/** Learns from a toilet which networks it sees. It runs once: whoever wants to try again makes a new one. */
export class WifiConfigureOperator {
  connecting = true;
  connectError: Tips | null = null;
  fetching = false;
  fetchError: Tips | null = null;
  networks: readonly WifiNetwork[] = [];
  wifiStatus: WifiStatus | null = null;
  /** The network that the phone is in. */
  appSsid: string | null = null;
  connection: ToiletBleConnection | null;

  private readonly steps = new Steps();
  private readonly discovery = DiscoveredToiletDevice.createDiscovery();

  constructor(private readonly target: Target) {
    this.connection = target.procedure?.bleDevice ?? null;
    makeObservable<this, 'set'>(this, {
      connecting: observable,
      connectError: observableRef,
      fetching: observable,
      fetchError: observableRef,
      networks: observableRef,
      wifiStatus: observableRef,
      appSsid: observable,
      connection: observableRef,
      disconnected: computed,
      wifiList: computed,
      set: action,
    });
  }

  get disconnected() {
    return !this.connecting && (!this.connection || this.connection.disconnected);
  }

  /** The toilet's own network first, then the phone's, then the strongest. A name that several senders share stands once. */
  get wifiList(): readonly ListedNetwork[] {
    const { essid, ip } = this.wifiStatus ?? {};
    const byQuality = [...this.networks].sort((one, other) => (other.quality ?? 0) - (one.quality ?? 0));
    const named = (ssid?: string | null) => this.networks.filter((network) => network.ssid === ssid).slice(0, 1);
    const joined = ip ? named(essid).map((network) => ({ ...network, connected: true })) : [];
    const list = new Map<string, ListedNetwork>();
    for (const network of [...joined, ...named(this.appSsid), ...byQuality]) {
      if (network.ssid && !list.has(network.ssid)) list.set(network.ssid, network);
    }
    return [...list.values()];
  }

  async connect() {
    void this.followPhone();
    try {
      if (!this.target.procedure) await this.findToilet();
      void this.fetch();
    } catch (error) {
      this.disconnect();
      this.set({ connectError: tipsFor(error, '连接设备失败') });
    }
    this.set({ connecting: false });
  }

  async fetch() {
    const { connection } = this;
    if (!connection || this.disconnected || this.fetching) return;
    this.set({ fetching: true, fetchError: null });
    try {
      this.set({ wifiStatus: await this.steps.run(() => connection.getWifiStatus()) });
      this.set({ networks: await this.steps.run(() => connection.getWifiList()) });
    } catch (error) {
      this.set({ fetchError: tipsFor(error, '获取wifi失败') });
    }
    this.set({ fetching: false });
  }

  createWifiConfigureAction() {
    return new WifiConfigureAction(this.connection!);
  }

  disconnect() {
    this.steps.stop();
    this.discovery.stopScan();
    if (!this.target.procedure) this.connection?.disconnect();
  }

  private async findToilet() {
    const { device } = this.target;
    if (!device?.ble.macAddress) throw new Error('马桶设备尚未注册蓝牙信息');
    const found = await this.steps.find(this.discovery, (toilet) => toilet.isDeviceMatch(device), '未找到设备');
    const connection = await this.steps.connect(found);
    this.set({ connection });
    await this.steps.run(() => connection.start());
  }

  private async followPhone() {
    while (!this.steps.haveEnded) {
      this.set({ appSsid: await phoneNetwork() });
      await sleep(SSID_PAUSE_MS);
    }
  }

  private set(fields: Partial<WifiConfigureOperator>) {
    Object.assign(this, fields);
  }
}

async function phoneNetwork() {
  // It has none, but its sample toilet sees this one.
  if (phone.deviceInformation.isEmulator) return 'HOME';
  try {
    return await phone.wiFi.networkName();
  } catch (error) {
    console.warn('Get SSID ERROR', error);
    return null;
  }
}
