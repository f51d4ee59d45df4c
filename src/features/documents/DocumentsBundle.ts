import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';

/** The screens of the documents, articles and web pages. */
export const DocumentsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(
      comingRoutes(
        'HealthDocList',
        'HealthDocReader',
        'FeaturedContentShow',
        'HealthPedia',
        'JovuMall',
        'HealthEvaluation',
        'EvaluationEnter',
        'EvaluationQuestions',
        'EvaluationReport',
        'CommonWebView',
      ),
    );
  },
};
