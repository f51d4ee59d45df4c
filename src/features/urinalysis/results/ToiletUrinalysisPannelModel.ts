/*
 * Pairs a panel id with a model that behaves as ResultDataPannelModel and only fixes its second
 * constructor argument to 'urinalysis'.
 */
import type { PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import { ResultDataPannelModel } from '../../../health_data/pannels/ResultDataPannelModel';

export const PANNEL_ID = 'toilet_urinalysis';

export class ToiletUrinalysisPannelModel extends ResultDataPannelModel {
  constructor(parts: PannelParts) {
    super(parts, 'urinalysis');
  }
}

export const toiletUrinalysisPannel = {
  id: PANNEL_ID,
  PannelModel: ToiletUrinalysisPannelModel,
} as const satisfies PannelBundle;
