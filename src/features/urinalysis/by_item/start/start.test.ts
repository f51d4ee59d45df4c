/*
 * Checks how a start over Bluetooth and through the server comes to one result, how taps are held
 * back, and how failures are worded. atToilet signs somebody in who owns one toilet; each test
 * then changes that toilet, the server or the phone. Results are read from the triggers the toilet
 * received, the requests the server got and the urine_triggered events of the session.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../../../tests/storeWorld';
import { BleDeviceOperationError } from '../../../../bluetooth/errors';
import { TimeoutError } from '../../../../ground/async';
import { RequestError } from '../../../../ground/requests/errors';
import { ItemTrigger } from './ItemTrigger';
import { startFailure } from './startFailure';
import { startOnToilet } from './startOnToilet';

const MOBILE = '13900000019';
const START = /start_urinalysis_actions$/;

/**
 * Without an authCode the toilet cannot be started over Bluetooth. The device is loaded after the
 * code is set, so it knows the code the toilet had at that time.
 */
async function atToilet({ authCode }: { authCode?: string } = {}) {
  const world = await startWorld();
  const { uid } = world.server.addAccount({ mobile: MOBILE });
  const toilet = world.server.toilets.add({ serialNumber: '0001BBBK0019', owner: uid, status: { auth_code: authCode } });
  toilet.pace.millis = 0;
  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  onTestFinished(() => appSpace.userSpace?.exit());
  const { deviceManager, session } = appSpace.userSpace!;
  const [device] = await deviceManager.fetchDevices();
  const triggered = vi.fn();
  session.eventStream!.on('urine_triggered', triggered);
  const starts = () => world.server.requestsTo('POST', START);
  return { ...world, toilet, device: device!, session, triggered, starts };
}

test('a toilet nearby that takes the start decides, though the server has heard nothing yet', async () => {
  const { device, toilet, triggered, bluetooth } = await atToilet({ authCode: 'c0de' });
  // With an endless pace the toilet does not report to the server, so only its answer over
  // Bluetooth can end the start.
  toilet.pace.millis = Infinity;
  await startOnToilet(device, { dipstickType: 'toilet_dipstick_v60', reportTypes: ['BasicUrinalysisReportV3'] });
  const [trigger] = toilet.bluetooth.triggers;
  expect(trigger).toMatchObject({ code: 'c0de', dipstickType: 'toilet_dipstick_v60', reportTypes: ['BasicUrinalysisReportV3'] });
  // The event must carry the same id that the toilet was given, and must come once although two
  // ways were tried.
  expect(triggered.mock.calls).toEqual([[{ actionId: trigger!.actionId }]]);
  // The scan and the link may still be closing when the start resolves, so this waits for them.
  await vi.waitFor(() => expect([bluetooth.isScanning, bluetooth.links]).toEqual([false, []]));
});

test('a toilet nearby that refuses ends the start at once, and the line to it is closed', async () => {
  const { device, toilet, triggered, bluetooth } = await atToilet({ authCode: 'c0de' });
  toilet.pace.millis = Infinity;
  // The device was loaded with the earlier code and still sends that one, so the toilet refuses
  // it.
  toilet.state.status.auth_code = 'changed';
  await expect(startOnToilet(device, {})).rejects.toThrow('授权码错误');
  expect(triggered).not.toHaveBeenCalled();
  await vi.waitFor(() => expect([bluetooth.isScanning, bluetooth.links]).toEqual([false, []]));
});

test('a toilet without a code starts through the server alone, and the scan ends', async () => {
  const { device, toilet, triggered, bluetooth } = await atToilet();
  // The spy only counts; the real scan still runs, so its end can be checked below.
  const scan = vi.spyOn(bluetooth, 'scan');
  await startOnToilet(device, {});
  expect(triggered).toHaveBeenCalledOnce();
  expect(toilet.bluetooth.triggers).toEqual([]);
  expect(scan).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(bluetooth.isScanning).toBe(false));
});

