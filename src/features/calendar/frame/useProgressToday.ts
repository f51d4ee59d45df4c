import { compareStructural, reaction } from 'mobx';
import { useEffect, useState } from 'react';

import { progressToday } from '../progressToday';
import type { ActionScreenProps } from './actionScreen';

/** Follows what the days say of an action, if it is one of today. Says whether they have come. */
export function useProgressToday(
  { action, calendarActions }: ActionScreenProps,
  follow: (progress: number, date: string) => void,
) {
  const { state, type } = action;
  const look = () => progressToday(calendarActions, type);
  const [isKnown, setKnown] = useState(() => state !== 'active' || look().isKnown);
  useEffect(() => {
    if (state !== 'active') return;
    return reaction(
      look,
      ({ today, isKnown, progress }) => {
        if (isKnown) setKnown(true);
        if (progress !== undefined) follow(progress, today);
      },
      { fireImmediately: true, equals: compareStructural },
    );
    // eslint-disable-next-line react-hooks/exhaustive-deps -- another action has another screen
  }, []);
  return isKnown;
}
