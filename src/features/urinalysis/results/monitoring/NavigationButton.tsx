import { useEffect, useState } from 'react';
import type { PressableProps } from 'react-native';

import type { IconName } from '../../../../common/components/icons/Icon';
import { NavigationIconButton } from '../../../../navigation/headerButtons';
import type { NavigationScrollAnimator } from '../../../../navigation/NavigationScrollAnimator';

interface NavigationButtonProps extends Omit<PressableProps, 'children' | 'style'> {
  position: 'left' | 'right';
  icon: IconName;
  animator?: NavigationScrollAnimator;
}

/** From here on the header is more white than coloured. */
const FADED_IN = 0.4;

/** A header button over a coloured ground: white, until the header has faded in below it. */
export function NavigationButton({ position, icon, animator, ...props }: NavigationButtonProps) {
  const [isOnWhite, setIsOnWhite] = useState(false);
  useEffect(() => {
    if (!animator) return;
    const { inputValue, inputRange } = animator;
    const [from, to] = inputRange;
    const listener = inputValue.addListener(({ value }) => setIsOnWhite((value - from) / (to - from) >= FADED_IN));
    return () => inputValue.removeListener(listener);
  }, [animator]);
  return <NavigationIconButton {...props} {...{ [position]: true }} icon={icon} color={isOnWhite ? 'gray' : 'white'} />;
}
