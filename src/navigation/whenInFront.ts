import type { Navigation } from './routeTypes';

export type ScreenFocus = Pick<Navigation, 'isFocused' | 'addListener'>;

/** Leads on from a screen at once if it is in front, else when people come back to it. If they never do, nothing happens. */
export function whenInFront(screen: ScreenFocus, leadOn: () => void) {
  if (screen.isFocused()) return leadOn();
  const stopWaiting = screen.addListener('focus', () => {
    stopWaiting();
    leadOn();
  });
}
