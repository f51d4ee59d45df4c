import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { CalendarRoutes } from './routes';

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
