import { afterEach, expect, test, vi } from 'vitest';

import type { Session } from '../../ground/session';
import type { AppState } from '../../platform/appLife';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { ActionClock } from './ActionClock';

afterEach(() => void vi.useRealTimers());

function clockAt(progress: number, target = 600) {
  vi.useFakeTimers();
  let turn: (state: AppState) => void = () => {};
  const appLife = {
    state: 'active' as const,
    onStateChange: (listener: typeof turn) => ((turn = listener), () => {}),
    exit() {},
  };
  installPhone(createMemoryPhone({ appLife }).phone);
  const kept = new Map<string, unknown>([['left', Date.now() - 3_600_000]]);
  const kvStore = {
    getItem: async (key: string) => kept.get(key),
    setItem: async (key: string, value: unknown) => void kept.set(key, value),
  };
  const onEnd = vi.fn();
  const clock = new ActionClock({ session: { kvStore } as object as Session, key: 'left', progress, target, onEnd });
  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
  async function beAway(seconds: number) {
    turn('inactive');
    turn('background');
    await pass(seconds);
    turn('active');
    await pass(0);
  }
  return { clock, kvStore, onEnd, pass, beAway };
}

test('the time in another app counts, up to the target', async () => {
  const { clock, onEnd, pass, beAway } = clockAt(0);
  clock.start();
  await pass(40);
  await beAway(100.4);
  expect(clock.progress).toBe(140);
  await pass(1);
  expect(clock.progress).toBe(141);
  await beAway(1200);
  expect(clock.progress).toBe(600);
  expect(onEnd).not.toHaveBeenCalled();
  await pass(5);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('at rest, or when nobody knows since when, the time away does not count', async () => {
  const { clock, kvStore, pass, beAway } = clockAt(5);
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
