import { lazyScreen } from '../../common/lazyScreen';
import { text } from '../../ground/readers';
import { isOwnPage } from '../../ground/requests';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { HealthRoutes } from './routes';

export const HealthBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthRoutes>({
      HealthInformation: {
        screen: lazyScreen(() => import('../home/shared/HealthInformation')),
        options: appStackNavigationOptions(({ route }) => ({ title: text(route.params?.title) ?? '' })),
        acceptsLink: ({ uri }) => isOwnPage(uri),
      },
      ...comingRoutes(
        'IndicatorDetail',
        'RiskDetail',
        'Action',
        'Questionnaire',
        'UrinePlan',
        'UrinePlanSetting',
        'UrinePlanQuestionaryEnter',
        'CalendarPlan',
        'InstantAction',
        'PersistentJourneyAction',
        'DisposableJourneyAction',
        'ChoiceJourneyAction',
        'JourneyIntroduce',
        'JourneyCenter',
        'JourneySetting',
        'SetJourneyTime',
        'ShortScienceAction',
        'TalvenuGuide',
        'ContentAction',
        'JourneyHome',
      ),
    });
  },
};
