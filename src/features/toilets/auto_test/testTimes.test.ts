/*
 * Checks that takenRanges sorts slots by start and joins two only when one ends exactly where the
 * next begins; each 'start+minutes' string is first split into a slot.
 */
import { expect, test } from 'vitest';

import { takenRanges } from './testTimes';

test.each([
  [[], []],
  [['0900+60', '0800+30', '0830+30'], ['08:00 ~ 10:00']],
  [
    ['0800+30', '0900+30'],
    ['08:00 ~ 08:30', '09:00 ~ 09:30'],
  ],
  [
    ['0800+60', '0830+60'],
    ['08:00 ~ 09:00', '08:30 ~ 09:30'],
  ],
  [['2330+60'], ['23:30 ~ 24:30']],
])('%j shows as %j', (times, ranges) => {
  const slots = times
    .map((time) => time.split('+'))
    .map(([start, duration]) => ({ testing_time: start!, duration: Number(duration) }));
  expect(takenRanges(slots)).toEqual(ranges);
});
