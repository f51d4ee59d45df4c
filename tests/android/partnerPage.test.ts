/*
 * Checks that what web pages store for one person is gone before the next one sees them. The app
 * first shows small pages of its own that empty a site's storage, and the helper runs their
 * scripts against made-up storage and collects the sites. The first test compares that list before
 * and after a visit that led to another site, with a restart between. The second looks at the web
 * view's cache folder once the account is no longer valid.
 */
import { existsSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';

import { expect, test, vi } from 'vitest';

import { openSignedIn, type AndroidApp } from './AndroidApp';

const pageOf = (app: AndroidApp) => app.views.findLast(({ kind }) => kind === 'RNCWebView')!;
const sourceOf = (app: AndroidApp) => pageOf(app).props.newSource as { uri?: string; html: string; baseUrl: string };

/** Runs the pages that the app brings itself, until it calls the partner. Returns the sites that they have emptied. */
async function openReport(app: AndroidApp) {
  await app.open('HealthDnaDetail', { profileId: '1', token: 'once' });
  const wiped = [];
  // A source with a `uri` is the partner's page; until then it carries `html` and a `baseUrl`. The
  // loop ends only if the message of each page moves the app on.
  while (!sourceOf(app).uri) {
    const { html, baseUrl } = sourceOf(app);
    // Filled anew for each page, so that each has to do its own emptying.
    const localStorage = new Map([['account', '13800138000']]);
    const indexedDB = { databases: async () => [{ name: 'reports' }], deleteDatabase: vi.fn() };
    const postMessage = (data: string) => app.phone.display.tell(pageOf(app), 'topMessage', { data, url: baseUrl });
    // With the script tags gone, the rest must be plain script. Its last value is awaited, in case
    // it is a promise.
    await runInNewContext(html.replace(/<\/?script>/g, ''), { localStorage, indexedDB, ReactNativeWebView: { postMessage } });
    await app.phone.engine.nextFrame();
    expect([localStorage.size, indexedDB.deleteDatabase.mock.calls]).toEqual([0, [['reports']]]);
    wiped.push(new URL(baseUrl).origin);
  }
  return wiped;
}

test("a partner's page opens only when its site, and each that it has led to, has forgotten who was there before", async () => {
  const app = await openSignedIn();
  expect(await openReport(app)).toEqual([app.server.url]);
  expect(pageOf(app).props).toMatchObject({ incognito: true, geolocationEnabled: false });
  app.phone.display.tell(pageOf(app), 'topLoadingStart', { url: 'https://accounts.partner.test/sign_in?next=1' });
  await app.backTo(1);

  // The site visited above has to outlast this restart, or the second list would lack it.
  app.phone.stop();
  await app.start();
  expect(await openReport(app)).toEqual([app.server.url, 'https://accounts.partner.test']);
});

test('what the phone keeps of web pages goes with the account', async () => {
  const app = await openSignedIn();
  const cache = join(app.phone.storage.directory, 'cache/WebView');
  mkdirSync(cache);
  app.server.demo.valid = false;
  app.phone.stop();
  await app.start();
  await app.find('请输入手机号');
  await vi.waitFor(async () => {
    // The phone's time passes only by frames, so each new attempt has to let one go by.
    await app.phone.engine.nextFrame();
    expect(existsSync(cache)).toBe(false);
  });
});
