import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import { chips } from '../simulator/world/toilets/Toilets';
import type { App } from './App';
import { expect, test } from './fixtures';

const LIST = /\/devices$/;
const ITS = /\/devices\/[^/]+$/;
const MESSAGES = /\/messages$/;

/** Somebody with one toilet, who looks at the list of devices. */
async function showDevices(app: App, server: Simulator, toilet: Partial<Parameters<Simulator['toilets']['add']>[0]> = {}) {
  const person = server.addPerson();
  const added = server.toilets.add({ serialNumber: '2024BBBK0001', owner: person.uid, name: '主卧马桶', ...toilet });
  added.pace = { millis: 0, reads: 0 };
  await app.openSignedIn(person);
  await openDevices(app);
  return added;
}

async function openDevices(app: App) {
  await app.tab('我的').click();
  await app.page.getByRole('button', { name: '我的设备' }).click();
}

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();

test('the toilets of the last time show without a line', async ({ app, page, server }) => {
  const { owner } = await showDevices(app, server);
  await expect(page.getByText('主卧马桶')).toBeVisible();
  await expect.poll(() => app.stored(`_KV#User.${owner}#deviceManagerState`)).toContain('主卧马桶');
  server.cutLine();
  await page.reload();
  await openDevices(app);
  await expect(page.getByText('主卧马桶')).toBeVisible();
});

test('a toilet tells of its chips and what is wrong with it, and where help is', async ({ app, page, server }) => {
  const mounted = [
    chips({ name: '甲', left_count: 3 }),
    chips({ name: '乙', left_count: 4 }),
    chips({ name: '丙', left_count: 20, expired: true }),
  ];
  await showDevices(app, server, { chips: mounted, status: { mode: 'BROKEN', ecg: { status: 'UNKNOWN', enable: true } } });
  await press(page, /主卧马桶/);
  for (const text of ['余量:3片', '余量:4片', '已过期', '断电']) await expect(page.getByText(text)).toBeVisible();

  await press(page, /甲/);
  await expect(page.getByText('即将用尽，请注意换新')).toBeVisible();
  await app.pressBack();
  await press(page, /乙/);
  await expect(page.getByText('有效期至')).toBeVisible();
  await expect(page.getByText('请注意换新')).toBeHidden();
  await app.pressBack();

  await page.getByText('点击此查看帮助').click();
  await expect(page.getByText('当前故障设备序列号为：2024BBBK0001')).toBeVisible();
});

test('a test is switched off once the toilet says so, and a change that fails is taken back', async ({ app, page, server }) => {
  const toilet = await showDevices(app, server);
  await press(page, /主卧马桶/);
  await press(page, '设备出厂信息');
  const tests = page.getByRole('switch', { name: '尿检功能开关' });
  await tests.click();
  await expect(page.getByRole('alertdialog', { name: '确认要关闭尿液检测功能吗？' })).toBeVisible();
  await expect(tests).not.toBeChecked();
  await press(page, '取消');
  await expect(tests).toBeChecked();
  expect(server.requestsTo('POST', MESSAGES)).toEqual([]);

  // The first reading comes with the command itself.
  toilet.pace.reads = 2;
  await tests.click();
  await press(page, '确认');
  await expect.poll(() => toilet.state.status.urinalysis_enable).toBe(false);
  await expect(page.getByRole('progressbar', { name: '加载中' })).toBeHidden();
  await expect(tests).not.toBeChecked();
  const type = 'urinalysis.disable';
  expect(server.requestsTo('POST', MESSAGES).map(({ body }) => body)).toEqual([{ type, title: type, priority: 1, content: {} }]);

  server.next('POST', MESSAGES, { status: 400 });
  await tests.click();
  await press(page, '确认');
  await expect(page.getByText('操作失败，请检查网络')).toBeVisible();
  await expect(tests).not.toBeChecked();
});

test('a change that hangs gives the screen back in time, and is not sent again meanwhile', async ({ app, page, server }) => {
  await page.clock.install();
  await showDevices(app, server);
  await press(page, /主卧马桶/);
  await press(page, '设备出厂信息');
  const tests = page.getByRole('switch', { name: '尿检功能开关' });
  const change = async () => {
    await tests.click();
    await press(page, '确认');
  };
  server.next('GET', LIST, { hold: true, times: Infinity });
  const asked = server.requestsTo('GET', LIST).length;
  await change();
  await expect.poll(() => server.requestsTo('GET', LIST).length).toBeGreaterThan(asked);
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  await change();
  await expect(page.getByText('上一次操作尚未完成')).toBeVisible();
  expect(server.requestsTo('POST', MESSAGES)).toHaveLength(1);
  await app.goBack();
  await expect(page.getByText('设备状态')).toBeVisible();
});

