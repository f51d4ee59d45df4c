import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

const DEVICES = /\/third_party_devices/;
const DOCUMENTS = /\/result_data_documents$/;
const SCALE = 'tsec_fat_scale.C8:B:12:34:56:78';
const METER = 'sphygmomanometer.AES-U181';

const bytes = (text: string) => text.split(' ').map((byte) => parseInt(byte, 16));
const WEIGHING = bytes('C0 07 02 8D 13 88 00 02 01 C8 0B 12 34 56 78');
const EMPTY = bytes('C0 06 00 00 00 00 00 02 01 C8 0B 12 34 56 78');
const PRESSURE = bytes('FF FE 0D 46 55 80 78 00 50 48 17 05 11 09 1E');
const LATER = bytes('FF FE 0D 48 55 80 79 00 50 48 17 05 11 09 1F');
const NO_PULSE = bytes('FF FE 04 5D 56 03');

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function openDevices(page: Page) {
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '我的设备' }).click();
}

test('a scale nearby is added with one tap and one request, and gets a name', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await openDevices(page);
  await press(page, '添加设备');
  await press(page, '体脂秤');
  await expect(page.getByText('请靠近并踩亮体脂秤')).toBeVisible();
  server.measuringDevices.scale.frame = WEIGHING;
  const found = page.getByRole('button', { name: '体脂秤 5678' });
  await expect(found).toContainText('未添加');
  // The server adds it, but what it says of it gets lost.
  server.next('POST', DEVICES, { withoutLength: true });
  await found.dblclick();
  await expect(page.getByText('体脂秤添加成功')).toBeVisible();
  await press(page, '下一步');
  const remark = page.getByPlaceholder('请输入您的备注');
  await expect(remark).toHaveValue('体脂秤 5678');
  await remark.fill('浴室');
  await page.getByRole('button', { name: '开始使用' }).dblclick();

  await expect(page.getByText('已添加')).toBeVisible();
  await app.pressNew('关闭');
  await expect(page.getByRole('button', { name: '浴室' })).toBeVisible();
  const sent = ['POST', 'PUT'].flatMap((method) => server.requestsTo(method, DEVICES));
  expect(sent.map(({ method, path, body }) => [method, path.split('/').at(-1), body])).toEqual([
    ['POST', SCALE, { mac: 'C8:B:12:34:56:78' }],
    ['PUT', SCALE, { name: '浴室' }],
  ]);
});

test('a device that the server has already is refused, and one that it did not get can be tried again', async ({
  app,
  page,
  server,
}) => {
  await app.openSignedIn(server.addPerson());
  await app.openLink('TPDeviceDiscovery', { deviceType: 'sphygmomanometer' });
  server.measuringDevices.meter.isOn = true;
  const found = page.getByRole('button', { name: 'AES-U181' });
  server.next('POST', DEVICES, { status: 409 });
  await found.click();
  await expect(page.getByRole('alertdialog', { name: '重复绑定' })).toContainText('无法重复绑定同一设备');
  await press(page, '确认');
  await expect(page.getByText('添加中')).toBeHidden();

  server.next('POST', DEVICES, { cut: true });
  await found.click();
  await expect(page.getByText('您的血压仪添加失败，请重试')).toBeVisible();
  await press(page, '重新尝试');
  await expect(page.getByText('血压仪添加成功')).toBeVisible();
});

test('a search waits for Bluetooth, and can begin anew when it found nothing', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await page.clock.install();
  await page.evaluate(() => {
    window.virtualPhone.change({ bluetooth: 'off' });
    window.virtualPhone.bluetooth.answer = async () => false;
  });
  await app.openLink('TPDeviceDiscovery', { deviceType: 'sphygmomanometer' });
  await expect(page.getByText('您的手机未开启蓝牙功能')).toBeVisible();
  await expect(page.getByRole('heading', { name: '添加血压仪' })).toBeVisible();
  await page.evaluate(() => window.virtualPhone.change({ bluetooth: 'on' }));
  await expect(page.getByText('请靠近血压仪并点亮血压仪屏幕')).toBeVisible();
  await page.clock.runFor(15_000);
  await expect(page.getByText('找不到血压仪')).toBeVisible();
  server.measuringDevices.meter.isOn = true;
  await press(page, '再次尝试');
  await expect(page.getByRole('button', { name: 'AES-U181' })).toBeVisible();
});

