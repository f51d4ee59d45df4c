import { AllTimeDataCollector } from '../collectors';
import { ResultDataAdapter } from '../result_data/ResultDataAdapter';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { CollectingPannelModel } from './CollectingPannelModel';
import type { PannelBundle, PannelParts } from './PannelModel';

export const PANNEL_ID = 'toilet_ecg';

export class ToiletEcgPannelModel extends CollectingPannelModel<AllTimeDataCollector<ResultDataRecord>> {
  readonly dataAdapter: ResultDataAdapter;

  constructor({ session, ...terms }: PannelParts) {
    const dataAdapter = new ResultDataAdapter(session, { ...terms, category: 'ecg' });
    super(new AllTimeDataCollector(dataAdapter));
    this.dataAdapter = dataAdapter;
  }

  /** The values of the newest result. */
  get latestLabTestRecords() {
    const { latestRecord } = this.collector;
    return latestRecord?.labTestFacts.map((fact) => Object.assign(fact, { id: latestRecord.id })) ?? [];
  }
}

export const toiletEcgPannel = { id: PANNEL_ID, PannelModel: ToiletEcgPannelModel } as const satisfies PannelBundle;
