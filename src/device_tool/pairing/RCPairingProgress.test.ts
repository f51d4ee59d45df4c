/*
 * Runs `RCPairingProgress` against a simulated reader and Bluetooth, and checks the status and
 * error that it ends with. `startPairing` builds the world and starts the procedure without
 * waiting, so that a test can move the clock or stop it midway. The tests finish with
 * `bluetoothRests`, after the procedure itself has ended.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { Reader } from '../../../simulator/world/toilets/Reader';
import { startWorld } from '../../../tests/storeWorld';
import { RCPairingProgress } from './RCPairingProgress';

const ADDRESS = 'aa:bb:cc:dd:ee:ff';

// The faked timeouts still move on with real time, so short delays pass by themselves while a test
// can skip half a minute in one step.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

async function startPairing({ bleMacAddress = ADDRESS, isHeld = true, prepare = (_reader: Reader) => {} } = {}) {
  const { server, bluetooth, bluetoothRests } = await startWorld();
  const reader = server.readers.add({ isHeld });
  // Has to come before `start`, as it arranges how the reader will answer.
  prepare(reader);
  const pairing = new RCPairingProgress({ task: { bleMacAddress } });
  const ended = pairing.start();
  // `ended` travels inside an object, because an async function that returned the bare promise
  // would make its caller wait for the end.
  return { reader, pairing, ended, bluetooth, bluetoothRests };
}

test('the reader hears the address of the toilet', async () => {
  const { reader, pairing, ended, bluetoothRests } = await startPairing();
  await ended;
  expect(pairing).toMatchObject({ status: 'succeed', error: null });
  // Each pair of hex digits becomes one byte, in the order written: `aa` is 170 and `ff` is 255.
  expect(reader.received).toEqual([{ command: 'pairing', data: [170, 187, 204, 221, 238, 255] }]);
  await bluetoothRests();
});

test.each([
  ['配对失败, 返回状态: 3', { prepare: (reader: Reader) => reader.next('pairing', { answer: { status: 3, data: [] } }) }],
  ['蓝牙连接断开', { prepare: (reader: Reader) => reader.next('pairing', { drop: true }) }],
  ['设备蓝牙格式错误', { bleMacAddress: 'aa:bb:cc:dd:ee' }],
])('a failure says: %s', async (message, wishes) => {
  const { pairing, ended, bluetoothRests } = await startPairing(wishes);
  await ended;
  expect(pairing).toMatchObject({ status: 'failed', error: { message } });
  await bluetoothRests();
});

test.each([
  ['no reader is found', { isHeld: false }, '未找到蓝牙指纹识别仪'],
  ['the reader keeps silent', { prepare: (reader: Reader) => reader.next('pairing', { delay: 60_000 }) }, '操作超时'],
])('when %s, nobody waits for ever', async (_, wishes, message) => {
  const { pairing, reader, ended, bluetooth, bluetoothRests } = await startPairing(wishes);
  // The clock may jump only after the procedure has got as far as its scan or its command. A
  // timeout that was not yet set would miss the jump.
  await expect.poll(() => (reader.isHeld ? reader.received.length > 0 : bluetooth.isScanning)).toBe(true);
  // Half of the reader's delay of 60 seconds, so the timeout comes before the answer.
  vi.advanceTimersByTime(30_000);
  await ended;
  expect(pairing).toMatchObject({ status: 'failed', error: { message } });
  await bluetoothRests();
});

test('a stop is no failure, and closes the link', async () => {
  const { reader, pairing, ended, bluetoothRests } = await startPairing({
    prepare: (reader) => reader.next('pairing', { delay: 500 }),
  });
  // The command has arrived and its answer is 500 ms away, so the stop falls into the pairing
  // itself.
  await expect.poll(() => reader.received.length).toBe(1);
  pairing.stop();
  await ended;
  expect(pairing).toMatchObject({ status: 'stopped', error: null });
  await bluetoothRests();
});
