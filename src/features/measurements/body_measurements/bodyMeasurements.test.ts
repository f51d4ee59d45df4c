import { expect, test } from 'vitest';

import { bmiOf, entriesOf } from './bodyMeasurements';

test.each([
  ['170', '65', '22.5'],
  ['160', '50', '19.5'],
  ['200', '89', '22.3'],
  ['160', '48', '18.8'],
  ['1.65', '56', ''],
  ['0', '65', ''],
  ['170', '约65', ''],
  ['170', '.', ''],
  ['', '65', ''],
])('%s cm and %s kg give the BMI "%s"', (height, weight, bmi) => {
  expect(bmiOf(height, weight)).toBe(bmi);
  expect(entriesOf(height, weight)?.map(({ value }) => value)).toEqual(bmi ? [height, weight, bmi] : undefined);
});
