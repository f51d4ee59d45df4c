import { getCurrentPositionAsync, watchPositionAsync } from 'expo-location';

import { soonOrNever, type Position } from '../position';

export const position: Position = {
  current: () => soonOrNever(getCurrentPositionAsync().then(({ coords }) => coords)),
  follow(onChange) {
    const watch = watchPositionAsync({}, ({ coords }) => onChange(coords));
    watch.catch((error: unknown) => console.warn('The phone does not tell where it goes', error));
    return () => void watch.then((subscription) => subscription.remove()).catch(() => {});
  },
};
