import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { App } from './App';
import { expect, test } from './fixtures';

const SERIAL_NUMBER = 'A1B2';

/** A phone with the tool in place of the health app, beside a toilet. */
async function openTool({ app, page, server }: { app: App; page: Page; server: Simulator }) {
  const toilet = server.toilets.add({ serialNumber: SERIAL_NUMBER, status: { ble: { mac: 'AA:BB:CC:DD:EE:FF' } } });
  toilet.state.status.network = { essid: 'Home', ip: '192.168.1.23' };
  toilet.service.behaviour.pipelineMillis = 0;
  await page.goto(`${server.url}/closed.html`);
  const settings = { app: 'kyv_device_tool', permissions: { camera: 'granted' } };
  await page.evaluate((settings) => localStorage.setItem('virtualPhone', settings), JSON.stringify(settings));
  await app.open();
  await expect(page.getByRole('heading', { name: '硬件测试工具' })).toBeVisible();
  return toilet;
}

const hold = (page: Page, code: string | null) => page.evaluate((code) => window.virtualPhone.camera.hold(code), code);

async function scan(page: Page, code = `SN://${SERIAL_NUMBER}`) {
  await hold(page, code);
  await page.getByRole('button', { name: '扫一扫' }).click();
}

const nothingRuns = (page: Page) =>
  expect
    .poll(() => page.evaluate(() => [window.virtualPhone.bluetooth.links, window.virtualPhone.bluetooth.isScanning]))
    .toEqual([[], false]);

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
  await expect(page.getByText('蓝牙MAC: aa:bb:cc:dd:ee:ff')).toBeVisible();
  await expect(page.getByRole('button', { name: /未开始/ })).toHaveCount(7);
  await page.screenshot({ path: '/tmp/tool-task.png' });
  await nothingRuns(page);
  await app.goBack();
  await expect(page.getByRole('button', { name: /SN: A1B2/ })).toBeVisible();
  await page.screenshot({ path: '/tmp/tool-list.png' });

  await page.reload();
  await page.getByRole('button', { name: /SN: A1B2/ }).click();
  await expect(page.getByText('设备WIFI: Home')).toBeVisible();
});
