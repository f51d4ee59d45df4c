import type { ChartCollector } from '../health_data/charts/chartCollector';
import type { LabTestTerm } from '../health_data/ontology/LabTestTerm';

export interface HealthLineRoutes {
  IndexDetail: object | undefined;
  HealthRiskDetail: object | undefined;
  HealthDnaIntro: undefined;
  HealthDnaList: undefined;
  /** The token opens the report once. */
  HealthDnaDetail: { profileId: string; token: string };
  EnvironmentDetail: object | undefined;
  IndexChart: {
    term?: LabTestTerm;
    /** Names the term when it is not given. */
    termId?: string;
    /** What to select first. */
    recordId?: string;
    collector: ChartCollector;
  };
  /** Only links open it so far. */
  ExternalChart: {
    term: { name?: string; unit?: string; type?: string; hasSelected?: boolean };
    /** The time of the value to select first, in milliseconds. */
    recordId?: number;
    collector?: ChartCollector;
  };
  HealthLine: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthLineRoutes {}
  }
}
