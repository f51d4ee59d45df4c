/*
 * Checks that the marks of `FinishedActions` belong to one local day: within it they survive
 * saving and reading, and after midnight they are gone. `open` sets the clock to ten minutes
 * before midnight and gives a store made of a plain map, which the tests then inspect to see what
 * was written.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { installPhone } from '../../../platform/phone';
import { FinishedActions } from './FinishedActions';

const KEY = 'marked_finished_actions_j1';

/** Somebody opens the map late in the evening; `stored` is what the phone has kept. */
async function open(stored?: unknown) {
  installPhone(createMemoryPhone({ homeServer: '' }).phone);
  // A time without a zone is read as local time, so midnight falls in the same place wherever the
  // tests run.
  vi.useFakeTimers({ now: new Date('2026-03-07T23:50') });
  onTestFinished(() => void vi.useRealTimers());
  const kept = new Map([[KEY, stored]]);
  const kvStore = {
    getItem: async (key: string) => kept.get(key),
    setItem: async (key: string, value: unknown) => void kept.set(key, value),
  };
  const finished = new FinishedActions(kvStore as never, 'j1');
  // Saving before reading must leave the store alone, or opening the page and leaving it quickly
  // would wipe the day's marks.
  await finished.save();
  expect(kept.get(KEY)).toBe(stored);
  await finished.read();
  return { finished, kept };
}

test('what was collected today is there again, and counts once', async () => {
  // The entry that is no string is dropped on reading, and marking `a` again below adds no second
  // one.
  const { finished, kept } = await open({ date: '2026-03-07', ids: ['a', {}], allFinished: true });
  expect(finished.journeyFinished).toBe(true);
  finished.markFinishedAction('b');
  finished.markFinishedAction('a');
  await finished.save();
  expect(kept.get(KEY)).toEqual({ date: '2026-03-07', ids: ['a', 'b'], allFinished: true });
});

test.each([[{ date: '2026-03-06', ids: ['a'], allFinished: true }], [{ date: 7, ids: 'a' }], ['a'], [undefined]])(
  'nothing is collected yet after %j',
  async (stored) => {
    const { finished } = await open(stored);
    // A record of yesterday, wrong types, a bare string and nothing at all end alike: empty, but
    // with `storageInit` true, for which the home waits.
    expect(finished).toMatchObject({ markedFinishedActions: [], journeyFinished: false, storageInit: true });
  },
);

test('what was collected before midnight does not count after it', async () => {
  const { finished, kept } = await open();
  finished.markFinishedAction('a');
  finished.markFinishedJourney(true);
  // Eleven minutes pass without a new read, so the same object has to notice the change of day.
  vi.setSystemTime(new Date('2026-03-08T00:01'));
  expect(finished).toMatchObject({ markedFinishedActions: [], journeyFinished: false });
  finished.markFinishedAction('b');
  await finished.save();
  // The first mark of the new day replaces the old record whole, `allFinished` included.
  expect(kept.get(KEY)).toEqual({ date: '2026-03-08', ids: ['b'], allFinished: false });
});
