/*
 * Pins down the calendar arithmetic of chart windows: ends at midnight, whole days and one tick a
 * day, even where a day is short.
 */
import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';

import { daysBetween, endAround, endsOfWindow, timeTicks } from './chartWindow';

// The stubbed time zone must not reach the next test.
afterEach(() => vi.unstubAllEnvs());

const at = (text: string) => dayjs(text).unix();
const days = (times: number[]) => times.map((time) => dayjs.unix(time).format('MM-DD HH:mm'));

test('windows begin and end at midnight, also in weeks with a day of 23 hours', () => {
  // Clocks go forward there on 29 March 2026, so this window lasts 167 hours, and `daysBetween`
  // has to round 6.96 to 7.
  vi.stubEnv('TZ', 'Europe/Berlin');
  const { first, last } = endsOfWindow('week', at('2026-03-20 08:00'), at('2026-04-02 21:30'));
  expect(days([first, last])).toEqual(['03-27 00:00', '04-03 00:00']);
  expect(daysBetween(first, last)).toBe(7);
  expect(days([endAround(at('2026-03-29 03:00'), 'week')])).toEqual(['04-02 00:00']);
  expect(timeTicks('week', first, last).map(({ label }) => label)).toEqual([
    '3/27',
    '3/28',
    '3/29',
    '3/30',
    '3/31',
    '4/1',
    '4/2',
  ]);
});

test('fewer days than the window holds leave it standing at the newest', () => {
  // 30 days after 20 March is later than the newest end, 22 March, which therefore caps `first`.
  const { first, last } = endsOfWindow('month', at('2026-03-20 08:00'), at('2026-03-21 08:00'));
  expect(first).toBe(last);
});
