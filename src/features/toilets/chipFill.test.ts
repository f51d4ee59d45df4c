/*
 * Checks the state and the drawn length of chip boxes, with the limits between states.
 */
import { expect, test } from 'vitest';

import { fillLength, fillRatio, fillState } from './chipFill';

test.each([
  [undefined, 'empty', 4],
  [{ left_count: 20, max_count: 30, expired: true }, 'expired', 40],
  [{ left_count: 0, max_count: 30, expired: true }, 'expired', 6],
  [{ left_count: 5 }, 'usedUp', 6],
  [{ left_count: 1, max_count: 200 }, 'low', 12],
  [{ left_count: 3, max_count: 30 }, 'low', 12],
  [{ left_count: 4, max_count: 30 }, 'normal', 12],
  [{ left_count: 40, max_count: 30 }, 'normal', 60],
])('the chips %j are %s, and fill %i of 60', (chip, state, length) => {
  expect(fillState(chip)).toBe(state);
  // 3 of 30 is still low and fills floor(60 / 5) = 12; 4 of 30 is normal, but is lifted to 0.2 ×
  // 60 = 12.
  if (chip) expect(fillLength(fillRatio(chip), 60)).toBe(length);
});
