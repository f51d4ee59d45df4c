/*
 * Runs the hardware test tool against a simulated toilet that answers over Bluetooth and over the
 * network. openTool has to come first: it adds the toilet, makes the virtual phone start the tool
 * instead of the health app, and returns the toilet so that a test can switch it off, slow it down
 * or let it fail. scan then shows the camera a code and begins the search that leads to the page
 * of tests. Tests that install a clock do so before openTool, so that the app runs on it from its
 * start.
 */
import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { App } from './App';
import { expect, test } from './fixtures';

const SERIAL_NUMBER = 'A1B2';

/** A phone with the tool in place of the health app, beside a toilet. */
async function openTool({ app, page, server }: { app: App; page: Page; server: Simulator }) {
  const toilet = server.toilets.add({ serialNumber: SERIAL_NUMBER, status: { ble: { mac: 'AA:BB:CC:DD:EE:FF' } } });
  toilet.state.status.network = { essid: 'Home', ip: '192.168.1.23' };
  // Pipelines take no time, so a test tapped in the page can succeed at once.
  toilet.service.behaviour.pipelineMillis = 0;
  // The settings lie in localStorage, which belongs to the origin. This page of the same server
  // gives access to it before the app starts and reads them.
  await page.goto(`${server.url}/closed.html`);
  const settings = { app: 'kyv_device_tool', permissions: { camera: 'granted' } };
  await page.evaluate((settings) => localStorage.setItem('virtualPhone', settings), JSON.stringify(settings));
  await app.open();
  await expect(page.getByRole('heading', { name: '硬件测试工具' })).toBeVisible();
  return toilet;
}

const hold = (page: Page, code: string | null) => page.evaluate((code) => window.virtualPhone.camera.hold(code), code);

/**
 * The camera holds the code before the scanner opens, so it is there to be read at once.
 */
async function scan(page: Page, code = `SN://${SERIAL_NUMBER}`) {
  await hold(page, code);
  await page.getByRole('button', { name: '扫一扫' }).click();
}

test('a toilet is scanned once, and stays in the list', async ({ app, page, server }) => {
  await page.clock.install();
  await openTool({ app, page, server });
  await app.letPass(60_000);
  await scan(page, 'Sn://A1B2');
  await expect(page.getByText('无效的设备二维码')).toBeVisible();
  expect(server.requests).toEqual([]);

  await hold(page, 'sn://A1B2');
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('heading', { name: 'A1B2' })).toBeVisible();
  await expect(page.getByText('设备WIFI: Home')).toBeVisible();
  // The toilet was added with its address in capitals; the page shows it in small letters.
  await expect(page.getByText('蓝牙MAC: aa:bb:cc:dd:ee:ff')).toBeVisible();
  await expect(page.getByRole('button', { name: /未开始/ })).toHaveCount(7);
  await app.bluetoothRests();
  await app.goBack();
  await expect(page.getByRole('button', { name: /SN: A1B2/ })).toBeVisible();

  // Loading the page anew starts the app again, so the toilet can only be in the list if it was
  // stored.
  await page.reload();
  await page.getByRole('button', { name: /SN: A1B2/ }).click();
  await expect(page.getByText('设备WIFI: Home')).toBeVisible();
});

/**
 * Only the beginning is fixed, since the button also contains the state or result of its test.
 */
const testOf = (page: Page, title: string) => page.getByRole('button', { name: new RegExp(`^${title}`) });