test('a weighing uploads itself, stands in the week, and never counts again', async ({ app, page, server }) => {
  const person = server.addPerson();
  const { scale } = server.measuringDevices;
  server.measuringDevices.bind(person.uid, SCALE, { mac: 'C8:B:12:34:56:78' });
  await app.openSignedIn(person);
  await page.clock.install();
  await app.openLink('RecordsHome', { id: 'weight', title: '体重记录' });
  await page.getByRole('button', { name: '添加' }).click();
  await page.getByText('体脂秤测量').click();
  await expect(page.getByText('给体脂秤一些压力，屏幕亮起即可')).toBeVisible();
  scale.frame = EMPTY;
  await expect(page.getByText('已连接')).toBeVisible();
  scale.frame = WEIGHING;
  await expect(page.getByText('65.3', { exact: true })).toBeVisible();
  const measuredAt = Date.now() / 1000;
  await app.pressBack();
  await page.clock.runFor(9000);
  expect(server.requestsTo('POST', DOCUMENTS)).toEqual([]);
  await page.clock.runFor(2500);
  await expect(page.getByText('上传成功')).toBeVisible();
  const [document, ...more] = server.requestsTo('POST', DOCUMENTS).map(({ body }) => body);
  expect(more).toEqual([]);
  expect(document).toMatchObject({
    entries: [{ term_ref: 'lab_tests:Weight', value: '65.3' }],
    resistance: 500,
    result_provider: `third_party_device:${SCALE}`,
  });
  expect(Math.abs(Number(document!.start_time) - measuredAt)).toBeLessThan(3);

  await page.clock.runFor(30_000);
  await expect(page.getByText('已连接')).toBeHidden();
  await expect(page.getByText('连接失败')).toBeHidden();
  await press(page, '再次检测');
  await expect(page.getByText('初始化')).toBeVisible();
  await page.clock.runFor(20_000);
  await expect(page.getByText('连接失败')).toBeVisible();
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible();
  await expect(page.getByRole('button', { name: '作废数据' })).toBeHidden();
  await app.goBack();
  await expect(page.getByRole('button', { name: /体脂秤.*65\.3/ })).toBeVisible();
});

/** What the module of the connected scale reports. */
const report = (page: Page, weighing: unknown, isSettled = true) =>
  page.evaluate(
    ([weighing, isSettled]) => window.virtualPhone.fatScale.emit('weight A1:B2:C3:D4:E5:F6', weighing, isSettled),
    [weighing, isSettled],
  );

test('a scale that keeps connected is found, and each of its weighings counts once', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openLink('TPDeviceDiscovery', { deviceType: 'ic_fat_scale' });
  await expect(page.getByText('请靠近并踩亮体脂秤')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.fatScale.stepOn(65.27));
  await page.getByRole('button', { name: '体脂秤 E5F6' }).click();
  await expect(page.getByText('体脂秤添加成功')).toBeVisible();

  await app.openLink('ThirdPartyDeviceTest', { deviceType: 'ic_fat_scale' });
  await expect(page.getByText('已连接')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.fatScale.emit('connection A1:B2:C3:D4:E5:F6', 1));
  await expect(page.getByText('连接失败')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.fatScale.emit('connection A1:B2:C3:D4:E5:F6', 0));
  const time = Math.floor(Date.now() / 1000) - 60;
  await report(page, { time });
  await report(page, { weight_kg: 0.04, time });
  await report(page, { weight_kg: 61, time }, false);
  await report(page, { weight_kg: 65.27, time });
  await expect(page.getByText('65.3', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '上传数据' }).click();
  await expect(page.getByText('上传成功')).toBeVisible();
  const documents = server.requestsTo('POST', DOCUMENTS).map(({ body }) => body);
  const result_provider = 'third_party_device:ic_fat_scale.A1:B2:C3:D4:E5:F6';
  expect(documents).toMatchObject([
    { entries: [{ term_ref: 'lab_tests:Weight', value: '65.3' }], result_provider, start_time: time },
  ]);

  await press(page, '再次检测');
  await report(page, { weight_kg: 65.27, time });
  await report(page, { weight_kg: 66, time: time + 30 });
  await expect(page.getByText('66.0', { exact: true })).toBeVisible();
  await press(page, '作废数据');
  await press(page, '确认');
  await expect(page.getByRole('button', { name: '作废数据' })).toBeHidden();
  await app.openLink('RecordsHome', { id: 'weight' });
  await expect(page.getByRole('button', { name: /体脂秤.*65\.3/ })).toBeVisible();
});

