/*
 * Wraps the phone's link to one peripheral and turns its two callbacks into events and a latch.
 * When the link ends, onEnd sets the flag, frees the latch, which fails the work still waiting in
 * whileConnected, and then tells the listeners.
 */
import { action, makeObservable, observable } from 'mobx';

import { Latch } from '../ground/async';
import { EventStream } from '../ground/session/EventStream';
import type { BluetoothLink, CharacteristicValue } from '../platform/bluetooth';
import { phone } from '../platform/phone';
import { BleDeviceDisconnectedError } from './errors';

type Value = CharacteristicValue & { peripheral: string };

/** The line to one device, until it is lost or closed. */
export class BleConnection {
  disconnected = false;

  private link!: BluetoothLink;
  private readonly events = new EventStream();
  private readonly end = new Latch();

  /**
   * Private, because link is filled in by open alone. The object exists before the link does, so
   * that the callbacks have something to report to.
   */
  private constructor(readonly peripheralId: string) {
    makeObservable<this, 'onEnd'>(this, { disconnected: observable, onEnd: action });
  }

  static async open(peripheralId: string) {
    const connection = new BleConnection(peripheralId);
    connection.link = await phone.bluetooth.connect(peripheralId, {
      onValue: (value) => connection.events.emit('value', { ...value, peripheral: peripheralId }),
      onEnd: () => connection.onEnd(),
    });
    return connection;
  }

  onValueUpdate(listener: (value: Value) => void) {
    return { remove: this.events.on('value', (value) => listener(value as Value)) };
  }

  /** Called once, also after `disconnect`. */
  onDisconnected(listener: () => void) {
    return { remove: this.events.on('end', listener) };
  }

  startNotification(service: string, characteristic: string) {
    return this.whileConnected(() => this.link.startNotification({ service, characteristic }));
  }

  write(service: string, characteristic: string, value: readonly number[]) {
    return this.whileConnected(() => this.link.write({ service, characteristic, value }));
  }

  /**
   * Only asks the link to close. The flag changes when the link reports its end through onEnd.
   */
  disconnect() {
    this.link.disconnect();
  }

  /** Fails as soon as the link has ended, however long the work would still wait. */
  async whileConnected<Result>(work: () => Promise<Result>) {
    const end = this.end.waitForFree().then(() => {
      throw new BleDeviceDisconnectedError();
    });
    // After the end the work is not even started. Work that is overtaken by the end is not
    // cancelled; only its result is dropped.
    return Promise.race([end, this.disconnected ? end : work()]);
  }

  private onEnd() {
    this.disconnected = true;
    this.end.free();
    this.events.emit('end');
  }
}
