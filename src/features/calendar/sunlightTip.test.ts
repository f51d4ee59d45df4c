import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { sunlightTip } from './sunlightTip';

const sky = (weather: string, grade: number) => [
  { id: 'uv', grade, daily: [{ date: '2024-03-06', day: { weather } }] },
  { id: 'temp' },
];

test.each([
  ['10:00', sky('晴', 5), '当前阳光适宜'],
  ['10:00', sky('晴', 2.5), '当前阳光不足'],
  ['10:00', sky('晴', 8), '当前紫外线过强'],
  ['10:00', sky('多云', 5), '当前阳光不足'],
  ['18:59', sky('晴', 5), '当前阳光适宜'],
  ['19:00', sky('晴', 5), '当前阳光不足'],
  ['10:00', undefined, '获取失败'],
  ['10:00', [{ id: 'uv', grade: 5 }], '获取失败'],
])('at %s, %j means: %s', (time, weather, tip) => {
  expect(sunlightTip(weather, dayjs(`2024-03-06T${time}`))).toContain(tip);
});

test('a damaged forecast says nothing', () => {
  expect(sunlightTip([{ id: 'uv', daily: [] }], dayjs('2024-03-06T10:00'))).toBe('');
  expect(sunlightTip('晴')).toBe('');
});
