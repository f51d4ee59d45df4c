import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { phone } from '../../../platform/phone';
import { useLatest } from '../../../platform/views/useLatest';

/** Takes the phone's back button while its screen is the one in front. */
export function DeviceBack({ onPress }: { onPress: () => void }) {
  const latest = useLatest(onPress);
  useFocusEffect(
    useCallback(
      () =>
        phone.backButton.subscribe(() => {
          latest.current();
          return true;
        }),
      [latest],
    ),
  );
  return null;
}
