/*
 * Walks through adding a toilet over Bluetooth, and moving one to another network, with the phone,
 * the toilet and the server all simulated. Every test but the last begins with `search`, which
 * puts a toilet near a newly made person and stops where the app lists it as not yet added. From
 * there a test taps through the page and prepares failures or delays with `next`, which must
 * happen before the tap that runs into them. The outcome is read on the screen and in the
 * simulated world: the owner and state of the toilet, the open Bluetooth links, and the request
 * bodies that `added` collects.
 */
import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { Toilet } from '../simulator/world/toilets/Toilet';
import { refusal } from '../simulator/world/toilets/ToiletBluetooth';
import type { App } from './App';
import { expect, test } from './fixtures';

/**
 * Both reading the list and adding to it match, so callers name the method as well. The `$` keeps
 * out longer paths, such as the `PUT` to `/users/…/devices/…` that names a toilet.
 */
const LIST = /\/devices$/;
const NEW = '澜栖马桶 1234BBBK5678';

/** Ends the pause after which the app asks whether the toilet has joined the network. */
async function letJoin(app: App, { bluetooth }: Toilet) {
  // The clock may move only once the toilet has the command. Moved earlier, the time could pass
  // before the app has begun its pause, which would then still lie ahead. `?.` covers the polls
  // before anything is received.
  await expect.poll(() => bluetooth.received.at(-1)?.command).toBe('configureWifi');
  await app.letPass(10_000);
}

/** A new toilet beside somebody who looks for it. No other one is near. */
async function search({ app, page, server }: { app: App; page: Page; server: Simulator }, { inWifi = true } = {}) {
  const toilet = server.toilets.find('kyv-toilet-device.1234BBBK5678')!;
  const others = server.toilets.ownedBy(server.demo.uid);
  others.forEach(({ bluetooth }) => (bluetooth.isNear = false));
  // The network and the `network_disconnected` flag tell the same fact, so they change together.
  // `inWifi` decides the route through the app: without a network the Wi-Fi list comes before the
  // adding, with one that step is left out.
  toilet.state.status.network = inWifi ? { essid: 'HOME-5G', ip: '192.168.1.57' } : {};
  toilet.state.network_disconnected = !inWifi;
  toilet.bluetooth.joiningMillis = 0;
  // Comes back later as the value that the naming form starts with, and as the label in the list
  // of devices if the form is left without a name.
  toilet.state.name = '智能马桶';
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await page.getByRole('button', { name: '我的设备' }).click();
  await press(page, '添加设备');
  await press(page, '马桶');
  // Returns only when the toilet has been found, so a test can tap it right away.
  await expect(page.getByText('未添加')).toBeVisible();
  return { toilet, person };
}

/**
 * Playwright matches a part of the name, and pages lower in the stack can hold a button that
 * matches too. `last()` takes the one that comes latest in the document; without it, two matches
 * would be an error.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();

/**
 * Dry runs count as well, so the length tells how many requests were sent, not how many toilets
 * were added.
 */
const added = (server: Simulator) => server.requestsTo('POST', LIST).map(({ body }) => body);

