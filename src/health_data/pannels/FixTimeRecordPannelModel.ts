import { clock } from '../../ground/clock';
import { AllTimeDataCollector } from '../collectors';
import { startOfAllTime } from '../collectors/AllTimeDataCollector';
import { ResultDataAdapter } from '../result_data/ResultDataAdapter';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { CollectingPannelModel } from './CollectingPannelModel';
import { latestLabTestFacts } from './latestLabTestFacts';
import type { PannelBundle, PannelParts } from './PannelModel';

/** The toilet's urinalysis results of the last three years. */
export class FixTimeRecordPannelModel extends CollectingPannelModel<AllTimeDataCollector<ResultDataRecord>> {
  readonly dataAdapter: ResultDataAdapter;

  constructor({ session, category = 'urinalysis', ...terms }: PannelParts & { category?: string }) {
    const dataAdapter = new ResultDataAdapter(session, { ...terms, category });
    const now = clock.now();
    super(new AllTimeDataCollector(dataAdapter, { startTime: startOfAllTime(now), endTime: now }));
    this.dataAdapter = dataAdapter;
  }

  get records() {
    return this.collector.records;
  }

  get latestLabTestRecords() {
    return latestLabTestFacts(this.records);
  }
}

export const fixTimeRecordPannel = {
  id: 'fix_time_record',
  PannelModel: FixTimeRecordPannelModel,
} as const satisfies PannelBundle;
