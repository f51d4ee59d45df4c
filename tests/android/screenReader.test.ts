import { expect, test } from 'vitest';

import { openSignedIn } from './AndroidApp';

test('a screen reader hears which day is chosen, and stops once at each wheel', async () => {
  const app = await openSignedIn();
  await app.press('日历');
  await app.find('下一周');
  const days = app.views.filter(({ name }) => /^\d+月\d+日星期/.test(name));
  expect(days.filter(({ props }) => Object(props.accessibilityState).selected)).toHaveLength(1);

  await app.open('AddRecord', { id: 'drinking' });
  await app.press('饮用时间');
  const wheels = app.views.filter(({ props }) => props.accessibilityRole === 'adjustable');
  expect(wheels.length).toBeGreaterThan(0);
  const stops = wheels.flatMap(({ shown }) => shown.filter(({ props }) => props.accessible || props.focusable));
  expect(stops).toEqual(wheels);
});
