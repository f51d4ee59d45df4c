import { reaction } from 'mobx';

import { PositionMonitor } from '../../../spectrum/PositionMonitor';
import type { TestReportPannelModel } from '../../../urinalysis/results/reports/TestReportPannelModel';

/** Keeps what the sheet sums up in step with the place where the phone was first, and with the newest report. */
export class SheetUpdates extends PositionMonitor {
  protected override readonly firstQuery = { full: true };
  protected override readonly patience = 3000;

  /** Asks once it is known where the phone is, or that nobody will tell, and again when a report has come or has changed. */
  followReports(reports: Pick<TestReportPannelModel, 'latestRecord'>) {
    let asked = '';
    return reaction(
      () => {
        if (this.loading || this.loadingSpectrum) return '';
        const { latestRecord } = reports;
        return latestRecord ? `${latestRecord.id} ${latestRecord.updatedAt}` : 'none';
      },
      (newest) => {
        if (!newest || newest === asked) return;
        asked = newest;
        void this.fetchData();
      },
      { fireImmediately: true },
    );
  }

  protected override stopWaiting() {
    this.set({ loading: false });
  }

  protected override async onMove(position: string) {
    this.set({ position });
  }
}
