/*
 * Checks when the app asks for consent to its agreements, on iOS and Android, and how it shows
 * their text. The stored client record, with its `agreed_ts`, carries the consent from one start
 * to the next.
 */
import { expect, test } from './fixtures';

const CLIENT = '_P#_App#_client';

test('on iOS the notice asks for consent, and again once there are later agreements', async ({ app, page, server }) => {
  await app.open();
  // Waits for the consent recorded at the first start; written later, it could undo the emptied
  // record below.
  await expect.poll(() => app.stored(CLIENT)).toContain('agreed_ts');
  await page.evaluate(() => window.virtualPhone.change({ platformName: 'ios' }));
  await app.store(CLIENT, 'o:{}');
  await page.reload();
  const notice = page.getByRole('dialog', { name: '温馨提示' });
  await notice.getByRole('link', { name: '《澜栖APP隐私政策》' }).click();
  await expect(page.frameLocator('iframe').getByText('我们收集哪些信息')).toBeVisible();
  await app.goBack();
  await expect(page.locator('iframe')).toBeHidden();
  await notice.getByRole('button', { name: '同意', exact: true }).click();
  await expect(notice).toBeHidden();

  // Listens before the reload so as not to miss the answer. Without it, the notice could seem
  // absent only because the version was still unknown.
  const versionRead = page.waitForResponse(/agreements_info/);
  await page.reload();
  await versionRead;
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await expect(notice).toBeHidden();

  // A minute ahead, in seconds, and so later than the consent just given.
  server.agreements.version = Math.floor(Date.now() / 1000) + 60;
  await page.reload();
  await notice.getByRole('button', { name: '不同意' }).click();
  await expect(page).toHaveURL(/closed\.html$/);
});

test('on Android consent is recorded at the first start, without a word', async ({ app, page }) => {
  await app.open();
  // Ten digits and a word boundary: seconds, as milliseconds would have thirteen.
  await expect.poll(() => app.stored(CLIENT)).toMatch(/"agreed_ts":\d{10}\b/);
  await expect(page.getByText('温馨提示')).toBeHidden();
});

test('an agreement that cannot be loaded says so, and loads once there is a line', async ({ app, page, server }) => {
  await app.open();
  server.cutLine();
  await page.getByRole('link', { name: '《隐私政策》' }).click();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  server.restoreLine();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.frameLocator('iframe').getByRole('heading', { name: '澜栖APP隐私政策' })).toBeVisible();
  await app.goBack();
  // Reading an agreement does not count as accepting it.
  await expect(page.getByRole('checkbox', { name: '我已阅读并同意' })).not.toBeChecked();
});
