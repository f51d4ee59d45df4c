/*
 * Runs changeUntilReported on a fake clock with a stubbed reload, and checks how often it reads,
 * how long it waits and with which message it fails.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { changeUntilReported } from './changeUntilReported';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Asks a toilet that reports the change with the given reading of the list, and tells how it ended. */
async function ask(reportedWith: number, command = async () => {}) {
  const reload = vi.fn(async () => {});
  const change = changeUntilReported({ reload }, command, () => reload.mock.calls.length >= reportedWith);
  // Both handlers are attached before the clock moves, so a rejection is already handled when it
  // comes.
  const outcome = change.then(
    () => 'done',
    (error: Error) => error.message,
  );
  const startedAt = Date.now();
  await vi.runAllTimersAsync();
  return { outcome: await outcome, reads: reload.mock.calls.length, millis: Date.now() - startedAt };
}

test('a change has succeeded once the toilet reports it, and failed after seven readings without it', async () => {
  expect(await ask(3)).toEqual({ outcome: 'done', reads: 3, millis: 6000 });
  // The eighth reading is never reached: seven waits of 2000 ms make 14,000 ms, and then it gives
  // up.
  expect(await ask(8)).toEqual({ outcome: '操作失败', reads: 7, millis: 14_000 });
  const refused = () => Promise.reject(new Error('500'));
  expect(await ask(1, refused)).toMatchObject({ outcome: '操作失败，请检查网络', reads: 0 });
});
