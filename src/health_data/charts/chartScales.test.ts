/*
 * Pins down exact ticks and text widths, so a change in rounding shows up here first.
 */
import { describe, expect, test } from 'vitest';

import { calculateTickValues, getByteLen, NiceScale } from './chartScales';

describe('a tidy axis', () => {
  // 0.3 and 0.30000000000000004 are too near for a step between them, so that axis starts again
  // from zero.
  test.each([
    [3.9, 6.1, [3, 4, 5, 6, 7]],
    [145, 195, [140, 150, 160, 170, 180, 190, 200]],
    [1200, 9876, [0, 2000, 4000, 6000, 8000, 10000]],
    [undefined, undefined, [0, 0.2, 0.4, 0.6, 0.8, 1]],
    [0, 0, [0, 0.2, 0.4, 0.6, 0.8, 1]],
    [5, undefined, [0, 1, 2, 3, 4, 5]],
    [-3, -3, [-3, -2, -1, 0]],
    [0.3, 0.30000000000000004, [0, 0.1, 0.2, 0.3]],
  ])('from %s to %s', (minValue, maxValue, ticks) => {
    expect(new NiceScale({ minValue, maxValue }).ticks).toEqual(ticks);
  });
});

// An end is added only when more than half a step from its neighbour: from 3 to 17 the step is 2,
// and 4 and 16 are just 1 away.
test.each([
  [0, 10, [0, 2, 4, 6, 8, 10]],
  [0, 9, [0, 2, 4, 6, 8]],
  [3, 17, [4, 6, 8, 10, 12, 14, 16]],
  [0.5, 2.3, [0.5, 1, 1.5, 2, 2.3]],
  [4, 4, [4, 4]],
  [-3, 5, [-3, 0, 2, 4]],
])('ticks between %s and %s', (min, max, ticks) => {
  expect(calculateTickValues(min, max)).toEqual(ticks);
});

test('ticks between two dates are dates', () => {
  expect(calculateTickValues(new Date(0), new Date(10), 5)).toEqual([new Date(0), new Date(5), new Date(10)]);
});

test('a Chinese character is as wide as two letters', () => {
  expect([getByteLen('abc'), getByteLen('血压计')]).toEqual([3, 6]);
});