test('nobody reads that there are no toilets before the list has come', async ({ app, page, server }) => {
  const fault = server.next('GET', LIST, { status: 400, times: Infinity });
  await app.openSignedIn(server.addPerson());
  await openDevices(app);
  const retry = page.getByRole('button', { name: '重新加载' });
  await expect(retry).toBeVisible();
  await expect(page.getByText('暂无设备')).toBeHidden();
  fault.release();
  await retry.click();
  await expect(page.getByText('暂无设备')).toBeVisible();
});

test('whoever leaves the label form gets no toilet later', async ({ app, page, server }) => {
  await page.clock.install();
  const toilet = server.toilets.add({ serialNumber: '8765BBBK4321', owner: server.demo.uid });
  await app.openSignedIn(server.addPerson());
  await app.openLink('DeviceAdd');
  await page.getByRole('textbox', { name: '序列号后八位' }).pressSequentially('87654321');
  await expect.poll(() => server.requestsTo('POST', LIST)).toHaveLength(1);
  await app.goBack();
  toilet.owner = undefined;
  await app.letPass(6000);
  await page.waitForTimeout(500); // in which it would be added
  expect(server.requestsTo('POST', LIST)).toHaveLength(1);
});

test('the toilet cleans itself at the chosen time', async ({ app, page, server }) => {
  const toilet = await showDevices(app, server, { status: { autoclean_time: '0659' } });
  await press(page, /主卧马桶/);
  await press(page, /自洁时间/);
  await page.getByRole('spinbutton', { name: '时' }).press('ArrowDown');
  await page.getByRole('spinbutton', { name: '分' }).press('Home');
  await press(page, '确定');
  await expect(page.getByText('07:00')).toBeVisible();
  await expect.poll(() => toilet.state.status.autoclean_time).toBe('0700');
  await expect(page.getByRole('progressbar', { name: '加载中' })).toHaveCount(0);
  await expect(page.getByText('07:00')).toBeVisible();
});

test('a name that the server did not get stays in its field, and the next try shows everywhere', async ({
  app,
  page,
  server,
}) => {
  await showDevices(app, server, { name: '主卧马桶在二楼走廊尽头靠窗的那个房间里面' });
  await press(page, /主卧马桶/);
  await press(page, /设备名称/);
  const name = page.getByRole('textbox', { name: '设备名称' });
  await name.press('End');
  await name.press('Backspace');
  await expect(name).toHaveValue('主卧马桶在二楼走廊尽头靠窗的那个房间里');
  await name.fill('');
  await expect(page.getByRole('button', { name: '保存' })).toBeDisabled();
  await name.fill('一二三四五六七八九十一二三四五六');
  await name.press('End');
  await page.keyboard.type('七');
  await expect(name).toHaveValue('一二三四五六七八九十一二三四五六');

  // The letters that a name is composed of do not count.
  await name.fill('');
  const keyboard = await page.context().newCDPSession(page);
  const composed = "zhu'wo'wei'sheng'jian";
  await keyboard.send('Input.imeSetComposition', { text: composed, selectionStart: 21, selectionEnd: 21 });
  await expect(name).toHaveValue(composed);
  await keyboard.send('Input.insertText', { text: '主卧卫生间' });
  await expect(name).toHaveValue('主卧卫生间');

  await name.fill('楼上');
  server.cutLine();
  await press(page, '保存');
  await expect(page.getByRole('alertdialog', { name: '操作失败' })).toBeVisible();
  await press(page, '确认');
  await expect(name).toHaveValue('楼上');
  server.restoreLine();
  await press(page, '保存');
  await expect(name).toBeHidden();
  await expect(page.getByRole('heading', { name: '楼上' })).toBeVisible();
});

test('a name that is saved while another screen covers the form closes the form alone', async ({ app, page, server }) => {
  await showDevices(app, server);
  await press(page, /主卧马桶/);
  await press(page, /设备名称/);
  await page.getByRole('textbox', { name: '设备名称' }).fill('楼上');
  const held = server.next('PUT', ITS, { hold: true });
  await press(page, '保存');
  await expect.poll(() => server.requestsTo('PUT', ITS)).toHaveLength(1);
  await app.openLink('Coupons');
  const empty = page.getByText('暂无优惠券');
  await expect(empty).toBeVisible();
  const answer = page.waitForResponse(ITS);
  held.release();
  await answer;
  await app.goBack();
  await expect(empty).toBeHidden();
  await expect(page.getByRole('heading', { name: '楼上' })).toBeVisible();
  await expect(page.getByText('设备状态')).toBeVisible();
});

