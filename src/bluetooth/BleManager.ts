import { action, makeObservable, observable } from 'mobx';

import type { BluetoothState } from '../platform/bluetooth';
import { phone } from '../platform/phone';
import { BleConnection } from './BleConnection';

/** The phone's Bluetooth, as the whole app shares it. */
class BluetoothCentral {
  started = false;
  /** "init" until the phone knows. */
  bleState: 'init' | 'on' | 'off' = 'init';

  constructor() {
    makeObservable<this, 'follow'>(this, { started: observable, bleState: observable, start: action, follow: action });
  }

  start() {
    if (this.started) return;
    this.started = true;
    this.follow(phone.bluetooth.state);
    phone.bluetooth.onStateChange((state) => this.follow(state));
  }

  /** Asks the person to switch Bluetooth on, and fails when they refuse. */
  enableBle() {
    return phone.bluetooth.enable();
  }

  connect(peripheralId: string) {
    return BleConnection.open(peripheralId);
  }

  private follow(state: BluetoothState) {
    this.bleState = state === 'unknown' ? 'init' : state;
  }
}

export const BleManager = new BluetoothCentral();
