export interface KitExamplesRoutes {
  KitExamples: undefined;
  SpectrumExample: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends KitExamplesRoutes {}
  }
}
