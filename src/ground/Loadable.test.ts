import { expect, test } from 'vitest';

import { Loadable } from './Loadable';

/** Each load is answered when the test says so. */
function word() {
  const session = { ended: false };
  const waiting: { resolve: (word: string) => void; reject: (error: Error) => void }[] = [];
  const loadable = new Loadable(() => new Promise<string>((resolve, reject) => void waiting.push({ resolve, reject })), session);
  const shown = () => [loadable.state, loadable.value];
  return { loadable, session, waiting, shown };
}

test('what has failed can be tried again, and what is there stays', async () => {
  const { loadable, waiting, shown } = word();
  expect(shown()).toEqual(['init', null]);
  let load = loadable.load();
  expect(shown()).toEqual(['loading', null]);
  waiting[0]!.reject(new Error('No line'));
  await load;
  expect(shown()).toEqual(['failed', null]);

  load = loadable.load();
  expect(shown()).toEqual(['loading', null]);
  waiting[1]!.resolve('one');
  await load;
  expect(shown()).toEqual(['loaded', 'one']);

  load = loadable.load();
  expect([loadable.progress, ...shown()]).toEqual(['loading', 'loaded', 'one']);
  waiting[2]!.reject(new Error('No line'));
  await load;
  expect([loadable.progress, ...shown()]).toEqual(['failed', 'loaded', 'one']);
});

test('the newest answer counts, whichever comes last, and none after the sign-out', async () => {
  const { loadable, session, waiting, shown } = word();
  const loads = [loadable.load(), loadable.load(), loadable.load(), loadable.load()];
  waiting[1]!.resolve('second');
  await loads[1];
  expect([loadable.progress, ...shown()]).toEqual(['loading', 'loaded', 'second']);
  waiting[0]!.resolve('first');
  waiting[2]!.reject(new Error('No line'));
  await Promise.all([loads[0], loads[2]]);
  expect([loadable.progress, ...shown()]).toEqual(['loading', 'loaded', 'second']);

  session.ended = true;
  waiting[3]!.resolve('last');
  await Promise.all([loads[3], loadable.load()]);
  expect([waiting.length, ...shown()]).toEqual([4, 'loaded', 'second']);
});

test('whoever asked first does not fail any more once a later answer is there', async () => {
  const { loadable, waiting } = word();
  const [first, second] = [loadable.loadOrFail(), loadable.loadOrFail()];
  waiting[1]!.resolve('new');
  await second;
  waiting[0]!.reject(new Error('No line'));
  expect(await first).toBeUndefined();
});

test('what is known better by now is not undone by an answer that was on its way', async () => {
  const { loadable, waiting, shown } = word();
  const loads = [loadable.load(), loadable.load()];
  loadable.hold('better');
  waiting[0]!.resolve('old');
  waiting[1]!.reject(new Error('No line'));
  await Promise.all(loads);
  expect([loadable.progress, ...shown()]).toEqual(['loaded', 'loaded', 'better']);
});
