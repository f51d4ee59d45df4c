import { comingRoutes } from '../../navigation/comingRoutes';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { PlantGameRoutes } from './routes';

/** The screens of the gardening game. */
export const PlantGameBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<PlantGameRoutes>(comingRoutes('PlantGame'));
  },
};
