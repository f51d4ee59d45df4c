import type { FeatureBundle } from '../app/Hooks';
import { comingRoutes } from '../app/navigation/comingRoutes';

/** The screens of the tests, rankings and screenings. */
export const HealthScreeningBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('HealthTest', 'HealthRank', 'HealthSicknessListScreen', 'SicknessDetailScreen', 'BannerScreen'));
  },
};
