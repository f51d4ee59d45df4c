/*
 * Pins down how a toilet reads its record, which commands it sends, and how its reader hands out
 * pages and titles for fingers. The tests on reading build a toilet from a bare record with a
 * stubbed request, and those on the reader need no toilet. One long test signs in to a simulated
 * server and sends the commands in turn. Its steps share one toilet and depend on the state that
 * earlier steps left behind.
 */
import { expect, onTestFinished, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import type { Session } from '../../ground/session';
import { liveToilet, ToiletDevice } from './ToiletDevice';
import type { ToiletDeviceInfo } from './toiletRecords';
import { ToiletRemoteController } from './ToiletRemoteController';

/**
 * Unless a test passes its own request, every queued call is answered with an empty list, and
 * reloading does nothing. Fields can then change only through the record given here.
 */
const toiletWith = (info: Partial<ToiletDeviceInfo>, request: () => Promise<unknown> = async () => []) =>
  new ToiletDevice(
    { device_id: 'a', ...info },
    {
      session: { uid: '1' } as Session,
      requestHealthCenterApiInQueue: request as never,
      reloadDevices: async () => {},
    },
  );

test('what a toilet leaves out is not what it denies', () => {
  expect(toiletWith({})).toMatchObject({
    doorClosed: true,
    waterPressure: true,
    urinalysisEnable: true,
    deviceFault: true,
    ecg: undefined,
    authCode: undefined,
    autocleanTime: undefined,
    isAutoTesting: false,
    deviceUrineState: { state: 'normal', title: '可用', available: true },
  });
  expect(toiletWith({ urine_available_state: { state: 'alert' } }).deviceUrineState.available).toBe(false);
  const switches = (status: ToiletDeviceInfo['status']) => {
    const { supportUrinalysisSwitch, urinalysisSwitchEnabled, urinalysisEnable } = toiletWith({ status });
    return [supportUrinalysisSwitch, urinalysisSwitchEnabled, urinalysisEnable];
  };
  // A missing key and a null differ. Without the key there is no switch to offer, yet urinalysis
  // counts as on. With null the switch exists and shows as off, but urinalysis stays possible;
  // only false turns both off.
  expect(switches({})).toEqual([false, true, true]);
  expect(switches({ urinalysis_enable: null })).toEqual([true, false, true]);
  expect(switches({ urinalysis_enable: false })).toEqual([true, false, false]);

  // For the vB model a missing or null value counts as testing automatically, and only false
  // denies it. The v1 model stays at false even when the record says true.
  const auto = (model: string, is_auto_testing?: boolean | null) => toiletWith({ model, is_auto_testing }).isAutoTesting;
  expect([auto('toilet-vB'), auto('toilet-vB', null), auto('toilet-vB', false), auto('toilet-v1', true)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('failed tests are told apart from what is wrong with the toilet, and the first of the newest counts', () => {
  // The pump error is newer, at time 9, but is no failed test and so does not compete. Two failed
  // tests share time 5, and the one listed first is taken.
  const { errors, latestTestError } = toiletWith({
    errors: [
      { id: 'test_error', time: 1, message: '旧' },
      { id: 'pump', time: 9, message: '水泵' },
      { id: 'test_error', time: 5, message: '新' },
      { id: 'test_error', time: 5, message: '同时' },
    ],
  });
  expect(errors.map(({ message }) => message)).toEqual(['水泵']);
  expect(latestTestError?.message).toBe('新');
});

test("another toilet's record is refused, and only a live toilet opens a screen", () => {
  const toilet = toiletWith({ name: '主卧' });
  expect(() => toilet.realodFromInfo({ device_id: 'b', name: '客卫' })).toThrow();
  // The old name shows that the record was refused before anything of it was taken over.
  expect(toilet.name).toBe('主卧');
  expect(liveToilet({ device: toilet })).toBe(toilet);
  // The last entry has the look of a toilet but is a plain object, and liveToilet goes by the
  // class.
  for (const params of [undefined, null, {}, { device: {} }, { device: { id: 'a', info: {} } }]) {
    expect(liveToilet(params)).toBeUndefined();
  }
});

test('every command reaches the toilet, and shows with the list that follows', async () => {
  const { server, ...world } = await startWorld();
  const { uid } = server.addAccount({ mobile: '13900000005' });
  const simulated = server.toilets.add({ serialNumber: '0000BBBK0001', owner: uid });
  // Commands reload the list right after sending, so the simulated toilet must take them without
  // delay for the new state to show there.
  simulated.pace.millis = 0;
  simulated.state.remote_controller = { mac_addr: 'AA:BB:CC:DD:EE:FF' };
  // This belongs to somebody else and runs from 0800 to 0830. A start at 0830 just fits, while
  // 0815 falls inside it and gets a 409. It is also the one entry left once the user's own time is
  // deleted.
  simulated.state.auto_testing_times = [{ uid: 'another', testing_time: '0800', duration: 30 }];
  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, '13900000005'));
  // Registered at once, so that the user space is left even when a later expectation fails.
  onTestFinished(() => appSpace.userSpace!.exit());
  const [toilet] = await appSpace.userSpace!.deviceManager.fetchDevices();
  if (!toilet) throw new Error('The toilet is missing');
  const items = toilet.info.new_test_items!;

  await toilet.update({ name: '新名字' });
  await toilet.setUrinalysisSwitch(false);
  await toilet.setEcgSwitch(false);
  await toilet.setAutocleanTime('0430');
  expect(toilet).toMatchObject({ name: '新名字', urinalysisEnable: false, ecg: { enable: false }, autocleanTime: '0430' });
  // The new name went out as a PUT on the user's own path, so the first message is the one that
  // turns urinalysis off.
  expect(server.requestsTo('POST', /messages$/)[0]!.body).toEqual({
    type: 'urinalysis.disable',
    title: 'urinalysis.disable',
    priority: 1,
    content: {},
  });

  await toilet.setAutoTest(false);
  await toilet.setAutoTestTime('0830', 30);
  await expect(toilet.setAutoTestTime('0815', 30)).rejects.toMatchObject({ status: 409 });
  expect(toilet.isAutoTesting).toBe(false);
  expect(toilet.autoTestTimes.at(-1)).toEqual({ uid, testing_time: '0830', duration: 30 });
  await toilet.deleteAutoTestTime();
  expect(toilet.autoTestTimes).toHaveLength(1);

  await toilet.bindRemoteControllerKey(1, items.slice(0, 1), '11:22:33:44:55:66');
  expect(server.requestsTo('POST', /controller_keys$/)[0]!.body.remote_controller_mac_addr).toBe('11:22:33:44:55:66');
  await toilet.updateRemoteControllerKey(1, items.slice(1, 2));
  await toilet.createFingerprint('手指 1', [1, 2], items.slice(0, 1));
  // No address was passed this time, so the paired reader's is used, in lower case although the
  // record has capitals. The key above was bound with an address of its own, which took
  // precedence.
  expect(server.requestsTo('POST', /fingerprints$/)[0]!.body.remote_controller_mac_addr).toBe('aa:bb:cc:dd:ee:ff');
  const [finger] = toilet.remoteController!.fingerprintsForUser(uid);
  await toilet.updateFingerprint(finger!.id, items.slice(2));
  expect(toilet.remoteController).toMatchObject({
    keys: [{ index: 1, uid, test_items: items.slice(1, 2) }],
    fingerprints: [{ title: '手指 1', pages: [1, 2], test_items: items.slice(2) }],
  });
  await toilet.unbindRemoteControllerKey(1);
  await toilet.removeFingerprint(finger!.id);
  expect(toilet.remoteController).toMatchObject({ keys: [], fingerprints: [] });

  simulated.state.remote_controller = undefined;
  // The toilet learns of the missing reader only through the list. After that, createFingerprint
  // rejects before it sends anything.
  await toilet.reload();
  await expect(toilet.createFingerprint('', [], [])).rejects.toThrow('Cannot create fingerprint without');

  simulated.state.status.urinalysis_enable = true;
  const { actionId } = await toilet.triggerUrinalysis('toilet_dipstick_v60', { boxIndex: 0 });
  // What the caller leaves out is sent as null, while box 0 is kept as a number because only null
  // and undefined are replaced.
  expect(server.requestsTo('POST', /start_urinalysis_actions$/)[0]!.body).toEqual({
    dipstick_type: 'toilet_dipstick_v60',
    report_types: null,
    box_index: 0,
  });
  await toilet.waitUrinalysisResponse(actionId);
  simulated.state.status.water_pressure = false;
  // The start itself still succeeds with low water. The refusal comes out only when waiting for
  // the toilet's response.
  const second = await toilet.triggerUrinalysis();
  const refused = { actionId: second.actionId, message: '水压不足', isRefused: true };
  await expect(toilet.waitUrinalysisResponse(second.actionId)).rejects.toEqual(refused);
  expect(await toilet.triggerEcg()).toHaveProperty('action_id');

  const starts = () => server.requestsTo('POST', /start_urinalysis_actions$/).length;
  const before = starts();
  server.next('POST', /start_urinalysis_actions$/, { status: 503 });
  await expect(toilet.triggerUrinalysis()).rejects.toMatchObject({ status: 503 });
  // Exactly one more request, although a 503 came back: a start is not repeated, since each could
  // use up a chip.
  expect(starts()).toBe(before + 1);
});

test('a toilet that takes other starts only has not answered', async () => {
  // Neither entry matches, one having no start_params and the other a different id. The wait runs
  // out, and the rejection has no isRefused because the toilet refused nothing.
  const toilet = toiletWith({}, async () => [{}, { start_params: { action_id: 'other' } }]);
  const outcome = toilet.waitUrinalysisResponse('mine', { timeoutMillis: 1 });
  await expect(outcome).rejects.toEqual({ actionId: 'mine', message: '设备无响应' });
});

// Pages continue after the highest one in use, so gaps such as 3 to 49 in the second row are
// passed over. After page 100 the count goes back to 1.
test.each([
  { used: [], count: 2, next: [1, 2] },
  { used: [1, 2, 50], count: 2, next: [51, 52] },
  { used: [99], count: 2, next: [100, 1] },
  { used: [99, 100], count: 2, next: [1, 2] },
])('a new finger gets the pages $next when $used are in use', ({ used, count, next }) => {
  const reader = new ToiletRemoteController({ fingerprints: [{ id: 'f', pages: used }] });
  expect(reader.getNextNFingerprintPages(count)).toEqual(next);
});

test('the reader knows when it is full, names the next finger, and what the toilet has heard of', () => {
  const finger = (title: string, fields = {}) => ({ id: title, uid: '1', title, ...fields });
  const reader = new ToiletRemoteController(
    {
      fingerprints: [
        finger('手指 1', { created_time: 100, pages: Array.from({ length: 99 }, (_, index) => index + 1) }),
        finger('手指 3', { created_time: 99 }),
        finger('手指 x'),
        finger('手指 9', { uid: '2' }),
      ],
    },
    100,
  );
  // Of 100 pages 99 are taken, so a single one is free and asking for two must fail.
  expect(() => reader.getNextNFingerprintPages(2)).toThrow('Not enought pages');
  // Person 1 has fingers numbered 1 and 3, so the next is 4; the title ending in x has no number,
  // and finger 9 belongs to person 2. Person 3 has none and starts at 1.
  expect([reader.getNextFingerprintTitle('1'), reader.getNextFingerprintTitle('3')]).toEqual(['手指 4', '手指 1']);
  // The reader was made with 100 as its second argument. A finger created at 100 is not ready, one
  // from 99 is, and those without a time count as ready.
  expect(reader.fingerprints.map(({ ready }) => ready)).toEqual([false, true, true, true]);
});
