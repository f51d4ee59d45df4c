interface State {
  index?: number;
  routes: readonly Route[];
}

interface Route {
  key?: string;
  name: string;
  params?: object;
  state?: State;
}

/** The screen that the person sees: the focused route of the innermost navigator. */
export function getActiveRoute(state?: State): Route | undefined {
  const route = state?.routes[state.index ?? 0];
  return route?.state ? getActiveRoute(route.state) : route;
}
