import { beforeEach, expect, onTestFinished, test } from 'vitest';

import { startWorld } from '../../tests/storeWorld';
import { DiscoveredToiletRemoteControllerDevice } from './devices';
import { BleDeviceDisconnectedError, BleDeviceOperationError } from './errors';

let server: Awaited<ReturnType<typeof startWorld>>['server'];
beforeEach(async () => ({ server } = await startWorld()));

async function connected(version: 1 | 2 | null = 2) {
  const reader = server.readers.add({ version, isHeld: true });
  const discovery = DiscoveredToiletRemoteControllerDevice.createDiscovery();
  void discovery.scan();
  const found = await discovery.waitForPeripheral(5, ({ macAddress }) => macAddress === reader.address.toLowerCase());
  discovery.stopScan();
  const connection = await found!.connect();
  onTestFinished(() => connection.disconnect());
  await connection.start();
  return { reader, connection };
}

test('a finger is read into the buffers and stored, and a page that is not in use is forgotten', async () => {
  const { reader, connection } = await connected();
  [1, 2, 9, 40].forEach((page) => reader.pages.add(page));
  expect(await connection.maskFingerprints([0b110, 0b10, ...Array<number>(14).fill(0)])).toEqual({ status: 0 });
  expect([...reader.pages]).toEqual([1, 2, 9]);

  reader.nextTouches.push('good', 'good', 'good');
  for (const buffer of [0, 1, 2]) await connection.collectFingerprint(buffer);
  await connection.createFingerprint(0x149);
  expect([...reader.pages]).toEqual([1, 2, 9, 0x149]);
});

test.each([
  [1, [2], '未检测到手指', 2],
  [2, [0xb7], '手指太湿，请擦干手后重试', 0xb7],
  [2, [2], '错误码: 2', 2],
  [null, [2], '错误码: 2', 2],
  [1, [], '错误码: 0', 0],
] as const)('a reader of version %s that says %j means "%s"', async (version, data, message, code) => {
  const { reader, connection } = await connected(version);
  reader.next('collect', { answer: { status: 1, data } });
  await expect(connection.collectFingerprint(1)).rejects.toEqual(new BleDeviceOperationError(message, code));
});

test('a refused pairing names the status, a refused mask only reports it, and a lost link ends the wait', async () => {
  const { reader, connection } = await connected();
  reader.next('mask', { answer: { status: 5, data: [] } });
  expect(await connection.maskFingerprints(Array<number>(16).fill(0))).toEqual({ status: 5 });
  reader.next('pairing', { answer: { status: 3, data: [7] } });
  await expect(connection.pairing([1, 2, 3, 4, 5, 6])).rejects.toThrow('配对失败, 返回状态: 3');
  reader.next('collect', { drop: true });
  await expect(connection.collectFingerprint(0)).rejects.toThrow(BleDeviceDisconnectedError);
});
