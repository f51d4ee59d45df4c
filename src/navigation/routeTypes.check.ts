import type { Navigation, ScreenProps } from './routeTypes';

/** Never run. The type check fails here when it no longer notices these mistakes. */
export function mistakes(navigation: Navigation, { route }: ScreenProps<'VeriCode'>) {
  // @ts-expect-error -- no such screen
  navigation.navigate('Abuot');
  // @ts-expect-error -- it needs a number
  navigation.navigate('VeriCode');
  // @ts-expect-error -- of another type
  navigation.navigate('VeriCode', { mobile: 13800000000 });
  // @ts-expect-error -- a link may have brought anything
  return route.params!.mobile!.length;
}