/** Somebody with a meter that is on, whose phone listens to it. */
async function listenToMeter({ app, page, server }: { app: App; page: Page; server: Simulator }) {
  const person = server.addPerson();
  const { meter } = server.measuringDevices;
  server.measuringDevices.bind(person.uid, METER);
  meter.isOn = true;
  await app.openSignedIn(person);
  await page.clock.install();
  await app.openLink('ThirdPartyDeviceTest', { deviceType: 'sphygmomanometer' });
  await expect.poll(() => meter.isHeard).toBe(true);
  await expect(page.getByText('将手臂放在桌面上，使袖带与心脏同一高度')).toBeVisible();
  const documents = () => server.requestsTo('POST', DOCUMENTS).map(({ body }) => body);
  return { meter, documents, person };
}

test('a blood pressure outlives the meter, which switches itself off, and counts once', async ({ app, page, server }) => {
  const { meter, documents } = await listenToMeter({ app, page, server });
  meter.say(PRESSURE);
  for (const value of ['+', '120', '80', '72']) await expect(page.getByText(value, { exact: true })).toBeVisible();
  const measuredAt = Date.now() / 1000;
  meter.isOn = false;
  await expect(page.getByText('已连接')).toBeHidden();
  await expect(page.getByText('连接失败')).toBeHidden();
  await page.clock.runFor(12_000);
  await expect(page.getByText('上传成功')).toBeVisible();
  await expect(page.getByText('120', { exact: true })).toBeVisible();
  const [{ entries, result_provider, start_time }, ...more] = documents() as [Record<string, unknown>];
  expect(more).toEqual([]);
  expect(result_provider).toBe(`third_party_device:${METER}`);
  expect(Math.abs(Number(start_time) - measuredAt)).toBeLessThan(3);
  expect((entries as { term_ref: string; value: string }[]).map(({ term_ref, value }) => [term_ref, value])).toEqual([
    ['lab_tests:ARR', '+'],
    ['lab_tests:BP_Sys', '120'],
    ['lab_tests:BP_Dias', '80'],
    ['lab_tests:HeartRate', '72'],
  ]);

  meter.isOn = true;
  await press(page, '再次检测');
  await expect.poll(() => meter.isHeard).toBe(true);
  meter.say(PRESSURE);
  meter.say(NO_PULSE);
  await expect(page.getByText('未测量到有效的脉搏，请按照说明书正确使用血压仪')).toBeVisible();
  meter.isOn = false;
  await expect(page.getByText('连接失败')).toBeVisible();
  await press(page, '我知道了');
  await expect(page.getByText('检测失败')).toBeHidden();
  await expect(page.getByRole('button', { name: '作废数据' })).toBeHidden();
});

test('a reading that people doubt is not sent because a notification has opened another screen', async ({
  app,
  page,
  server,
}) => {
  const { meter, documents } = await listenToMeter({ app, page, server });
  meter.say(PRESSURE);
  await press(page, '作废数据');
  await app.openLink('Settings');
  await expect(page.getByText('放大文字')).toBeVisible();
  await page.clock.runFor(15_000);
  await press(page, '确认');
  await page.clock.runFor(15_000);
  expect(documents()).toEqual([]);
});

