import type { FeatureBundle } from '../../navigation/Hooks';
import { comingRoutes } from '../../navigation/comingRoutes';

/** The screens of the gardening game. */
export const PlantGameBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('PlantGame'));
  },
};
