import type { PannelBundle, PannelParts } from './PannelModel';
import { ResultDataPannelModel } from './ResultDataPannelModel';

/** Both the panel's id and the category of its documents. */
export const PANNEL_ID = 'fat_scale_data';

/** Weighings, by a scale or typed in. A scale adds what it knows of the body. */
export class FatScaleDataPannelModel extends ResultDataPannelModel {
  constructor(parts: PannelParts) {
    super(parts, PANNEL_ID);
  }
}

export const fatScaleDataPannel = { id: PANNEL_ID, PannelModel: FatScaleDataPannelModel } as const satisfies PannelBundle;
