import type { ComponentType } from 'react';

import type { Routes } from './routeTypes';

export interface RouteEntry {
  /** Its own static `navigationOptions` win over `options`. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each screen knows its own properties
  screen: ComponentType<any>;
  /** Navigation options: a record, or a function of {navigation, route} that returns one. */
  options?: object | ((props: never) => object);
  initialParams?: object;
  /** Whether a link may open it with these parameters, which anybody can have written. Any unless given. */
  acceptsLink?: (params: Record<string, unknown>) => boolean;
  /** Informative only: the key in the map names the route. */
  name?: string;
}

export type RouteMap<Name extends string = string> = Record<Name, RouteEntry>;

/** What a link, or a page of the web, asks for can come from anybody. */
export const acceptsLink = (routes: RouteMap, route: string, params: Record<string, unknown>) =>
  routes[route]?.acceptsLink?.(params) !== false;

/** Every screen of the app by its route name. The feature bundles fill it before the first account is built. */
export class RouteRegistry {
  routes: RouteMap;

  constructor(routes: RouteMap = {}) {
    this.routes = { ...routes };
  }

  /** Takes exactly the routes that the feature declares: `register<DeviceRoutes>(…)`. */
  register<Declared extends Partial<Routes> = Partial<Routes>>(routes: { [Name in keyof NoInfer<Declared>]: RouteEntry }) {
    this.routes = { ...this.routes, ...routes };
  }
}
