import type { PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import { ResultDataPannelModel } from '../../../health_data/pannels/ResultDataPannelModel';

/** Both the panel's id and the category of its documents. */
export const PANNEL_ID = 'blood_glucose';

export class BloodGlucosePannelModel extends ResultDataPannelModel {
  constructor(parts: PannelParts) {
    super(parts, PANNEL_ID);
  }
}

export const bloodGlucosePannel = { id: PANNEL_ID, PannelModel: BloodGlucosePannelModel } as const satisfies PannelBundle;
