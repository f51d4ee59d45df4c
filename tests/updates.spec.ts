import { DEMO } from '../simulator/world/addDemoAccount';
import type { App } from './App';
import { expect, test } from './fixtures';

const versionOf = (app: App, version: string, note = '') => [{ version, note, url: `${app.server.url}/talven/download` }];

const openedLinks = (app: App) => app.page.evaluate(() => window.virtualPhone.openedLinks);

async function openAbout(app: App) {
  // What is published from now on is not for the question at the start.
  const answer = app.page.waitForResponse(/versions/);
  await app.openSignedIn();
  await answer;
  await app.openSetting('关于澜栖APP');
}

test('at the start a newer version is offered once, and a skipped one never again', async ({ app, page }) => {
  app.server.versions.published = versionOf(app, '2.3.2', '报告更清楚');
  await app.open();
  const dialog = page.getByRole('dialog').filter({ hasText: '发现新版本' });
  await expect(dialog).toContainText(/当前版本：2\.3\.1.*新版本：2\.3\.2.*报告更清楚/s);
  await page.getByRole('button', { name: '立即前往' }).click();
  await expect(dialog).toBeHidden();
  expect(await openedLinks(app)).toEqual([`${app.server.url}/talven/download`]);

  await app.signIn(DEMO);
  await expect(dialog).toBeHidden();
  await page.reload();
  await page.getByRole('button', { name: '不再提醒' }).click();
  await expect.poll(() => app.stored('_KV#App#skippedVersion')).toContain('2.3.2');
  const answer = page.waitForResponse(/versions/);
  await page.reload();
  await answer;
  await expect(app.tab('首页')).toBeVisible();
  await page.waitForTimeout(1000); // what opens takes its time
  await expect(dialog).toBeHidden();
});

test('a version that is none stops neither the start nor a later check', async ({ app, page }) => {
  app.server.versions.published = versionOf(app, '2.3.x');
  await openAbout(app);
  await page.getByRole('button', { name: '检查更新' }).click();
  await expect(page.getByText('检查更新失败')).toBeVisible();
  app.server.versions.published = [];
  await page.getByRole('button', { name: '检查更新' }).click();
  await expect(page.getByText('当前已是最新版本')).toBeVisible();
});

test('a check without an answer ends as failed', async ({ app, page }) => {
  await page.clock.install();
  await openAbout(app);
  app.server.next('GET', /versions$/, { hold: true });
  const row = page.getByRole('button', { name: '检查更新' });
  await row.click();
  await expect.poll(() => app.server.requestsTo('GET', /versions$/).length).toBeGreaterThan(1);
  await app.letPass(15_000);
  await expect(page.getByText('检查更新失败')).toBeVisible();
  await expect(row).toHaveText('检查更新');
});

test('a script package is fetched, its progress only rises, and the next start runs it', async ({ app, page }) => {
  await openAbout(app);
  await page.evaluate(() => window.virtualPhone.change({ offeredScript: { label: 'v2', size: 4194304 }, downloadSpeed: 0 }));
  const row = page.getByRole('button', { name: '检查更新' });
  await row.click();
  await expect(page.getByText('更新包大小：4.00MB，是否现在下载?')).toBeVisible();
  await page.getByRole('button', { name: '下载', exact: true }).click();
  const receive = (bytes: number) => page.evaluate((bytes) => window.virtualPhone.downloads.receive(bytes), bytes);
  await expect(row).toContainText('下载中0.0%');
  await receive(1048576);
  await expect(row).toContainText('下载中25.0%');
  await receive(524288);
  await expect(row).toContainText('下载中25.0%');
  await receive(4194304);
  await page.getByRole('button', { name: '立即重启' }).click();

  await app.openSetting('关于澜栖APP');
  await expect(page.getByText('2.3.1(v2)')).toBeVisible();
});

test('an installer whose download dies can be fetched again and installed', async ({ app, page }) => {
  await openAbout(app);
  await page.evaluate(() => window.virtualPhone.change({ downloadSpeed: 0 }));
  app.server.versions.published = versionOf(app, '2.4.0');
  const row = page.getByRole('button', { name: '检查更新' });
  await row.click();
  await page.getByRole('button', { name: '下载', exact: true }).click();
  await expect(async () => {
    await page.evaluate(() => window.virtualPhone.downloads.receive(3145728));
    await expect(row).toContainText('下载中50.0%', { timeout: 1000 });
  }).toPass();
  await page.evaluate(() => window.virtualPhone.downloads.remove());
  await expect(page.getByText('检查更新失败')).toBeVisible();
  await expect(row).toHaveText('检查更新');

  await page.evaluate(() => window.virtualPhone.change({ downloadSpeed: 1e9 }));
  await row.click();
  await page.getByRole('button', { name: '下载', exact: true }).click();
  await page.getByRole('button', { name: '安装' }).click();
  await app.openSetting('关于澜栖APP');
  await expect(page.getByText('2.4.0')).toBeVisible();
});

test('the app is recommended by a link, and customer service is one tap away', async ({ app, page }) => {
  await openAbout(app);
  await page.getByRole('button', { name: '推荐“澜栖”' }).click();
  await expect(page.getByText('分享澜栖至')).toBeVisible();
  await page.getByRole('button', { name: '复制链接' }).click();
  await expect(page.getByText('复制成功')).toBeVisible();
  await expect(page.getByText('分享澜栖至')).toBeHidden();
  expect(await page.evaluate(() => window.virtualPhone.clipboard)).toBe(`${app.server.url}/talven/download`);

  await page.getByRole('button', { name: '联系我们' }).click();
  await expect(async () => expect(await openedLinks(app)).toEqual(['tel:400-000-1234'])).toPass();
});
