import type { ComponentType } from 'react';

export interface RouteEntry {
  /** Its own static `navigationOptions` win over `options`. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each screen knows its own properties
  screen: ComponentType<any>;
  /** Navigation options: a record, or a function of {navigation, route} that returns one. */
  options?: object | ((props: never) => object);
  initialParams?: object;
  /** Informative only: the key in the map names the route. */
  name?: string;
}

export type RouteMap = Record<string, RouteEntry>;

/** Every screen of the app by its route name. The feature bundles fill it before the first account is built. */
export class RouteRegistry {
  routes: RouteMap;

  constructor(routes: RouteMap = {}) {
    this.routes = { ...routes };
  }

  register(routes: RouteMap) {
    this.routes = { ...this.routes, ...routes };
  }
}
