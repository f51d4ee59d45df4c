/*
 * Keeps the latest test report and looks for a new one when a test ends. The adapter fetches, the
 * collector holds what came, and an event of the session starts a limited series of looks.
 */
import { sleep } from '../../../../ground/async';
import { LatestDataCollector } from '../../../../health_data/collectors';
import { CollectingPannelModel } from '../../../../health_data/pannels/CollectingPannelModel';
import type { PannelBundle, PannelParts } from '../../../../health_data/pannels/PannelModel';
import type { TestReport } from '../../TestReport';
import { TEST_ENDED } from '../../testing/HealthTestManager';
import { TestReportsAdapter } from './TestReportsAdapter';

const LOOK_EVERY_MS = 2000;
const LOOKS = 10;

export const PANNEL_ID = 'toilet_urinalysis_report';

/** The account's test reports of every type. */
export class TestReportPannelModel extends CollectingPannelModel<LatestDataCollector<TestReport>> {
  readonly dataAdapter: TestReportsAdapter;
  private stopListening?: () => void;

  /**
   * `this` cannot be used before `super`, which already needs the collector, so the adapter waits
   * in a local variable.
   */
  constructor({ session }: Pick<PannelParts, 'session'>) {
    const dataAdapter = new TestReportsAdapter(session);
    super(new LatestDataCollector(dataAdapter));
    this.dataAdapter = dataAdapter;
  }

  /**
   * Listening begins before the wait, so a test that ends during the start is noticed.
   */
  override async start() {
    this.stopListening = this.dataAdapter.session.eventStream?.on(TEST_ENDED, () => void this.lookForNext());
    await super.start();
  }

  override stop() {
    this.stopListening?.();
    super.stop();
  }

  get latestRecord() {
    return this.collector.latestRecord;
  }

  /** People who see neither their test nor its report begin another one. */
  private async lookForNext() {
    // Compared by id, as an older report may already be there.
    const knownId = this.latestRecord?.id;
    // Up to 10 looks with 2 seconds after each, so about 20 seconds plus the requests. A failed
    // look is logged and counts as one.
    for (let looks = 0; looks < LOOKS && !this.dataAdapter.session.ended; looks++) {
      await this.collector.collect().catch((error: unknown) => console.warn('The new report did not load', error));
      if (this.latestRecord?.id !== knownId) return;
      await sleep(LOOK_EVERY_MS);
    }
  }
}

export const testReportPannel = { id: PANNEL_ID, PannelModel: TestReportPannelModel } as const satisfies PannelBundle;
