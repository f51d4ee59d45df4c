import type { RouteMap } from '../../navigation/RouteRegistry';
import type { KitExamplesRoutes } from './routes';

/** The page to try the kit exists in a browser only, so that the phone's package does not carry it. */
export const kitExamplesRoutes: Partial<RouteMap<keyof KitExamplesRoutes>> = {};
