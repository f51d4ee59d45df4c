import { clock } from '../../../ground/clock';
import type { TestStatus } from './HealthTestRecord';

/** A step that takes longer than estimated waits here. */
const NEARLY_DONE = 0.95;

/** From where to where the share of the current step's time goes now, and in how many milliseconds. */
export function stepProgress({ time, est_end_time: end }: TestStatus) {
  if (time === undefined || end === undefined) return { from: 0, to: 0, millis: 0 };
  const now = clock.now() / 1000;
  const from = end > time ? Math.max(0, (now - time) / (end - time)) : 1;
  return from < NEARLY_DONE
    ? { from, to: NEARLY_DONE, millis: (end - now) * 1000 }
    : { from: NEARLY_DONE, to: NEARLY_DONE, millis: 0 };
}
