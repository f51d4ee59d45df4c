import { expect, test } from 'vitest';

import { canBeSaved, checkGlucose } from './checkGlucose';

test.each([
  ['5.6', '5.6', '', true],
  ['40', '40', '', true],
  ['0', '0', '', true],
  ['40.1', '40.1', '高于合理范围', false],
  ['5.6.', '5.6', '', true],
  ['5.6.7', '5.6', '', true],
  ['1..2', '1.', '', true],
  ['约6', '6', '', true],
  ['.', '.', '', false],
  ['高', '', '', false],
])('%s is kept as "%s", with the hint "%s"', (typed, text, hint, isValid) => {
  const field = checkGlucose(typed);
  expect(field).toEqual({ text, hint });
  expect(canBeSaved(field)).toBe(isValid);
});