test('a toilet is added by its label, and nothing is asked before the last digit', async ({ app, page, server }) => {
  await showDevices(app, server);
  server.toilets.add({ serialNumber: '8765BBBK4321', name: '老家的马桶' });
  await press(page, '添加设备');
  await press(page, '马桶');
  await expect(page.getByText('点我试试')).toBeVisible();
  await page.mouse.move(350, 28); // nothing shows there
  await page.mouse.down();
  const digits = page.getByRole('textbox', { name: '序列号后八位' });
  await expect(digits).toBeVisible();
  await page.mouse.up();
  await digits.pressSequentially('0000000');
  expect(server.requestsTo('POST', LIST)).toEqual([]);
  await digits.press('0');
  await expect(page.getByRole('alertdialog', { name: '无法找到设备: 00000000' })).toBeVisible();
  await press(page, '确认');
  await expect(digits).toHaveValue('');
  await expect(digits).toBeFocused();

  await page.keyboard.type('87654321');
  await expect(page.getByText('老家的马桶').last()).toBeVisible();
  await expect(digits).toBeHidden();
  expect(server.requestsTo('POST', LIST).at(-1)!.body).toEqual({ id: 'kyv-toilet-device.8765BBBK4321', password: null });
});

test('a toilet goes when the server has let it go', async ({ app, page, server }) => {
  await showDevices(app, server);
  await press(page, /主卧马桶/);
  await press(page, '删除设备');
  await press(page, '取消');
  server.next('DELETE', ITS, { status: 400 });
  await app.pressNew('删除设备');
  await Promise.all([expect(page.getByText('删除设备失败')).toBeVisible(), press(page, '确认')]);

  server.next('DELETE', ITS, { lost: true });
  await app.pressNew('删除设备');
  await press(page, '确认');
  await expect(page.getByText('暂无设备')).toBeVisible();
  expect(server.requestsTo('DELETE', ITS)).toHaveLength(3);
});

test('help is there to read, and a number to call', async ({ app, page, server }) => {
  await showDevices(app, server);
  await press(page, /主卧马桶/);
  await press(page, '帮助与设备说明');
  await press(page, '更换检测芯片');
  await expect(page.frameLocator('iframe').getByText('向上取出旧芯片盒')).toBeVisible();
  await app.pressBack();
  await press(page, /客服电话/);
  expect(await page.evaluate(() => window.virtualPhone.openedLinks)).toEqual(['tel:400-000-1234']);

  server.next('GET', /articles$/, { status: 400 });
  const first = (await page.getByText('常见问题').boundingBox())!;
  await page.mouse.move(first.x, first.y);
  await page.mouse.down();
  await page.mouse.move(first.x, first.y + 200, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('获取数据失败')).toBeVisible();
  await expect(page.getByText('更换检测芯片')).toBeVisible();
});

test('a link that brings no live toilet opens an empty screen with a way back', async ({ app, page, server }) => {
  await showDevices(app, server);
  const card = page.getByRole('button', { name: '主卧马桶' });
  await expect(card).toBeVisible();
  const ofToilet = ['Device', 'DeviceInfo', 'DeviceEdit', 'DeviceFaultHelp', 'HelpAndDeviceInstructor'] as const;
  for (const route of [...ofToilet, 'RemoteController', 'MiniProgramsQR', 'AutoTest', 'AutoTestConfig'] as const) {
    await app.openLink(route, { device: { name: '假的', info: {} }, deviceId: 'gone' });
    await expect(card).toBeHidden();
    await expect(page.getByText('假的')).toBeHidden();
    await app.goBack();
    await expect(card).toBeVisible();
  }
  await app.openLink('DeviceNetworkHelp', { device: {} });
  await page.getByText('请点击这里').click();
  await expect(page.getByText('马桶设备尚未注册蓝牙信息')).toBeVisible();
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible();
  await app.openLink('DipstickInfo', { dipstick: { name: {}, left_count: 3 } });
  await expect(page.getByText('3片')).toBeVisible();
  expect(await page.evaluate(() => window.virtualPhone.loggedErrors.map(String))).toEqual([]);
});
