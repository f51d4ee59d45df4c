/*
 * Runs a measuring session with a blood-pressure meter over Bluetooth. A start finds the meter by
 * its name, connects, subscribes to its notifications and turns the frames that arrive into a
 * reading or an error. Each start has its own Steps, and late callbacks and failures ask these
 * whether they still count, because the connection, the scan and the status are shared by all
 * starts.
 */
import { action, makeObservable, observable } from 'mobx';

import type { BleConnection } from '../../../bluetooth/BleConnection';
import { BleManager } from '../../../bluetooth/BleManager';
import { DiscoveredSphygmomanometer } from '../../../bluetooth/devices/DiscoveredSphygmomanometer';
import { Steps } from '../../../bluetooth/procedures/Steps';
import type { CharacteristicValue } from '../../../platform/bluetooth';
import { phone } from '../../../platform/phone';
import { Reading } from '../measuring/Reading';
import { CONNECTION_STATUS_TEXT, TPDeviceConnection, type ConnectionStatus } from '../measuring/TPDeviceConnection';
import type { Sphygmomanometer } from './Sphygmomanometer';
import { readFrame } from './sphygmomanometerFrame';

const SEARCH_SECONDS = 15;

/** iOS names the standard UUIDs by their short form. */
const uuid = (short: string) => (phone.platformName === 'ios' ? short : `0000${short}-0000-1000-8000-00805F9B34FB`);

/** Connects with one meter, and listens to it until it switches itself off. */
export class BleSphygmomanometer extends TPDeviceConnection {
  readonly name = '血压仪';
  connectStatus: ConnectionStatus = CONNECTION_STATUS_TEXT.init;
  private readonly discovery = DiscoveredSphygmomanometer.createDiscovery();
  /**
   * Kept from the first successful search on, so a later start connects at once without scanning.
   */
  private _peripheralId?: string;
  private connection?: BleConnection;
  /** Of the newest start. What an older one still does or hears counts no more. */
  private steps = new Steps();

  constructor(protected override readonly device: Sphygmomanometer) {
    super(device);
    makeObservable<this, 'setStatus' | 'hear'>(this, {
      connectStatus: observable,
      setStatus: action,
      hear: action,
    });
  }

  start() {
    // Must come before the new Steps are made, as it ends those of the start before and drops
    // their connection.
    this.stop();
    this.onClearData();
    this.setStatus(CONNECTION_STATUS_TEXT.init);
    this.steps = new Steps();
    void this.connect(this.steps);
  }

  stop() {
    this.steps.stop();
    this.discovery.stopScan();
    this.connection?.disconnect();
    this.connection = undefined;
  }

  private async connect(steps: Steps) {
    try {
      const id = (this._peripheralId ??= await this.findPeripheral(steps));
      const connection = (this.connection = await steps.connect({ connect: () => BleManager.connect(id) }));
      // The meter switches itself off soon. What it has measured or complained of before waits on for the person.
      connection.onDisconnected(() => steps.haveEnded || this.setStatus(CONNECTION_STATUS_TEXT.disconnected));
      // Both listeners are in place before notifications are switched on below, so the first frame
      // cannot slip past.
      connection.onValueUpdate((update) => steps.haveEnded || this.hear(update));
      this.setStatus(CONNECTION_STATUS_TEXT.connected);
      await steps.run(() => connection.startNotification(uuid('FFF0'), uuid('FFF1')));
    } catch (error) {
      // A start that was stopped fails quietly, since the connection and status may already belong
      // to a newer one.
      if (steps.haveEnded) return;
      console.error(`Failed to connect sphygmomanometer ${this.device.bluetoothName}`, error);
      this.connection?.disconnect();
      this.setStatus(CONNECTION_STATUS_TEXT.disconnected);
    }
  }

  private async findPeripheral(steps: Steps) {
    const { bluetoothName } = this.device;
    const isOurs = (meter: DiscoveredSphygmomanometer) => meter.bluetoothName === bluetoothName;
    try {
      return (await steps.find(this.discovery, isOurs, 'ble device not found', SEARCH_SECONDS)).id;
    } finally {
      // The discovery is shared, so an ended search must leave the scan alone: a newer start may
      // be using it.
      if (!steps.haveEnded) this.discovery.stopScan();
    }
  }

  private hear({ service, characteristic, value }: CharacteristicValue) {
    // Upper case on both sides, because uuid gives capitals and the platform may report small
    // letters.
    if (service.toUpperCase() !== uuid('FFF0') || characteristic.toUpperCase() !== uuid('FFF1')) return;
    const message = readFrame(value);
    if (message?.type === 'error') this.error_data = message;
    // The meter's time goes along as the mark by which a repeated result is known.
    if (message?.type === 'result') this.take(new Reading(message.data), message.time);
  }

  private setStatus(status: ConnectionStatus) {
    this.connectStatus = status;
  }
}
