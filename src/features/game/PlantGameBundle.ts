import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { PlantGameRoutes } from './routes';

export const PlantGameBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<PlantGameRoutes>(comingRoutes('PlantGame'));
  },
};
