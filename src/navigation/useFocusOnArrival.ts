import { useNavigation } from '@react-navigation/native';
import { useEffect, type RefObject } from 'react';
import type { TextInput } from 'react-native';

import { useArrival } from './useArrival';

/**
 * Lets the person type at once, but not before the screen has come to rest: a browser would jump to the field, and a
 * second tap on what opened the screen would take the keyboard away.
 */
export function useFocusOnArrival(input?: RefObject<TextInput | null>) {
  const navigation = useNavigation();
  const hasArrived = useArrival();
  useEffect(() => {
    if (hasArrived && navigation.isFocused()) input?.current?.focus();
  }, [hasArrived, navigation, input]);
}
