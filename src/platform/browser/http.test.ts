/*
 * Tests in which order the http module lets requests out to a server that is slow or silent.
 * `startBrowser` replaces `document` and `fetch` and then loads a new copy of the module; each
 * test asks, answers by name and compares what is still on its way.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import type { HttpRequest } from '../http';

/** A server that answers when it is told to, and a person who can tap. */
async function startBrowser() {
  const page = new EventTarget();
  const open = new Map<string, () => void>();
  vi.stubGlobal('document', page);
  vi.stubGlobal('fetch', (url: string) => new Promise((answer) => open.set(url, () => answer(new Response('')))));
  // Each test needs an empty queue and no earlier tap, and the module keeps both in its own
  // variables. The stubs come first because the module listens for clicks on `document` as soon as
  // it loads.
  vi.resetModules();
  onTestFinished(() => void vi.unstubAllGlobals());
  const { http } = await import('./http');

  const ask = (names: string[], request: Partial<HttpRequest> = {}) => {
    for (const name of names) void http.request(`http://${name}`, { method: 'GET', headers: {}, ...request });
  };
  return {
    ask,
    tap: () => page.dispatchEvent(new Event('click')),
    /** What is on its way. */
    asked: () => [...open.keys()].map((url) => url.slice('http://'.length)),
    async answer(...names: string[]) {
      for (const name of names) {
        open.get(`http://${name}`)!();
        open.delete(`http://${name}`);
      }
      // A freed line passes to the next request in promise callbacks; a timer lets these run
      // before the test looks.
      await new Promise((resolve) => setTimeout(resolve, 5));
    },
  };
}

test('what a screen waits for goes before all others, and what has time after them', async () => {
  const { ask, asked, answer } = await startBrowser();
  ask(['one', 'two', 'three', 'four']);
  ask(['message'], { isAwaited: false });
  ask(['change'], { method: 'PUT' });
  ask(['health', 'spectrum'], { isAwaited: true });
  // Ordinary requests may fill three of the four lines, so "four" waits, while the PUT counts as
  // urgent and gets the last one.
  await vi.waitFor(() => expect(asked()).toEqual(['one', 'two', 'three', 'change']));
  await answer('one', 'two');
  expect(asked()).toEqual(['three', 'change', 'health', 'spectrum']);
  await answer('health', 'spectrum');
  // Two lines are free now, but "four" makes three busy ones, and "message" may not take the last.
  expect(asked()).toEqual(['three', 'change', 'four']);
  await answer('three', 'change');
  expect(asked()).toEqual(['four', 'message']);
});

test('a server that is silent to all that nobody waits for leaves a line for a screen, and for who has tapped', async () => {
  const { ask, asked, answer, tap } = await startBrowser();
  ask(['a', 'b', 'c', 'd', 'e']);
  ask(['f', 'g'], { isAwaited: false });
  await vi.waitFor(() => expect(asked()).toEqual(['a', 'b', 'c']));
  ask(['health'], { isAwaited: true });
  await vi.waitFor(() => expect(asked()).toContain('health'));
  await answer('health');
  tap();
  ask(['orders']);
  // The answer to "health" freed the fourth line, yet "d" and "e" may not use it; "orders" may, as
  // it follows a tap.
  await vi.waitFor(() => expect(asked()).toEqual(['a', 'b', 'c', 'orders']));
});

test('what has a line of its own is sent while all others are busy', async () => {
  const { ask, asked } = await startBrowser();
  ask(['a', 'b', 'c', 'd'], { isAwaited: true });
  ask(['toilet'], { ownLine: true });
  await vi.waitFor(() => expect(asked()).toHaveLength(5));
  expect(asked()).toContain('toilet');
});
