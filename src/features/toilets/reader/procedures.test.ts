/*
 * Runs the pairing and fingerprint procedures, and the device calls that store their results,
 * against a simulated server, toilet and reader. `startBathroom` builds that world and signs a
 * person in. A test then queues answers or touches, starts a procedure without awaiting it, and
 * polls its state. Timeouts are faked, so pauses and searches pass only when a test moves the
 * clock or along with real time. What counts in the end is which commands reached the reader and
 * which requests reached the server.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { planFingerprint, trialPlan } from './fingerprintPlan';
import { FingerprintRegisterProcedure } from './FingerprintRegisterProcedure';
import { RemoteControllerPairingProcedure } from './RemoteControllerPairingProcedure';

const MOBILE = '13900000007';
/**
 * The end of the path is fixed so that requests below a single device do not count as reading the
 * list.
 */
const LIST = /\/devices$/;
const FINGERS = /\/fingerprints$/;
/**
 * Moving the clock this far lets a search for a reader run out.
 */
const SEARCH_MS = 30_000;

// Pauses and searches are skipped, everything else takes its time.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

interface Wishes {
  /**
   * `null` is a case of its own: the default of 2 replaces only `undefined`.
   */
  version?: 1 | 2 | null;
  /** Those that somebody else's finger takes up. */
  pages?: number[];
}

/** Somebody's toilet with a reader beside it, whose button is held. */
async function startBathroom({ version = 2, pages = [] }: Wishes = {}) {
  const world = await startWorld();
  const { server } = world;
  const { uid } = server.addAccount({ mobile: MOBILE });
  const toilet = server.toilets.add({ serialNumber: 'AB12', owner: uid, status: { ble: { mac: 'A4:C1:38:0B:AA:F2' } } });
  toilet.pace = { millis: 0, reads: 0 };
  const reader = server.readers.add({ version, isHeld: true });
  pages.forEach((page) => reader.pages.add(page));
  // The pages are entered twice, in the reader and in the server's record, under another user's
  // id. Tests that want the two to disagree change one of them afterwards.
  toilet.state.remote_controller = { ...reader.record, fingerprints: [{ id: 'f1', uid: 'another', pages }] };

  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  const { deviceManager } = appSpace.userSpace!;
  // Registered before the first use of the device, so the user space is left even when a test
  // fails halfway.
  onTestFinished(() => appSpace.userSpace?.exit());
  const device = (await deviceManager.fetchDevices())[0]!;
  // The data is spread into plain arrays so that it can be compared with literals.
  const sent = (wanted: string) => reader.received.filter(({ command }) => command === wanted).map(({ data }) => [...data]);
  return { ...world, uid, toilet, reader, deviceManager, device, sent };
}

/**
 * Takes the procedure and not its status, because polling has to read the status afresh. The
 * assertion it returns must be awaited.
 */
const ends = (procedure: { status: string }) => expect.poll(() => procedure.status);

test('a reader learns which toilet it belongs to, and the toilets are read again a little later', async () => {
  const { device, deviceManager, toilet, reader, sent, server, bluetoothRests } = await startBathroom();
  // The toilet starts unpaired here, and the phone learns of that only by fetching the list again.
  toilet.state.remote_controller = undefined;
  await deviceManager.fetchDevices();
  const pairing = new RemoteControllerPairingProcedure({ device, deviceManager });
  void pairing.start();
  await ends(pairing).toBe('succeed');
  expect(sent('pairing')).toEqual([[0xa4, 0xc1, 0x38, 0x0b, 0xaa, 0xf2]]);
  await bluetoothRests();

  // Stopped before the clock moves: the later reading of the list must outlive the procedure.
  pairing.stop();
  const before = server.requestsTo('GET', LIST).length;
  vi.advanceTimersByTime(5000);
  await expect.poll(() => device.remoteController?.macAddress).toBe(reader.address.toLowerCase());
  // Exactly one more request, so the list is not read over and over.
  expect(server.requestsTo('GET', LIST)).toHaveLength(before + 1);
});

