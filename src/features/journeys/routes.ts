export interface HealthRoutes {
  IndicatorDetail: object | undefined;
  RiskDetail: object | undefined;
  Action: object | undefined;
  Questionnaire: object | undefined;
  UrinePlan: object | undefined;
  UrinePlanSetting: object | undefined;
  UrinePlanQuestionaryEnter: object | undefined;
  CalendarPlan: object | undefined;
  InstantAction: object | undefined;
  PersistentJourneyAction: object | undefined;
  DisposableJourneyAction: object | undefined;
  ChoiceJourneyAction: object | undefined;
  JourneyIntroduce: object | undefined;
  JourneyCenter: object | undefined;
  JourneySetting: object | undefined;
  SetJourneyTime: object | undefined;
  ShortScienceAction: object | undefined;
  TalvenuGuide: object | undefined;
  ContentAction: object | undefined;
  JourneyHome: object | undefined;
  HealthInformation: { uri: string; title: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthRoutes {}
  }
}
