import { expect, test } from 'vitest';

import { checkValue } from './checkValue';

test.each([
  ['BP_Sys', '29', '29', '低于合理范围'],
  ['BP_Sys', '30', '30', ''],
  ['BP_Dias', '300', '300', ''],
  ['BP_Dias', '310', '310', '高于合理范围'],
  ['HeartRate', '250', '250', ''],
  ['HeartRate', '251', '251', '高于合理范围'],
  ['HeartRate', '0', '0', '低于合理范围'],
  ['HeartRate', '1a2', '12', '低于合理范围'],
  ['HeartRate', '约', '', ''],
])('%s takes %s as "%s", and says "%s"', (termId, typed, text, hint) => {
  expect(checkValue(termId, typed)).toEqual({ text, hint });
});
