import { compareStructural, reaction } from 'mobx';
import { useEffect } from 'react';

import { clock } from '../../../ground/clock';
import type { ActionScreenProps } from './actionScreen';

/**
 * Follows what the days say of an action of today. It can be more than what the screen was opened with: a link is older, a
 * change shows late or comes from another phone, and each midnight all begins anew.
 */
export function useProgressToday(
  { action, calendarActions }: ActionScreenProps,
  follow: (progress: number, date: string) => void,
) {
  const { state, type } = action;
  useEffect(() => {
    if (state !== 'active') return;
    return reaction(
      () => {
        const { today } = clock;
        const day = calendarActions.days.find(({ date }) => date === today);
        return { today, progress: day?.actions.find((action) => action.type === type)?.progress };
      },
      ({ progress, today }) => progress !== undefined && follow(progress, today),
      { fireImmediately: true, equals: compareStructural },
    );
    // eslint-disable-next-line react-hooks/exhaustive-deps -- another action has another screen
  }, []);
}
