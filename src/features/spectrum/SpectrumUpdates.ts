import { reaction } from 'mobx';

import type { TestReportPannelModel } from '../urinalysis/results/reports/TestReportPannelModel';
import { PositionMonitor } from './PositionMonitor';

/** Keeps the spectrum up to date while its tab is there. The home asks about each new place already. */
export class SpectrumUpdates extends PositionMonitor {
  private newestReport?: string;

  /**
   * Asks for everything anew when a report has come or has changed, the one that is there already included. Before it is known
   * where the phone is, the answer would lack the weather.
   */
  followReports(reports: Pick<TestReportPannelModel, 'latestRecord'>) {
    return reaction(
      () => {
        const { latestRecord } = reports;
        const isBusy = this.loading || this.loadingSpectrum;
        return isBusy || !latestRecord ? undefined : `${latestRecord.id} ${latestRecord.updatedAt}`;
      },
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