// Both faults leave the app without an answer it can use, so it has to find its test in the
// server's list.
test.each([{ lost: true }, { withoutLength: true }])(
  'a start whose answer says nothing (%j) counts when the server lists this very test, and until then there is no other',
  async (fault) => {
    const { device, server, session, toilet, starts, triggered } = await atToilet({ authCode: 'c0de' });
    toilet.pace.millis = Infinity;
    const { uid } = session;
    const now = server.clock.unix();
    // Two tests that must not be taken for this one: the first ran on the same toilet but began 60
    // seconds earlier, the second begins now but on another toilet.
    const [earlier, elsewhere] = [
      { start_time: now - 60, test_provider: `device:${toilet.id}` },
      { start_time: now, test_provider: 'device:another' },
    ].map((test) => ({ id: test.test_provider, test_type: 'urinalysis' as const, start_params: {}, end: false, ...test }));
    server.healthTests.of(uid).push(earlier!, elsewhere!);
    server.next('POST', START, fault);
    const started = startOnToilet(device, {});
    const questions = () => server.requestsTo('GET', /health_tests$/).length;
    // More than two questions mean that the list was read repeatedly with both other tests in it,
    // and the start still waits. That takes longer than waitFor's usual second, hence the ten.
    await vi.waitFor(() => expect(questions()).toBeGreaterThan(2), 10_000);
    expect(device.isStarting).toBe(true);
    // Now the list has a test that fits both toilet and time, which lets the start resolve.
    toilet.begin({ id: 'mine', uid, type: 'urinalysis' });
    await started;
    expect(device.isStarting).toBe(false);
    // A repeated request could use up another chip, so the unanswered one must stay the only one.
    expect(starts()).toHaveLength(1);
    expect(triggered).toHaveBeenCalledOnce();
    // Without an id, the toilet would take this one for another.
    expect(toilet.bluetooth.triggers).toEqual([]);
  },
);

test('one way leads to one test, whatever is tapped on it, and also when the phone remembers nothing', async () => {
  const { device, session, starts, phone, toilet } = await atToilet();
  const broken = () => Promise.reject(new Error('The storage is broken'));
  Object.assign(phone.keyValueStorage, { get: broken, set: broken });
  const [item] = device.testItems;
  // Each question replaces this with its own resolver, and that happens during the tap itself, so
  // an answer can follow at once.
  let answer = (_yes: boolean) => {};
  const openProgress = vi.fn();
  const trigger = new ItemTrigger({
    session,
    confirm: () => new Promise((resolve) => (answer = resolve)),
    isBleMissing: () => false,
    showFailure: vi.fn(),
    openProgress,
  });
  const tap = () => trigger.trigger(device, item!);

  const calledOff = tap();
  answer(false);
  await calledOff;
  expect(trigger.step).toBe('idle');

  const started = tap();
  // The step is no longer 'idle', so this tap returns without a question and leaves the resolver
  // of the first in place.
  await tap();
  answer(true);
  await vi.waitFor(() => expect(trigger.guide?.modules).toEqual(['urinalysis']));
  await tap();
  trigger.guide!.close();
  await started;
  expect(starts().map(({ body }) => body)).toEqual([
    { dipstick_type: 'toilet_dipstick_v60', report_types: ['BasicUrinalysisReportV3'], box_index: null },
  ]);
  expect(openProgress.mock.calls).toEqual([[item, toilet.startActions[0]!.start_params.action_id]]);
});

// Each row gives the error, the title, the line and whether it counts as a refusal. A timeout
// shows the lines passed in by the caller, and an error without a message of its own gets the
// general text. The last column matters to ItemTrigger: after a refusal it stays, after any other
// failure it still opens the progress.
test.each([
  [new TimeoutError('timeout'), '启动超时', '看指示灯', false],
  [{ actionId: '1', message: '设备无响应' }, '启动失败', '设备无响应', false],
  [{ actionId: '1', message: undefined, isRefused: true }, '启动失败', '启动检测失败', true],
  [new BleDeviceOperationError('授权码错误', 1), '启动失败', '授权码错误', true],
  [new RequestError(400), '启动失败', '启动检测失败', true],
])('%j is told as %s: %s', (error, title, line, isRefused) => {
  // Only these three fields are compared; the failure may have more.
  expect(startFailure(error, ['看指示灯'])).toMatchObject({ title, message: [line], isRefused });
});
