import { expect, test } from './fixtures';

test('a start that fails says why, and the splash screen goes', async ({ app, page }) => {
  await app.open();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  // The phone cannot read its storage.
  await page.addInitScript(() => {
    IDBObjectStore.prototype.get = () => {
      throw new Error('disk failure');
    };
  });
  await page.reload();
  await expect(page.getByRole('alertdialog')).toContainText('App初始化错误: ');
  await expect(page.getByRole('img', { name: '澜栖' })).toBeHidden();
});

test('a phone with the device test tool starts that, and nothing of the health app', async ({ app, page }) => {
  await app.open();
  await page.evaluate(() => window.virtualPhone.change({ app: 'kyv_device_tool' }));
  await page.reload();
  await expect(page.getByText('设备测试工具')).toBeVisible();
  await expect(page.getByPlaceholder('请输入手机号')).toBeHidden();
});

test('while nobody is signed in, the back button leaves the app also from the code screen', async ({ app, page }) => {
  await app.open();
  await app.enterNumber('13700000000');
  await expect(page.getByText('请输入验证码')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('再按一次退出应用')).toBeVisible();
  await expect(page.getByText('请输入验证码')).toBeVisible();
  await app.pressNew('返回');
  await expect(page.getByText('请输入验证码')).toBeHidden();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
});

test('opening the app in another tab closes it in the first one', async ({ app, page, context }) => {
  await app.open();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  const second = await context.newPage();
  await second.goto(app.server.url);
  await expect(page).toHaveURL(/closed\.html$/);
  await expect(second.getByPlaceholder('请输入手机号')).toBeVisible();
});
