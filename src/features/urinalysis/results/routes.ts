import type { UserNote } from '../../../health_data/notes/UserNote';
import type { LabTestTerm } from '../../../health_data/ontology/LabTestTerm';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { ResultCollector } from './readResultCollector';

/** The measured values. */
export interface ResultRoutes {
  /** With `tab`, all results before the newest one show first. */
  ToiletUrinalysisDetail: { tab: 'records' } | undefined;
  ToiletUrinalysisRecord: { record?: ResultDataRecord; docId?: string; collector?: ResultCollector };
  ToiletUrinalysisIndexDetail: {
    term: LabTestTerm;
    /** The result to select first. */
    recordId?: unknown;
    /** A function is asked for it once the health data is there. */
    collector: ResultCollector | (() => ResultCollector);
  };
  ToiletUrinalysisIndexHistory: { term?: LabTestTerm; collector: object };
  IndexDescription: { term: { name: string }; article: string; background: 'background1' | 'background2'; canSpeak: boolean };
}

export interface ReportRoutes {
  /** Only links open it so far. */
  TestReport: { urineId?: string; report?: UserNote; collector?: ResultCollector; level?: number };
  UrinalysisReport: {
    title: string;
    reportId: string;
    /** False for somebody else's report. */
    isOwner?: boolean;
    isLatestBasicReport?: boolean;
    /** Urinalysis records that are loaded already. */
    collector?: ResultCollector;
  };
  /** The whole report, as the server composes it. */
  HealthMonitor: { monitorData: object };
  /** Without an id, the newest one. */
  WeekReport: { reportId: string } | undefined;
  WeekReportList: undefined;
  TestReports: undefined;
  ResultData: {
    docIds: string[];
    title?: string;
    /** False for somebody else's values. */
    isOwner?: boolean;
  };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ReportRoutes, ResultRoutes {}
  }
}
