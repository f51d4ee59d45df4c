import type { FeatureBundle } from '../app/Hooks';
import { comingRoutes } from '../app/navigation/comingRoutes';

/** The screens of the gardening game. */
export const PlantGameBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('PlantGame'));
  },
};
