/*
 * Describes the one route `KitExamples`, whose screen comes through a dynamic import, apart from
 * this module's own imports.
 */
import { appStackNavigationOptions } from '../../app/navigation/appStackNavigationOptions';
import { lazyScreen } from '../../app/navigation/lazyScreen';
import type { RouteMap } from '../../app/RouteRegistry';

export const kitExamplesRoutes: RouteMap = {
  KitExamples: {
    screen: lazyScreen(() => import('./KitExamples')),
    options: appStackNavigationOptions({ title: '组件' }),
  },
};
