/*
 * Holds the order of the lists, the text and unit a value reads as, and the place of the chosen
 * entry in the bar. Items are built from grades alone, and an order is compared as one string of
 * ids.
 */
import { expect, test } from 'vitest';

import { readSpectrumItem } from '../spectrumData';
import { byGravity, readingOf, surroundingsByGravity } from './listing';
import { placesInBar } from './placesInBar';

const grades = (...grades: (number | undefined)[]) => grades.map((grade, index) => ({ id: String(index), grade }));
const ids = (items: { id: string }[]) => items.map(({ id }) => id).join('');

test('the worst stands first, of equals what is followed, and what has no grade at the end', () => {
  // The ids are the positions 0 to 4. Of 0, 2 and 4 with grade 2, the followed 2 goes first; the
  // surroundings keep 0, 2, 4. Afterwards the given list must still be in its old order.
  const items = grades(2, 1, 2, undefined, 2);
  expect(ids(byGravity(items, ['2']))).toBe('24013');
  expect(ids(surroundingsByGravity(items))).toBe('02413');
  expect([byGravity(undefined, []), ids(items)]).toEqual([[], '01234']);
});

test.each([
  { item: { value: '++' }, text: '++', unit: '阳性', isNumber: false },
  { item: { value: '+-', unit: 'x' }, text: '+-', unit: '弱阳性', isNumber: false },
  { item: { value: '-' }, text: '-', unit: '阴性', isNumber: false },
  { item: { value: 5.6, unit: 'mmol/L' }, text: '5.6', unit: 'mmol/L', isNumber: true },
  { item: { value: 3.23456789 }, text: '3.235', isNumber: true },
  { item: { value: 0, state: '低风险' }, category: 'risks', text: '0', isNumber: true },
  { item: { value: 3, state: '低风险' }, category: 'risks', text: '低风险', isNumber: false },
  { item: { value: '' }, text: '', isNumber: false },
])('a row reads $text $unit for $item', ({ item, category = 'facts', ...reading }) => {
  // A row without a category is read as facts, and one without a unit expects none.
  expect(readingOf(readSpectrumItem({ id: '1', ...item })!, category)).toEqual({ unit: undefined, ...reading });
});

test('the block of the bar follows the chosen entry', () => {
  // With entry 1 chosen at 311, the gap is (311 - 8 - 128 - 36 - 32) / 3 = 35.67, so the block
  // starts at 20 + 32 + 35.67 = 87.67.
  const blocks = (width: number) => [0, 1, 2, 3].map((chosen) => Number(placesInBar(4, chosen, width)[chosen]!.toFixed(2)));
  expect(blocks(311)).toEqual([4, 87.67, 155.33, 239]);
  expect(blocks(296)).toEqual([4, 82.67, 145.33, 224]);
});
