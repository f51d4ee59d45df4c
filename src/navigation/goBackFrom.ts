import type { Navigation } from './routeTypes';

/** Closes the screen with this key, and all above it. If it is closed already, nothing happens. */
export const goBackFrom = (navigation: Pick<Navigation, 'dispatch'>, key: string) =>
  navigation.dispatch(({ key: target }) => ({ type: 'GO_BACK', source: key, target }));
