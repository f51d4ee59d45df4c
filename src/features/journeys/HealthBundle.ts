/*
 * Registers the screens of the journeys under their route names when the app is created, together
 * with the questionnaire, advice, risk and greeting screens that other features define. The
 * screens written out here pair a dynamic import, which runs once lazyScreen calls for it, with
 * the options of their header. Titles are either fixed or read from the route params, which may
 * lack them.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { anyRecord, text } from '../../ground/readers';
import { isOwnPage } from '../../ground/requests';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import { adviceScreens } from '../advice/adviceScreens';
import { formScreen } from '../evaluations/evaluationScreens';
import { riskScreens } from '../evaluations/riskScreens';
import { greetingScreens } from '../home/greetingScreens';
import { homeHeaderOptions } from '../home/shared/homeHeaderOptions';
import { actionHeader } from './actions/actionHeader';
import type { HealthRoutes } from './routes';

export const HealthBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // The spreads at the end come last, so a route name in them that is also written out above
    // would replace the entry above.
    routes.register<HealthRoutes>({
      HealthInformation: {
        screen: lazyScreen(() => import('../home/shared/HealthInformation')),
        options: appStackNavigationOptions(({ route }) => ({ title: text(route.params?.title) ?? '' })),
        // A link can lead here only with a uri that isOwnPage accepts.
        acceptsLink: ({ uri }) => isOwnPage(uri),
      },
      JourneyIntroduce: {
        screen: lazyScreen(() => import('./joining/JourneyIntroduce')),
        options: appStackNavigationOptions(({ route }) => {
          // An empty title counts as a missing one here, hence || below and not ??. With "Walk"
          // the header shows it; with "" or none the title becomes 旅程介绍 but stays hidden, as
          // hidesTitle is then true.
          const title = text(anyRecord(route.params?.detail).title);
          return { title: title || '旅程介绍', hidesTitle: !title, float: true };
        }),
      },
      SetJourneyTime: {
        screen: lazyScreen(() => import('./joining/SetJourneyTime')),
        options: appStackNavigationOptions({ title: '选择旅程时间' }),
      },
      JourneySetting: {
        screen: lazyScreen(() => import('./settings/JourneySetting')),
        options: appStackNavigationOptions({ title: '旅程设置' }),
      },
      JourneyHome: {
        screen: lazyScreen(() => import('./home/JourneyHome')),
        options: homeHeaderOptions({ title: '旅程', showJourneyCenter: true }),
      },
      JourneyCenter: {
        screen: lazyScreen(() => import('./centre/JourneyCenter')),
        options: appStackNavigationOptions({ title: '旅程中心', dark: true }),
      },
      PersistentJourneyAction: {
        screen: lazyScreen(() => import('./actions/PersistentJourneyAction')),
        // gestureEnabled has to follow the spread, so that it wins over whatever actionHeader
        // says: this screen is not left by a swipe. The parameter type is taken from actionHeader,
        // so both change together.
        options: (screen: Parameters<typeof actionHeader>[0]) => ({ ...actionHeader(screen), gestureEnabled: false }),
      },
      DisposableJourneyAction: {
        screen: lazyScreen(() => import('./actions/DisposableJourneyAction')),
        options: actionHeader,
      },
      ShortScienceAction: {
        screen: lazyScreen(() => import('./actions/ShortScienceAction')),
        options: appStackNavigationOptions({ title: '', float: true }),
      },
      ChoiceJourneyAction: {
        screen: lazyScreen(() => import('./actions/ChoiceJourneyAction')),
        options: appStackNavigationOptions({ title: '', showBorder: false }),
      },
      ContentAction: {
        screen: lazyScreen(() => import('./actions/content/ContentAction')),
        options: appStackNavigationOptions(({ route }) => ({
          title: text(anyRecord(route.params?.detail).title) ?? '',
          float: true,
          animateElements: ['background'],
        })),
      },
      CalendarPlan: {
        screen: lazyScreen(() => import('./plan/CalendarPlan')),
        options: appStackNavigationOptions({ title: '行动计划' }),
      },
      Questionnaire: formScreen,
      ...adviceScreens,
      ...riskScreens,
      ...greetingScreens,
    });
  },
};
