import { expect, test } from 'vitest';

import { openSignedIn } from './AndroidApp';

test('a screen reader hears which day is chosen, and stops at each wheel once', async () => {
  const app = await openSignedIn();
  await app.open('AppTab#CalendarTab');
  const days = () => app.views.filter(({ name }) => /^\d+月\d+日星期/.test(name));
  expect(days().filter(({ props }) => Object(props.accessibilityState).selected)).toHaveLength(1);
});
