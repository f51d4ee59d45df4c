import { action, makeObservable, observable } from 'mobx';

import { AsyncLock, timeout } from '../../../ground/async';
import { anyRecord, text } from '../../../ground/readers';
import type { BraceletEvent, ServedBracelet } from '../../../platform/braceletModule';
import { phone } from '../../../platform/phone';

const SYNC_PATIENCE_MS = 30_000;
const CONFIG_PATIENCE_MS = 15_000;

type Listener = (payload: Record<string, unknown>) => void;

interface ScanOptions {
  seconds?: number;
  listener?: Listener;
}

/** The way to the module that serves all bracelets: one search at a time, and one setting. */
class BraceletBridge {
  scanning = false;
  private endScan = () => {};
  private readonly configLock = new AsyncLock();

  constructor() {
    makeObservable(this, { scanning: observable, scan: action, stopScan: action });
  }

  start() {
    phone.bracelets.start();
  }

  /** A search that runs goes on, and tells the new listener nothing. */
  scan({ seconds = 15, listener = () => {} }: ScanOptions = {}) {
    if (this.scanning) return;
    this.stopScan();
    this.scanning = true;
    const unsubscribe = this.on('findDevice', listener);
    const timer = setTimeout(() => this.stopScan(), seconds * 1000);
    this.endScan = () => {
      clearTimeout(timer);
      unsubscribe();
    };
    phone.bracelets.search();
  }

  stopScan() {
    phone.bracelets.stopSearch();
    this.endScan();
    this.scanning = false;
  }

  /** What comes of it, `onBindStateChange` tells. */
  bind(mac: string, extra = '') {
    phone.bracelets.bind(mac, extra);
  }

  setDevices(bracelets: readonly ServedBracelet[]) {
    phone.bracelets.setDevices(bracelets);
  }

  removeDevice({ mac }: { deviceId: string; mac: string }) {
    phone.bracelets.unbind(mac);
  }

  syncData(mac: string) {
    return Promise.race([phone.bracelets.syncData(mac), timeout(SYNC_PATIENCE_MS)]);
  }

  /** One after the other for all bracelets together. */
  updateConfig(mac: string, config: unknown) {
    return this.configLock.executeWithLock(() =>
      Promise.race([phone.bracelets.updateConfig(mac, config), timeout(CONFIG_PATIENCE_MS)]),
    );
  }

  onBindStateChange(listener: Listener) {
    return this.on('bindStateChange', listener);
  }

  /** What is said of one bracelet. The module writes ids in any case. */
  onDeviceEvent(event: BraceletEvent, deviceId: string, listener: Listener) {
    return this.on(event, (payload) => {
      if (text(payload.deviceId)?.toUpperCase() === deviceId.toUpperCase()) listener(anyRecord(payload.data));
    });
  }

  private on(event: BraceletEvent, listener: Listener) {
    return phone.bracelets.on(event, (payload) => listener(anyRecord(payload)));
  }
}

export const LZManager = new BraceletBridge();
