import { kitExamplesRoutes } from '../../common/kit_examples/kitExamplesRoutes';
import type { RouteMap } from '../RouteRegistry';
import { createAppTabsNavigator } from '../tabs/createAppTabsNavigator';
import { comingRoutes } from './comingRoutes';

/** What the main stack holds beside the screens of the feature bundles. */
export const fixedRoutes = (): RouteMap => ({
  UserRoot: { screen: createAppTabsNavigator(), options: { headerShown: false } },
  ...comingRoutes('PDFViewer', 'Scan'),
  ...kitExamplesRoutes,
});
