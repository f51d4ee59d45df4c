import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';
import { openToilet } from './toiletOwner';

/** What came of a touch can be read for so long. */
const READING_MS = 3000;
const KEYS = /\/controller_keys(\/1)?$/;
const FINGERS = /\/fingerprints(\/[^/]+)?$/;

const items = [
  { name: '甲', type: 'urinalysis' },
  { name: '乙', type: 'ecg', fields: { of: ['the server'] } },
  { name: '丙', type: 'urinalysis' },
];

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
const openReader = (page: Page) => page.getByRole('button', { name: /指纹识别仪/ }).click();

test('a key starts the one test that was chosen, and that of somebody else stays theirs', async ({ app, page, server }) => {
  const { person, reader } = await openToilet(app, server, ({ toilet, record }) => {
    toilet.state.new_test_items = items;
    record.keys.push({ index: 2, uid: 'another' });
  });
  await openReader(page);
  await expect(page.getByRole('button', { name: '已被绑定' })).toBeDisabled();
  await press(page, '绑定');
  const submit = page.getByRole('button', { name: '绑定' }).last();
  await expect(submit).toBeDisabled();
  await expect(page.getByRole('checkbox')).toHaveText(['甲', '丙', '乙']);
  await page.getByRole('checkbox', { name: '甲' }).click();
  await page.getByRole('checkbox', { name: '乙' }).click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['乙']);
  await submit.click();
  const key = page.getByRole('group', { name: '按键 1' });
  await expect(key.getByRole('button', { name: '解绑' })).toBeVisible();
  expect(server.requestsTo('POST', KEYS).map(({ body }) => body)).toEqual([
    { index: 1, uid: person.uid, test_items: [items[1]], remote_controller_mac_addr: reader.address.toLowerCase() },
  ]);

  await key.getByRole('button', { name: /项目/ }).click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['乙']);
  await app.pressBack();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  server.next('DELETE', KEYS, { status: 400 });
  await press(page, '解绑');
  await expect(page.getByRole('alertdialog', { name: '是否不再使用按键1开启检测' })).toBeVisible();
  await press(page, '确认');
  await expect(page.getByText('解除绑定失败')).toBeVisible();
  await press(page, '解绑');
  await press(page, '确认');
  await expect(key.getByRole('button', { name: '绑定' })).toBeVisible();
  expect(server.requestsTo('PUT', KEYS)).toEqual([]);
});

