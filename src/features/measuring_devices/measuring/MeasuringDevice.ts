import { TPDevice } from '../TPDevice';
import { LastReceivedData } from './LastReceivedData';
import type { Reading } from './Reading';
import type { TPDeviceConnection } from './TPDeviceConnection';

/** A device that people use with the phone in hand. */
export abstract class MeasuringDevice extends TPDevice {
  protected abstract readonly pannelId: 'fat_scale_data' | 'blood_pressure';
  /** The indices that each reading must have, in the order of the document. */
  protected abstract readonly terms: readonly string[];
  readonly lastReceivedData = new LastReceivedData(this.healthDataManager.session, this.deviceId);

  /** For one look at it. */
  abstract onCreateConnect(): TPDeviceConnection;

  get unsentReadings() {
    return this.healthDataManager.unsentReadings;
  }

  /** Has the phone keep it, for as long as people are asked about it. */
  hold({ id, data, startTime, extraData }: Reading) {
    const entries = this.terms.map((term) => {
      const item = data.find((item) => item.id === term);
      if (!item) throw new Error(`${term} not exists`);
      return { term_ref: `lab_tests:${term}`, value: String(item.value) };
    });
    const document = { ...extraData, entries, result_provider: this._resultProvider, start_time: startTime };
    this.unsentReadings.hold({ id, pannelId: this.pannelId, written: document });
  }

  /** After a failure it can be uploaded again, and is there once. */
  async uploadResult({ id }: Reading) {
    await this.unsentReadings.send(id);
  }
}
