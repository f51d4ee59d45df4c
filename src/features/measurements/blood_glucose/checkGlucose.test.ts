import { expect, test } from 'vitest';

import { canBeSaved, checkGlucose } from './checkGlucose';

test.each([
  ['5.6', '', true],
  ['40', '', true],
  ['0', '', true],
  ['40.1', '高于合理范围', false],
  ['', '', false],
])('"%s" has the hint "%s"', (text, hint, isValid) => {
  const field = checkGlucose(text);
  expect(field).toEqual({ text, hint });
  expect(canBeSaved(field)).toBe(isValid);
});
