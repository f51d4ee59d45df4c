import { compareStructural, reaction } from 'mobx';
import { useEffect, useState } from 'react';

import { clock } from '../../../ground/clock';
import type { ActionScreenProps } from './actionScreen';

/**
 * Follows what the days say of an action of today. It can be more than what the screen was opened with: a link is older, a
 * change shows late or comes from another phone, and each midnight all begins anew. Says whether the days have come: who adds
 * to an older number before that takes away what was done since.
 */
export function useProgressToday(
  { action, calendarActions }: ActionScreenProps,
  follow: (progress: number, date: string) => void,
) {
  const { state, type } = action;
  function look() {
    const { today } = clock;
    const day = calendarActions.days.find(({ date }) => date === today);
    const isKnown = Boolean(day) || calendarActions.growth.progress === 'loaded';
    return { today, isKnown, progress: day?.actions.find((action) => action.type === type)?.progress };
  }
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
