import { expect, test } from 'vitest';

import { dangerPaddings, isNotched } from './notch';

test('only iOS screens of certain sizes have a notch, whichever way they are held', () => {
  const notched = (width: number, height: number) => isNotched('ios', { width, height });
  expect([notched(375, 812), notched(812, 375), notched(414, 896), notched(896, 414), notched(390, 844)]).not.toContain(false);
  expect([notched(375, 667), notched(414, 812), notched(844, 390)]).not.toContain(true);
  expect(isNotched('android', { width: 375, height: 812 })).toBe(false);
});

test('a list keeps clear of the strips that it reaches into', () => {
  expect(dangerPaddings({ y: 20, height: 792 }, 812)).toEqual({ top: 24, bottom: 34 });
  expect(dangerPaddings({ y: 88, height: 700 }, 812)).toEqual({ top: 0, bottom: 10 });
  expect(dangerPaddings({ y: 44, height: 300 }, 812)).toEqual({ top: 0, bottom: 0 });
});
