import { action, makeObservable, observable } from 'mobx';

import { Dialog } from '../common/components/dialogs/Dialog';
import { sleep } from '../ground/async';
import type { PermissionName } from '../platform/permissions';
import { phone } from '../platform/phone';
import { BleManager } from './BleManager';

const LOOK_AGAIN_MS = 2000;
const STATE_PAUSE_MS = 100;

/** What a Bluetooth screen learns of the phone. */
export interface BleEnvProps {
  /** The rest can be trusted. */
  inited: boolean;
  /** Nothing is missing. */
  ready: boolean;
  /** The person is being asked for what is missing. */
  onGuide: boolean;
  locationEnabled: boolean;
  locationGranted: boolean;
  bleGranted: boolean;
  /** "init" until it is known, "on" when Bluetooth can be used. */
  bleState: string;
  startGuide: () => Promise<void>;
}

type Condition = 'locationEnabled' | 'locationGranted' | 'bleGranted';

const isIos = () => phone.platformName === 'ios';
const isIosEmulator = () => isIos() && phone.deviceInformation.isEmulator;
const isGranted = async (name: PermissionName) => (await phone.permissions.check(name)) === 'granted';

/** Before Android 12, only apps that may know the place find Bluetooth devices: those could give it away. */
const needsPlace = () => !isIos() && parseInt(phone.deviceInformation.systemVersion) < 12;

/** The emulator of iOS has no permission to give. */
const holds: Record<Condition, () => Promise<boolean>> = {
  locationEnabled: async () => !needsPlace() || phone.locationSetting.isOn(),
  locationGranted: async () => !needsPlace() || isGranted('location'),
  bleGranted: async () => isIosEmulator() || isGranted('bluetooth'),
};

/** In this order. */
const askFor: Record<Condition, () => Promise<boolean>> = {
  async locationGranted() {
    return (await phone.permissions.request('location', '因系统要求，蓝牙使用时需打开定位功能')) === 'granted';
  },
  async locationEnabled() {
    const texts = { title: '位置服务', message: '使用蓝牙功能需要打开位置服务', confirmText: '去打开' };
    return (await Dialog.confirm(texts)) === 'confirm' && phone.locationSetting.openSettings();
  },
  async bleGranted() {
    return (await phone.permissions.request('bluetooth')) === 'granted';
  },
};

/** Watches over what Bluetooth needs of the phone while a screen is open. */
export class BleEnv {
  onGuide = false;
  updatedOnce = false;
  locationEnabled = false;
  locationGranted = false;
  bleGranted = false;
  private unmounted = false;

  constructor() {
    makeObservable<this, 'set'>(this, {
      onGuide: observable,
      updatedOnce: observable,
      locationEnabled: observable,
      locationGranted: observable,
      bleGranted: observable,
      set: action,
    });
  }

  get props(): BleEnvProps {
    const { onGuide, locationEnabled, locationGranted, bleGranted, bleState, startGuide } = this;
    return {
      inited: this.updatedOnce && bleState !== 'init',
      ready: locationEnabled && locationGranted && bleGranted && bleState === 'on',
      onGuide,
      locationEnabled,
      locationGranted,
      bleGranted,
      bleState,
      startGuide,
    };
  }

  mount() {
    this.unmounted = false;
    BleManager.start();
    void this.startGuide();
    void this.keepLooking();
  }

  unmount() {
    this.unmounted = true;
  }

  /** Asks for one missing thing after the other. Nobody is asked twice: after a no, the screen says what is missing. */
  startGuide = async () => {
    if (this.onGuide) return;
    this.set('onGuide', true);
    for (const condition of Object.keys(askFor) as Condition[]) {
      if (this.unmounted || (await this.look(condition)) || this.unmounted) continue;
      this.set(condition, await askFor[condition]().catch(() => false));
    }
    // To switch it on takes the permission, for which the phone would ask a second time.
    if (this.bleGranted) await this.switchOn().catch(() => {});
    this.set('onGuide', false);
  };

  private get bleState() {
    // An emulator of iOS never learns whether it is on.
    if (isIosEmulator()) return BleManager.started ? 'on' : 'init';
    return BleManager.bleState;
  }

  private async switchOn() {
    while (!this.unmounted && this.bleState === 'init') await sleep(STATE_PAUSE_MS);
    if (!this.unmounted && this.bleState !== 'on' && !isIos()) await BleManager.enableBle();
  }

  /** The person can change everything in the phone's settings, too. */
  private async keepLooking() {
    while (!this.unmounted) {
      for (const condition of Object.keys(holds) as Condition[]) await this.look(condition);
      this.set('updatedOnce', true);
      await sleep(LOOK_AGAIN_MS);
    }
  }

  /** What cannot be read counts as missing. */
  private async look(condition: Condition) {
    const isThere = await holds[condition]().catch(() => false);
    this.set(condition, isThere);
    return isThere;
  }

  private set(flag: Condition | 'onGuide' | 'updatedOnce', value: boolean) {
    this[flag] = value;
  }
}