test('a button that is held while the list of toilets is still on its way counts', async () => {
  const { device, server, bluetooth, bluetoothRests } = await startBathroom();
  // The answer is held back until `release()`. Scanning must already run by then, or a button
  // pressed early would be missed.
  const list = server.next('GET', LIST, { hold: true });
  const teaching = new FingerprintRegisterProcedure(() => planFingerprint(device, []));
  void teaching.start();
  await expect.poll(() => bluetooth.isScanning).toBe(true);
  list.release();
  await ends(teaching).toBe('progress');
  teaching.stop();
  await bluetoothRests();
});

// The cases are no address, five parts instead of six, a part above 0xff (1ff is 511), and a part
// with a letter that is not hexadecimal. `parseInt` alone would read "fx" as 15, so the last case
// guards the pattern check.
test.each([
  [undefined, '1. 操作失败, 马桶设备尚未注册蓝牙信息'],
  ['a4:c1:38:0b:5e', '1. 操作失败, 设备蓝牙格式错误'],
  ['a4:c1:38:0b:5e:1ff', '1. 操作失败, 设备蓝牙格式错误'],
  ['a4:c1:38:0b:5e:fx', '1. 操作失败, 设备蓝牙格式错误'],
])('a toilet with the Bluetooth address %s cannot be paired', async (mac, tip) => {
  const { device, deviceManager, toilet, reader, bluetoothRests } = await startBathroom();
  toilet.state.status.ble = { mac };
  await deviceManager.fetchDevices();
  const pairing = new RemoteControllerPairingProcedure({ device, deviceManager });
  // Can be awaited without a catch, since `start()` puts failures into `status` and `error`
  // instead of rejecting.
  await pairing.start();
  expect(pairing).toMatchObject({ status: 'failed', error: { tips: [tip, '2. 请重试'] } });
  // No command may reach the reader when the address is unusable.
  expect(reader.received).toEqual([]);
  await bluetoothRests();
});

test('a pairing that fails says why', async () => {
  const { device, reader } = await startBathroom();
  const failure = async (prepare: () => void) => {
    const pairing = new RemoteControllerPairingProcedure({ device });
    prepare();
    void pairing.start();
    // Only a reader whose button is not held needs the jump; the other failures come from the
    // reader's own behaviour.
    if (!reader.isHeld) vi.advanceTimersByTime(SEARCH_MS);
    await ends(pairing).toBe('failed');
    return pairing.error!.tips[0];
  };
  expect(await failure(() => reader.next('pairing', { answer: { status: 3, data: [] } }))).toBe('1. 配对失败, 返回状态: 3');
  expect(await failure(() => reader.next('pairing', { drop: true }))).toBe('1. 蓝牙连接断开');
  // Has to be the last case, because the button stays released from here on.
  expect(await failure(() => (reader.isHeld = false))).toBe('1. 操作失败, 未找到指纹识别仪');
});

/**
 * Starts teaching and returns at once, so the caller can watch the touches. The plan is made
 * inside the procedure, which turns a failed plan into a failed status.
 */
const teach = (device: Parameters<typeof planFingerprint>[0]) => {
  const teaching = new FingerprintRegisterProcedure(() => planFingerprint(device, [{ name: '尿常规' }]));
  void teaching.start();
  return teaching;
};

