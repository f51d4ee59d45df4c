/*
 * Drives SpectrumChoice with fake timers and a plain observable in place of the greeting, so the
 * delay of its reaction can be stepped through. The store rejects each write, which shows that the
 * choice does not depend on it.
 */
import { observable, runInAction } from 'mobx';
import { afterEach, expect, test, vi } from 'vitest';

import type { Session } from '../../ground/session';
import { SpectrumChoice } from './SpectrumChoice';

afterEach(() => void vi.useRealTimers());

const kvStore = { setItem: () => Promise.reject(new Error('The phone is full')) } as unknown as Session['kvStore'];

test('what the greeting asks for is shown a moment later, each time, until the spectrum closes', () => {
  vi.useFakeTimers();
  const greeting = observable({ typeIndex: 0, typeIndexCount: 0 });
  const ask = (typeIndex: number) =>
    runInAction(() => Object.assign(greeting, { typeIndex, typeIndexCount: greeting.typeIndexCount + 1 }));
  const choice = new SpectrumChoice(true, kvStore);
  // The count is still 0 when following starts, so the immediate first run leaves this 4 alone.
  choice.select(4);
  const close = choice.follow(greeting);
  expect(choice.typeIndex).toBe(4);

  ask(5);
  expect(choice.typeIndex).toBe(4);
  vi.advanceTimersByTime(200);
  expect(choice.typeIndex).toBe(5);
  choice.select(2);
  // Asks for 5 again: the count alone changes, from 1 to 2, and that is enough.
  ask(5);
  vi.advanceTimersByTime(200);
  expect(choice.typeIndex).toBe(5);

  // Closed before the delay is over, so the 2 never arrives.
  ask(2);
  close();
  vi.advanceTimersByTime(200);
  expect(choice.typeIndex).toBe(5);
});

test('rings and lists take turns, also when the phone cannot remember it', () => {
  const choice = new SpectrumChoice(true, kvStore);
  choice.switchMode();
  expect(choice.showRing).toBe(false);
  choice.switchMode();
  expect(choice.showRing).toBe(true);
});
