import { TPDevice, type TPDeviceParts } from '../TPDevice';
import type { Reading } from './Reading';
import type { TPDeviceConnection } from './TPDeviceConnection';
import type { UnsentReading, UnsentReadings } from './UnsentReadings';

/** A device that people use with the phone in hand. */
export abstract class MeasuringDevice extends TPDevice {
  readonly unsentReadings: UnsentReadings;
  protected abstract readonly pannelId: UnsentReading['pannelId'];
  /** The indices that each reading must have, in the order of the document. */
  protected abstract readonly terms: readonly string[];

  constructor(parts: TPDeviceParts) {
    super(parts);
    this.unsentReadings = parts.unsentReadings;
  }

  /** For one look at it. */
  abstract onCreateConnect(): TPDeviceConnection;

  /**
   * Devices say their last reading again when they are connected anew, perhaps to the next run of the app. `mark` tells it
   * from others.
   */
  isNew(mark: string | number) {
    const { clientPreferences } = this.healthDataManager.session.preferences;
    const name = `last_reading.${this.deviceId}`;
    if (clientPreferences.get(name) === mark) return false;
    clientPreferences.save(name, mark).catch((error: unknown) => console.warn(`Cannot keep ${name}`, error));
    return true;
  }

  /** Fails when the reading is not kept. It can be uploaded again: the server has it once. */
  async uploadResult(reading: Reading) {
    await this.unsentReadings.send(this.documentOf(reading));
  }

  documentOf({ id, data, startTime, extraData }: Reading): UnsentReading {
    const entries = this.terms.map((term) => {
      const item = data.find((item) => item.id === term);
      if (!item) throw new Error(`${term} not exists`);
      return { term_ref: `lab_tests:${term}`, value: String(item.value) };
    });
    const { pannelId, _resultProvider: result_provider } = this;
    return { ...extraData, pannelId, _id: id, entries, result_provider, start_time: startTime };
  }
}
