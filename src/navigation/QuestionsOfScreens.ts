import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext, useLayoutEffect } from 'react';

import { dismissOverlaysOfOtherScreens, followScreens } from '../platform/overlays';
import { getActiveRoutes } from './getActiveRoute';

/** Within a container, it ends each question whose screen is no longer in front. It shows nothing itself. */
export function QuestionsOfScreens() {
  const navigation = useContext(NavigationContainerRefContext)!;
  useLayoutEffect(() => {
    followScreens(() => getActiveRoutes(navigation.getRootState()).flatMap(({ key }) => key ?? []));
    const stopListening = navigation.addListener('state', dismissOverlaysOfOtherScreens);
    return () => {
      stopListening();
      followScreens(() => []);
    };
  }, [navigation]);
  return null;
}
