import { beforeEach, expect, test, vi } from 'vitest';

import { refusal } from '../../simulator/world/toilets/ToiletBluetooth';
import { startWorld } from '../../tests/storeWorld';
import type { ToiletDevice } from '../features/toilets/ToiletDevice';
import { ToiletState } from '../features/toilets/ToiletState';
import { TimeoutError } from '../ground/async';
import { KVStore } from '../ground/storage';
import { BleCommandDevice } from './BleCommandDevice';
import { BleDiscovery } from './BleDiscovery';
import { BleManager } from './BleManager';
import { DiscoveredToiletDevice } from './devices';
import { BleDeviceDisconnectedError, BleDeviceOperationError } from './errors';
import { FrameReader } from './frames';

let world: Awaited<ReturnType<typeof startWorld>>;
const toilet = () => world.server.toilets.find('kyv-toilet-device.AB12')!;

beforeEach(async () => {
  world = await startWorld();
  world.server.toilets.add({ serialNumber: 'AB12' });
});

async function connected() {
  const discovery = DiscoveredToiletDevice.createDiscovery();
  await discovery.scan();
  const found = await discovery.waitForPeripheral(5, ({ serialNumber }) => serialNumber === 'AB12');
  discovery.stopScan();
  const connection = await found!.connect();
  await connection.start();
  return connection;
}

test('a scan hands every advertisement to its filter, lists each device once, and ends in time', async () => {
  const heard: unknown[] = [];
  const discovery = new BleDiscovery({ filter: ({ json, name }) => Boolean(heard.push(json)) && name === 'kyv-AB12' });
  const scan = discovery.scan(0.1);
  expect(discovery.scanning).toBe(true);
  await scan;
  await discovery.scan({ seconds: 1 });
  const { address } = toilet().bluetooth;
  await expect.poll(() => heard.filter((json) => (json as { id: string }).id === address).length).toBeGreaterThan(2);
  expect(discovery.peripherals.map(({ name }) => name)).toEqual(['kyv-AB12']);
  await expect.poll(() => discovery.scanning).toBe(false);
  await world.bluetoothRests();

  toilet().bluetooth.isNear = false;
  await discovery.scan({ clear: true });
  expect(discovery.peripherals).toEqual([]);
  world.bluetooth.turn('off');
  expect(discovery.scanning).toBe(false);
  await expect(discovery.scan()).rejects.toThrow();
  expect(discovery.scanning).toBe(false);
});

test('a scan that is stopped while it begins leaves nothing running', async () => {
  const discovery = DiscoveredToiletDevice.createDiscovery();
  const scan = discovery.scan();
  discovery.stopScan();
  await scan;
  await world.bluetoothRests();
  expect(await discovery.waitForPeripheral(0.1)).toBeUndefined();
});

test('a toilet says who it is and joins the network that it is told, which the server sees, too', async () => {
  toilet().bluetooth.isOn = false;
  toilet().state.status.network = {};
  toilet().bluetooth.isOn = true;
  toilet().bluetooth.joiningMillis = 50;
  const connection = await connected();
  expect(await connection.getDeviceInfo()).toEqual({ id: toilet().id, bindCode: toilet().bindCode });
  expect(await connection.getWifiStatus()).toEqual({ essid: '', ip: '' });
  const cafe = { ssid: '楼下咖啡', encrypted: 0, encryptionType: 'none', quality: 41 };
  expect(await connection.getWifiList()).toContainEqual(cafe);

  await connection.configureWifi('HOME-5G', 'wrong', 'wap2');
  await connection.configureWifi('楼下咖啡', '', 'none');
  await expect.poll(() => connection.getWifiStatus()).toMatchObject({ essid: '楼下咖啡' });
  expect(toilet().state.network_disconnected).toBe(false);
  connection.disconnect();
  await world.bluetoothRests();
});

test('a toilet takes a test start only with its code, and says why not', async () => {
  toilet().state.status.auth_code = 'secret';
  const connection = await connected();
  const start = { uid: '1', actionId: 'a9' };
  await expect(connection.triggerUrinalysis({ ...start, code: 'guess' })).rejects.toThrow(
    new BleDeviceOperationError('授权码错误', 1),
  );
  await connection.triggerUrinalysis({ ...start, code: 'secret' });
  await connection.triggerEcg({ uid: '1', code: 'secret', health_test_id: 'h1' });
  expect(toilet().bluetooth.triggers).toMatchObject([{ test: 'urinalysis', actionId: 'a9' }, { health_test_id: 'h1' }]);
});

test('a link that breaks ends what waits for an answer, and everything after it', async () => {
  const connection = await connected();
  const onEnd = vi.fn();
  connection.connection.onDisconnected(onEnd);
  toilet().bluetooth.next('wifiList', { drop: true });
  await expect(connection.getWifiList()).rejects.toThrow(BleDeviceDisconnectedError);
  expect(connection.disconnected).toBe(true);
  await expect(connection.getWifiList()).rejects.toThrow(BleDeviceDisconnectedError);
  expect(onEnd).toHaveBeenCalledOnce();
});

test('an answer that comes too late is not taken for that to the same question asked again', async () => {
  const device = new BleCommandDevice(await BleManager.connect(toilet().bluetooth.address));
  await device.start();
  toilet().bluetooth.next('deviceInfo', { delay: 300 });
  toilet().bluetooth.next('deviceInfo', { delay: 500, answer: refusal('later') });
  await expect(device.requestForResponse(1, [123, 125], { timeoutMillis: 100 })).rejects.toThrow(TimeoutError);
  expect(await device.requestForResponse(1, [123, 125])).toMatchObject({ status: 1 });
});

test('what is left of an answer that lost a packet costs only that answer', () => {
  const reader = new FrameReader({ number: 2, command: 1 });
  expect(reader.read([0x22, 0x7d])).toBeUndefined();
  expect(reader.read([0x7d, 2])).toBeUndefined();
  expect(reader.read([1, 0, 0, 1, 9])).toEqual({ number: 2, command: 1, status: 0, data: [9] });
});

test('a toilet of the account is tried where it was last, and looked for when it is gone from there', async () => {
  const kvStore = KVStore.createUserStore('1');
  const known = () => kvStore.getItem('PERIPHERAL_ID_AB12');
  const device = new ToiletState(toilet().state) as ToiletDevice;
  await kvStore.setItem('PERIPHERAL_ID_AB12', 'gone');
  (await DiscoveredToiletDevice.connectDevice(device, kvStore)).disconnect();
  await expect.poll(known).toBe(toilet().bluetooth.address);

  toilet().bluetooth.namesItself = false;
  (await DiscoveredToiletDevice.connectDevice(device, kvStore, { seconds: 0.01 })).disconnect();
  toilet().bluetooth.isNear = false;
  await expect(DiscoveredToiletDevice.connectDevice(device, kvStore, { seconds: 0.5 })).rejects.toThrow('ble device not found');
  await world.bluetoothRests();
});
