export interface DocumentRoutes {
  HealthDocList: object | undefined;
  HealthDocReader: object | undefined;
  FeaturedContentShow: object | undefined;
  HealthPedia: object | undefined;
  JovuMall: object | undefined;
  HealthEvaluation: object | undefined;
  EvaluationEnter: object | undefined;
  EvaluationQuestions: object | undefined;
  EvaluationReport: object | undefined;
  CommonWebView: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DocumentRoutes {}
  }
}
