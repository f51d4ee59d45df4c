/*
 * Checks how `TaskManager` keeps its list in the phone's key-value storage: the limit of ten,
 * damaged text, and writes that fail or meet a load. A new memory phone is installed before each
 * test, so nothing stored carries over. Tasks are compared by their serial numbers.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { createMemoryPhone } from '../platform/memory/memoryPhone';
import { installPhone } from '../platform/phone';
import { TaskManager } from './TaskManager';
import { ToiletTestTask } from './toilet_test/ToiletTestTask';

/**
 * Has to equal the key in `TaskManager.ts`, which does not export it.
 */
const KEY = 'testing_tasks';

let memory = createMemoryPhone();
beforeEach(() => installPhone((memory = createMemoryPhone()).phone));

const createManager = () => new TaskManager({ testing_toilet: { clazz: ToiletTestTask } });
const record = (sn: string) => ({ type: 'testing_toilet' as const, created: 5, sn, ip: '10.0.0.7' });
const numbersOf = (tasks: readonly ToiletTestTask[]) => tasks.map(({ serialNumber }) => serialNumber);
/**
 * A missing key counts as an empty list, so polling can begin before the first write.
 */
const stored = () => JSON.parse(memory.values.get(KEY) ?? '[]').map(({ sn }: { sn: string }) => sn);

test('ten tasks stay, the newest first, also for the next start', async () => {
  const manager = createManager();
  await manager.load();
  // Eleven tasks against a limit of ten, so number 1 drops out. `addTask` does not wait for its
  // write, which is why the stored list is polled.
  for (let number = 1; number <= 11; number++) manager.addTask(new ToiletTestTask(record(String(number)), manager.context));
  const newest = ['11', '10', '9', '8', '7', '6', '5', '4', '3', '2'];
  await vi.waitFor(() => expect(stored()).toEqual(newest));
  const next = createManager();
  await next.load();
  expect(numbersOf(next.tasks)).toEqual(newest);
});

test.each([
  ['no JSON', '[{"type":', []],
  ['no list', '{"type":"testing_toilet"}', []],
  [
    'single bad records',
    JSON.stringify([null, { type: 'x' }, { type: 'testing_toilet' }, record('A'), { ...record('B'), ip: 7 }]),
    ['A'],
  ],
])('a stored text with %s costs only what is bad in it', async (_, text, left) => {
  memory.values.set(KEY, text);
  const manager = createManager();
  await manager.load();
  expect(numbersOf(manager.tasks)).toEqual(left);
  manager.addTask(new ToiletTestTask(record('new'), manager.context));
  await vi.waitFor(() => expect(stored()).toEqual(['new', ...left]));
});

test('a task that is faster than the storage loses nothing, and a write that fails no later one', async () => {
  memory.values.set(KEY, JSON.stringify([record('old')]));
  // The first write is rejected, and later ones go through to the memory phone.
  const write = vi.spyOn(memory.phone.keyValueStorage, 'set').mockRejectedValueOnce(new Error('full'));
  installPhone(memory.phone);
  const manager = createManager();
  // Not awaited, so that the new task arrives while the load is still reading. The load then has
  // to put the stored task behind it.
  const loading = manager.load();
  manager.addTask(new ToiletTestTask(record('new'), manager.context));
  await loading;
  await manager.context.save();
  // One write comes from `addTask`, which fails, and one from the explicit `save`.
  expect(write).toHaveBeenCalledTimes(2);
  expect(stored()).toEqual(['new', 'old']);
});
