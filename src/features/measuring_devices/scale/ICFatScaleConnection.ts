import { clock } from '../../../ground/clock';
import { anyRecord, number, unixTime } from '../../../ground/readers';
import { phone } from '../../../platform/phone';
import { Reading } from '../measuring/Reading';
import { CONNECTION_STATUS_TEXT, TPDeviceConnection } from '../measuring/TPDeviceConnection';
import type { ICFatScaleDevice } from './ICFatScaleDevice';

const { connected, disconnected } = CONNECTION_STATUS_TEXT;

/** Listens to one scale. The connection is there before, and stays. */
export class ICFatScaleConnection extends TPDeviceConnection {
  /** The time of the last weighing from each scale. None may count again in a later session. */
  private static readonly lastReceivedData = new Map<string, number>();

  readonly name = '体脂秤';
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
    const { lastReceivedData } = ICFatScaleConnection;
    const { mac } = this.device;
    const value = (number(weight_kg) ?? 0).toFixed(1);
    const weighedAt = unixTime(time) || clock.now() / 1000;
    if (Number(value) <= 0 || lastReceivedData.get(mac) === weighedAt) return;
    lastReceivedData.set(mac, weighedAt);
    this.take(new Reading([{ id: 'Weight', name: '体重', value, unit: 'kg' }], {}, weighedAt), weighedAt);
  }
}
