import type { Navigation } from '../../navigation/routeTypes';
import type { EvaluationReportRecord } from './questionnaires/reports';

/** Gets what the answers have led to, and decides where to go from the questions. */
export type OnSubmit = (report: EvaluationReportRecord, navigation: Navigation) => unknown;

export interface EvaluationRoutes {
  HealthEvaluation: undefined;
  /** Introduces a questionnaire, and then asks it. Without `onSubmit`, the result shows. */
  EvaluationEnter: { qnrId: string; onSubmit?: OnSubmit };
  EvaluationQuestions: {
    /** Asks a questionnaire. */
    qnrId?: string;
    /** Asks what a report has asked before. Then `onSubmit` is called without anything, after going back. */
    reportId?: string;
    /** Shows the answers to the report's questions first. */
    allAnswered?: boolean;
    qnrTitle?: string;
    /** On the button that sends the answers. */
    submitText?: string;
    /** Without it, the result follows. */
    onSubmit?: OnSubmit;
  };
  EvaluationReport: { id?: string; report?: EvaluationReportRecord; onSubmit?: OnSubmit };
}

export interface HealthScreeningRoutes {
  HealthTest: undefined;
  HealthRank: {
    /** A value such as "85%". */
    suggest: { value: string | null };
    /** Ranks again. */
    startQnr: () => void;
  };
  /** The controls of the form in which the server recommends screenings. */
  HealthSicknessListScreen: { data: readonly object[] };
  SicknessDetailScreen: { sick_id: string };
  BannerScreen: { data: { title?: string; path?: string } };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthScreeningRoutes, EvaluationRoutes {}
  }
}
