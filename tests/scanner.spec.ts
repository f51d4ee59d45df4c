/*
 * Puts codes before the camera of the virtual phone and follows what the scanner makes of them: a
 * device to connect, a toilet to use, a tag to add, or a complaint. Most tests sign in, set the
 * camera permission, then open the scanner and hold up a code, in either order. The last one does
 * without the held code: it films a drawn code and gives it to a browser of its own as the
 * camera's picture.
 */
import { writeFileSync } from 'node:fs';

import dayjs from 'dayjs';
import { renderSVG } from 'uqr';

import { App } from './App';
import { expect, test } from './fixtures';

/**
 * The token starts with the day, such as 20300102. The code ends when that day begins, so one for
 * today is already too old and one for tomorrow still works.
 */
const toiletCode = (day: dayjs.Dayjs) => `https://www.lanqi.example/hpct?token=${day.format('YYYYMMDD')}.AB123.c2lnbmVk`;
const today = dayjs();
const tomorrow = today.add(1, 'day');

async function signInAndAllowCamera(app: App, camera: 'granted' | 'denied' | 'blocked' = 'granted') {
  await app.openSignedIn();
  // The function runs in the page and can't see the test's variables, so the value is handed over
  // as an argument. The page has to be open by then.
  await app.page.evaluate((camera) => window.virtualPhone.change({ permissions: { camera } }), camera);
}

const openScanner = ({ page }: App) => page.getByRole('button', { name: '扫一扫' }).click();
const hold = ({ page }: App, code: string) => page.evaluate((code) => window.virtualPhone.camera.hold(code), code);

test.describe('the scanner', () => {
  test.beforeEach(({ app }) => signInAndAllowCamera(app));

  test('says what is wrong with a code, reads on, and goes on to add a toilet', async ({ app, page }) => {
    await openScanner(app);
    await hold(app, 'SN://');
    await expect(page.getByText('无效设备码')).toBeVisible();
    // The scanner is not opened again: it must have gone on reading after the code without a
    // number.
    await hold(app, 'SN://AB123');
    await page.getByRole('button', { name: '确认' }).click();
    await expect(page.getByText('正在尝试连接设备...')).toBeVisible();
    await app.pressBack();
    await expect(page.getByRole('button', { name: '扫一扫' })).toBeVisible();
  });

  test("takes a toilet's code until its day begins, and needs a line to look for open orders", async ({ app, page, server }) => {
    const confirm = page.getByRole('button', { name: '确认' });
    await openScanner(app);
    await hold(app, toiletCode(today));
    await expect(page.getByText('二维码已过期')).toBeVisible();

    // Cut before the code is read, so the search for open orders fails. The button stays, and the
    // same press succeeds once the line is back, without another scan.
    server.cutLine();
    await hold(app, toiletCode(tomorrow));
    await confirm.click();
    await expect(page.getByText('网络异常，请重试')).toBeVisible();

    server.restoreLine();
    await confirm.click();
    await expect(page.getByText('当前可用')).toBeVisible();
  });

  test('asks to pay first while an order is open', async ({ app, page, server }) => {
    const { uid } = server.demo;
    server.orders.add(uid, { _id: 'order-1' });
    // A paid order must not count. With order-1 alone open, paying leads straight to it; once
    // order-3 is added, two are open and the list shows instead.
    server.orders.add(uid, { _id: 'order-2', status: 'paid' });
    // Held up before the scanner opens and never taken away, so each opening in `answer` reads it
    // afresh.
    await hold(app, toiletCode(tomorrow));
    const answer = async (name: string) => {
      await openScanner(app);
      await expect(page.getByText('有订单未支付')).toBeVisible();
      await page.getByRole('button', { name }).click();
    };

    await answer('稍后支付');
    await answer('前往支付');
    await expect(page.getByText('order-1')).toBeVisible();
    await app.pressBack();

    server.orders.add(uid, { _id: 'order-3' });
    await answer('前往支付');
    await expect(page.getByRole('heading', { name: '我的订单' })).toBeVisible();
  });

  // The same tag twice gives 添加成功 and then 已添加, and the profile holds it once. The scanner closes
  // after a bad tag as well, unlike after a bad device code.
  test('adds a tag once, says how it went, and closes', async ({ app, page, server }) => {
    const outcomes = [
      ['tag:runner', '添加成功'],
      ['tag:runner', '已添加'],
      ['tag:?', '无效标签'],
    ] as const;
    for (const [code, outcome] of outcomes) {
      await hold(app, code);
      await openScanner(app);
      await expect(page.getByText(outcome)).toBeVisible();
      await expect(page.getByText('即可自动扫描')).toBeHidden();
    }
    expect(server.demo.profile.tags).toEqual(['runner']);
  });
});

// `blocked` leaves only the way to the settings, while `denied`, in the next test, can still be
// answered with 允许.
test('without the permission the scanner points to the settings, and closes', async ({ app, page }) => {
  await signInAndAllowCamera(app, 'blocked');
  await openScanner(app);
  await expect(page.getByText('权限申请')).toBeVisible();
  await page.getByRole('button', { name: '设置' }).click();
  await expect(page.getByText('即可自动扫描')).toBeHidden();
  expect(await page.evaluate(() => window.virtualPhone.openedLinks)).toEqual(['app-settings:']);
});

test('a real camera is asked for and read, with nothing fetched from elsewhere', async ({
  page,
  server,
  playwright,
  launchOptions,
}, testInfo) => {
  // The film lies in this test's own output folder, so that tests running side by side don't share
  // it.
  const film = testInfo.outputPath('code.mjpeg');
  await page.setViewportSize({ width: 640, height: 480 });
  await page.setContent(`<body style="display:grid;place-items:center"><div style="width:240px">${renderSVG('SN://AB123')}`);
  // A single JPEG is enough for a film, as Chromium plays the file over and over. The window was
  // set to 640 by 480 to give the frame that size.
  writeFileSync(film, await page.screenshot({ type: 'jpeg' }));

  const camera = [
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
    `--use-file-for-fake-video-capture=${film}`,
  ];
  // Chromium takes these switches only when it starts, so the page of the fixtures won't do. The
  // project's own arguments are kept, because `args` would otherwise replace them.
  const browser = await playwright.chromium.launch({ ...launchOptions, args: [...(launchOptions.args ?? []), ...camera] });
  const app = new App(await browser.newPage({ viewport: { width: 375, height: 812 } }), server);
  const addresses: string[] = [];
  // Listens before the app opens, so that its first requests are counted too.
  app.page.on('request', (request) => addresses.push(request.url()));

  await signInAndAllowCamera(app, 'denied');
  await openScanner(app);
  await app.page.getByRole('button', { name: '允许' }).click();
  await expect(app.page.getByText('正在尝试连接设备...')).toBeVisible();
  // `data:` and `blob:` addresses are made within the page and fetch nothing from outside; any
  // other must begin with the test server's address.
  expect(addresses.filter((address) => !address.startsWith(server.url) && !/^(data|blob):/.test(address))).toEqual([]);
  await browser.close();
});
