import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { AsyncLock, Latch, RepeatingTask, sleep } from '.';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a latch keeps its first value', async () => {
  const latch = new Latch<number>();
  expect(latch.isFree()).toBe(false);
  latch.free(1);
  latch.free(2);
  expect(await latch.waitForFree()).toBe(1);
  expect(latch.isFree()).toBe(true);
});

describe('RepeatingTask', () => {
  test('runs at once, then at its rhythm, never twice at a time, and survives a failure', async () => {
    const work = vi.fn(async () => {
      await sleep(4000);
      throw new Error('once more');
    });
    const task = new RepeatingTask(work, { repeatMillis: 3000 });
    task.start();
    task.start();
    expect(work).toHaveBeenCalledTimes(1);
    await vi.advanceTimersByTimeAsync(4900);
    expect(work).toHaveBeenCalledTimes(1);
    await vi.advanceTimersByTimeAsync(200);
    expect(work).toHaveBeenCalledTimes(2);
    task.stop();
  });

  test('rests while paused, and is over once stopped', async () => {
    const work = vi.fn(async () => {});
    const task = new RepeatingTask(work);
    task.start();
    task.pause();
    await vi.advanceTimersByTimeAsync(30_000);
    expect(work).toHaveBeenCalledTimes(1);
    task.resume();
    await vi.advanceTimersByTimeAsync(1000);
    expect(work).toHaveBeenCalledTimes(2);
    task.stop();
    task.start();
    await vi.advanceTimersByTimeAsync(30_000);
    expect(work).toHaveBeenCalledTimes(2);
  });
});

describe('AsyncLock', () => {
  test('works run one after another, also when one fails', async () => {
    const lock = new AsyncLock();
    const steps: string[] = [];
    const work =
      (name: string, fails = false) =>
      async () => {
        steps.push(`${name} begins`);
        await sleep(100);
        steps.push(`${name} ends`);
        if (fails) throw new Error(name);
        return name;
      };
    const first = lock.executeWithLock(work('first', true)).catch((error: Error) => error.message);
    const second = lock.executeWithLock(work('second'));
    await vi.runAllTimersAsync();
    expect(await Promise.all([first, second])).toEqual(['first', 'second']);
    expect(steps).toEqual(['first begins', 'first ends', 'second begins', 'second ends']);
  });

  test('a work that hangs holds up the others until its lock expires', async () => {
    const lock = new AsyncLock();
    void lock.executeWithLock(() => new Promise(() => {}), {}, { lockExpire: 30_000 });
    const next = vi.fn(async () => {});
    void lock.executeWithLock(next);
    await vi.advanceTimersByTimeAsync(29_000);
    expect(next).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
    expect(next).toHaveBeenCalled();
  });
});
