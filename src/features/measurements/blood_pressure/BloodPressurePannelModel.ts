import type { PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import { ResultDataPannelModel } from '../../../health_data/pannels/ResultDataPannelModel';

/** Both the panel's id and the category of its documents. */
export const PANNEL_ID = 'blood_pressure';

export class BloodPressurePannelModel extends ResultDataPannelModel {
  constructor(parts: PannelParts) {
    super(parts, PANNEL_ID);
  }
}

export const bloodPressurePannel = { id: PANNEL_ID, PannelModel: BloodPressurePannelModel } as const satisfies PannelBundle;
