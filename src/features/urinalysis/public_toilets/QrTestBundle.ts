/*
 * Registers the two screens of a test on a public toilet when the app is created. Each screen is
 * handed over as a function that imports it. `QRStartTest` turns the back gesture off, so a swipe
 * does not leave a start that is under way.
 */
import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../../navigation/Hooks';
import type { QrTestRoutes } from './routes';

export const QrTestBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<QrTestRoutes>({
      QRDevice: {
        screen: lazyScreen(() => import('./screens/QRDevice')),
        options: appStackNavigationOptions({ title: '启动检测', showBorder: false }),
      },
      QRStartTest: {
        screen: lazyScreen(() => import('./screens/QRStartTest')),
        options: appStackNavigationOptions({ title: '', showBorder: false, gestureEnabled: false }),
      },
    });
  },
};
