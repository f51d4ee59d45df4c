/*
 * Checks what becomes of an opened action that the loaded calendar no longer holds. One of today
 * loses its id, date and progress, while one of yesterday keeps them and turns expired.
 */
import { afterEach, expect, test, vi } from 'vitest';

import type { CalendarActions } from './CalendarActions';
import { VisitedAction } from './VisitedAction';

afterEach(() => void vi.useRealTimers());

test.each([
  ['of today is one that nobody has planned', '2026-03-07', { id: '', state: 'active', date: undefined, progress: 0 }],
  ['of an earlier day has expired', '2026-03-06', { id: 'its', state: 'expired', date: '2026-03-06', progress: 3 }],
])('an action %s, once it is no longer in the calendar', (_, date, shown) => {
  vi.useFakeTimers({ now: new Date('2026-03-07T12:00') });
  // No days, yet loaded: this makes the absence certain, where otherwise the action would stay as
  // opened.
  const calendar = { days: [], growth: { progress: 'loaded' } } as object as CalendarActions;
  const opened = { id: 'its', type: 'walk', state: 'active', date, progress: 3, target: 6 };
  expect(new VisitedAction(calendar, opened).action).toEqual({ ...opened, ...shown });
});
