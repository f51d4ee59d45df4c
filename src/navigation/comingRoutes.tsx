import { lazyScreen } from '../common/lazyScreen';
import { appStackNavigationOptions } from './appStackNavigationOptions';
import type { RouteMap } from './RouteRegistry';
import type { RouteName } from './routeTypes';

const ComingScreen = lazyScreen(() => import('./ComingScreen'));

/** Holds the place of screens that are still to come, so that others can already open them by name. */
export const comingRoutes = <Name extends RouteName>(...names: Name[]) =>
  Object.fromEntries(
    names.map((name) => [name, { screen: ComingScreen, options: appStackNavigationOptions({ title: '', showBorder: false }) }]),
  ) as object as RouteMap<Name>;
