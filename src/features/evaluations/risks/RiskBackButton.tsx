import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { NavigationBackButton } from '../../../navigation/headerButtons';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import { NavigationScrollAnimator } from '../../../navigation/NavigationScrollAnimator';

/** From here on the header's white ground can be seen. */
const LIGHT_FROM = 0.4 * NAVIGATION_TOP_AREA_HEIGHT;

/** White over a coloured page, and grey once the header has faded in. */
export function RiskBackButton({ isOnColor }: { isOnColor: boolean }) {
  const { scrollAnimator } = (useRoute().params ?? {}) as { scrollAnimator?: unknown };
  const [isDark, setDark] = useState(true);

  useEffect(() => {
    if (!(scrollAnimator instanceof NavigationScrollAnimator)) return;
    const { inputValue } = scrollAnimator;
    const listener = inputValue.addListener(({ value }) => setDark(value < LIGHT_FROM));
    return () => inputValue.removeListener(listener);
  }, [scrollAnimator]);

  return <NavigationBackButton color={isOnColor && isDark ? 'white' : 'gray'} />;
}
