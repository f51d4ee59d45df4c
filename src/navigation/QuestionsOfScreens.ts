import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext, useLayoutEffect } from 'react';

import { dismissOverlaysOfScreens, followScreens } from '../platform/overlays';
import { getActiveRoutes } from './getActiveRoute';

/** Within a container, it ends each question whose screen is no longer in front. It shows nothing itself. */
export function QuestionsOfScreens() {
  const navigation = useContext(NavigationContainerRefContext)!;
  useLayoutEffect(() => {
    const inFront = () => getActiveRoutes(navigation.getRootState()).flatMap(({ key }) => key ?? []);
    followScreens(inFront);
    // What the new screen has asked as it opened stays.
    const stopListening = navigation.addListener('state', () => dismissOverlaysOfScreens(inFront()));
    return () => {
      stopListening();
      followScreens(() => []);
    };
  }, [navigation]);
  return null;
}
