import { sleep } from '../../ground/async';
import type { ToiletBleConnection } from '../ToiletBleConnection';

const CONNECT_MS = 500;
const START_MS = 100;
const ANSWER_MS = 500;

const ssids = ['HOME-5G', 'HOME', 'LANQI-GUEST', 'Office', 'Office-5G', 'Cafe', 'Library', 'Neighbour'];

async function later<Answer>(answer: Answer) {
  await sleep(ANSWER_MS);
  return answer;
}

/** An emulator has no Bluetooth: there, every toilet gives these answers. It starts no tests. */
export class SampleToiletConnection {
  static async open() {
    await sleep(CONNECT_MS);
    return new SampleToiletConnection() as unknown as ToiletBleConnection;
  }

  readonly disconnected = false;
  start = () => sleep(START_MS);
  disconnect() {}
  getDeviceInfo = () => later({ id: 'kyv-toilet-device.1234BBBK5678' });
  configureWifi = () => later(undefined);
  getWifiStatus = () => later({ essid: ssids[0], ip: '192.168.1.23' });
  getWifiList = () =>
    later(ssids.map((ssid, index) => ({ ssid, encrypted: 1, encryptionType: 'wpa2', quality: 90 - 10 * index })));
}
