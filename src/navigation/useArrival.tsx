import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { createContext, useContext, useLayoutEffect, useState, type ReactNode } from 'react';

const Arrival = createContext(false);

/** Whether the screen has come to rest. */
export const useArrival = () => useContext(Arrival);

/** Lies around each screen, since one that loads late never hears that it has come to rest. */
export function ArrivalWatch({ children }: { children: ReactNode }) {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const [hasArrived, setArrived] = useState(false);
  // Before a screen that does not slide says so at once.
  useLayoutEffect(
    () => navigation.addListener('transitionEnd', ({ data }) => void (data.closing || setArrived(true))),
    [navigation],
  );
  return <Arrival value={hasArrived}>{children}</Arrival>;
}
