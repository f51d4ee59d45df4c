import type { FeatureBundle } from '../../../navigation/Hooks';
import { comingRoutes } from '../../../navigation/comingRoutes';
import type { QrTestRoutes } from './routes';

/** The screens of the tests that begin with a scanned code. */
export const QrTestBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<QrTestRoutes>(comingRoutes('QRDevice', 'QRStartTest'));
  },
};
