import { useFocusEffect } from '@react-navigation/native';

import { exitOnSecondBack } from './exitOnSecondBack';

/** For screens that have none before them: while the screen is focused, the back button leaves the app. */
export function DeviceBackExit() {
  useFocusEffect(exitOnSecondBack);
  return null;
}