test('a saved result stays in sight, with no word of a failure, until the next measurement', async ({ app, page, server }) => {
  const { meter } = await listenToMeter({ app, page, server });
  meter.say(PRESSURE);
  await page.getByRole('button', { name: '上传数据' }).click();
  await expect(page.getByText('上传成功')).toBeVisible();
  meter.isOn = false;
  await expect(page.getByText('已连接')).toBeHidden();
  await expect(page.getByText('120', { exact: true })).toBeVisible();
  await expect(page.getByText('连接失败')).toBeHidden();
  await page.evaluate(() => {
    window.virtualPhone.change({ bluetooth: 'off' });
    window.virtualPhone.bluetooth.answer = async () => false;
  });
  await app.letPass(5000, 'runFor');
  await expect(page.getByText('120', { exact: true })).toBeVisible();
  await press(page, '再次检测');
  await expect(page.getByText('您的手机未开启蓝牙功能')).toBeVisible();
});

test('a reading that is not theirs goes when people say so, from the server, too, and until then it counts on', async ({
  app,
  page,
  server,
}) => {
  const { meter, documents, person } = await listenToMeter({ app, page, server });
  meter.say(PRESSURE);
  const upload = page.getByRole('button', { name: '上传数据' });
  await expect(upload).toBeVisible();
  await page.clock.runFor(4000);
  await press(page, '作废数据');
  const left = await upload.textContent();
  await page.clock.runFor(15_000);
  await expect(upload).toHaveText(left!);
  await press(page, '取消');
  await expect(upload).not.toHaveText(left!);
  await press(page, '作废数据');
  await press(page, '确认');
  await expect(upload).toBeHidden();
  await page.clock.runFor(15_000);
  expect(documents()).toEqual([]);

  server.next('POST', DOCUMENTS, { lost: true });
  const looks = server.next('GET', /result_data_documents\/./, { cut: true, times: Infinity });
  meter.say(LATER);
  await upload.click();
  await expect(page.getByText('上传失败，请重试')).toBeVisible();
  const onServer = () => server.healthData.documentsOf(person.uid).size;
  expect(onServer()).toBe(1);
  looks.release();
  await press(page, '作废数据');
  await press(page, '确认');
  await expect.poll(onServer).toBe(0);
});

test('a reading that failed to upload waits for another try, and the next one for its turn', async ({ app, page, server }) => {
  const { meter, documents } = await listenToMeter({ app, page, server });
  server.next('POST', DOCUMENTS, { status: 400 });
  meter.say(PRESSURE);
  const upload = page.getByRole('button', { name: '上传数据' });
  await upload.dblclick();
  await expect(page.getByText('上传失败，请重试')).toBeVisible();
  meter.say(LATER);
  await page.clock.runFor(15_000);
  await expect(upload).toHaveText('上传数据');
  await expect(page.getByText('120', { exact: true })).toBeVisible();
  expect(documents()).toHaveLength(1);

  const answer = server.next('POST', DOCUMENTS, { hold: true });
  await upload.dblclick();
  await page.clock.runFor(12_000);
  await page.evaluate(() => window.virtualPhone.change({ bluetooth: 'off' }));
  await expect(page.getByText('您的手机未开启蓝牙功能')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.change({ bluetooth: 'on' }));
  await expect(page.getByText('120', { exact: true })).toBeVisible();
  answer.release();
  await expect(upload).toHaveText('上传数据 10S');
  await expect(page.getByText('121', { exact: true })).toBeVisible();
  await upload.click();
  await expect(upload).toBeHidden();
  const [first, again, next, ...more] = documents();
  expect(more).toEqual([]);
  expect([again!._id, again!.start_time]).toEqual([first!._id, first!.start_time]);
  expect(next!._id).not.toBe(first!._id);
});

