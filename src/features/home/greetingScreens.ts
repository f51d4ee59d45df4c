/*
 * Registers the mood screen as an overlay, with its code imported lazily and the swipe back
 * switched off.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { overlay } from '../../navigation/overlay';
import type { RouteMap } from '../../navigation/RouteRegistry';

export const greetingScreens: RouteMap<'TalvenuGuide'> = {
  TalvenuGuide: {
    screen: lazyScreen(() => import('./mood/TalvenuGuide')),
    options: { ...overlay, gestureEnabled: false },
  },
};
