import { LatestDataCollector } from '../../../../health_data/collectors';
import { CollectingPannelModel } from '../../../../health_data/pannels/CollectingPannelModel';
import type { PannelBundle, PannelParts } from '../../../../health_data/pannels/PannelModel';
import type { TestReport } from '../../TestReport';
import { TestReportsAdapter } from './TestReportsAdapter';

export const PANNEL_ID = 'toilet_urinalysis_report';

/** The account's test reports of every type. */
export class TestReportPannelModel extends CollectingPannelModel<LatestDataCollector<TestReport>> {
  readonly dataAdapter: TestReportsAdapter;

  constructor({ session }: Pick<PannelParts, 'session'>) {
    const dataAdapter = new TestReportsAdapter(session);
    super(new LatestDataCollector(dataAdapter));
    this.dataAdapter = dataAdapter;
  }

  get latestRecord() {
    return this.collector.latestRecord;
  }
}

export const testReportPannel = { id: PANNEL_ID, PannelModel: TestReportPannelModel } as const satisfies PannelBundle;
