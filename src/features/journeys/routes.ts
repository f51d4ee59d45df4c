import type { ChannelForm } from '../evaluations/ChannelForm';

/** Where people can go once they have joined. */
export const PAGES_AFTER_JOINING = ['AppTab#Calendar', 'JourneyHome'] as const;
export type PageAfterJoining = (typeof PAGES_AFTER_JOINING)[number];

interface ActionParams {
  /** The action on its day. */
  action?: object;
  /** What it is about. */
  detail: object;
}

interface JourneyParams {
  journeyId: string;
  /** The questionnaire to answer before joining. */
  qnrId?: string | null;
  /** The journey as the caller has it. Its `title` is shown. */
  detail?: object;
}

export interface HealthRoutes {
  IndicatorDetail: {
    /** The index as the server tells of it: `content` has its texts, its value and its history. */
    indicator: { id: string; iconName: string; content: object };
    /** Whether nothing at all has been assessed yet. */
    noEvaluation: boolean;
  };
  RiskDetail: { riskId?: string };
  /** `onFinished` is called when people say that they have done it. */
  Action: { id: 'water' | 'sports' | 'fruits'; onFinished?: () => void };
  Questionnaire: { formData?: ChannelForm } | undefined;
  CalendarPlan: undefined;
  InstantAction: undefined;
  PersistentJourneyAction: ActionParams;
  DisposableJourneyAction: ActionParams;
  ChoiceJourneyAction: ActionParams;
  JourneyIntroduce: JourneyParams & {
    /** For whoever only wants to read. */
    isHideButton?: boolean;
  };
  JourneyCenter: undefined;
  JourneySetting: JourneyParams;
  SetJourneyTime: {
    journeyId: string;
    homePage?: PageAfterJoining;
    /** What the answers to the questions before the journey have led to. */
    settings?: object;
  };
  ShortScienceAction: ActionParams;
  TalvenuGuide: undefined;
  ContentAction: ActionParams;
  JourneyHome: undefined;
  HealthInformation: { uri: string; title: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthRoutes {}
  }
}
