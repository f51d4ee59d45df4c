/*
 * Registers the route names of the life spectrum when the app is created. comingRoutes makes the
 * entries from the names alone, so no screen component is given here.
 */
import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { HealthLineRoutes } from './routes';

/** The screens of the life spectrum. */
export const HealthLineBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthLineRoutes>(
      comingRoutes(
        'IndexDetail',
        'HealthRiskDetail',
        'HealthDnaList',
        'HealthDnaDetail',
        'HealthDnaIntro',
        'EnvironmentDetail',
        'IndexChart',
        'ExternalChart',
        'HealthLine',
      ),
    );
  },
};