for (const [way, leave] of [
  ['the back key', (app: App) => app.pressBack()],
  ['its button', (app: App) => app.pressNew('稍后上传')],
] as const) {
  test(`after a failed upload ${way} leaves the screen, and the reading arrives later`, async ({ app, page, server }) => {
    const { meter, person } = await listenToMeter({ app, page, server });
    const line = server.next('POST', DOCUMENTS, { times: Infinity, cut: true });
    meter.say(PRESSURE);
    await page.getByRole('button', { name: '上传数据' }).click();
    await expect(page.getByText('上传失败，请重试')).toBeVisible();
    await leave(app);
    await expect(page.getByText('上传失败，请重试')).toBeHidden();
    await expect(app.tab('首页')).toBeVisible();
    await app.bluetoothRests();
    line.release();
    await app.letPass(30_000, 'runFor');
    await expect.poll(() => server.healthData.documentsOf(person.uid).size).toBe(1);
  });
}

test('what a meter has told one account does not count for another, also after a restart', async ({ app, page, server }) => {
  const [one, other] = [server.addPerson(), server.addPerson()];
  const { meter } = server.measuringDevices;
  async function hearMeterAs(...accounts: Account[]) {
    server.measuringDevices.bind(accounts[0]!.uid, METER);
    meter.isOn = false;
    meter.isOn = true;
    await app.openSignedIn(...accounts);
    await app.openLink('ThirdPartyDeviceTest', { deviceType: 'sphygmomanometer' });
    await expect.poll(() => meter.isHeard).toBe(true);
    meter.say(PRESSURE);
  }
  await hearMeterAs(one, other);
  await page.getByRole('button', { name: '上传数据' }).click();
  await expect(page.getByText('上传成功')).toBeVisible();

  await hearMeterAs(other, one);
  meter.say(NO_PULSE);
  await press(page, '我知道了');
  await expect(page.getByText('检测失败')).toBeHidden();
  await expect(page.getByRole('button', { name: '作废数据' })).toBeHidden();
  expect([one, other].map(({ uid }) => server.healthData.documentsOf(uid).size)).toEqual([1, 0]);
});

test('a reading that the app did not live to upload arrives with its next start, once, and a refused one never', async ({
  app,
  page,
  server,
}) => {
  const { meter, documents, person } = await listenToMeter({ app, page, server });
  meter.say(PRESSURE);
  await press(page, '作废数据');
  await press(page, '确认');
  await expect(page.getByRole('button', { name: '作废数据' })).toBeHidden();
  await expect.poll(() => app.hasUnsentReadings()).toBe(false);
  meter.say(LATER);
  await expect(page.getByText('121', { exact: true })).toBeVisible();
  await expect.poll(() => app.hasUnsentReadings()).toBe(true);
  const line = server.next('POST', DOCUMENTS, { times: Infinity, cut: true });
  await page.evaluate(() => window.virtualPhone.closeApp());
  await page.waitForURL(/closed\.html$/);
  await app.open();
  await expect.poll(documents).not.toEqual([]);
  line.release();
  await app.letPass(30_000, 'runFor');
  await expect.poll(() => app.hasUnsentReadings()).toBe(false);

  meter.isOn = false;
  meter.isOn = true;
  await app.openLink('ThirdPartyDeviceTest', { deviceType: 'sphygmomanometer' });
  await expect.poll(() => meter.isHeard).toBe(true);
  meter.say(LATER);
  meter.say(NO_PULSE);
  await press(page, '我知道了');
  await expect(page.getByRole('button', { name: '作废数据' })).toBeHidden();
  const kept = [...server.healthData.documentsOf(person.uid).values()];
  expect(kept.map(({ entries }) => (entries as { value: string }[])[1]!.value)).toEqual(['121']);
});

