import type { PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import { ResultDataPannelModel } from '../../../health_data/pannels/ResultDataPannelModel';

/** Both the panel's id and the category of its documents. */
export const PANNEL_ID = 'body_measurements';

export class BodyMeasurementsPannelModel extends ResultDataPannelModel {
  constructor(parts: PannelParts) {
    super(parts, PANNEL_ID);
  }
}

export const bodyMeasurementsPannel = {
  id: PANNEL_ID,
  PannelModel: BodyMeasurementsPannelModel,
} as const satisfies PannelBundle;
