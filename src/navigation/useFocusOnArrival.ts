import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, type RefObject } from 'react';
import type { TextInput } from 'react-native';

/**
 * Lets the person type at once, but not before the screen has come to rest: a browser would jump to the field, and a
 * second tap on what opened the screen would take the keyboard away.
 */
export function useFocusOnArrival(input?: RefObject<TextInput | null>) {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  useEffect(
    () => navigation.addListener('transitionEnd', ({ data }) => void (data.closing || input?.current?.focus())),
    [navigation, input],
  );
}
