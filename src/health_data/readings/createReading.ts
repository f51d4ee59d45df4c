import type { ResultDataPannelModel } from '../pannels/ResultDataPannelModel';
import type { ResultDataDocument } from '../result_data/ResultDataDocument';
import type { ReadingInputParams } from './ReadingForm';

/** For the form of a new reading: writes it, and tells all open screens. */
export const createReading =
  (model: ResultDataPannelModel, onCreated: (json: ResultDataDocument) => void): ReadingInputParams['onFinish'] =>
  async (written) => {
    const json = written as ResultDataDocument; // a new one is whole
    await model.writer.create(json);
    model.notifyUpdate(json);
    onCreated(json);
  };