test('what starts several tests keeps them until one is tapped', async ({ app, page, server }) => {
  await openToilet(app, server, ({ toilet, record, person: { uid } }) => {
    toilet.state.new_test_items = items;
    record.fingerprints.push({ id: 'f1', uid, title: '手指 1', pages: [1, 2], test_items: items.slice(0, 2) });
  });
  await openReader(page);
  await press(page, /项目/);
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['甲', '乙']);
  await press(page, '绑定');
  await expect.poll(() => server.requestsTo('PUT', FINGERS)).toMatchObject([{ body: { test_items: items.slice(0, 2) } }]);
  await press(page, /项目/);
  await page.getByRole('checkbox', { name: '甲' }).click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('nobody is asked where there is no choice', async ({ app, page, server }) => {
  const { toilet } = await openToilet(app, server, ({ toilet }) => (toilet.state.new_test_items = []));
  await openReader(page);
  const first = page.getByRole('group', { name: '按键 1' });
  server.next('POST', KEYS, { lost: true });
  await first.getByRole('button', { name: '绑定' }).click();
  await expect(first.getByRole('button', { name: '解绑' })).toBeVisible();
  toilet.state.new_test_items = items.slice(0, 1);
  await first.getByRole('button', { name: /项目/ }).click();
  await expect.poll(() => server.requestsTo('PUT', KEYS)).toHaveLength(1);
  await press(page, '绑定');
  await expect.poll(() => server.requestsTo('POST', KEYS).map(({ body }) => body.test_items)).toEqual([[], items.slice(0, 1)]);
});

test('a person sees their own fingers, and one goes when the server has let it go', async ({ app, page, server }) => {
  await openToilet(app, server, ({ record, person: { uid } }) =>
    record.fingerprints.push({ id: 'f1', uid, title: '手指 1' }, { id: 'f2', uid: 'another', title: '别人的手指' }),
  );
  await openReader(page);
  await expect(page.getByText('手指 1')).toBeVisible();
  await expect(page.getByText('别人的手指')).toBeHidden();
  server.next('DELETE', FINGERS, { status: 400 });
  await press(page, '删除指纹');
  await expect(page.getByRole('alertdialog')).toContainText('确认删除“手指 1”');
  await press(page, '确认');
  await expect(page.getByText('删除失败')).toBeVisible();
  await press(page, '删除指纹');
  await press(page, '确认');
  await expect(page.getByText('手指 1')).toBeHidden();
  expect(server.requestsTo('DELETE', FINGERS)).toHaveLength(2);
});

test('a reader is paired with a toilet, which names it a little later, whoever has left', async ({ app, page, server }) => {
  await page.clock.install();
  const { reader } = await openToilet(app, server, ({ toilet }) => (toilet.state.remote_controller = undefined));
  await press(page, /未配对/);
  await expect(page.getByText('等待连接...')).toBeVisible();
  reader.next('pairing', { answer: { status: 3, data: [] } });
  reader.isHeld = true;
  await expect(page.getByText('1. 配对失败, 返回状态: 3')).toBeVisible();
  await press(page, '再次尝试');
  await expect(page.getByText('添加指纹识别仪成功')).toBeVisible();
  await press(page, '完成');
  await app.letPass(5000);
  await expect(page.getByRole('button', { name: reader.address.toLowerCase() })).toBeVisible({ timeout: 15_000 });
});

test('a reader learns a finger touch by touch, and from the beginning for whoever comes back', async ({ app, page, server }) => {
  await page.clock.install();
  const { person, toilet, reader } = await openToilet(app, server, ({ toilet }) => (toilet.state.new_test_items = []), 1);
  await openReader(page);
  toilet.reportEverySecs = Infinity;
  reader.isHeld = true;
  await press(page, '添加指纹');
  await expect(page.getByText('1/4')).toBeVisible();
  reader.touch('good');
  await expect(page.getByText('第1次指纹采集成功')).toBeVisible();
  await app.pressBack();
  await app.bluetoothRests();

  await press(page, '添加指纹');
  await expect(page.getByText('请用手指按下正面指纹识别按键')).toBeVisible();
  reader.touch('bad');
  await expect(page.getByText('采集失败，未检测到手指')).toBeVisible();
  await app.letPass(READING_MS);
  for (const advice of ['请用手指按下正面指纹识别按键', '请用同一手指手再按一次', '请调整姿势后', '请用同一手指手再按一次']) {
    await expect(page.getByText(advice)).toBeVisible();
    reader.touch('good');
    await expect(page.getByText(advice)).toBeHidden();
    await app.letPass(READING_MS);
  }
  await expect(page.getByText('指纹添加成功')).toBeVisible();
  expect(await page.evaluate(() => window.virtualPhone.vibrations)).toEqual([500, 500, 500, 500, 500]);
  await press(page, '完成');
  await expect(page.getByText('手指 1')).toBeVisible();
  const bin = page.getByRole('button', { name: '删除指纹' });
  await expect(bin).toContainText('正在同步到马桶');

  reader.touch('good');
  toilet.catchUp();
  expect(server.healthTests.of(person.uid)).toHaveLength(1);
});

test('no link pairs a reader or teaches it a finger', async ({ app, page, server }) => {
  const { reader } = await openToilet(app, server);
  reader.isHeld = true;
  await app.openLink('FingerprintRegister', { debugDeviceMode: true });
  await app.openLink('RemoteControllerPairing', { device: { ble: { macAddress: 'a4:c1:38:0b:5e:f2' } } });
  await expect(page.getByText('1. 操作失败, 马桶设备尚未注册蓝牙信息')).toBeVisible();
  await app.pressNew('关闭');
  await expect(page.getByText('设备状态')).toBeVisible();
  await app.openLink('FingerprintRegister', { device: {} });
  await expect(page.getByText('设备状态')).toBeHidden();
  await app.pressNew('关闭');
  await expect(page.getByText('设备状态')).toBeVisible();
  expect(reader.received).toEqual([]);
});

test('a long press where toilets are added tries any reader, and keeps nothing', async ({ app, page, server }) => {
  await page.clock.install();
  const { reader } = await openToilet(app, server, undefined, 1);
  reader.isHeld = true;
  reader.nextTouches.push('good', 'good');
  await app.pressBack();
  await page.getByRole('button', { name: '添加设备' }).click({ delay: 800 });
  await expect(page.getByText('第1次指纹采集成功')).toBeVisible();
  await app.letPass(READING_MS);
  await expect(page.getByText('指纹添加成功')).toBeVisible({ timeout: 15_000 });
  expect([...reader.pages]).toEqual([73]);
  expect(server.requestsTo('POST', FINGERS)).toEqual([]);
});
