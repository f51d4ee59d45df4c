import type { PannelBundle, PannelParts } from './PannelModel';
import { ResultDataPannelModel } from './ResultDataPannelModel';

/** Both the panel's id and the category of its documents. */
export const PANNEL_ID = 'heart_rate';

/** The bracelet's heart rates: a document holds many, each with its own time. */
export class HeartRatePannelModel extends ResultDataPannelModel {
  constructor(parts: PannelParts) {
    super(parts, PANNEL_ID);
  }
}

export const heartRatePannel = { id: PANNEL_ID, PannelModel: HeartRatePannelModel } as const satisfies PannelBundle;
