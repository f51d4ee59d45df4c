import { runInNewContext } from 'node:vm';

import { expect, test, vi } from 'vitest';

import { openSignedIn } from './AndroidApp';

test("a partner's page opens only when its site has forgotten who was there before", async () => {
  const app = await openSignedIn();
  await app.open('HealthDnaDetail', { profileId: '1', token: 'once' });
  const page = () => app.views.findLast(({ kind }) => kind === 'RNCWebView')!;
  const source = () => page().props.newSource as { uri?: string; html: string; baseUrl: string };
  const { uri, html, baseUrl } = source();
  expect(uri).toBeUndefined();

  const localStorage = new Map([['account', '13800138000']]);
  const indexedDB = { databases: async () => [{ name: 'reports' }], deleteDatabase: vi.fn() };
  const postMessage = (data: string) => app.phone.display.tell(page(), 'topMessage', { data, url: baseUrl });
  await runInNewContext(html.replace(/<\/?script>/g, ''), { localStorage, indexedDB, ReactNativeWebView: { postMessage } });
  await app.phone.engine.nextFrame();

  expect([localStorage.size, indexedDB.deleteDatabase.mock.calls]).toEqual([0, [['reports']]]);
  expect(source().uri).toBe(baseUrl);
  expect(page().props.incognito).toBe(true);
});
