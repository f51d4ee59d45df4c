export interface KitExamplesRoutes {
  KitExamples: undefined;
  GreetingHomeExample: undefined;
  SpectrumExample: undefined;
  JourneyV4Home:
    | {
        day?: 'done' | 'busy' | 'notJoined';
        /** Its header, which the screen itself changes. */
        title?: string;
        headerShown?: boolean;
      }
    | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends KitExamplesRoutes {}
  }
}
