/*
 * Registers the start screen and the result screen of a chip test when the app is created. Each
 * sits behind a dynamic import, so registering does not load its module. The result screen has an
 * empty title and no border.
 */
import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../../navigation/Hooks';
import type { TestByChipRoutes } from './routes';

/** The screens on which people start a test of each chip by hand. */
export const TestByChipBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<TestByChipRoutes>({
      ToiletUrinalysisTrigger: {
        screen: lazyScreen(() => import('./ToiletUrinalysisTrigger')),
        options: appStackNavigationOptions({ title: '启动检测' }),
      },
      ToiletUrinalysisTriggerResult: {
        screen: lazyScreen(() => import('./ToiletUrinalysisTriggerResult')),
        options: appStackNavigationOptions({ title: '', showBorder: false }),
      },
    });
  },
};
