/*
 * Takes weighings from a scale whose connection is kept by its device object, so starting and
 * stopping here only adds and removes a listener. A settled weighing is rounded, checked and
 * handed on with its time as the mark.
 */
import { clock } from '../../../ground/clock';
import { anyRecord, number, unixTime } from '../../../ground/readers';
import { rounded } from '../../../ground/rounded';
import { phone } from '../../../platform/phone';
import { isHuman } from '../isHuman';
import { Reading } from '../measuring/Reading';
import { CONNECTION_STATUS_TEXT, TPDeviceConnection } from '../measuring/TPDeviceConnection';
import type { ICFatScaleDevice } from './ICFatScaleDevice';

const { connected, disconnected } = CONNECTION_STATUS_TEXT;

/** Listens to one scale. The connection is there before, and stays. */
export class ICFatScaleConnection extends TPDeviceConnection {
  readonly name = '体脂秤';
  /**
   * Does nothing at first, so that stop can be called before any start.
   */
  private unsubscribe = () => {};

  constructor(protected override readonly device: ICFatScaleDevice) {
    super(device);
  }

  get connectStatus() {
    const { connectStatus: status } = this.device;
    return status === 0 ? connected : status === 1 ? disconnected : undefined;
  }

  start() {
    this.stop();
    this.onClearData();
    this.unsubscribe = phone.fatScales.onReceiveWeightData(this.device.mac, (weighing, isSettled) => {
      if (isSettled) this.weigh(anyRecord(weighing));
    });
  }

  stop() {
    this.unsubscribe();
  }

  private weigh({ weight_kg, time }: Record<string, unknown>) {
    // Rounded before the check, and kept as text with one decimal: 65.35 becomes '65.4'.
    const value = rounded(number(weight_kg) ?? 0, 1).toFixed(1);
    // In seconds, as the scale gives it; the phone's clock, in milliseconds, stands in when the
    // time is missing.
    const weighedAt = unixTime(time) || clock.now() / 1000;
    if (!isHuman('Weight', Number(value))) return;
    this.take(new Reading([{ id: 'Weight', name: '体重', value, unit: 'kg' }], {}, weighedAt), weighedAt);
  }
}
