import { expect, test } from 'vitest';

import { checkValue } from './checkValue';

test.each([
  ['BP_Sys', '29', '低于合理范围'],
  ['BP_Sys', '30', ''],
  ['BP_Dias', '300', ''],
  ['BP_Dias', '310', '高于合理范围'],
  ['HeartRate', '250', ''],
  ['HeartRate', '251', '高于合理范围'],
  ['HeartRate', '0', '低于合理范围'],
  ['HeartRate', '', ''],
])('of a %s of "%s" it says "%s"', (termId, text, hint) => {
  expect(checkValue(termId, text)).toEqual({ text, hint });
});
