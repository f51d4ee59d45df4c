import type { Response } from '@playwright/test';
import { DEMO } from '../simulator/world/addDemoAccount';

import { expect, test } from './fixtures';

/** Compressed: 1.4 times an empty app. */
const FIRST_LOAD_BYTES = 290_000;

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

test('a phone with the device test tool starts that, and nothing of the health app', async ({ app, page }) => {
  await app.open();
  await page.evaluate(() => window.virtualPhone.change({ app: 'kyv_device_tool' }));
  await page.reload();
  await expect(page.getByRole('heading', { name: '硬件测试工具' })).toBeVisible();
  await expect(page.getByPlaceholder('请输入手机号')).toBeHidden();
});

test('while nobody is signed in, the back button leaves the app also from the code screen', async ({ app, page }) => {
  await app.open();
  await app.enterNumber('13700000000');
  await expect(page.getByText('请输入验证码')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('再按一次退出应用')).toBeVisible();
  await expect(page.getByText('请输入验证码')).toBeVisible();
  await app.goBack();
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

test('a page that is loaded anew loses no timer to the one before it', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('ToiletUrinalysisHome');
  await expect(page.getByRole('button', { name: '启动检测' })).toBeVisible();
  // Another tab holds on to the page's memory, which is therefore freed late.
  await page.evaluate(() => (Object(window.open()).kept = () => {}));
  await page.addInitScript(() => {
    Object.assign(window, { fired: 0 });
    for (let i = 0; i < 1000; i++) setTimeout(() => Object(window).fired++, 2000);
  });
  await page.reload({ waitUntil: 'commit' });
  await page.requestGC();
  await expect.poll(() => page.evaluate('fired')).toBe(1000);
});

test('what fails outside the screens shows a way on', async ({ app, page }) => {
  await app.open();
  const mend = await page.evaluateHandle(() => {
    const { pushes } = window.virtualPhone;
    const { offerScreens } = pushes;
    pushes.offerScreens = () => {
      throw new Error('broken');
    };
    return () => void (pushes.offerScreens = offerScreens);
  });
  await app.enterNumber(DEMO);
  await app.enterCode(DEMO);
  await expect(page.getByText('应用出错了')).toBeVisible();
  await mend.evaluate((run) => run());
  await page.getByRole('button', { name: '回到首页' }).click();
  await expect(app.tab('首页')).toBeVisible();
});

test('each tab of the demo account has all that it holds, though the server says no more than it must', async ({
  app,
  page,
  server,
}) => {
  server.isTerse = true;
  await app.openSignedIn();
  await expect(page.getByRole('button', { name: '泌尿系统感染' })).toBeVisible();
  await app.tab('日历').click();
  await expect(page.getByText('补充维生素 C')).toBeVisible();
  await app.tab('光谱').click();
  await page.getByRole('button', { name: '列表' }).click();
  await expect(page.getByText('共17项')).toBeVisible();
  await app.tab('我的').click();
  await expect(page.getByText('林悦')).toBeVisible();
  await app.tab('检测').click();
  await expect(page.getByText('基础健康报告').first()).toBeVisible();
  await expect(page.getByText('300天过期')).toBeVisible();
  await expect(page.getByText(/加载失败|出错了/)).toBeHidden();
});

test.describe('with an account', () => {
  test.beforeEach(async ({ app, server }) => {
    await app.openSignedIn();
    // Nobody restarts the app before the phone knows who they are.
    await expect.poll(() => app.stored(`_P#_User.${server.demo.uid}#userProfile`)).toBeTruthy();
  });

  for (const [answer, fault] of [
    ['an object for each text', { objectsForTexts: true }],
    ['a web page', { webPage: true }],
    ['nothing', { status: 200 }],
    ['silence', { hold: true }],
  ] as const) {
    test(`the tabs show and links open although the server answers every request with ${answer}`, async ({
      app,
      page,
      server,
    }) => {
      server.versions.published = [{ version: '9.0.0', note: '', url: server.url }];
      for (const method of ['GET', 'POST', 'PUT']) server.next(method, /^\/api/, { ...fault, times: Infinity });
      await page.reload();
      await app.tab('光谱').click();
      await expect(page.getByRole('heading', { name: '光谱' })).toBeVisible();
      await app.tab('我的').click();
      await expect(page.getByRole('button', { name: '设置' })).toBeVisible();
      await app.openLink('RecordsList');
      await expect(page.getByRole('heading', { name: '记录', exact: true })).toBeVisible();
      await expect(page.getByText('出错了')).toBeHidden();
    });
  }

  test('while the server keeps silent to the stores, the home shows, and what is opened there', async ({ app, page, server }) => {
    server.next('GET', /user_message_channels|user_guide|user_actions|devices$/, { hold: true, times: Infinity });
    await page.reload();
    await expect(page.getByText('立即检测')).toBeVisible();
    await app.tab('我的').click();
    await page.getByRole('button', { name: '我的订单' }).click();
    await expect(page.getByText('已完成订单')).toBeVisible();
  });

  test('what stands in the place of a text costs that text alone', async ({ app, page, server }) => {
    const odd = { text: '报告更清楚' };
    server.versions.published = [{ version: '9.0.0', note: odd as never, url: server.url }];
    await page.reload();
    await expect(page.getByText('产品经理很懒')).toBeVisible();
    await page.getByRole('button', { name: '下次再说' }).click();
    for (const route of ['MessageServiceScreen', 'Agreement'] as const) {
      await app.openLink(route, { title: odd, id: odd, url: `${server.url}/talven/privacy-policy` });
      await expect(page.getByRole('button', { name: '返回' })).toBeVisible();
      await app.pressBack();
      await expect(app.tab('首页')).toBeVisible();
    }
    await expect(page.getByText('出错了')).toBeHidden();
  });

  test('the question whether to sign out goes with an account that the server ends', async ({ app, page, server }) => {
    const verdict = server.next('GET', /validity$/, { status: 401, hold: true });
    await page.reload();
    await app.openSetting('我的账号');
    await page.getByRole('button', { name: '退出登录' }).click();
    await expect(page.getByRole('alertdialog')).toBeVisible();
    verdict.release();
    await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
    await expect(page.getByRole('alertdialog')).toBeHidden();
  });

  test('with any stored record cut in half the app opens, and asks for nothing that the server knows', async ({
    app,
    page,
    server,
  }) => {
    test.slow(); // it opens the app many times
    await expect.poll(() => app.stored(`_P#_User.${server.demo.uid}#userHealthInfo`)).not.toBeNull();
    for (const key of await page.evaluate(() => window.virtualPhone.keyValueStorage.allKeys())) {
      await test.step(key, async () => {
        const text = (await app.stored(key)) ?? '';
        await app.store(key, text.slice(0, text.length / 2));
        await page.reload();
        await app.tab('我的').click();
        await expect(page.getByText('林悦')).toBeVisible();
      });
    }
  });
});

test('what only some screens need stays out of the first load', async ({ app, page }) => {
  const scripts: Response[] = [];
  page.on('response', (response) => void (response.request().resourceType() === 'script' && scripts.push(response)));
  await app.open();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();

  // A second file holds what screens share: see scripts/splitScreens.js.
  expect(scripts.map((script) => script.url())).toEqual([expect.stringMatching(/\/index-\w+\.js$/)]);
  const size = Number(await scripts[0]!.headerValue('content-length'));
  expect(size, 'Load what has come in with an import(), or see `npm run bench`').toBeLessThan(FIRST_LOAD_BYTES);
});
