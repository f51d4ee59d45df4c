/*
 * Checks how a `ServerDocument` orders changes, loads and its copy on the phone, using a list of
 * words and a server played by the test. A request takes effect on `server.words` at once, but its
 * answer waits in `waiting` until the test releases it. So a test can let answers arrive late or
 * in another order, and then compare what the server, the document and the phone's store hold.
 */
import { expect, test, vi } from 'vitest';

import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { listOf, text } from '../readers';
import type { Session } from '../session';
import { KVStore } from '../storage';
import { ServerDocument } from './ServerDocument';

/** A list of words. Each request is carried out at once, and answered when the test says so. */
async function wordList({ copy }: { copy?: unknown } = {}) {
  installPhone(createMemoryPhone().phone);
  const kvStore = KVStore.createUserStore('1');
  if (copy) await kvStore.setItem('words', copy);
  const session = { kvStore, ended: false };
  const server = { words: ['one'] as unknown };
  const waiting: (() => void)[] = [];

  function request(words = server.words) {
    server.words = words;
    // The answer holds the words as they were at the time of the request, so it can be out of date
    // when it is released.
    return new Promise<unknown>((resolve) => waiting.push(() => resolve(words)));
  }
  const document = new ServerDocument({
    session: session as unknown as Session,
    key: 'words',
    reader: listOf(text),
    request: () => request(),
  });
  return {
    document,
    session,
    server,
    kept: () => kvStore.getItem('words'),
    add: (word: string) => document.change((words) => [...words, word], request),
    sent: (count: number) => vi.waitFor(() => expect(waiting).toHaveLength(count)),
    /** Answers the oldest request that waits, or another one. */
    async answer(index = 0) {
      // A request goes out only after some asynchronous steps, so it may not be there yet.
      await vi.waitFor(() => expect(waiting.length).toBeGreaterThan(index));
      waiting.splice(index, 1)[0]!();
    },
  };
}

test('changes that begin together go out one after another, and all stay', async () => {
  const { document, server, kept, add, sent, answer } = await wordList({ copy: ['one'] });
  const changes = Promise.all([add('two'), add('three')]);
  // Just one request waits, since the second change is held in the queue. Its edit runs after the
  // first is answered, and so starts from "one", "two".
  await sent(1);
  expect(server.words).toEqual(['one', 'two']);
  await answer();
  await answer();
  await changes;
  expect([server.words, document.value, await kept()]).toEqual(Array(3).fill(['one', 'two', 'three']));
});

test('an answer from before a change undoes nothing, and is asked for again', async () => {
  const { document, server, add, sent, answer } = await wordList({ copy: ['one'] });
  const loading = document.load();
  await sent(1);
  const change = add('two');
  // Index 0 is the load, so this answers the change first.
  await answer(1);
  await change;
  server.words = ['one', 'two', 'from elsewhere'];
  // Releases the old answer, which still says only "one". The count of changes has moved from 0 to
  // 1 meanwhile, so the document drops it and asks again; the next call answers that.
  await answer();
  await answer();
  await loading;
  expect(document.value).toEqual(['one', 'two', 'from elsewhere']);
});

test('an older answer does not replace a newer one', async () => {
  const { document, server, sent, answer } = await wordList();
  const older = document.load();
  await sent(1);
  server.words = ['new'];
  const newer = document.load();
  await answer(1);
  await newer;
  await answer();
  await older;
  expect(document.value).toEqual(['new']);
});

test('after the sign-out nothing is sent or kept', async () => {
  const { document, session, server, kept, add, sent, answer } = await wordList({ copy: ['one'] });
  const all = Promise.all([add('two'), add('three'), document.load()]);
  await sent(1);
  // The first change has already reached the server, which therefore has "two". The phone stays at
  // "one", and "three" is never sent.
  session.ended = true;
  await answer();
  await all;
  expect([server.words, document.value, await kept()]).toEqual([['one', 'two'], ['one'], ['one']]);
});

test('a copy is at hand without a line, and a damaged one comes back from the server', async () => {
  // The reader drops the entry that is no text and keeps the rest of the list.
  const { document } = await wordList({ copy: ['one', { no: 'word' }] });
  await vi.waitFor(() => expect(document.value).toEqual(['one']));

  const damaged = await wordList({ copy: 'half a li' });
  const loading = damaged.document.load();
  await damaged.sent(1);
  // A text is no list, so the reader gives nothing and the value stays null until the answer
  // comes.
  expect(damaged.document.value).toBeNull();
  await damaged.answer();
  await loading;
  expect([damaged.document.value, await damaged.kept()]).toEqual([['one'], ['one']]);
});
