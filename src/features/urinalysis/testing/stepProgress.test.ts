import { expect, test } from 'vitest';

import { stepProgress } from './stepProgress';

const inSeconds = (seconds: number) => Date.now() / 1000 + seconds;

test.each([
  ['half of the time is over', -10, 10, 0.5, 0.95],
  ['the end has passed', -10, -1, 0.95, 0.95],
  ['it ends as it begins', 5, 5, 0.95, 0.95],
  ['it is to begin only now, by a clock that runs ahead', 2, 10, 0, 0.95],
  ['nobody knows the end', 0, undefined, 0, 0],
])('the ring of a step has a sound place when %s', (_, begin, end, from, to) => {
  const progress = stepProgress({ time: inSeconds(begin), est_end_time: end === undefined ? end : inSeconds(end) });
  expect(progress).toMatchObject({ from: expect.closeTo(from, 2), to });
  expect(progress.millis).toBeGreaterThanOrEqual(0);
});
