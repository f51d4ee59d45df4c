import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { CalendarRoutes } from './routes';

/** The screens of the calendar actions. */
export const CalendarBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<CalendarRoutes>(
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
