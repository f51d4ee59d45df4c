import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { Session } from '../../../ground/session';
import { HealthTestManager } from './HealthTestManager';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const urinalysis = (fields = {}) => ({
  id: 'u',
  test_type: 'urinalysis',
  status: { time: 1, status: 'START' },
  end: false,
  ...fields,
});

/** A store whose server answers these, one after the other, and then nothing new. */
function follow(...answers: (object[] | Error | undefined)[]) {
  const request = vi.fn(async () => {
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const manager = new HealthTestManager({ uid: 'me', requestHealthCenterApi: request } as unknown as Session);
  void manager.start();
  return { manager, request, ids: () => manager.tests.map(({ id }) => id) };
}

test('a test keeps its record, which changes only when the test has moved on', async () => {
  const moved = urinalysis({ status: { time: 2, status: 'SAMPLING' }, end: true });
  const { manager } = follow([urinalysis()], [urinalysis({ end: true })], new Error('no line'), undefined, [moved]);
  await vi.advanceTimersByTimeAsync(0);
  const [record] = manager.tests;
  const before = record!.statusObj;
  await vi.advanceTimersByTimeAsync(9000);
  expect(manager.tests).toEqual([record]);
  expect(record).toMatchObject({ statusObj: before, end: false });
  await vi.advanceTimersByTimeAsync(3000);
  expect(manager.tests[0]).toBe(record);
  expect(record).toMatchObject({ status: 'SAMPLING', end: true });
});

test('it asks every 3 s while anything is tested or started, else every 10 s, and never twice at a time', async () => {
  const { manager, request } = follow([]);
  void manager.start();
  await vi.advanceTimersByTimeAsync(9900);
  expect(request).toHaveBeenCalledTimes(1);
  manager.initTest(urinalysis());
  await vi.advanceTimersByTimeAsync(3200);
  expect(request).toHaveBeenCalledTimes(3);
  manager.stop();
  await vi.advanceTimersByTimeAsync(20_000);
  expect(request).toHaveBeenCalledTimes(3);
});

test('what is being started stands last at once, until it is taken away', async () => {
  const { manager, ids } = follow([urinalysis(), { id: {} }, { id: 'bare' }, 'x' as never]);
  manager.initTest(urinalysis({ id: 'new' }));
  expect(ids()).toEqual(['new']);
  await vi.advanceTimersByTimeAsync(0);
  expect(ids()).toEqual(['u', 'bare', 'new']);
  manager.removeInitTest('never there');
  manager.removeInitTest('new');
  expect(ids()).toEqual(['u', 'bare']);
  expect(manager.tests[1]).toMatchObject({ status: undefined, startParams: {}, ecgData: {} });
});
