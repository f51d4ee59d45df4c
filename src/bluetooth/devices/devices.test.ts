import { expect, test } from 'vitest';

import { DiscoveredToiletDevice, DiscoveredToiletRemoteControllerDevice } from '.';
import type { ToiletDevice } from '../../features/toilets/ToiletDevice';
import { ToiletState } from '../../features/toilets/ToiletState';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';

const MAC = 'A4:C1:38:0B:5E:F2';
const onPhone = (platformName: 'android' | 'ios', isEmulator = false) =>
  installPhone(
    createMemoryPhone({
      platformName,
      deviceInformation: { brand: '', model: '', systemVersion: '14', appVersion: '', isEmulator },
    }).phone,
  );

const toilet = (name?: string, localName?: string, bytes?: number[]) =>
  new DiscoveredToiletDevice({ id: MAC, name, advertising: { localName, manufacturerData: bytes && { bytes } } });

const bound = (serial_number?: string, mac?: string) =>
  new ToiletState({ device_id: 'x', serial_number, status: { ble: { mac } } }) as ToiletDevice;

test('a toilet is known by its number, and one that names none by its address', () => {
  onPhone('android');
  expect(toilet('kyv-AB12', 'kyv-CD34')).toMatchObject({ serialNumber: 'CD34', title: '澜栖马桶 CD34' });
  expect(toilet('kyv-AB12', 'other').isDeviceMatch(bound('AB12'))).toBe(true);
  expect(toilet('kyv-AB12').isDeviceMatch(bound('CD34', MAC))).toBe(false);

  const nameless = toilet('kyv-TD');
  expect(nameless).toMatchObject({ serialNumber: undefined, title: '澜栖马桶 a4:c1:38:0b:5e:f2' });
  expect(nameless.isDeviceMatch(bound('TD', MAC))).toBe(true);
  expect(nameless.isDeviceMatch(bound('TD'))).toBe(false);
  expect(nameless.isDeviceMatch()).toBe(false);
});

test('on iOS a toilet has to tell its address itself', () => {
  onPhone('ios');
  expect(toilet('kyv-TD', undefined, [1, 2, 0xa4, 0xc1, 0x38, 0x0b, 0x5e, 0xf2]).macAddress).toBe('a4:c1:38:0b:5e:f2');
  const silent = toilet('kyv-TD', undefined, [0xa4, 0xc1, 0x38, 0x0b, 0x5e, 0xf2]);
  expect(silent.title).toBe('澜栖马桶 ');
  expect(silent.isDeviceMatch(bound('TD', MAC))).toBe(false);
});

test.each([
  ['KVRemoteC2', 2],
  ['KVRemoteC', NaN],
])('the reader %s understands version %d', (name, version) => {
  expect(new DiscoveredToiletRemoteControllerDevice({ id: MAC, name, advertising: {} }).version).toBe(version);
});

test('on an emulator every toilet can be tried without Bluetooth', async () => {
  onPhone('android', true);
  const connection = await toilet('kyv-AB12').connect();
  await connection.start();
  expect((await connection.getDeviceInfo()).id).toMatch(/^kyv-toilet-device\./);
  connection.disconnect();
});