test('a reading counts at once when somebody puts the phone away, or leaves without a word, also on a full phone', async ({
  app,
  page,
  server,
}) => {
  const { meter, documents, person } = await listenToMeter({ app, page, server });
  await page.clock.pauseAt(Date.now() + 60_000); // so that no countdown ends
  meter.say(PRESSURE);
  await expect(page.getByText('120', { exact: true })).toBeVisible();
  await page.evaluate(() => window.virtualPhone.setAppState('background'));
  await expect.poll(documents).toHaveLength(1);
  await page.clock.resume();
  await page.evaluate(() => window.virtualPhone.setAppState('active'));
  await expect(page.getByRole('button', { name: '作废数据' })).toBeHidden();

  await page.evaluate(() => {
    window.virtualPhone.keyValueStorage.set = () => Promise.reject(new Error('The storage is full'));
  });
  meter.say(LATER);
  await expect(page.getByText('121', { exact: true })).toBeVisible();
  await page.evaluate(() => window.virtualPhone.change({ bluetooth: 'off' }));
  await expect(page.getByText('您的手机未开启蓝牙功能')).toBeVisible();
  server.next('POST', DOCUMENTS, { cut: true });
  await app.goBack();
  await expect.poll(documents).toHaveLength(2);
  await expect(async () => {
    await app.letPass(15_000, 'runFor');
    expect(server.healthData.documentsOf(person.uid).size).toBe(2);
  }).toPass();
});

test('another kind begins anew on the open screen, and whoever leaves lets go of the meter', async ({ app, page, server }) => {
  await listenToMeter({ app, page, server });
  await app.openLink('ThirdPartyDeviceTest', { deviceType: 'tsec_fat_scale' });
  await expect(page.getByText('暂无绑定设备')).toBeVisible();
  await app.bluetoothRests();
  await press(page, '去绑定');
  await expect(page.getByRole('heading', { name: '添加体脂秤' })).toBeVisible();
  await app.pressBack();
  await app.openLink('ThirdPartyDeviceTest', { deviceType: 'sphygmomanometer' });
  await expect(page.getByText('已连接')).toBeVisible();
  await app.goBack();
  await app.bluetoothRests();
});

test('devices that did not load at the start are there when they are looked for, and go when the server lets them', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  server.measuringDevices.bind(person.uid, SCALE, { name: '浴室' });
  const lists = server.next('GET', DEVICES, { times: Infinity, status: 400 });
  await app.openSignedIn(person);
  await expect.poll(() => server.requestsTo('GET', DEVICES).length).toBeGreaterThan(0);
  await openDevices(page);
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await app.goBack();
  lists.release();
  await page.getByRole('button', { name: '我的设备' }).click();
  await page.getByRole('button', { name: '浴室' }).click();

  await page.getByRole('button', { name: '设备名称' }).click();
  await page.getByLabel('设备名称').last().fill('客厅');
  await press(page, '保存');
  await expect(page.getByRole('heading', { name: '客厅' })).toBeVisible();
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText('客厅');

  server.next('DELETE', DEVICES, { status: 400 });
  await press(page, '删除设备');
  await press(page, '确认');
  await expect(page.getByText('删除设备失败')).toBeVisible();
  await press(page, '删除设备');
  await press(page, '确认');
  await expect(page.getByText('暂无设备')).toBeVisible();
  expect(server.measuringDevices.of(person.uid)).toEqual([]);
});

test('links bring no device, and add none', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await expect.poll(() => server.requestsTo('GET', DEVICES)).toHaveLength(1);
  const device = { json: { id: SCALE }, name: '假的' };
  const peripheral = { id: 'x', type: 'tsec_fat_scale', name: '假的' };
  for (const route of ['ThirdPartyDevice', 'ThirdPartyDeviceInfo', 'ThirdPartyDeviceEdit'] as const) {
    await app.openLink(route, { device });
    await expect(page.getByText('暂无设备')).toBeVisible();
    await app.goBack();
  }
  await app.openLink('ThirdPartyDeviceTest', { deviceType: 'constructor', id: {} });
  await expect(page.getByText('暂无设备')).toBeVisible();
  await app.openLink('TPDeviceDiscovery', { deviceType: 'constructor' });
  await expect(page.getByText('暂不支持添加该设备')).toBeVisible();
  await press(page, '关闭');
  await app.goBack();
  await app.openLink('TPDeviceBind', { peripheral, deviceName: '体脂秤' });
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
  expect(server.requests.filter(({ path }) => DEVICES.test(path))).toHaveLength(1);
});
