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

/** The focused route of each navigator, the outermost first. */
export function getActiveRoutes(state?: State): Route[] {
  const route = state?.routes[state.index ?? 0];
  return route ? [route, ...getActiveRoutes(route.state)] : [];
}

/** The screen that the person sees: the focused route of the innermost navigator. */
export const getActiveRoute = (state?: State) => getActiveRoutes(state).at(-1);
