import type { PannelBundle, PannelParts } from './PannelModel';
import { ResultDataPannelModel } from './ResultDataPannelModel';

/** Both the panel's id and the category of its documents. */
export const PANNEL_ID = 'blood_oxygen';

/** The bracelet's blood oxygen, a document for each hour. */
export class BloodOxygenPannelModel extends ResultDataPannelModel {
  constructor(parts: PannelParts) {
    super(parts, PANNEL_ID);
  }
}

export const bloodOxygenPannel = { id: PANNEL_ID, PannelModel: BloodOxygenPannelModel } as const satisfies PannelBundle;
