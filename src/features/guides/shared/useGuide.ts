import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import type { Navigation, Routes } from '../../../navigation/routeTypes';

/** Explains a screen once, when the person has it before them. */
export function useGuide(navigation: Navigation, isWanted: boolean, guide: NonNullable<Routes['UserGuide']>) {
  const isFocused = useIsFocused();
  const wasShown = useRef(false);
  useEffect(() => {
    if (!isWanted || !isFocused || wasShown.current) return;
    wasShown.current = true;
    navigation.navigate('UserGuide', guide);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a screen has one guide
  }, [navigation, isWanted, isFocused]);
}