test('a toilet with a password and without a network is added, step by step', async ({ app, page, server }) => {
  // Comes before the app opens, so that the timers the app sets already follow the clock that
  // `letJoin` moves on.
  await page.clock.install();
  const { toilet } = await search({ app, page, server }, { inWifi: false });
  toilet.password = '2468';
  await press(page, NEW);
  const password = page.getByPlaceholder('请输入密码');
  await password.fill('1357');
  await press(page, '验证');
  await expect(page.getByRole('alertdialog', { name: '验证失败' })).toContainText('密码错误');
  await press(page, '确认');
  await password.fill('2468');
  await press(page, '验证');

  await press(page, 'HOME-5G');
  await expect(page.getByRole('button', { name: '加入' })).toBeDisabled();
  await page.getByPlaceholder('请输入WIFI密码').fill('12345678');
  await press(page, '加入');
  await expect(page.getByText('配置中')).toBeVisible();
  await letJoin(app, toilet);

  await expect(page.getByText('设备添加成功')).toBeVisible({ timeout: 30_000 });
  // A double tap must open the naming page once: the next line accepts a single field only, and a
  // second page would bring a second one.
  await page.getByRole('button', { name: '下一步' }).dblclick();
  await expect(page.getByPlaceholder('请输入您的备注')).toHaveValue('智能马桶');
  await page.getByPlaceholder('请输入您的备注').fill('楼上');
  await press(page, '开始使用');

  await expect(page.getByText('未添加')).toBeHidden();
  await expect(page.getByRole('button', { name: '楼上' })).toBeVisible();
  await app.bluetoothRests();
  const { id, bindCode } = toilet;
  // The whole course in order: the tap asks without a password, `1357` is refused, `2468` passes,
  // and all three are dry runs. Only the request after the toilet has joined the network carries
  // the `bind_code` and adds it.
  expect(added(server)).toEqual([
    { id, password: null, dry_run: true },
    { id, password: '1357', dry_run: true },
    { id, password: '2468', dry_run: true },
    { id, password: '2468', bind_code: bindCode },
  ]);
  // The name travels in a request of its own, after the adding, and is sent once.
  expect(server.requestsTo('PUT', /users\/.*\/devices\//).map(({ body }) => body)).toEqual([{ name: '楼上' }]);
  expect(toilet.state).toMatchObject({ network_disconnected: false, status: { network: { essid: 'HOME-5G' } } });
});

test('the back key closes all pages, the cross the search, too, and nothing is added', async ({ app, page, server }) => {
  const { toilet } = await search({ app, page, server }, { inWifi: false });
  toilet.password = '2468';
  // Used twice: the password has to be entered again the second time, as nothing is kept from the
  // round that was given up.
  const openList = async () => {
    await press(page, NEW);
    await page.getByPlaceholder('请输入密码').fill('2468');
    await press(page, '验证');
    await expect(page.getByText('为您的设备选择WiFi')).toBeVisible();
  };
  await openList();
  await press(page, 'HOME-5G');
  await app.pressBack(); // only the form
  await expect(page.getByText('为您的设备选择WiFi')).toBeVisible();
  // One press closes two pages, the Wi-Fi list and the password page, hence the checks on both.
  // The search stays open and still shows the toilet.
  await app.pressBack();
  await expect(page.getByText('为您的设备选择WiFi')).toBeHidden();
  await expect(page.getByPlaceholder('请输入密码')).toBeHidden();
  await expect(page.getByText('未添加')).toBeVisible();
  // Polled, because the phone may drop the connection a little after the pages have closed.
  await expect.poll(() => page.evaluate(() => window.virtualPhone.bluetooth.links)).toEqual([]);

  await openList();
  // Unlike the back key, the cross also leaves the search and ends at the list of devices, which
  // is still empty.
  await press(page, '关闭');
  await expect(page.getByText('暂无设备')).toBeVisible();
  await expect(page.getByText('未添加')).toBeHidden();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await app.bluetoothRests();
  expect(toilet.owner).toBeUndefined();
});

test('what goes wrong is said, and the toilet can be tapped again', async ({ app, page, server }) => {
  const { toilet, person } = await search({ app, page, server });
  // Confirming the dialog is part of the check: the next round taps the same toilet in the list,
  // which has to be usable again.
  const fails = async (message: string) => {
    await press(page, NEW);
    await expect(page.getByRole('alertdialog', { name: '添加设备失败' })).toContainText(message);
    await press(page, '确认');
  };
  toilet.bluetooth.next('connect', { drop: true });
  await fails('蓝牙连接断开');
  toilet.bluetooth.next('wifiStatus', { drop: true });
  await fails('蓝牙连接失败');
  toilet.isRegistered = false;
  await fails('设备“1234BBBK5678”未在云端注册');
  toilet.isRegistered = true;
  // Meets the next `POST` whatever its body is, and the message of the server must reach the
  // dialog word for word.
  server.next('POST', LIST, { status: 400, properties: { message: '今日已达上限' } });
  await fails('今日已达上限');
  // Two requests after four failed taps: at least two of the taps ended before anything was
  // posted.
  expect(added(server)).toHaveLength(2);

  // Somebody else of the account adds it meanwhile.
  toilet.owner = person.uid;
  await fails('设备“1234BBBK5678”已绑定');
  await expect(page.getByText('已添加')).toBeVisible();
  await expect(page.getByRole('button', { name: '智能马桶' })).toBeHidden();
  await expect.poll(() => page.evaluate(() => window.virtualPhone.bluetooth.links)).toEqual([]);
});

test('a toilet that is taken, and one whose password was changed meanwhile, can still be added', async ({
  app,
  page,
  server,
}) => {
  const { toilet } = await search({ app, page, server });
  // `only` lets the first request, with `password: null`, go through and keeps the refusal for the
  // one that follows.
  server.next('POST', LIST, { status: 400, only: { body: { password: '' } }, properties: { message: '设备忙' } });
  await press(page, NEW);
  await expect(page.getByText('1. 设备忙')).toBeVisible();
  // Set between the failure and the retry, so the retry fails on the password and the app has to
  // ask for it.
  toilet.password = '2468';
  await press(page, '重试');
  await page.getByPlaceholder('请输入密码').fill('2468');
  await press(page, '添加设备');
  await expect(page.getByText('设备添加成功')).toBeVisible();
  // The first request passes, the second meets the prepared refusal, the third comes from the
  // retry and fails on the new password, and the fourth carries what was typed.
  expect(added(server).map(({ password }) => password)).toEqual([null, '', '', '2468']);

  await press(page, '下一步');
  await expect(page.getByPlaceholder('请输入您的备注')).toBeVisible();
  await app.pressBack(); // without a name
  // The toilet was added before the naming page opened, so leaving that page undoes nothing and
  // the name set in `search` remains.
  await expect(page.getByRole('button', { name: '智能马桶' })).toBeVisible();
  await app.bluetoothRests();
});

test('who leaves while the phone connects hears no more of it', async ({ app, page, server }) => {
  const { toilet } = await search({ app, page, server });
  // Leaves time to go back while the connection is still being made.
  toilet.bluetooth.next('connect', { delay: 1500 });
  await press(page, NEW);
  await expect(page.getByLabel('请稍候')).toBeVisible();
  await app.pressBack();
  // The connection comes about although the person has left. Without waiting for it, the checks
  // below could pass before there was anything to hear of.
  await expect.poll(() => page.evaluate(() => window.virtualPhone.bluetooth.links)).toHaveLength(1);
  await app.bluetoothRests();
  await expect(page.getByText('暂无设备')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(added(server)).toEqual([]);
});

test('before Android 12 nothing is found without the location setting, until it is switched on', async ({
  app,
  page,
  server,
}) => {
  await search({ app, page, server });
  await app.pressBack();
  // Changed while the search is closed, so the new search meets the older system and the missing
  // location from its start.
  await page.evaluate(() => window.virtualPhone.change({ systemVersion: '11', locationOn: false }));
  await press(page, '添加设备');
  await press(page, '马桶');
  await press(page, '取消');
  await expect(page.getByText('您的手机未开启位置功能')).toBeVisible();
  // Nothing is tapped afterwards: the search has to notice the change and go on by itself. The
  // same holds for the Bluetooth permission in the next test.
  await page.evaluate(() => window.virtualPhone.change({ locationOn: true }));
  await expect(page.getByText('未添加')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});

test('who has refused Bluetooth to the app is shown the way to the settings', async ({ app, page, server }) => {
  await search({ app, page, server });
  await app.pressBack();
  await page.evaluate(() => window.virtualPhone.change({ permissions: { bluetooth: 'denied' } }));
  await press(page, '添加设备');
  await press(page, '马桶');
  await press(page, '拒绝');
  await expect(page.getByText('您的手机未允许蓝牙功能')).toBeVisible();
  await press(page, '去设置');
  await expect.poll(() => page.evaluate(() => window.virtualPhone.openedLinks)).toEqual(['app-settings:']);
  await page.evaluate(() => window.virtualPhone.change({ permissions: { bluetooth: 'granted' } }));
  await expect(page.getByText('未添加')).toBeVisible();
});

test('a search that finds nothing can begin anew, and the shop is a tap away', async ({ app, page, server }) => {
  // Held before the person signs in, and for any number of requests, so `search` has to find the
  // toilet while the list of devices is still unknown.
  const list = server.next('GET', LIST, { hold: true, times: Infinity });
  const { toilet, person } = await search({ app, page, server });
  list.release();
  await expect.poll(() => app.stored(`_KV#User.${person.uid}#local_advices`)).toContain('device.bindToilet');

  await press(page, '无设备？点击购买');
  await press(page, '取消');
  // Cancelling must send nothing to WeChat. The count of 1 below therefore belongs to the
  // confirmed attempt alone.
  expect(await page.evaluate(() => window.virtualPhone.weChat.received)).toEqual([]);
  await press(page, '无设备？点击购买');
  await press(page, '确认');
  await expect.poll(() => page.evaluate(() => window.virtualPhone.weChat.received)).toHaveLength(1);

  toilet.bluetooth.isOn = false;
  await page.getByText('点我试试').click();
  await expect(page.getByText('找不到澜栖设备')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.change({ bluetooth: 'off' }));
  // Asks only whether the notice is in the document, visible or not. Once Bluetooth is on again it
  // must be gone from there altogether.
  await expect(page.getByText('您的手机未开启蓝牙功能')).toBeAttached();
  await page.evaluate(() => window.virtualPhone.change({ bluetooth: 'on' }));
  await expect(page.getByText('您的手机未开启蓝牙功能')).not.toBeAttached();
  // A double tap must begin one search: the text that says it is running may be found only once
  // below.
  await page.getByRole('button', { name: '再次尝试' }).dblclick();
  await expect(page.getByText('未添加')).toBeHidden();
  await expect(page.getByText('正在寻找您附近的澜栖设备...')).toBeVisible();
  // Switched on while the search is running, which has to find the toilet without another tap.
  toilet.bluetooth.isOn = true;
  await expect(page.getByText('未添加')).toBeVisible();
  await app.pressBack();
  await app.bluetoothRests();
});

test('a scanned code adds its toilet by itself, and no other', async ({ app, page, server }) => {
  const { toilet } = await search({ app, page, server });
  // Belongs to nobody, so an owner at the end would show that the scan had added more than its own
  // toilet.
  const other = server.toilets.add({ serialNumber: '9999BBBK9999', name: '楼下' });
  await app.pressBack();
  await app.pressBack();
  const scan = async (serialNumber: string) => {
    // The function runs in the browser and cannot see the variables of the test, so the code is
    // handed over as an argument. The camera is allowed before the code is held in front of it.
    await page.evaluate(
      (code) => (window.virtualPhone.change({ permissions: { camera: 'granted' } }), window.virtualPhone.camera.hold(code)),
      `SN://${serialNumber}`,
    );
    await app.openLink('Scan', { handlers: ['DEVICE'] });
  };
  await scan('1234BBBK5678');
  await expect(page.getByText('设备添加成功')).toBeVisible();
  await press(page, '下一步');
  await expect(page.getByPlaceholder('请输入您的备注')).toBeVisible();
  await expect.poll(() => page.evaluate(() => window.virtualPhone.bluetooth.isScanning)).toBe(false);
  await press(page, '开始使用');
  await expect(app.tab('首页')).toBeVisible();
  expect([toilet.owner, other.owner]).toEqual([toilet.owner, undefined]);

  // The same code again: the app says that the toilet is already there instead of going through
  // the adding once more.
  await scan('1234BBBK5678');
  await expect(page.getByText('设备已添加')).toBeVisible();
  await app.bluetoothRests();
});

test('a link adds no toilet', async ({ app, page, server }) => {
  const { toilet } = await search({ app, page, server });
  await app.pressBack();
  const deviceInfo = { id: toilet.id, serialNumber: '1234BBBK5678' };
  // The id and the bind code are the toilet's own, so wrong values cannot be the reason why
  // nothing is added.
  const params = { mode: 'add', deviceInfo, password: '', bindCode: toilet.bindCode, procedure: {} };
  await app.openLink('ADProc_Add_Start', { screen: 'ADProc_Add_Add', params, procedure: {} });
  await app.openLink('SNAddDevice', { serialNumber: '1234BBBK5678' });
  await app.openLink('DeviceWifiEdit', { action: {}, wifi: { ssid: 'HOME' } });
  await expect(page.getByText('暂无设备')).toBeHidden();
  await expect(page.getByRole('button', { name: '加入' })).toBeHidden();
  // These two pages do open from a link. Their button has nothing to repeat, as `scan` and `fetch`
  // are plain objects, and must simply close the page.
  for (const [route, text] of [
    ['DeviceNotFound', '找不到澜栖设备'],
    ['WifiNotFound', '找不到我家的WIFI'],
  ] as const) {
    await app.openLink(route, { scan: {}, fetch: {} });
    await expect(page.getByText(text)).toBeVisible();
    await press(page, '再次尝试');
    await expect(page.getByText(text)).toBeHidden();
  }
  await app.bluetoothRests();
  expect(added(server)).toEqual([]);
});

test('a toilet of the account moves to another network', async ({ app, page, server }) => {
  const person = server.addPerson();
  const toilet = server.toilets.add({ serialNumber: '2024BBBK0001', owner: person.uid, name: '主卧马桶' });
  toilet.bluetooth.joiningMillis = 0;
  await page.clock.install();
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await press(page, '我的设备');
  await press(page, '主卧马桶');
  await press(page, '设备网络');
  await expect(page.getByText('设备已连接')).toBeVisible();
  await expect(page.getByRole('button', { name: 'HOME-5G' })).toBeHidden();

  await press(page, '其他网络...');
  await page.getByPlaceholder('请输入要连接WIFI的SSID').fill('HOME');
  await press(page, '安全性');
  await app.pressNew('WAP2');
  await expect(page.getByRole('button', { name: '加入' })).toBeDisabled();
  await page.getByPlaceholder('请输入WIFI密码').fill('12345678');
  // The toilet takes the new network but refuses the question about it afterwards. The dialog
  // speaks of a lost connection, not of the text in the refusal.
  toilet.bluetooth.next('wifiStatus', { answer: refusal('坏了') });
  await press(page, '加入');
  await letJoin(app, toilet);
  await expect(page.getByRole('alertdialog', { name: '配置WIFI失败' })).toContainText('连接断开', { timeout: 30_000 });
  await press(page, '确认');

  // A network without a password: no field shows, and joining is possible at once.
  await press(page, '楼下咖啡');
  await expect(page.getByPlaceholder('请输入WIFI密码')).toBeHidden();
  await press(page, '加入');
  await letJoin(app, toilet);
  await expect(page.getByText('成功加入“楼下咖啡”')).toBeVisible({ timeout: 30_000 });
  // The second tap must not close another page: the button checked next is on the page directly
  // below.
  await page.getByRole('button', { name: '完成' }).dblclick();
  await expect(page.getByRole('button', { name: '设备网络' })).toContainText('楼下咖啡');
  await app.bluetoothRests();
});
