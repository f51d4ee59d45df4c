import { StackActions } from '@react-navigation/native';

import { closeScreen } from './closeScreen';
import type { Navigation } from './routeTypes';
import { whenInFront } from './whenInFront';

export const isOpen = (navigation: Pick<Navigation, 'getState'>, key: string) =>
  navigation.getState().routes.some((route) => route.key === key);

/**
 * For whoever moves on from a screen after a wait. It replaces and closes that screen alone, whatever has opened over it
 * meanwhile, opens others only when that screen is in front again, and does nothing once it has gone.
 */
export function movesFrom(navigation: Navigation, key: string) {
  const moves = {
    ...navigation,
    navigate: (...to: Parameters<Navigation['navigate']>) => whenInFront(navigation, () => navigation.navigate(...to)),
    goBack: () => closeScreen(navigation, key),
    replace: (name: string, params?: object) =>
      navigation.dispatch(({ key: target }) => ({ ...StackActions.replace(name, params), source: key, target })),
  };
  const whileOpen = Object.entries(moves).map(([name, move]) => [
    name,
    (...args: never[]) => (isOpen(navigation, key) ? (move as (...args: never[]) => unknown)(...args) : undefined),
  ]);
  return Object.fromEntries(whileOpen) as Navigation;
}
