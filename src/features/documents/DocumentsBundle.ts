import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { DocumentRoutes } from './routes';

/** The screens of the documents, articles and web pages. */
export const DocumentsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<DocumentRoutes>(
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
