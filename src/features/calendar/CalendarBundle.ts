import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';

/** The screens of the calendar actions. */
export const CalendarBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(
      comingRoutes(
        'CalendarActionDetailScreen',
        'CalendarShortScienceScreen',
        'TimeProcessActionScreen',
        'CalendarPersistentScreen',
        'WeekScreen',
        'EditActionScreen',
        'HealthPlanScreen',
      ),
    );
  },
};
