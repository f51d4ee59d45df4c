import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { HealthRoutes } from './routes';

/** The screens of the journeys, plans and health monitors. */
export const HealthBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthRoutes>(
      comingRoutes(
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
        'FamilyAgreement',
        'FamilyMembers',
        'HealthInformation',
      ),
    );
  },
};
