/*
 * Walks through tabs and the screens over them, with links, the header's button and the phone's
 * back button, and checks where each way ends. It starts signed in before each test. Later tests
 * cut off or replace the code of the calendar tab through request routes, which have to be in
 * place before that tab is first opened. What lies beneath a screen matters as much as the screen
 * itself, so many checks look at the selected tab or the focus after going back.
 */
import { expect, test } from './fixtures';

test.beforeEach(async ({ app }) => {
  await app.openSignedIn();
});

test('the test tab opens a screen over the tabs, and back returns to the tab that was there', async ({ app, page }) => {
  await app.tab('日历').click();
  await app.tab('检测').click();
  await expect(page.getByText('检测设备')).toBeVisible();
  await page.goBack(); // the browser's button is the phone's
  await expect(page.getByText('检测设备')).toBeHidden();
  await expect(app.tab('日历')).toHaveAttribute('aria-selected', 'true');
});

test('a screen over the tabs opens a tab by name, which closes that screen', async ({ app, page }) => {
  await app.tab('日历').click();
  await app.openLink('BindToilet');
  await page.getByRole('button', { name: '跳过' }).click();
  await expect(page.getByRole('button', { name: '跳过' })).toBeHidden();
  // The start was at 日历, so 首页 shows that the tab was chosen by name and not merely uncovered.
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');
});

test('a double tap on back closes one screen', async ({ app, page }) => {
  await app.openLink('About');
  await page.getByText('隐私政策').click();
  await expect(page.locator('iframe')).toBeVisible();
  // Screens beneath may keep their own back button, so the last one is taken. If the second click
  // counted too, it would close About, whose text is expected below.
  await page.getByRole('button', { name: '返回' }).last().dblclick();
  await expect(page.locator('iframe')).toBeHidden();
  await expect(page.getByText('隐私政策')).toBeVisible();
});

test('a screen reader begins a new screen with its title, and goes on where it was on the way back', async ({ app, page }) => {
  await app.tab('我的').click();
  const settings = page.getByRole('button', { name: '设置' });
  await settings.click();
  await expect(page.getByRole('heading', { name: '设置' })).toBeFocused();
  await app.goBack();
  await expect(settings).toBeFocused();

  // Only whoever moves with the Tab key sees a frame there.
  for (const [key, frame] of [
    ['1', 'none'],
    ['Tab', 'auto'],
  ] as const) {
    // The key is pressed on the inner screen, but its effect is read after the return: focus goes
    // back to the button both times, with an outline only after Tab.
    await settings.click();
    await expect(page.getByRole('heading', { name: '设置' })).toBeFocused();
    await page.keyboard.press(key);
    await app.pressBack();
    await expect(settings).toBeFocused();
    await expect(settings).toHaveCSS('outline-style', frame);
  }
});

test('the back button leaves the app on its second press, from any tab', async ({ app, page }) => {
  await app.tab('日历').click();
  await app.pressBack();
  await expect(page.getByText('再按一次退出应用')).toBeVisible();
  // The first press merely warns; it neither changes the tab nor leaves.
  await expect(app.tab('日历')).toHaveAttribute('aria-selected', 'true');
  await app.pressBack();
  await expect(page).toHaveURL(/closed\.html$/);
});

test('a screen that cannot be loaded shows once there is a line again', async ({ app, page }) => {
  await page.clock.install();
  // Aborting looks like a lost connection, whereas the 404 in the next test is an answer from a
  // server that no longer has the file. The two lead to different notices.
  await page.route(/CalendarTab/, (route) => route.abort());
  await app.tab('日历').click();
  await expect(page.getByRole('progressbar', { name: '加载中' })).toBeVisible();
  await app.letPass(10_000);
  await expect(page.getByText('请检查网络是否断开')).toBeVisible();
  // One tab that fails to load must not take the others with it.
  await app.tab('我的').click();
  await expect(page.getByRole('button', { name: '设置' })).toBeVisible();

  await page.unroute(/CalendarTab/);
  // No reload lies between, so the app has to ask for the code again instead of keeping the
  // failure.
  await app.tab('日历').click();
  await expect(page.getByRole('button', { name: '下一周' })).toBeVisible();
});

test('a screen that a newer app has replaced on the server says that the app must be opened anew', async ({ app, page }) => {
  await page.route(/CalendarTab/, (route) => route.fulfill({ status: 404 }));
  await app.tab('日历').click();
  await expect(page.getByText('应用有新版本')).toBeVisible();
  await page.unroute(/CalendarTab/);
  await page.getByRole('button', { name: '重新打开' }).click();
  await app.tab('日历').click();
  await expect(page.getByRole('button', { name: '下一周' })).toBeVisible();
});

test('a screen with more than the phone can show scrolls below its header', async ({ app, page }) => {
  await app.openKit();
  // The wheel turns whatever is under the pointer, so the pointer is put over the content before
  // the screen shrinks.
  await page.getByText('加载与短消息').hover();
  await page.setViewportSize({ width: 375, height: 300 });
  await page.mouse.wheel(0, 200);
  await expect(page.getByText('加载与短消息')).not.toBeInViewport();
  await expect(page.getByText('组件', { exact: true }).last()).toBeInViewport();
});

test('a screen that cannot be drawn can be tried again, or left', async ({ app, page }) => {
  await app.openLink('KitExamples');
  const fail = page.getByRole('button', { name: '页面出错' });
  await fail.click();
  await expect(page.getByText('请重试，或返回上一页')).toBeVisible();
  // Trying again draws the screen anew, which brings the failing button back. It is pressed a
  // second time to test the other way out, by the back button.
  await page.getByRole('button', { name: '重试' }).click();
  await fail.click();
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();
  const errors = await page.evaluate(() => window.virtualPhone.loggedErrors.map(String));
  expect(errors.join()).toContain('cannot be drawn');
});
