export interface CalendarRoutes {
  CalendarActionDetailScreen: object | undefined;
  CalendarShortScienceScreen: object | undefined;
  TimeProcessActionScreen: object | undefined;
  CalendarPersistentScreen: object | undefined;
  WeekScreen: object | undefined;
  EditActionScreen: object | undefined;
  HealthPlanScreen: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CalendarRoutes {}
  }
}
