import type { ChartCollector } from '../../health_data/charts/chartCollector';
import type { LabTestTerm } from '../../health_data/ontology/LabTestTerm';
import type { SpectrumItem } from './spectrumData';

export interface HealthLineRoutes {
  IndexDetail: {
    ele: SpectrumItem;
    /** These three say where the newest value of the index stands, if the phone has one. */
    term: LabTestTerm | null;
    recordId: string | null;
    collector: ChartCollector | null;
  };
  /** Pages of the server open it too, with fields that can hold anything. */
  HealthRiskDetail: {
    id: unknown;
    name: unknown;
    state: unknown;
    level: unknown;
    isFocus?: boolean | null;
    /** It is to follow the spectrum. */
    isNewest?: boolean;
    data: { desc: unknown; advice: unknown; providers: unknown; relevant: unknown };
  };
  HealthDnaIntro: undefined;
  HealthDnaList: undefined;
  /** The token opens the report once. */
  HealthDnaDetail: { profileId: string; token: string };
  EnvironmentDetail: { name?: string; level?: string; isFocus?: boolean | null; data: SpectrumItem };
  IndexChart: {
    term?: LabTestTerm;
    /** Names the term when it is not given. */
    termId?: string;
    /** What to select first. */
    recordId?: string;
    /** A function is asked for it once the health data is there. */
    collector: ChartCollector | (() => ChartCollector);
  };
  /** Only links open it so far. */
  ExternalChart: {
    term: { name?: string; unit?: string; type?: string; hasSelected?: boolean };
    /** The time of the value to select first, in milliseconds. */
    recordId?: number;
    collector?: ChartCollector;
  };
  HealthLine: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthLineRoutes {}
  }
}