// Each finger goes to two pages. Version 2 fills three buffers for each page, 2 × 3 = 6 touches;
// version 1 and an unknown version fill two, 2 × 2 = 4.
test.each([
  [2, [0, 1, 2, 0, 1, 2]],
  [1, [1, 2, 1, 2]],
  [null, [1, 2, 1, 2]],
] as const)('a reader of version %s learns a finger from the touches %j', async (version, buffers) => {
  const { device, reader, sent, server, uid, bluetoothRests } = await startBathroom({ version, pages: [1, 2, 9] });
  // Left behind by an attempt that broke off.
  reader.pages.add(10);
  const teaching = teach(device);
  const counted: string[] = [];
  while (teaching.status !== 'succeed') {
    // The expression yields `false` until a touch is awaited, then the number of collect commands.
    // So it waits for both the status and a new command, and no touch comes too early.
    await expect.poll(() => teaching.currentTouchStatus === 'waiting' && sent('collect').length).toBe(counted.length + 1);
    counted.push(`${teaching.currentTouchIndex + 1}/${teaching.totalTouches}`);
    reader.touch('good');
    // After the last touch the whole procedure may already have succeeded, so either status will
    // do.
    await expect.poll(() => teaching.currentTouchStatus === 'succeed' || teaching.status === 'succeed').toBe(true);
    vi.advanceTimersByTime(3000);
  }
  expect(counted).toEqual(buffers.map((_, index) => `${index + 1}/${buffers.length}`));
  // Pages 1 and 2 set bits 1 and 2 of byte 0, which gives 0x06; page 9 sets bit 1 of byte 1, which
  // gives 0x02. Page 10 is known to the reader only, so its bit stays clear and the page can be
  // used again.
  expect(sent('mask')).toEqual([[0x06, 0x02, ...Array<number>(14).fill(0)]]);
  expect(sent('collect')).toEqual(buffers.map((buffer) => [buffer]));
  expect(sent('create')).toEqual([
    [0, 10],
    [0, 11],
  ]);
  // One request for the whole finger, naming both pages, and the reader's address in lower case.
  expect(server.requestsTo('POST', FINGERS).map(({ body }) => body)).toEqual([
    {
      title: '手指 1',
      uid,
      pages: [10, 11],
      test_items: [{ name: '尿常规' }],
      remote_controller_mac_addr: reader.address.toLowerCase(),
    },
  ]);
  await bluetoothRests();
});

test('a finger that the server has taken need not be taught again, though nobody heard of that', async () => {
  const { device, server } = await startBathroom();
  const { commit } = await planFingerprint(device, []);
  server.next('POST', FINGERS, { status: 400 });
  await expect(commit()).rejects.toMatchObject({ status: 400 });
  // The server carries out this request but its answer gets lost. `commit()` must find the finger
  // there and succeed, while the plain refusal above must still reject.
  server.next('POST', FINGERS, { lost: true });
  await commit();
  expect(device.remoteController!.fingerprintsForUser(device.session.uid)).toHaveLength(1);
});

test('a key that the server has bound is bound, though nobody heard of that, and one of somebody else is not', async () => {
  const { device, server, toilet } = await startBathroom();
  server.next('POST', /controller_keys$/, { lost: true });
  await device.bindRemoteControllerKey(1, []);
  expect(device.remoteController!.keys).toMatchObject([{ index: 1 }]);
  // Written straight into the server's state, so the phone does not know of it. A key held by
  // another user must stay a conflict and not pass for one's own lost success.
  toilet.state.remote_controller!.keys!.push({ index: 2, uid: 'another' });
  await expect(device.bindRemoteControllerKey(2, [])).rejects.toMatchObject({ status: 409 });
});

test('a refused touch is asked for again, and the link may not break', async () => {
  const { device, reader, sent, server, bluetoothRests } = await startBathroom();
  reader.nextTouches.push('bad');
  const teaching = teach(device);
  await expect.poll(() => teaching.currentTouchStatus).toBe('failed');
  expect(teaching.currentTouchError).toBe('采集失败，未识别到指纹，请按下后稍作停留');
  // A refused touch ends neither the procedure nor the count: the same touch is asked for again.
  expect([teaching.status, teaching.currentTouchIndex]).toEqual(['progress', 0]);
  // Queued before the clock moves, because the pause after the refusal ends with the next collect
  // command, and that one loses the link.
  reader.next('collect', { drop: true });
  vi.advanceTimersByTime(3000);
  await ends(teaching).toBe('failed');
  // Both commands name buffer 0, so the repeated touch fills the same buffer.
  expect(sent('collect')).toEqual([[0], [0]]);
  expect(teaching.error).toEqual({ tips: ['1. 蓝牙连接断开', '2. 请重试'] });
  expect(server.requestsTo('POST', FINGERS)).toEqual([]);
  await bluetoothRests();
});

