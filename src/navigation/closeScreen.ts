import { StackActions } from '@react-navigation/native';

import type { Navigation } from './routeTypes';

/** Closes the screen with this key. What has opened over it meanwhile stays; if it is closed already, nothing happens. */
export const closeScreen = (navigation: Pick<Navigation, 'dispatch'>, key: string) =>
  navigation.dispatch(({ key: target }) => ({ ...StackActions.pop(), source: key, target }));
