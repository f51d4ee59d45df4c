import { kitExamplesRoutes } from '../../common/kit_examples/kitExamplesRoutes';
import type { RouteMap } from '../RouteRegistry';
import { createAppTabsNavigator } from '../tabs/createAppTabsNavigator';
import { appStackNavigationOptions } from './appStackNavigationOptions';
import { comingRoutes } from './comingRoutes';
import { lazyScreen } from './lazyScreen';

/** What the main stack holds beside the screens of the feature bundles. */
export const fixedRoutes = (): RouteMap => ({
  UserRoot: { screen: createAppTabsNavigator(), options: { headerShown: false } },
  Scan: {
    screen: lazyScreen(() => import('../scanner/Scanner')),
    options: appStackNavigationOptions({ title: '二维码', float: true, dark: true, gestureEnabled: false }),
  },
  ...comingRoutes('PDFViewer'),
  ...kitExamplesRoutes,
});
