import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { phone } from '../../platform/phone';

/** Takes the phone's back button while its screen is the one in front. */
export function DeviceBack({ onPress }: { onPress: () => void }) {
  const latest = useRef(onPress);
  useEffect(() => {
    latest.current = onPress;
  });
  useFocusEffect(
    useCallback(
      () =>
        phone.backButton.subscribe(() => {
          latest.current();
          return true;
        }),
      [],
    ),
  );
  return null;
}
