import { TPDevice } from '../TPDevice';
import type { Reading } from './Reading';
import type { TPDeviceConnection } from './TPDeviceConnection';

/** A device that people use with the phone in hand. */
export abstract class MeasuringDevice extends TPDevice {
  protected abstract readonly pannelId: 'fat_scale_data' | 'blood_pressure';
  /** The indices that each reading must have, in the order of the document. */
  protected abstract readonly terms: readonly string[];

  /** For one look at it. */
  abstract onCreateConnect(): TPDeviceConnection;

  /** Fails when the reading is not kept. It can be uploaded again: the server has it once. */
  async uploadResult({ id, data, startTime, extraData }: Reading) {
    const entries = this.terms.map((term) => {
      const item = data.find((item) => item.id === term);
      if (!item) throw new Error(`${term} not exists`);
      return { term_ref: `lab_tests:${term}`, value: String(item.value) };
    });
    const model = this.healthDataManager.getPannelModel(this.pannelId);
    if (!model) {
      this.healthDataManager.start(); // so that the next try finds it
      throw new Error(`${this.pannelId} model not ready`);
    }
    await model.add({ ...extraData, _id: id, entries, result_provider: this._resultProvider, start_time: startTime });
  }
}
