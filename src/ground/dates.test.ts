/*
 * Checks both formatters against a phone clock fixed at 10:00 on 20 March 2024, from which the
 * expected day names are counted.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { formatCalendar, formatTime } from './dates';

const at = (text: string) => new Date(text);

beforeEach(() => void vi.useFakeTimers({ now: at('2024-03-20T10:00') }));
afterEach(() => void vi.useRealTimers());

// The last row is a day to come: it gets no name, and the space before the time remains.
test.each([
  ['2024-03-20T09:05', '今天 09:05'],
  ['2024-03-19T23:40', '昨天 23:40'],
  ['2024-03-18T07:00', '前天 07:00'],
  ['2024-03-05T14:30', '3月5日 14:30'],
  ['2023-12-31T08:00', '2023年12月31日 08:00'],
  ['2024-03-21T08:00', ' 08:00'],
])('formatTime of %s', (time, text) => {
  expect(formatTime(at(time).getTime() / 1000)).toBe(text);
});

test.each([
  ['2024-03-20T08:05', '今天 08:05'],
  ['2024-03-19T22:00', '昨天 22:00'],
  ['2024-03-21T07:30', '明天 07:30'],
  ['2024-03-15T09:00', '3月15日 09:00'],
  ['2023-12-30T18:45', '2023年12月30日 18:45'],
])('formatCalendar of %s', (time, text) => {
  expect(formatCalendar(at(time))).toBe(text);
});

// Only one day lies between them, but the year is compared before "明天" is considered.
test('the next day in the next year is named in full', () => {
  expect(formatCalendar(at('2024-01-01T08:00'), at('2023-12-31T10:00'))).toBe('2024年1月1日 08:00');
});
