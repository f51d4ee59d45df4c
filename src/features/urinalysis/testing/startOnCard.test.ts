import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { CONFIG } from '../../../ground/requests';
import { DeviceTestController } from './controller/DeviceTestController';
import type { DeviceTestItem } from './controller/DeviceTestItem';
import { HealthTestManager } from './HealthTestManager';
import { startOnCard } from './startOnCard';

const MOBILE = '13900000014';
const START = /start_(urinalysis|ecg)_actions$/;

/** Somebody at their toilet, which begins at once and stays in its first phase. */
async function atToilet({ authCode, serialNumber = '0001BBBK0014' }: { authCode?: string; serialNumber?: string } = {}) {
  const world = await startWorld();
  const { server } = world;
  const { uid } = server.addAccount({ mobile: MOBILE });
  const toilet = server.toilets.add({ serialNumber, owner: uid, hasBoxSlot: true, status: { auth_code: authCode } });
  toilet.pace.millis = 0;
  server.healthTests.phases.START = Infinity;

  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  const { deviceManager, session } = appSpace.userSpace!;
  const healthTestManager = new HealthTestManager(session);
  onTestFinished(() => healthTestManager.stop());
  onTestFinished(() => appSpace.userSpace?.exit());
  const [device] = await deviceManager.fetchDevices();
  const [urinalysis, ecg] = new DeviceTestController(device!, healthTestManager).testItems as [DeviceTestItem, DeviceTestItem];
  const starts = () => server.requestsTo('POST', START);
  /** Begins to ask for tests when there is something to hear, so that nobody waits for the next round. */
  async function confirm(...started: Promise<void>[]) {
    await vi.waitFor(() => expect(starts()).toHaveLength(started.length));
    void healthTestManager.start();
    await Promise.all(started);
  }
  /** The phone sleeps as soon as it has asked what became of a start. */
  async function sleepFor(seconds: number) {
    const sent = starts().length;
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now(), shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    await vi.waitFor(() => expect(starts().length).toBeGreaterThan(sent));
    await vi.waitFor(() => expect(server.requests.at(-1)!.method).toBe('GET'), 15_000);
    vi.setSystemTime(Date.now() + seconds * 1000);
  }
  return { ...world, uid, toilet, session, healthTestManager, urinalysis, ecg, starts, confirm, sleepFor };
}

const yes = () => true;

test('a start shows at once, gives way to the test of the server, and is remembered', async () => {
  const { urinalysis, ecg, starts, confirm, session, toilet, shown } = await atToilet();
  const started = startOnCard(urinalysis, yes);
  await vi.waitFor(() => expect(urinalysis.currentTest).toMatchObject({ isInitTest: true, status: 'START' }));
  expect(ecg.currentTest).toBeNull();
  // No other screen offers a start meanwhile.
  expect(urinalysis.device.isStarting).toBe(true);
  await confirm(started);
  await vi.waitFor(() => expect(urinalysis.device.isStarting).toBe(false), 5000);
  expect(urinalysis.currentTest).toMatchObject({ isInitTest: false, status: 'START' });
  expect(starts().map(({ body }) => body)).toEqual([{ dipstick_type: 'toilet_dipstick_v60', report_types: null, box_index: 0 }]);
  expect(await session.kvStore.getItem('lastUsedDevice')).toBe(toilet.id);
  expect(shown.alerts).toEqual([]);
});

test('people are told why a test did not start, and nothing is left of it', async () => {
  const { urinalysis, healthTestManager, server, toilet, shown, sleepFor } = await atToilet();
  server.next('POST', START, { status: 400 });
  await startOnCard(urinalysis, yes);
  toilet.pace.millis = Infinity;
  await Promise.all([startOnCard(urinalysis, yes), sleepFor(80)]);
  expect(shown.alerts).toEqual(['启动失败: 请检查网络连接', '启动失败: 请检查马桶网络或稍后重试']);
  expect(healthTestManager.tests).toEqual([]);
});

test('people are told of a test that never begins though the toilet has taken its start, and get no second one if it does', async () => {
  const { urinalysis, server, toilet, uid, shown, starts, sleepFor } = await atToilet();
  Object.assign(server.healthTests.phases, { START: 0, SAMPLING: 0, ANALYSIS: 0 });
  const begin = vi.spyOn(toilet, 'begin').mockImplementation(() => {});
  await Promise.all([startOnCard(urinalysis, yes), sleepFor(70)]);
  expect(shown.alerts).toEqual(['启动失败: 请检查马桶网络或稍后重试']);
  expect(urinalysis.currentTest).toBeNull();
  begin.mockRestore();
  toilet.begin({ id: 'late', uid, type: 'urinalysis', boxIndex: 0 });
  await vi.waitFor(() => expect(server.healthTests.of(uid)).toEqual([]));
  await startOnCard(urinalysis, yes);
  expect(shown.alerts[1]).toMatch('请先查看报告');
  expect(starts()).toHaveLength(1);
});

test('a full phone starts a test all the same', async () => {
  const { urinalysis, confirm, phone, shown } = await atToilet();
  phone.keyValueStorage.set = () => Promise.reject(new Error('The storage is full'));
  await confirm(startOnCard(urinalysis, yes));
  expect(urinalysis.currentTest).toMatchObject({ isInitTest: false });
  expect(shown.alerts).toEqual([]);
});

