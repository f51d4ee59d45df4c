import type { RouteMap } from './RouteRegistry';
import { appStackNavigationOptions } from './appStackNavigationOptions';
import { lazyScreen } from '../common/lazyScreen';

const ComingScreen = lazyScreen(() => import('./ComingScreen'));

/** Holds the place of screens that are still to come, so that others can already open them by name. */
export const comingRoutes = (...names: string[]): RouteMap =>
  Object.fromEntries(
    names.map((name) => [name, { screen: ComingScreen, options: appStackNavigationOptions({ title: '', showBorder: false }) }]),
  );
