/*
 * Tests how the operator reads and orders the networks that a toilet sees, and how the action
 * waits until the toilet has joined one. The operator runs in the simulated world of startWorld,
 * whose toilet, phone and Bluetooth the tests set up and inspect. The action gets a bare object
 * with two methods as its connection, and fake timers, so that minutes of waiting pass at once.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { BleDeviceDisconnectedError, BleDeviceOperationError } from '../../../bluetooth/errors';
import type { ToiletBleConnection, WifiStatus } from '../../../bluetooth/ToiletBleConnection';
import type { ToiletDevice } from '../ToiletDevice';
import { ToiletState } from '../ToiletState';
import { WifiConfigureAction } from './WifiConfigureAction';
import { WifiConfigureOperator } from './WifiConfigureOperator';

afterEach(() => void vi.useRealTimers());

const network = (ssid: string, quality: number) => ({ ssid, quality, password: '12345678', encryptionType: 'wpa2' });

async function startOperator({ isKnown = true } = {}) {
  const world = await startWorld();
  const toilet = world.server.toilets.add({ serialNumber: 'AB12' });
  const device = isKnown ? (new ToiletState(toilet.state) as ToiletDevice) : undefined;
  return { ...world, toilet, operator: new WifiConfigureOperator({ device }) };
}

test("the toilet's network comes first, then the phone's, then the strongest, each once", async () => {
  const { operator, phone, bluetooth, toilet } = await startOperator();
  toilet.state.status.network = { essid: 'D', ip: '192.168.1.9' };
  // The toilet is in D and the phone in C, so these go before B with 80 and A with 30. D is seen
  // twice, with 10 and 90, but listed once, and the network without a name is left out although it
  // is the strongest.
  const seen = [network('A', 30), network('B', 80), network('C', 50), network('D', 10), network('D', 90), network('', 99)];
  toilet.bluetooth.networks = seen;
  phone.wiFi.networkName = async () => 'C';
  await operator.connect();
  // Must not add a second wifiList to the commands checked below.
  void operator.fetch(); // a second tap
  await expect
    .poll(() => operator.wifiList.map(({ ssid, connected }) => [ssid, connected]))
    .toEqual([
      ['D', true],
      ['C', undefined],
      ['B', undefined],
      ['A', undefined],
    ]);
  expect(toilet.bluetooth.received.map(({ command }) => command)).toEqual(['wifiStatus', 'wifiList']);
  operator.disconnect();
  // Polled, because `disconnect` is not awaited.
  await expect.poll(() => [operator.disconnected, bluetooth.links, bluetooth.isScanning]).toEqual([true, [], false]);
});

test('a toilet that cannot be reached or read is told of in words that help', async () => {
  // Without a device `connect` still resolves, and the failure is found in connectError.
  const unknown = await startOperator({ isKnown: false });
  await unknown.operator.connect();
  expect(unknown.operator.connectError?.tips).toEqual(['1. 连接设备失败, 马桶设备尚未注册蓝牙信息', '2. 请重试']);

  const { operator, toilet } = await startOperator();
  // The status is answered before the link drops on the list, so wifiStatus is kept while
  // fetchError tells of the drop.
  toilet.bluetooth.next('wifiList', { drop: true });
  await operator.connect();
  await expect.poll(() => operator.fetchError?.tips).toEqual(['1. 蓝牙连接断开', '2. 请重试']);
  expect(operator).toMatchObject({ disconnected: true, fetching: false, wifiStatus: { essid: 'HOME-5G' } });
});

/** An attempt to join B, with a toilet that gives these answers, the last one again and again. */
async function join(...answers: (Partial<WifiStatus> | Error)[]) {
  // Has to come before the action sets any timer, or the clock of the test would not move it.
  vi.useFakeTimers();
  const getWifiStatus = vi.fn(async () => {
    // The last answer is never taken out, so the toilet can be asked any number of times.
    const answer = answers.length > 1 ? answers.shift()! : answers[0]!;
    if (answer instanceof Error) throw answer;
    return answer;
  });
  const connection = { configureWifi: async () => {}, getWifiStatus } as Partial<ToiletBleConnection>;
  const action = new WifiConfigureAction(connection as ToiletBleConnection);
  // Only the configuring is awaited here; the tests themselves move the clock through the wait
  // that follows.
  await action.configure({ ssid: 'B', password: '1', encryptionType: 'wpa2' });
  return { action, getWifiStatus };
}

const joined = { essid: 'B', ip: '192.168.1.9' };

// The figures fit a first question after 10 seconds and another every 5 seconds: three by 20, and
// 22 by 115, before the limit at 120. A lost link and a network without an address both lead to
// another question, while an operation error ends the attempt at once, with a message other than
// its own.
test.each([
  ['joins at once', [joined], { questions: 1, seconds: 10, message: undefined }],
  ['joins after a lost link', [new BleDeviceDisconnectedError(), { essid: 'B', ip: '' }, joined], { questions: 3, seconds: 20 }],
  ['never joins', [{ essid: 'D', ip: '192.168.1.9' }], { questions: 22, seconds: 120, message: '操作超时' }],
  ['refuses', [new BleDeviceOperationError('坏了')], { questions: 1, seconds: 10, message: '连接断开' }],
])('a toilet that %s', async (_, answers, { questions, seconds, message }: Outcome) => {
  const { action, getWifiStatus } = await join(...answers);
  // Still working one millisecond before the end and done at the end, which pins the moment from
  // both sides.
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(action.working).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  await action.waitForReady();
  expect(getWifiStatus).toHaveBeenCalledTimes(questions);
  expect(action).toMatchObject({ working: false, succeed: !message, error: message ? { message } : null });
});

interface Outcome {
  questions: number;
  seconds: number;
  /**
   * Left out for a success; the test then expects `succeed` and a null error.
   */
  message?: string;
}

test('a form that was left asks no more, and says nothing', async () => {
  const { action, getWifiStatus } = await join({});
  // Comes before the first question is due, so none may follow in the 200 seconds below.
  action.stop();
  // Has to resolve without the clock being moved, since a form that was left still awaits it.
  await action.waitForReady();
  await vi.advanceTimersByTimeAsync(200_000);
  expect(getWifiStatus).not.toHaveBeenCalled();
  expect(action).toMatchObject({ working: false, succeed: false, error: null });
});
