import type { FeatureBundle } from '../../../navigation/Hooks';
import { comingRoutes } from '../../../navigation/comingRoutes';

/** The screens of the tests that begin with a scanned code. */
export const QrTestBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('QRDevice', 'QRStartTest'));
  },
};
