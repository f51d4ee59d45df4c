export interface HealthScreeningRoutes {
  HealthTest: undefined;
  HealthRank: object | undefined;
  HealthSicknessListScreen: object | undefined;
  SicknessDetailScreen: object | undefined;
  BannerScreen: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HealthScreeningRoutes {}
  }
}
