import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';
import type { HealthScreeningRoutes } from './routes';

/** The screens of the tests, rankings and screenings. */
export const HealthScreeningBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<HealthScreeningRoutes>(
      comingRoutes('HealthTest', 'HealthRank', 'HealthSicknessListScreen', 'SicknessDetailScreen', 'BannerScreen'),
    );
  },
};
