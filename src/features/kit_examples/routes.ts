export interface KitExamplesRoutes {
  KitExamples: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends KitExamplesRoutes {}
  }
}
