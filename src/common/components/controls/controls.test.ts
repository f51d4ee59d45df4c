/*
 * Checks the wording of time ranges, and how mobile numbers are grouped and edited. The cases
 * stand in tables and run through the plain functions, without drawing a component.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { editMobile, formatMobile } from './mobileNumber';
import { rangeLabel } from './rangeLabel';

// The end is exclusive, so a range up to 8 March reads up to the 7th. The second day starts with
// the first part that differs: a new year repeats all three, a new month leaves out the year.
test.each([
  { from: '2024-03-01', to: '2024-03-08', label: '2024年3月1日至7日' },
  { from: '2024-02-26', to: '2024-03-04', label: '2024年2月26日至3月3日' },
  { from: '2023-12-28', to: '2024-01-04', label: '2023年12月28日至2024年1月3日' },
  { from: '2024-03-05', to: '2024-04-06', label: '2024年3月5日至4月5日' },
  { from: '2024-03-01', to: '2024-03-02', label: '2024年3月1日' },
  { from: '2024-03-01', label: '2024年3月1日' },
  { label: '' },
])('the range from $from to $to is called "$label"', ({ from, to, label }) => {
  // Local midnight, as rangeLabel formats in local time too. A missing day stays undefined.
  const seconds = (day?: string) => (day ? dayjs(day).unix() : undefined);
  expect(rangeLabel([seconds(from), seconds(to)])).toBe(label);
});

test('a mobile number shows in groups as it is typed', () => {
  expect(['', '138', '1380', '138-0013-8000'].map(formatMobile)).toEqual(['', '138', '138 0', '138 0013 8000']);
});

// The caret stands at "|".
test.each([
  { what: 'the same digit once more at the end', from: '138 0|', typed: '138 00', to: '138 00|' },
  { what: 'a digit erased in the middle', from: '139| 0013 8000', typed: '13 0013 8000', to: '13|0 0138 000' },
  { what: 'a digit put into the middle', from: '13|0 0138 000', typed: '1380 0138 000', to: '138 |0013 8000' },
  { what: 'a blank erased, and so the digit before it', from: '138 |0013 8000', typed: '1380013 8000', to: '13|0 0138 000' },
  { what: 'a digit too many', from: '138| 0013 8000', typed: '1382 0013 8000', to: '138 |0013 8000' },
  {
    what: 'the same number once more, filled in by the phone',
    from: '138 0013 8000|',
    typed: '13800138000',
    to: '138 0013 8000|',
  },
  { what: 'a number with the country code', from: '|', typed: '+86 138-0013-8000', to: '138 0013 8000|' },
])('$what', ({ from, typed, to }) => {
  // The mark's index is the caret's place before the edit. With the blank erased from "138 |0013
  // 8000", eight digits stay behind the caret and the 8 before it goes, which leaves "13|0 0138
  // 000".
  const { digits, caret } = editMobile(from.replace('|', ''), from.indexOf('|'), typed);
  const text = formatMobile(digits);
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(to);
});
