import type { RouteMap } from '../../navigation/RouteRegistry';

/** The page to try the kit exists in a browser only, so that the phone's package does not carry it. */
export const kitExamplesRoutes: RouteMap = {};
