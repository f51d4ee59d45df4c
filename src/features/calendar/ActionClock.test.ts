/*
 * Tests how ActionClock counts while the app is in front, while it is away and over midnight. The
 * helper clockAt builds a clock on fake timers, with a Map as storage and an app state that the
 * test changes by hand.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';

import type { AppState } from '../../platform/appLife';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { ActionClock } from './ActionClock';
import type { CalendarActions } from './CalendarActions';
import { VisitedAction } from './VisitedAction';

afterEach(() => void vi.useRealTimers());

function clockAt(progress: number, time = '12:00') {
  vi.useFakeTimers({ now: new Date(`2026-03-07T${time}`) });
  const listeners: ((state: AppState) => void)[] = [];
  const turn = (state: AppState) => listeners.forEach((listener) => listener(state));
  const appLife = {
    state: 'active' as const,
    onStateChange: (listener: typeof turn) => (listeners.push(listener), () => {}),
    exit() {},
  };
  installPhone(createMemoryPhone({ appLife }).phone);
  // A time of leaving from an hour ago is already there, and would count if a failed write went
  // unnoticed.
  const kept = new Map<string, unknown>([['left', Date.now() - 3_600_000]]);
  const kvStore = {
    getItem: async (key: string) => kept.get(key),
    setItem: async (key: string, value: unknown) => void kept.set(key, value),
  };
  const onEnd = vi.fn();
  const calendar = { session: { kvStore }, days: [], growth: { progress: 'loaded' } } as object as CalendarActions;
  const visited = new VisitedAction(calendar, { id: '', type: 'walk', state: 'active', progress, target: 600 });
  const clock = new ActionClock({ visited, key: 'left', onEnd });
  onTestFinished(() => clock.stop());
  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
  async function beAway(seconds: number) {
    turn('inactive');
    turn('background');
    await pass(seconds);
    turn('active');
    // No time passes, but the promises of the catch-up get to settle.
    await pass(0);
  }
  return { clock, kvStore, onEnd, pass, beAway };
}

test('the time in another app counts, up to the target', async () => {
  const { clock, onEnd, pass, beAway } = clockAt(0);
  clock.start();
  await pass(40);
  await beAway(100.4);
  // 40 seconds in front and 100.4 away, rounded to 100.
  expect(clock.progress).toBe(140);
  await pass(1);
  expect(clock.progress).toBe(141);
  // From 141 only 459 seconds remain, so the rest of the 1200 is cut off.
  await beAway(1200);
  expect(clock.progress).toBe(600);
  expect(onEnd).not.toHaveBeenCalled();
  // The first tick finds the target reached, stops the clock and calls onEnd; the other four
  // seconds bring no second call.
  await pass(5);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('at rest, or when nobody knows since when, the time away does not count', async () => {
  const { clock, kvStore, pass, beAway } = clockAt(5);
  // A clock that was not started notes no departure.
  await beAway(60);
  expect(clock.progress).toBe(5);
  clock.start();
  kvStore.setItem = () => Promise.reject(new Error('full'));
  await beAway(60);
  expect(clock.progress).toBe(5);
  clock.stop();
  await pass(60);
  expect(clock.progress).toBe(5);
});

// From 100 to 600 the clock has 500 seconds to run. Begun at 22:30 it ends at 22:38:20, so nothing
// is left for the new day. Begun at 23:55 it ends at 00:03:20, which gives 200. After 360 seconds
// it is 00:01, which gives 60, and it still runs.
test.each([
  ['ran out before midnight', '22:30', 30_000, { progress: 0, isRunning: false }],
  ['ran out after midnight', '23:55', 30_000, { progress: 200, isRunning: false }],
  ['still runs', '23:55', 360, { progress: 60, isRunning: true }],
])('of a clock that %s, the new day gets its own time alone', async (_, time, away, expected) => {
  const { clock, onEnd, pass, beAway } = clockAt(100, time);
  clock.start();
  await beAway(away);
  expect(clock).toMatchObject({ ...expected, saved: 0 });
  await pass(5);
  expect(onEnd).not.toHaveBeenCalled();
});
