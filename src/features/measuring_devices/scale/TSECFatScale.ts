import { MeasuringDevice } from '../measuring/MeasuringDevice';
import { TSECFatScaleConnection } from './TSECFatScaleConnection';

/** A scale that calls out its readings, and takes no connection. */
export class TSECFatScale extends MeasuringDevice {
  static readonly TYPE = 'tsec_fat_scale';
  protected readonly pannelId = 'fat_scale_data';
  protected readonly terms = ['Weight'];

  onCreateConnect() {
    return new TSECFatScaleConnection(this);
  }
}
