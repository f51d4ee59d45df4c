import { expect, test } from 'vitest';

import type { Session } from '../../ground/session';
import { DaysWindow } from './DaysWindow';

const march = Array.from({ length: 31 }, (_, index) => `2026-03-${String(index + 1).padStart(2, '0')}`);

test.each([
  ['with', 29],
  ['without', 28],
])('no day gets lost when the server answers %s the last one that was asked for', async (how, count) => {
  const fetch = async (first: string, last: string) =>
    march
      .filter((date) => first <= date && (date < last || (date === last && how === 'with')))
      .map((date) => ({ date, actions: [], status: 'empty' as const, asOf: date }));
  const window = new DaysWindow(fetch, {} as Session);
  for (const [first, last] of [
    ['15', '22'],
    ['08', '22'],
    ['01', '29'],
  ]) {
    window.include(`2026-03-${first}`, `2026-03-${last}`);
    await expect.poll(() => window.growth.progress).toBe('loaded');
  }
  expect(window.days.map(({ date }) => date)).toEqual(march.slice(0, count));
});
