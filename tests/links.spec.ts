import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';

/** A screen whose title a link can choose. */
const records = (page: Page, title: string | RegExp = '记录') => page.getByRole('heading', { name: title, exact: true });

test.beforeEach(async ({ app }) => {
  await app.openSignedIn();
});

test('a tap on a notification opens the closed app, and its screen over the tabs', async ({ app, page }) => {
  await page.evaluate(() => window.virtualPhone.closeApp());
  await page.waitForURL(/closed\.html$/);
  await app.openLink('RecordsList', { title: '薄荷' });
  await expect(records(page, '薄荷')).toBeVisible();
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();
});

test('a link for another account asks, shows that account, and then opens its screen', async ({ app, page, server }) => {
  const { demo } = server;
  const other = server.addPerson();
  await app.openSignedIn(other, demo);
  await expect.poll(() => server.pushUsers.devicesOf(other.uid)).toHaveLength(1);

  await app.openLink('RecordsList', {}, demo.uid);
  await expect(page.getByRole('alertdialog', { name: '确认切换当前账号至“林悦”？' })).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  await expect(records(page)).toBeVisible();
  await expect.poll(() => server.pushUsers.devicesOf(demo.uid)).toHaveLength(1);
  expect(server.pushUsers.devicesOf(other.uid)).toEqual([]);
});

test('links that lead nowhere open nothing and report nothing, and the next good one works', async ({ app, page }) => {
  const link = 'kyvapp://app/navigation';
  const bad = [
    'https://example.com',
    'KYVAPP://app/navigation?route=Orders',
    `${link}?route=Orders&other=50%`,
    `${link}?route=NoSuchScreen`,
    `${link}?route=Orders&route_params={no JSON`,
    `${link}?route=Orders&spec_uid=nobody`,
    link,
  ];
  for (const text of bad) await app.tapNotification(text);
  await app.openLink('RecordsList');
  await expect(records(page)).toBeVisible();
  expect(await page.evaluate(() => window.virtualPhone.loggedErrors.map(String))).toEqual([]);
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();
});

test('whatever a screen was opened with, the next one opens', async ({ app, page }) => {
  // A text that was cut in the middle of an emoji, and what can be no text.
  await app.openLink('RecordsList', { title: '薄荷\ud83d', pot: { toString: null } } as object);
  await expect(records(page, /^薄荷/)).toBeVisible();
  await app.openLink('WeekReportList');
  await expect(page.getByRole('heading', { name: '历史周报' })).toBeVisible();
  await app.goBack();
  await expect(records(page, /^薄荷/)).toBeVisible();
});

test('a link sends no SMS, and shows no page of others', async ({ app, page, server }) => {
  const policy = { title: '隐私政策', url: `${server.url}/talven/privacy-policy` };
  await app.openLink('VeriCode', { mobile: '13900000002' });
  await app.openLink('Agreement', { ...policy, url: `${server.url.replace('127.0.0.1', 'localhost')}/talven/privacy-policy` });
  await app.openLink('Agreement', policy);
  await expect(page.frameLocator('iframe').getByText('我们收集哪些信息')).toBeVisible();
  await app.pressBack();
  await expect(page.locator('iframe')).toBeHidden();
  await expect(app.tab('首页')).toBeVisible();
  expect(server.requestsTo('POST', '/api/auth/vericode', { body: { mobile: '13900000002' } })).toEqual([]);
});

test('a link waits for the guide to end', async ({ app, page }) => {
  await app.store('_P#_App#_client', 'o:{"experiments":{"enableNewTabs":true}}');
  await page.reload();
  await app.openLink('RecordsList');
  await app.readGuide();
  await expect(records(page)).toBeHidden();
  await app.pressNew('进入APP');
  await expect(records(page)).toBeVisible();
});

test('the phone page opens any screen, also of a closed app', async ({ page, server }) => {
  await page.setViewportSize({ width: 1400, height: 1000 });
  await page.goto(`${server.url}/phone`);
  const screen = page.frameLocator('iframe');
  await expect(screen.getByRole('tab', { name: '首页' })).toBeVisible();
  await page.getByRole('button', { name: '通知', exact: true }).click();
  await page.getByText('打开任意页面').click();
  await page.getByLabel('页面').fill('RecordsList');
  await page.getByLabel('参数').fill('{"title":"薄荷"}');
  await page.getByRole('button', { name: '打开', exact: true }).click();
  await expect(screen.getByText('薄荷')).toBeVisible();

  await page.getByRole('button', { name: '关闭应用，再点通知' }).click();
  await page.getByText('重新打开应用').click();
  await expect(screen.getByText('薄荷')).toBeVisible();
});

test('what a link says to the navigator inside a screen is not obeyed', async ({ app, page }) => {
  const states = [{ routes: [null] }, { routes: [{ name: 'AppTab#Mine' }], stale: false, index: 0 }];
  for (const state of states) {
    await app.openLink('UserRoot', { state });
    await app.openLink('AppTab#Mine', { state });
    await app.openLink('UserRoot', { screen: 'AppTab#Mine', params: { state } });
  }
  await app.openLink('RecordsList');
  await expect(records(page)).toBeVisible();
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();
});
