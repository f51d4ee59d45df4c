/*
 * Checks when `SessionEventGenerator` ends a session, by moving a faked date across its timeout of
 * 20 seconds.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { clock } from '../../ground/clock';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { SessionEventGenerator } from './generators';

beforeEach(() => {
  installPhone(createMemoryPhone().phone);
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
});

const types = (events: { type: string }[]) => events.map(({ type }) => type);
const letPass = (seconds: number) => vi.setSystemTime(Date.now() + 1000 * seconds);

test('a session ends when the app was away for long, and not because the clock is set', () => {
  const sessions = new SessionEventGenerator();
  expect(types(sessions.recoverFromState({}))).toEqual(['session_begin']);
  // Sets the clock an hour ahead. The time away comes from a stopwatch, so the session goes on.
  clock.learn(new Date(Date.now() + 3_600_000).toUTCString(), 0);
  expect(types(sessions.onTimeTicks())).toEqual([]);
  letPass(19);
  expect(types(sessions.onTimeTicks(false))).toEqual([]);
  // 19 + 1 = 20 seconds reach the timeout exactly, which is enough.
  letPass(1);
  expect(types(sessions.onTimeTicks(false))).toEqual(['session_end']);
});

// After 19 seconds the kept session goes on without an event. At 20 it ends and a new one begins
// in the same call.
test.each([
  [19, []],
  [20, ['session_end', 'session_begin']],
])('a restart after %i seconds', (seconds, events) => {
  const last = new SessionEventGenerator();
  // Begins the session that `stateToPersist` hands to the next run.
  last.onTimeTicks();
  letPass(seconds);
  expect(types(new SessionEventGenerator().recoverFromState(last.stateToPersist()))).toEqual(events);
});
