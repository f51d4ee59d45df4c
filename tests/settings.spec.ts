/*
 * Changes two settings and checks that they take hold: the text size on the screen and after a
 * reload, the notifications in what the server is sent. The phone's own permission is switched on
 * the virtual phone, and the page has to follow it without being opened again.
 */
import { expect, test } from './fixtures';

const open = (name: string) => ({ name, exact: true });

test('large text grows at once, and stays after a restart', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('Settings');
  const title = page.getByText('精准推送');
  // The computed size is text such as `16px`; `parseFloat` leaves 16, which can be compared.
  const size = () => title.evaluate((element) => parseFloat(getComputedStyle(element).fontSize));
  await expect(title).toBeVisible();
  const normal = await size();
  await page.getByRole('switch', { name: '放大文字' }).click();
  await expect.poll(size).toBeGreaterThan(normal);
  await page.reload();
  await app.openLink('Settings');
  await expect.poll(size).toBeGreaterThan(normal);
  await expect(page.getByRole('switch', { name: '放大文字' })).toBeChecked();
});

test('notifications are allowed in the phone, then chosen one by one', async ({ app, page, server }) => {
  await app.openSignedIn();
  await page.evaluate(() => window.virtualPhone.change({ notificationsAllowed: false }));
  await app.openLink('Settings');
  await page.getByRole('button', open('消息通知')).click();
  await page.getByText('去开启').click();
  expect(await page.evaluate(() => window.virtualPhone.openedLinks)).toEqual(['app-settings:']);
  await expect(page.getByRole('switch', { name: '检测结果' })).toBeHidden();

  // Stands for the person's return from the settings with notifications allowed; only then do the
  // switches show.
  await page.evaluate(() => window.virtualPhone.change({ notificationsAllowed: true }));
  await expect(page.getByText('已开启')).toBeVisible();
  for (const name of ['设备消息', '会话消息', '检测结果', '用户消息']) {
    await expect(page.getByRole('switch', { name })).toBeChecked();
  }
  await page.getByRole('switch', { name: '检测结果' }).click();
  await expect(page.getByRole('switch', { name: '检测结果' })).not.toBeChecked();
  // Looks at the latest request alone, and tries again while there is none. 检测结果 goes by the name
  // `urine`, and only the category that was changed is sent.
  await expect
    .poll(() => server.requestsTo('PUT', new RegExp(`/push_users/${server.demo.uid}$`)).at(-1)?.body.client_settings)
    .toEqual({ notification_categories: { urine: { on: false } } });
});
