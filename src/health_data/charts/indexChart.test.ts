/*
 * Checks the words and numbers around an index chart. `flagOf` makes facts of raw values and
 * flattens their flag into short strings; the other tests call their helpers directly.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { spanLabel } from '../../common/components/controls/rangeLabel';
import { LabTestTerm } from '../ontology/LabTestTerm';
import { averageOf } from './averageOf';
import { computeFlagData, flagOffset } from './flagData';

const sugar = new LabTestTerm({ id: 'sugar', scale: 'Qn', normal_range: [3.9, 6.1], unit: 'mmol/L' });
const protein = new LabTestTerm({ id: 'protein', scale: 'Ord', normal_range: ['-'], ord_values: ['-', '+-', '+', '++'] });

/**
 * `chosen` is a position in `values`. It is compared with undefined because 0 is a position, too.
 */
const flagOf = (term: LabTestTerm, values: unknown[], chosen?: number) => {
  const facts = values.map((value) => term.createFact(value));
  const { values: shown, ...rest } = computeFlagData(facts, chosen === undefined ? null : facts[chosen]);
  return { ...rest, shown: shown.map(({ text, isNormal }) => `${text} ${isNormal ? 'normal' : 'abnormal'}`) };
};

test('a flag sums up what stands at a place, until one value is chosen', () => {
  expect(flagOf(sugar, ['7.9', '5.2', '6'])).toEqual({ shown: ['5.2 normal', '7.9 abnormal'], unit: 'mmol/L' });
  // Both ends read 5.2, so the span shrinks to one value.
  expect(flagOf(sugar, ['5.2', '5.20'])).toEqual({ shown: ['5.2 normal'], unit: 'mmol/L' });
  expect(flagOf(sugar, ['7.9', '5.2'], 0)).toEqual({ shown: ['7.9 abnormal'], unit: 'mmol/L' });
  // One abnormal value decides the word, and then only the abnormal ones count: 2 of 3.
  expect(flagOf(protein, ['+', '-', '++'])).toEqual({ shown: ['阳性 abnormal'], count: 2 });
  expect(flagOf(protein, ['-', '-', '-'])).toEqual({ shown: ['阴性 normal'], count: 3 });
  expect(flagOf(protein, ['-', '+-'], 1)).toEqual({ shown: ['+- 弱阳性 abnormal'], unit: '' });
});

test('a flag stands near its point, and within the screen', () => {
  // At one pixel a second the places are 10, 100 and 320, moved by +20, -40 and -120.
  expect([10, 100, 320].map((second) => flagOffset(second * 1000, [0, 375], 375))).toEqual([30, 60, 200]);
  // Without a range the division by zero gives no finite place, so the flag stays at the edge.
  expect(flagOffset(1000, [], 375)).toBe(0);
});

// The end repeats the month or the year only where it differs from the start.
test.each([
  ['2026-03-01', '2026-03-31', '2026年3月01日至31日'],
  ['2026-03-05', '2026-04-04', '2026年3月05日至4月04日'],
  ['2025-12-28', '2026-01-03', '2025年12月28日至2026年1月03日'],
])('the period from %s to %s is called %s', (from, to, label) => {
  expect(spanLabel(dayjs(from).unix(), dayjs(to).unix(), 'DD日')).toBe(label);
});

test('an average rounds to what people read', () => {
  const values = [100, 200, 300].map((value) => ({ value }));
  // The sum of 600 is divided by 31 or 8, not by the three values.
  expect([averageOf(values, 'month'), averageOf(values, 'month', 'CALORIE'), averageOf(values, 'week')]).toEqual([19, 19.35, 75]);
  expect(averageOf([], 'week')).toBe(0);
});
