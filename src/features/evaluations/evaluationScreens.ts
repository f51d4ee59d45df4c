import { IconNames } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { RouteEntry, RouteMap } from '../../navigation/RouteRegistry';
import type { EvaluationRoutes } from './routes';

/** Over a coloured ground, with a cross and, once there is something to share, a button for that. */
const page = (title: string) => appStackNavigationOptions({ title, float: true, showBorder: false, backIcon: IconNames.CLOSE });

/** What the server asks beside the questionnaires. */
export const formScreen: RouteEntry = {
  screen: lazyScreen(() => import('./forms/QuestionnaireFormScreen')),
  options: appStackNavigationOptions({
    title: '',
    float: true,
    showBorder: false,
    backIcon: IconNames.CLOSE,
    presentation: 'modal',
    animation: 'slide_from_bottom',
  }),
};

/** The screens of the questionnaires. */
export const evaluationScreens: RouteMap<keyof EvaluationRoutes> = {
  HealthEvaluation: {
    screen: lazyScreen(() => import('./questionnaires/lists/HealthEvaluation')),
    options: appStackNavigationOptions({ title: '健康测评', showBorder: false }),
  },
  EvaluationEnter: {
    screen: lazyScreen(() => import('./questionnaires/pages/EvaluationEnter')),
    options: page('健康测评'),
  },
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
  EvaluationReport: {
    screen: lazyScreen(() => import('./questionnaires/pages/EvaluationReport')),
    options: page('测评结果'),
  },
};
