import { DEMO } from '../simulator/world/addDemoAccount';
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

test('what the server leaves unanswered is asked again, and holds up nothing else', async ({ app, page, server }) => {
  server.next('GET', /agreements_info$/, { hold: true });
  await page.clock.install();
  await app.open();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await page.clock.fastForward(15_000);
  await expect.poll(() => server.requestsTo('GET', /agreements_info$/).length).toBe(2);
});

test('the tabs open while the server answers nothing', async ({ app, page, server }) => {
  await app.open();
  await app.signIn(DEMO);
  for (const method of ['GET', 'PUT']) server.next(method, /^\/api\/(?!.*validity$)/, { times: Infinity, hold: true });
  await page.reload();
  await app.tab('光谱').click();
  await expect(page.getByText('完成检测后，这里会画出您的生命光谱')).toBeVisible();
  await app.tab('我的').click();
  await expect(page.getByRole('button', { name: '关于澜栖APP' })).toBeVisible();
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
