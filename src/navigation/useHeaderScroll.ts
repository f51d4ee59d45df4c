import { useEffect, useState } from 'react';

import { createNavigationScrollAnimator } from './NavigationScrollAnimator';
import type { Navigation } from './routeTypes';

/** The header gets a line below it once the screen is scrolled. Give what this returns to the screen's scroll view. */
export function useHeaderScroll(navigation: Navigation) {
  const [scrollAnimator] = useState(() => createNavigationScrollAnimator());
  useEffect(() => navigation.setParams({ scrollAnimator }), [navigation, scrollAnimator]);
  return scrollAnimator.scrollProps;
}
