/*
 * Checks that byMonth keeps records of one month together, keeps the order given, and writes the
 * year only for months outside the current one.
 */
import { expect, test } from 'vitest';

import { byMonth } from './byMonth';

test('months of other years tell their year', () => {
  const records = ['2026-01-20T12:00', '2026-01-02T12:00', '2025-12-31T12:00', '2024-12-31T12:00'].map((day) => ({
    at: Date.parse(day),
  }));
  expect(byMonth(records, Date.parse('2026-02-10T12:00')).map(({ title, data }) => [title, data.length])).toEqual([
    ['1月', 2],
    ['2025年12月', 1],
    ['2024年12月', 1],
  ]);
});
