import { expect, test } from 'vitest';

import { keptOf, numberIn } from './typedNumber';

const typeKeys = (keys: string, decimals: number) => [...keys].reduce((text, key) => keptOf(text + key, decimals), '');

test.each([
  ['70.5', '70', '70.5'],
  ['70,5', '70', '70.5'],
  ['70，5', '70', '70.5'],
  ['70。5', '70', '70.5'],
  ['70．5', '70', '70.5'],
  ['.5', '', '0.5'],
  ['１２０', '120', '120'],
  ['16.0', '16', '16.0'],
  ['1.234', '1', '1.23'],
  ['05', '5', '5'],
  ['1a2', '12', '12'],
  ['1..2', '1', '1.2'],
  ['.', '', ''],
  ['约', '', ''],
])('%s is the whole number "%s", and "%s" with two decimals', (typed, whole, decimal) => {
  expect(numberIn(typeKeys(typed, 0))).toBe(whole);
  expect(numberIn(keptOf(typed, 0))).toBe(whole);
  expect(numberIn(typeKeys(typed, 2))).toBe(decimal);
});

test('a text that is no number is saved as it was typed, and a number without the spaces around it', () => {
  expect(numberIn(' 70，5 ')).toBe('70.5');
  for (const text of ['5-10', '120/80', '约6', '5.6.7', '']) expect(numberIn(text)).toBe(text);
});
