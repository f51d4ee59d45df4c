/*
 * Checks how the states of a day age when the server's word is from yesterday. Days are counted
 * from today, so the tests hold on whatever date they run.
 */
import { expect, test } from 'vitest';

import { clock } from '../../ground/clock';
import { dateOf } from '../../ground/dates';
import { actionsByNow } from './calendarDays';

const dayIn = (days: number) => dateOf(clock.dayjs().add(days, 'day'));

/** What the server has said of a day, so many days ago. */
const statesOf = (day: number, daysAgo: number) =>
  actionsByNow({
    date: dayIn(day),
    asOf: dayIn(-daysAgo),
    status: 'unfinished',
    actions: ['planned', 'active', 'done', 'expired'].map((state) => ({ id: state, type: 'walk', state })),
  }).map(({ state }) => state);

test('after a night without a line, what was planned is to be done, and what was left is missed', () => {
  expect(statesOf(0, 1)).toEqual(['active', 'active', 'done', 'expired']);
  expect(statesOf(-1, 1)).toEqual(['expired', 'expired', 'done', 'expired']);
  // Nothing changes for a day still to come, even with yesterday's word, nor for any day the
  // server has described today.
  for (const [day, daysAgo] of [
    [1, 1],
    [0, 0],
    [-1, 0],
  ] as const)
    expect(statesOf(day, daysAgo)).toEqual(['planned', 'active', 'done', 'expired']);
});
