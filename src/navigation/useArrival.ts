import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useState } from 'react';

/** A screen that has loaded late never hears that it has come to rest. By then it has. */
const LONGEST_SLIDE_MS = 1000;

/** Whether the screen has come to rest. */
export function useArrival() {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const [hasArrived, setArrived] = useState(false);
  useEffect(() => {
    const arrive = () => setArrived(true);
    const stopListening = navigation.addListener('transitionEnd', ({ data }) => void (data.closing || arrive()));
    const timer = setTimeout(arrive, LONGEST_SLIDE_MS);
    return () => {
      stopListening();
      clearTimeout(timer);
    };
  }, [navigation]);
  return hasArrived;
}