test('a start has not failed as long as a phone that has just woken up cannot ask for it', async () => {
  const { urinalysis, server, shown, sleepFor } = await atToilet();
  server.next('GET', START, { times: 3, status: 400 });
  await Promise.all([startOnCard(urinalysis, yes), sleepFor(600)]);
  expect(urinalysis.currentTest).toMatchObject({ isInitTest: false });
  expect(shown.alerts).toEqual([]);
});

test.each([
  ['urinalysis', 'good'],
  ['urinalysis', 'failed'],
  ['ecg', 'good'],
  ['ecg', 'failed'],
] as const)(
  'a phone that sleeps through a whole %s with a %s outcome wakes up to no start and no failure',
  async (type, outcome) => {
    const { [type]: item, server, toilet, shown, sleepFor } = await atToilet();
    server.healthTests.nextOutcome = outcome;
    Object.assign(server.healthTests.phases, { START: 0, SAMPLING: 0, ANALYSIS: 0 });
    await Promise.all([startOnCard(item, yes), sleepFor(600).then(() => toilet.catchUp())]);
    expect(item.currentTest).toBeNull();
    expect(shown.alerts).toEqual([]);
  },
);

test.each(['urinalysis', 'ecg'] as const)('nor does one that wakes up just before the report is there: %s', async (type) => {
  const { [type]: item, server, toilet, shown, sleepFor } = await atToilet();
  Object.assign(server.healthTests.phases, { START: 0, SAMPLING: 0, ANALYSIS: 0 });
  const finishTest = server.reports.finishTest.bind(server.reports);
  vi.spyOn(server.reports, 'finishTest').mockImplementation((...test) => setTimeout(() => finishTest(...test), 5000) as never);
  await Promise.all([startOnCard(item, yes), sleepFor(600).then(() => toilet.catchUp())]);
  expect(shown.alerts).toEqual([]);
});

test('a start whose answer gets lost counts when the server lists the test', async () => {
  const { urinalysis, confirm, server, shown } = await atToilet();
  server.next('POST', START, { lost: true });
  await confirm(startOnCard(urinalysis, yes));
  expect(urinalysis.currentTest).toMatchObject({ isInitTest: false });
  expect(shown.alerts).toEqual([]);
});

test('a start counts though the phone is some seconds ahead, which nobody can notice on a slow line', async () => {
  const { urinalysis, confirm, server, shown } = await atToilet();
  server.clock.set(Date.now() - 5000);
  await confirm(startOnCard(urinalysis, yes));
  expect(shown.alerts).toEqual([]);
});

test('a toilet of an organisation asks first, and Bluetooth comes second', async () => {
  const serialNumber = Object.keys(CONFIG.TEST_CONSENT_OWNERS).at(-1);
  const { urinalysis, phone, starts } = await atToilet({ serialNumber });
  const checkBle = vi.fn(() => false);
  const answer = (index: number) => {
    phone.alert.show = ({ buttons }) => buttons![index]!.onPress!();
    return startOnCard(urinalysis, checkBle);
  };
  await answer(0);
  expect(checkBle).not.toHaveBeenCalled();
  await answer(1);
  expect(checkBle).toHaveBeenCalledOnce();
  expect(starts()).toEqual([]);
});

test('a toilet with a code gets the same start over Bluetooth, begins once, and the line is closed', async () => {
  const { urinalysis, ecg, confirm, uid, toilet, server, bluetooth } = await atToilet({ authCode: 'c0de' });
  await confirm(startOnCard(urinalysis, yes), startOnCard(ecg, yes));
  const { triggers } = toilet.bluetooth;
  await vi.waitFor(() => expect(triggers).toHaveLength(2));
  const actionId = toilet.startActions[0]!.start_params.action_id;
  const healthTestId = server.healthTests.of(uid).find(({ test_type }) => test_type === 'urinalysis')!.id;
  const caller = { uid, code: 'c0de' };
  expect(triggers).toContainEqual(
    expect.objectContaining({ ...caller, test: 'urinalysis', actionId, healthTestId, boxIndex: 0 }),
  );
  expect(triggers).toContainEqual(expect.objectContaining({ ...caller, test: 'ecg', health_test_id: expect.any(String) }));
  await vi.waitFor(() => expect([bluetooth.isScanning, bluetooth.links]).toEqual([false, []]));
  expect(server.healthTests.of(uid)).toHaveLength(2);
});

test.each([{ authCode: 'c0de', scans: 1 }, { scans: 0 }])(
  'a toilet out of reach starts all the same, and only one with a code is looked for: %j',
  async ({ authCode, scans }) => {
    const { urinalysis, confirm, toilet, bluetooth, shown } = await atToilet({ authCode });
    toilet.bluetooth.isNear = false;
    const scan = vi.spyOn(bluetooth, 'scan');
    await confirm(startOnCard(urinalysis, yes));
    expect(scan).toHaveBeenCalledTimes(scans);
    expect(shown.alerts).toEqual([]);
  },
);
