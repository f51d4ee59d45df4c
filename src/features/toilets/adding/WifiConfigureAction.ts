import { action, makeObservable, observable, observableRef, when } from 'mobx';

import { BleDeviceOperationError } from '../../../bluetooth/errors';
import type { ToiletBleConnection } from '../../../bluetooth/ToiletBleConnection';
import { sleep } from '../../../ground/async';

const FIRST_PAUSE_MS = 10_000;
const PAUSE_MS = 5000;
const PATIENCE_MS = 120_000;

interface WifiSettings {
  ssid: string;
  password: string;
  /** As the toilet or the form names it; empty for an open network. */
  encryptionType: string;
}

/** One attempt to bring a toilet into a network. */
export class WifiConfigureAction {
  stopped = false;
  working = false;
  succeed = false;
  error: { message: string } | null = null;

  constructor(private readonly connection: ToiletBleConnection) {
    makeObservable<this, 'set'>(this, {
      stopped: observable,
      working: observable,
      succeed: observable,
      error: observableRef,
      stop: action,
      set: action,
    });
  }

  /** Completes when the toilet has taken the settings. `waitForReady` tells when it has joined, or given up. */
  async configure({ ssid, password, encryptionType }: WifiSettings) {
    if (this.working || this.stopped) return;
    this.set({ working: true, error: null });
    try {
      await this.connection.configureWifi(ssid, password, encryptionType);
    } catch (error) {
      this.set({ working: false });
      throw error;
    }
    void this.confirm(ssid);
  }

  async waitForReady() {
    await when(() => !this.working || this.stopped);
  }

  stop() {
    this.stopped = true;
  }

  private async confirm(ssid: string) {
    const message = await this.findProblem(ssid);
    if (this.stopped) this.set({ working: false });
    else this.set({ working: false, succeed: !message, error: message ? { message } : null });
  }

  /** Asks until the toilet has joined. Only the pauses count, however long the toilet takes to answer. */
  private async findProblem(ssid: string) {
    await sleep(FIRST_PAUSE_MS);
    for (let waited = FIRST_PAUSE_MS; waited < PATIENCE_MS && !this.stopped; waited += PAUSE_MS) {
      try {
        const { essid, ip } = await this.connection.getWifiStatus();
        if (essid === ssid && ip) return undefined;
      } catch (error) {
        if (error instanceof BleDeviceOperationError) return '连接断开';
        console.warn('Error when confirm ready', error);
      }
      await sleep(PAUSE_MS);
    }
    return '操作超时';
  }

  private set(fields: Partial<Pick<WifiConfigureAction, 'working' | 'succeed' | 'error'>>) {
    Object.assign(this, fields);
  }
}
