/*
 * Checks when a month's title carries its year, for both ways of grouping records.
 */
import { expect, test } from 'vitest';

import { byMonth, byRecentMonth } from './byMonth';

const today = '2026-02-10';
/**
 * Without an offset this is noon in local time, so no day slips into another month.
 */
const recordsOf = (...days: string[]) => days.map((day) => ({ at: Date.parse(`${day}T12:00`) }));

test('months of other years tell their year', () => {
  const records = recordsOf('2026-01-20', '2026-01-02', '2025-12-31', '2024-12-31');
  expect(byMonth(records, today).map(({ title, data }) => [title, data.length])).toEqual([
    ['1月', 2],
    ['2025年12月', 1],
    ['2024年12月', 1],
  ]);
});

test('a value of last year does not pass for one of this month', () => {
  const records = recordsOf('2026-02-02', '2025-02-28', '2025-02-01');
  // Eleven months before February 2026 is March 2025. Its 1st is the limit, so February 2025 gets
  // its year and 2 March does not.
  expect(byRecentMonth(records, today).map(({ title }) => title)).toEqual(['2月', '2025年2月']);
  expect(byRecentMonth(recordsOf('2025-12-31', '2025-03-02'), today).map(({ title }) => title)).toEqual(['12月', '3月']);
});
