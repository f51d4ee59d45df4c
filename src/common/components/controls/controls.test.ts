import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { digitsOf, formatMobile } from './mobileNumber';
import { rangeLabel } from './rangeLabel';

test.each([
  { from: '2024-03-01', to: '2024-03-08', label: '2024年3月1日至7日' },
  { from: '2024-02-26', to: '2024-03-04', label: '2024年2月26日至3月3日' },
  { from: '2023-12-28', to: '2024-01-04', label: '2023年12月28日至2024年1月3日' },
  { from: '2024-03-05', to: '2024-04-06', label: '2024年3月5日至4月5日' },
  { from: '2024-03-01', to: '2024-03-02', label: '2024年3月1日' },
  { from: '2024-03-01', label: '2024年3月1日' },
  { label: '' },
])('the range from $from to $to is called "$label"', ({ from, to, label }) => {
  const seconds = (day?: string) => (day ? dayjs(day).unix() : undefined);
  expect(rangeLabel([seconds(from), seconds(to)])).toBe(label);
});

test('a mobile number shows in groups as it is typed, and its digits come back', () => {
  const typed = ['', '138', '1380', '138-0013-8000'];
  expect(typed.map(formatMobile)).toEqual(['', '138', '138 0', '138 0013 8000']);
  expect(digitsOf('138 0013 8000')).toBe('13800138000');
});
