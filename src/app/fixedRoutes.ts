import { lazyScreen } from '../common/lazyScreen';
import { appStackNavigationOptions } from '../navigation/appStackNavigationOptions';
import { baseNavigationOptions } from '../navigation/legacyHeader';
import type { RouteMap } from '../navigation/RouteRegistry';
import type { RouteName } from '../navigation/routeTypes';
import { createAppTabsNavigator } from './tabs/createAppTabsNavigator';

/** What the main stack holds beside the screens of the feature bundles. */
export const fixedRoutes = (): Partial<RouteMap<RouteName>> => ({
  UserRoot: { screen: createAppTabsNavigator(), options: { headerShown: false } },
  Scan: {
    screen: lazyScreen(() => import('../features/scanner/Scanner')),
    options: appStackNavigationOptions({ title: '二维码', float: true, dark: true, gestureEnabled: false }),
  },
  PDFViewer: { screen: lazyScreen(() => import('../features/documents/screens/PDFViewer')), options: baseNavigationOptions },
});