test('without room for a finger, or a reader, nobody has to touch anything', async () => {
  // Pages 1 to 99 are taken, which leaves fewer than the two that a finger needs.
  const { device, toilet, reader } = await startBathroom({ pages: Array.from({ length: 99 }, (_, index) => index + 1) });
  const full = teach(device);
  await ends(full).toBe('failed');
  expect(full.error).toEqual({ tips: ['1. 指纹已满', '2. 请删除部分指纹后重试'] });
  // Changed only on the server: making a plan reloads the device, so the test need not fetch it.
  toilet.state.remote_controller = undefined;
  const alone = teach(device);
  await ends(alone).toBe('failed');
  expect(alone.error).toEqual({ tips: ['1. 没有指纹识别仪与此设备配对', '2. 请添加指纹识别仪与设备配对后重试'] });
  expect(reader.received).toEqual([]);
});

test("another toilet's reader is left alone, except for a trial, which keeps nothing", async () => {
  const { device, toilet, reader, sent, server } = await startBathroom({ version: 1 });
  toilet.state.remote_controller = { mac_addr: 'AA:BB:CC:DD:EE:FF' };
  const teaching = teach(device);
  // Waits until the plan has read the toilet's record, and only then lets the search run out.
  await expect.poll(() => device.remoteController?.macAddress).toBe('aa:bb:cc:dd:ee:ff');
  vi.advanceTimersByTime(SEARCH_MS);
  await ends(teaching).toBe('failed');
  expect(teaching.error!.tips[0]).toBe('1. 录入指纹失败, 未找到指纹识别仪');

  // A trial fills one page, which takes two touches with version 1.
  reader.nextTouches.push('good', 'good');
  const trial = new FingerprintRegisterProcedure(async () => trialPlan);
  void trial.start();
  await expect.poll(() => trial.currentTouchStatus).toBe('succeed');
  vi.advanceTimersByTime(3000);
  await ends(trial).toBe('succeed');
  // One mask in all: the attempt before the trial sent none to this reader.
  expect(sent('mask')).toEqual([Array(16).fill(0xff)]);
  expect(sent('create')).toEqual([[0, 73]]);
  expect(server.requestsTo('POST', FINGERS)).toEqual([]);
});

test('whoever leaves ends everything but the word to the server', async () => {
  const { device, reader, server, bluetoothRests, sent } = await startBathroom({ version: 1 });
  // The person leaves once while the first touch is awaited and once in the pause after a good
  // one.
  for (const touches of [0, 1]) {
    reader.nextTouches.push(...Array<'good'>(touches).fill('good'));
    const left = teach(device);
    const moment = touches ? () => left.currentTouchStatus === 'succeed' : () => sent('collect').length > 0;
    await expect.poll(moment).toBe(true);
    left.stop();
    await bluetoothRests();
    // This touch comes after the procedure was stopped and must lead to nothing.
    reader.touch('good');
  }
  expect(server.requestsTo('POST', FINGERS)).toEqual([]);

  const held = server.next('POST', FINGERS, { hold: true });
  reader.nextTouches.push('good', 'good', 'good', 'good');
  const finishing = teach(device);
  // The clock skips the pauses after touches 1 to 3. The fourth is the last and leads on to the
  // request.
  for (let touch = 1; touch < 4; touch++) {
    await expect.poll(() => finishing.currentTouchStatus === 'succeed' && finishing.currentTouchIndex + 1).toBe(touch);
    vi.advanceTimersByTime(3000);
  }
  await expect.poll(() => server.requestsTo('POST', FINGERS)).toHaveLength(1);
  // Leaving while the request is under way drops the link to the reader but not the request, so
  // the finger is known once the answer comes.
  finishing.stop();
  await bluetoothRests();
  held.release();
  await expect.poll(() => device.remoteController!.fingerprintsForUser(device.session.uid)).toHaveLength(1);
});
