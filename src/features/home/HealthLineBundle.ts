import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';

/** The screens of the life spectrum. */
export const HealthLineBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(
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
