import { reaction } from 'mobx';

import type { TestReportPannelModel } from '../urinalysis/results/reports/TestReportPannelModel';
import { PositionMonitor } from './PositionMonitor';

/** Keeps the spectrum up to date while its tab is there. The home asks about each new place already. */
export class SpectrumUpdates extends PositionMonitor {
  private newestReport?: string;

  /** Asks for everything anew when a report has come or has changed, the one that is there already included. */
  followReports(reports: Pick<TestReportPannelModel, 'latestRecord'>) {
    return reaction(
      () => reports.latestRecord && `${reports.latestRecord.id} ${reports.latestRecord.updatedAt}`,
      (newest) => {
        if (!newest || newest === this.newestReport) return;
        this.newestReport = newest;
        void this.fetchData(undefined, { full: true });
      },
      { fireImmediately: true },
    );
  }

  protected override async onMove(position: string) {
    this.set({ position });
  }
}
