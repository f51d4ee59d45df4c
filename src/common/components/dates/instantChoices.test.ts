import { expect, test } from 'vitest';

import { instantsNear, wheelTimeOf } from './instantChoices';

const earliest = new Date(2026, 1, 27, 18, 30, 40);
const latest = new Date(2026, 2, 2, 9, 15, 20);
const near = (daysAgo: number, hour: number, minute: number) => instantsNear({ daysAgo, hour, minute }, earliest, latest);

test('only times between the two limits can be chosen', () => {
  expect(near(1, 23, 59)).toMatchObject({ nearest: new Date(2026, 2, 1, 23, 59), days: [3, 2, 1, 0] });
  expect([near(1, 23, 59).hours.length, near(1, 23, 59).minutes.length]).toEqual([24, 60]);

  const last = near(0, 23, 59);
  expect([last.nearest, last.hours.at(-1), last.minutes.at(-1)]).toEqual([latest, 9, 15]);
  expect(near(0, 8, 59)).toMatchObject({ nearest: new Date(2026, 2, 2, 8, 59) });

  const first = near(3, 0, 0);
  expect([first.nearest, first.hours[0], first.minutes[0]]).toEqual([earliest, 18, 30]);
  expect(near(400, 12, 0).nearest).toEqual(earliest);
});

test('a time is found again on the wheels', () => {
  const time = new Date(2026, 1, 28, 7, 5);
  expect(wheelTimeOf(time, latest)).toEqual({ daysAgo: 2, hour: 7, minute: 5 });
  expect(instantsNear(wheelTimeOf(time, latest), earliest, latest).nearest).toEqual(time);
});
