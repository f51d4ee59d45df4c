import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { lazyScreen } from '../../common/lazyScreen';
import type { RouteMap } from '../../navigation/RouteRegistry';

export const kitExamplesRoutes: RouteMap = {
  KitExamples: {
    screen: lazyScreen(() => import('./KitExamples')),
    options: appStackNavigationOptions({ title: '组件' }),
  },
};
