import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import { evaluationScreens } from '../evaluations/evaluationScreens';
import type { EvaluationRoutes } from '../evaluations/routes';
import type { DocumentRoutes } from './routes';

export const DocumentsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<DocumentRoutes & EvaluationRoutes>({
      ...evaluationScreens,
      FeaturedContentShow: {
        screen: lazyScreen(() => import('./screens/FeaturedContentShow')),
        options: appStackNavigationOptions(({ route }) => ({ title: text(route.params?.title) ?? '' })),
      },
      ...comingRoutes('HealthDocList', 'HealthDocReader', 'HealthPedia', 'JovuMall', 'CommonWebView'),
    });
  },
};
