import type { TimeSeriesDataCollector } from '../../health_data/collectors';

export interface ReportRoutes {
  TestReport: object | undefined;
  UrinalysisReport: {
    title: string;
    reportId: string;
    /** False for somebody else's report. */
    isOwner?: boolean;
    isLatestBasicReport?: boolean;
    /** Urinalysis records that are loaded already. */
    collector?: TimeSeriesDataCollector;
  };
  /** The whole report, as the server composes it. */
  HealthMonitor: { monitorData: object };
  ResultData: { docIds: string[]; title?: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ReportRoutes {}
  }
}
