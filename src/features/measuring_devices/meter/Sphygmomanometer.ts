import { MeasuringDevice } from '../measuring/MeasuringDevice';
import { BleSphygmomanometer } from './BleSphygmomanometer';

/** A blood-pressure meter. */
export class Sphygmomanometer extends MeasuringDevice {
  static readonly TYPE = 'sphygmomanometer';
  protected readonly pannelId = 'blood_pressure';
  protected readonly terms = ['ARR', 'BP_Sys', 'BP_Dias', 'HeartRate'];

  /** By which it is found again. It can hold a dot, where `id` ends. */
  get bluetoothName() {
    return this.deviceId.slice(Sphygmomanometer.TYPE.length + 1);
  }

  onCreateConnect() {
    return new BleSphygmomanometer(this);
  }
}
