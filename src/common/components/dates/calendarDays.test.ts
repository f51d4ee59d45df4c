import { expect, test, vi } from 'vitest';

import { choicesNear, dayOf, timeOf, yearsBeforeToday } from './calendarDays';

const earliest = { year: 1906, month: 12, day: 25 };
const latest = { year: 2026, month: 3, day: 9 };

test('only days between the two limits can be chosen', () => {
  const last = choicesNear({ year: 2026, month: 12, day: 31 }, earliest, latest);
  expect(last).toMatchObject({ nearest: latest, months: [1, 2, 3] });
  expect(last.days.at(-1)).toBe(9);
  const first = choicesNear({ year: 1800, month: 1, day: 1 }, earliest, latest);
  expect(first).toMatchObject({ nearest: earliest, months: [12], days: [25, 26, 27, 28, 29, 30, 31] });
});

test('the 31st becomes the last day of a shorter month', () => {
  const nearest = (year: number, month: number) => choicesNear({ year, month, day: 31 }, earliest, latest).nearest.day;
  expect([nearest(2000, 2), nearest(2001, 2), nearest(2001, 4), nearest(2001, 5)]).toEqual([29, 28, 30, 31]);
});

test("today is the person's own day", () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2026, 2, 8, 20) });
  const days = ['Asia/Shanghai', 'America/Los_Angeles'].map((zone) => {
    vi.stubEnv('TZ', zone);
    return yearsBeforeToday(0).toISOString().slice(0, 10);
  });
  vi.unstubAllEnvs();
  vi.useRealTimers();
  expect(days).toEqual(['2026-03-09', '2026-03-08']);
  expect(timeOf(dayOf(new Date('1990-05-01')))).toEqual(new Date('1990-05-01'));
});
