export interface HealthLineRoutes {
  IndexDetail: object | undefined;
  HealthRiskDetail: object | undefined;
  HealthDnaList: object | undefined;
  HealthDnaDetail: object | undefined;
  HealthDnaIntro: object | undefined;
  EnvironmentDetail: object | undefined;
  IndexChart: object | undefined;
  ExternalChart: object | undefined;
  HealthLine: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthLineRoutes {}
  }
}
