import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { createNavigationScrollAnimator } from './NavigationScrollAnimator';
import type { Navigation } from './routeTypes';

/** The header gets a line below it once the screen is scrolled. Give what this returns to the screen's scroll view. */
export function useHeaderScroll(navigation: Navigation) {
  const [scrollAnimator] = useState(() => createNavigationScrollAnimator());
  const held = (useRoute().params as { scrollAnimator?: unknown } | undefined)?.scrollAnimator;
  const isLost = !held;
  useEffect(() => {
    if (held !== scrollAnimator) navigation.setParams({ scrollAnimator });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, and again when a link has opened the screen once more
  }, [navigation, scrollAnimator, isLost]);
  return scrollAnimator.scrollProps;
}
