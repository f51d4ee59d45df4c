import type { FeatureBundle } from '../../app/Hooks';
import { comingRoutes } from '../../app/navigation/comingRoutes';

/** The screens of the tests that begin with a scanned code. */
export const QrTestBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(comingRoutes('QRDevice', 'QRStartTest'));
  },
};
