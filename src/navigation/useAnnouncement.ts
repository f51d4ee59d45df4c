import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { announce } from '../platform/announce';

/** Lets a screen reader say a text, and each that takes its place, while the screen is in front. */
export function useAnnouncement(text?: string) {
  const navigation = useNavigation();
  useEffect(() => {
    if (text && navigation.isFocused()) announce(text);
  }, [navigation, text]);
}
