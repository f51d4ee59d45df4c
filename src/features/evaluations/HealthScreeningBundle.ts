import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';

/** The screens of the tests, rankings and screenings. */
export const HealthScreeningBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('HealthTest', 'HealthRank', 'HealthSicknessListScreen', 'SicknessDetailScreen', 'BannerScreen'));
  },
};