test('each test is one tap, goes on without its page, and together they say how the toilet is', async ({ app, page, server }) => {
  await page.clock.install();
  const toilet = await openTool({ app, page, server });
  await scan(page);
  await testOf(page, '开盖测试').click();
  await expect(testOf(page, '开盖测试')).toContainText('成功');
  // A test that has a result asks before it runs again. After 取消 the server must still have seen a
  // single run.
  await testOf(page, '开盖测试').click();
  await expect(page.getByText('是否重新执行开盖测试')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  expect(server.requestsTo('POST', '/director/api/pipelines/open_cover/execution')).toHaveLength(1);

  await testOf(page, '溢水测试').click();
  await expect(testOf(page, '溢水测试')).toContainText('成功');
  // Set only now, because it makes the pipelines that follow fail; the two tests above had to
  // succeed first.
  toilet.service.behaviour.pipelineError = '水泵故障';
  await testOf(page, '取尿').click();
  await expect(testOf(page, '取尿')).toContainText('API返回错误码: 500: 水泵故障');

  await testOf(page, '尿检测试').click();
  await expect.poll(() => server.requestsTo('POST', '/director/api/urinalysis').length).toBe(1);
  // The urine test is still running when its page is left, and has to go on and report its result
  // in the list.
  await app.goBack();
  const card = page.getByRole('button', { name: /SN: A1B2/ });
  await expect(card.getByLabel('正在测试')).toBeVisible();
  // In steps that no answer takes for its time limit.
  await expect(async () => {
    await app.letPass(4000);
    await expect(card).toContainText('成功', { timeout: 500 });
  }).toPass();
  await card.click();
  await expect(page.getByText('葡萄糖：5.6')).toBeVisible();
});

test('four slow tests leave a line for the fifth', async ({ app, page, server }) => {
  await openTool({ app, page, server });
  // Holds just the first four matching requests. 开盖测试 runs open_cover, which the pattern does not
  // match, so it is answered if the page can still get it out to the server.
  server.next('POST', /toilet_(drain|test)/, { hold: true, times: 4 });
  await scan(page);
  for (const title of ['排水', '取尿', '清洗', '溢水测试']) await testOf(page, title).click();
  await expect.poll(() => server.requestsTo('POST', /pipelines/).length).toBe(4);
  await testOf(page, '开盖测试').click();
  await expect(testOf(page, '开盖测试')).toContainText('成功');
});

test('a toilet that is off is looked for again, and makes one task', async ({ app, page, server }) => {
  await page.clock.install();
  const toilet = await openTool({ app, page, server });
  toilet.bluetooth.isOn = false;
  await scan(page);
  await expect(page.getByText('设备连接中...')).toBeVisible();
  // Time may pass only once the search is running, or the 30 seconds could be over before it
  // began.
  await expect.poll(() => page.evaluate(() => window.virtualPhone.bluetooth.isScanning)).toBe(true);
  await app.letPass(30_000);
  await expect(page.getByText('连接设备“A1B2”失败')).toBeVisible();
  await expect(page.getByText('无法找到序列号为：A1B2的蓝牙设备')).toBeVisible();
  toilet.bluetooth.isOn = true;
  await page.getByRole('button', { name: '重试' }).click();
  await expect(page.getByText('设备WIFI: Home')).toBeVisible();
  await app.pressBack();
  // The failed search and the one after 重试 belong to the same toilet and leave one entry.
  await expect(page.getByRole('button', { name: /SN: A1B2/ })).toHaveCount(1);
});

test('without Bluetooth the page asks for it, and the search then begins by itself', async ({ app, page, server }) => {
  await openTool({ app, page, server });
  await page.evaluate(() => {
    // The phone answers the request to turn Bluetooth on with a no, so the page has to wait until
    // it is turned on from outside.
    window.virtualPhone.bluetooth.answer = async () => false;
    window.virtualPhone.bluetooth.turn('off');
  });
  await scan(page);
  await expect(page.getByRole('heading', { name: '马桶测试' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'A1B2' })).toBeVisible();
  await page.evaluate(() => window.virtualPhone.bluetooth.turn('on'));
  await expect(page.getByText('设备WIFI: Home')).toBeVisible();
});

test('who leaves while the toilet is looked for gets no task', async ({ app, page, server }) => {
  const toilet = await openTool({ app, page, server });
  toilet.bluetooth.next('wifiStatus', { delay: 1000 });
  await scan(page);
  // The toilet has received the question but takes a second to answer, so the person leaves in the
  // middle of it.
  await expect.poll(() => toilet.bluetooth.received.length).toBe(1);
  await app.pressBack();
  await expect(page.getByText('扫描马桶上的二维码')).toBeVisible();
  await app.bluetoothRests();
  // As long as the delay of the answer: if it could still create a task after leaving, that would
  // show by now.
  await page.waitForTimeout(1000);
  await expect(page.getByText('扫描马桶上的二维码')).toBeVisible();
});

test('any fingerprint reader can be tried, without a toilet', async ({ app, page, server }) => {
  await openTool({ app, page, server });
  const reader = server.readers.add({ version: 1, isHeld: true });
  reader.nextTouches.push('good', 'good');
  await page.getByRole('button', { name: '测试指纹识别仪' }).click();
  await expect(page.getByText('指纹添加成功')).toBeVisible();
  expect([...reader.pages]).toEqual([73]);
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByRole('heading', { name: '硬件测试工具' })).toBeVisible();
});
