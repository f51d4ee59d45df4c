/*
 * Follows somebody from a toilet's code to a started test, and counts the start requests on the
 * way. The tests set the server's state and its coming failures first, then open the device by
 * camera or by link. Tests that wait for an outcome move time forward with the app's helpers
 * instead of sitting it out. What matters throughout is that one wish to start leads to one test,
 * even with double taps, lost answers or a phone put away.
 */
import { expect, test } from './fixtures';

/**
 * Three parts with dots between them. The last test leaves out the third, and the app turns that
 * code down without asking the server.
 */
const deviceToken = '20991231.AB123.c2lnbmVk';
const START = /start_urinalysis$/;

test('a scanned code leads to the price, the start, and a test', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.publicToilets.state.startTakes = 0;
  // The clock is installed before the app is opened, so that timers the page sets later run on the
  // clock that the test moves.
  await page.clock.install();
  await app.openSignedIn(person);
  await page.evaluate(() => window.virtualPhone.change({ permissions: { camera: 'granted' } }));
  await page.getByRole('button', { name: '扫一扫' }).click();
  const code = `https://www.lanqi.example/hpct?token=${deviceToken}`;
  await page.evaluate((code) => window.virtualPhone.camera.hold(code), code);
  await expect(page.getByText('当前可用')).toBeVisible();
  await expect(page.getByText('￥8', { exact: true })).toBeVisible();
  await expect(page.getByText('￥9.9')).toHaveCSS('text-decoration-line', 'line-through');

  // Both taps of the double click fall on the start, yet one request may arrive.
  await page.getByRole('button', { name: '立即启动' }).dblclick();
  await expect(page.getByText('正在启动检测')).toBeVisible();
  await expect(page.getByRole('button', { name: '返回' })).toBeHidden();
  await expect.poll(() => server.requestsTo('POST', START).length).toBe(1);
  await app.letPass(3000);
  await expect(page.getByText('启动成功，请尽快如厕')).toBeVisible();
  expect(server.requestsTo('POST', START).map(({ body }) => body)).toEqual([
    { user_token: person.token, stick_type: 'toilet_dipstick_v60' },
  ]);
  await page.getByRole('button', { name: '返回首页' }).click();
  await expect(app.tab('首页')).toBeVisible();
});

test('nobody leaves a start before its outcome is clear, the toilet then says that it works, and a coupon pays', async ({
  app,
  page,
  server,
}) => {
  // The coupon has to be there before the device page opens, which then shows a price of ￥0 and
  // the coupon used.
  server.coupons.of(server.demo.uid).push({ _id: '1', type: 'free_urinalysis' });
  server.publicToilets.state.startTakes = 0;
  await app.openSignedIn();
  await app.openLink('QRDevice', { deviceToken });
  await expect(page.getByText('￥0')).toBeVisible();
  await expect(page.getByText('已用 1 张免费尿检券抵扣')).toBeVisible();
  await page.getByRole('button', { name: '立即启动' }).click();
  // The back button is pressed once the start is on its way; the screen must stay until the
  // outcome is known.
  await expect.poll(() => server.requestsTo('POST', START)).toHaveLength(1);
  await app.pressBack();
  await expect(page.getByText('正在启动检测')).toBeVisible();
  await app.pressNew('返回首页');
  await app.openLink('QRDevice', { deviceToken });
  await expect(page.getByText('上一次检测尚未结束：')).toBeVisible();
  await expect(page.getByRole('button', { name: '立即启动' })).toBeDisabled();
});

test('a start that fails can be tried again, or leads home', async ({ app, page, server }) => {
  await app.openSignedIn();
  server.next('GET', /qr_devices/, { status: 404 });
  await app.openLink('QRDevice', { deviceToken });
  await app.pressNew('重新加载');
  // Two refusals: one for the first start and one for 再试一次. The second request shows that the
  // button really tries again.
  server.next('POST', START, { times: 2, status: 400 });
  await app.pressNew('立即启动');
  await expect(page.getByText('请联系工作人员')).toBeVisible();
  await app.pressNew('再试一次');
  await expect.poll(() => server.requestsTo('POST', START)).toHaveLength(2);
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
});

test('whoever slept through a test hears that it is over, and gets no second one', async ({ app, page, server }) => {
  server.publicToilets.state.startTakes = 0;
  // Page and server start from the same time, so both agree on whether the test is over after the
  // ten minutes away.
  await page.clock.install({ time: server.clock.now() });
  await app.openSignedIn();
  await app.openLink('QRDevice', { deviceToken });
  server.next('POST', START, { lost: true });
  await app.pressNew('立即启动');
  // The answer gets lost, but the server does come to hold a test. Waiting for it here keeps the
  // phone from being put away before there is a test to sleep through.
  await expect.poll(() => server.publicToilets.state.test).toBeDefined();
  await app.putAway(600_000);
  await app.letPass(3000);
  await expect(page.getByText('检测已经结束')).toBeVisible();
  expect(server.requestsTo('POST', START)).toHaveLength(1);
});

test('no link starts a test, and one with a wrong code sends nothing', async ({ app, page, server }) => {
  await app.openSignedIn();
  // The link claims that a start is already under way. The cast lets parameters through that the
  // types of a link might not allow.
  await app.openLink('QRStartTest', { deviceToken, stickType: 'toilet_dipstick_v60', start: { status: 'starting' } } as object);
  await expect(app.tab('首页')).toBeHidden();
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
  await app.openLink('QRDevice', { deviceToken: '20991231.AB123' });
  await expect(page.getByText('无效二维码')).toBeVisible();
  expect(server.requestsTo('GET', /qr_devices/)).toEqual([]);
  expect(server.requestsTo('POST', START)).toEqual([]);
});
