import { IconNames } from '../../common/components/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { RouteMap } from '../../navigation/RouteRegistry';
import type { EvaluationRoutes } from './routes';

/** The screens of the questionnaires. */
export const evaluationScreens: RouteMap<keyof EvaluationRoutes> = {
  EvaluationQuestions: {
    screen: lazyScreen(() => import('./questionnaires/answering/EvaluationQuestions')),
    options: appStackNavigationOptions(({ route }) => ({
      title: text(route.params?.qnrTitle) ?? '',
      float: true,
      animateElements: ['background'],
      backIcon: IconNames.CLOSE,
      gestureEnabled: false,
    })),
  },
  ...comingRoutes('HealthEvaluation', 'EvaluationEnter', 'EvaluationReport'),
};
