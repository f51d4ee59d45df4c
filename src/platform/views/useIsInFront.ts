import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether the screen around it is the one that people see. What belongs to no screen always is. */
export function useIsInFront() {
  const navigation = useContext(NavigationContext);
  const follow = useCallback(
    (redraw: () => void) => {
      const ends = [navigation?.addListener('focus', redraw), navigation?.addListener('blur', redraw)];
      return () => ends.forEach((end) => end?.());
    },
    [navigation],
  );
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true);
}
