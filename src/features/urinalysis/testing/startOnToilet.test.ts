import { describe, expect, onTestFinished, test, vi } from 'vitest';

import { chips } from '../../../../simulator/world/toilets/Toilets';
import { startWorld } from '../../../../tests/storeWorld';
import { TimeoutError } from '../../../ground/async';
import { RequestError } from '../../../ground/requests/errors';
import { DeviceTestController } from './controller/DeviceTestController';
import { HealthTestManager } from './HealthTestManager';
import { startFailure, tryToStart } from './startFailure';
import { startOnCard } from './startOnCard';

const MOBILE = '13900000019';
const START = /start_urinalysis_actions$/;
const TESTS = /health_tests$/;

/** Somebody at their toilet, which begins at once and stays in its first phase. */
async function atToilet({ authCode }: { authCode?: string } = {}) {
  const world = await startWorld();
  const { server, shown } = world;
  const { uid } = server.addAccount({ mobile: MOBILE });
  const toilet = server.toilets.add({
    serialNumber: '0001BBBK0019',
    owner: uid,
    chips: [chips(), chips({ category_id: 'toilet_dipstick_v70' })],
    status: { auth_code: authCode },
  });
  toilet.pace.millis = 0;
  server.healthTests.phases.START = Infinity;
  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  onTestFinished(() => appSpace.userSpace?.exit());
  const { deviceManager, healthTestManager, session } = appSpace.userSpace!;
  // It would take the answers that a test prepares.
  healthTestManager.stop();
  const device = (await deviceManager.fetchDevices())[0]!;
  const triggered = vi.fn();
  session.eventStream!.on('urine_triggered', triggered);
  const [card] = new DeviceTestController(device, new HealthTestManager(session)).testItems;
  const wishes = { dipstickType: 'toilet_dipstick_v60', reportTypes: ['BasicUrinalysisReportV3'] };
  /** Each way completes with what people are told when it fails. */
  const ways = {
    'with a kind of chip, or for an item': async () => (await tryToStart(device, wishes, ['看指示灯'])).failure?.message[0],
    'on the card of a chip': async () => {
      await startOnCard(card!, () => true);
      return shown.alerts[0]?.replace('启动失败: ', '');
    },
  };
  const starts = () => server.requestsTo('POST', START);
  return { ...world, uid, toilet, device, card, triggered, starts, ways, start: Object.values(ways)[0]! };
}

type AtToilet = Awaited<ReturnType<typeof atToilet>>;

const cases: [what: string, prepare: (at: AtToilet) => void, told: string | undefined, starts: number][] = [
  ['tests already', ({ toilet, uid }) => toilet.begin({ id: 'mine', uid, type: 'urinalysis', boxIndex: 0 }), undefined, 0],
  ['may test already', ({ server }) => server.next('GET', TESTS, { times: Infinity, cut: true }), '网络异常，请重试', 0],
  ['cannot test', ({ toilet }) => (toilet.state.status.water_pressure = false), '水压不足', 1],
  ['has a new code', ({ toilet }) => Object.assign(toilet.state.status, { auth_code: 'new' }), undefined, 1],
  [
    'is about to begin what was started before',
    ({ toilet, uid }) => {
      toilet.bluetooth.isNear = false;
      toilet.start({ uid, type: 'urinalysis' });
    },
    undefined,
    1,
  ],
];
const ways = ['with a kind of chip, or for an item', 'on the card of a chip'] as const;

test.each(cases.flatMap(([what, ...more]) => ways.map((way) => [what, way, ...more] as const)))(
  'a toilet that %s is started once at most, %s',
  async (_, way, prepare, told, starts) => {
    const at = await atToilet({ authCode: 'c0de' });
    at.toilet.pace.millis = 1500;
    prepare(at);
    expect(await at.ways[way]()).toBe(told);
    expect(at.starts()).toHaveLength(starts);
    expect(at.server.healthTests.of(at.uid)).toHaveLength(told ? 0 : 1);
    expect(at.device.isStarting).toBe(false);
  },
);

/** The phone falls asleep as soon as it has put this question, and wakes up so much later. */
async function sleepAfter(question: RegExp, { server }: AtToilet, seconds: number) {
  const asked = server.requestsTo('GET', question).length;
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now(), shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  await vi.waitFor(() => expect(server.requestsTo('GET', question).length).toBeGreaterThan(asked), 5000);
  vi.setSystemTime(Date.now() + seconds * 1000);
}

/** The toilet is done before anybody sees its test. */
async function testEnds(at: AtToilet) {
  const running = at.server.healthTests.of(at.uid);
  await vi.waitFor(() => {
    at.toilet.catchUp();
    running[0]?.goOn!();
    expect([at.toilet.startActions.length, running]).toEqual([1, []]);
  }, 5000);
}

async function sleepThroughTest(at: AtToilet, seconds: number) {
  await testEnds(at);
  await sleepAfter(/health_tests$|start_urinalysis_actions$/, at, seconds);
}

describe.each(ways)('a start %s', (way) => {
  test.each([80, 600])('has not failed when its answer got lost and the phone slept through the test: %i s', async (seconds) => {
    const at = await atToilet();
    at.server.next('POST', START, { lost: true });
    const [told] = await Promise.all([at.ways[way](), sleepThroughTest(at, seconds)]);
    expect(told).toBeUndefined();
  });

  test.each([70, 600])('has failed when it never reached the server, and the next one leaves: %i s', async (seconds) => {
    const at = await atToilet();
    at.server.next('POST', START, { cut: true });
    const sleeps = vi.waitFor(() => expect(at.starts()).toHaveLength(1), 5000).then(() => sleepAfter(TESTS, at, seconds));
    const [told] = await Promise.all([at.ways[way](), sleeps]);
    expect(told).toMatch(/看指示灯|请检查马桶网络/);
    at.shown.alerts.length = 0;
    expect(await at.ways[way]()).toBeUndefined();
    expect(at.starts()).toHaveLength(2);
  });

  test.each(['people have read that it failed', 'the app was closed'])(
    'uses up no second chip before people know that it has led to a report, though %s',
    async (what) => {
      const at = await atToilet();
      const isClosed = what === 'the app was closed';
      const ended = testEnds(at);
      vi.spyOn(at.device, 'waitUrinalysisResponse').mockImplementationOnce(async () => {
        await ended;
        return isClosed ? new Promise(() => {}) : Promise.reject({ message: '设备无响应' });
      });
      const first = at.ways[way]();
      await (isClosed ? ended : first);
      at.shown.alerts.length = 0;
      expect(await at.ways[way]()).toMatch('请先查看报告');
      expect(at.starts()).toHaveLength(1);
      at.shown.alerts.length = 0;
      expect(await at.ways[way]()).toBeUndefined();
      expect(at.starts()).toHaveLength(2);
    },
  );

  test('waits for no other request, and needs but one answer to its look at the toilet', async () => {
    const at = await atToilet();
    at.server.next('GET', /devices$/, { times: Infinity, hold: true });
    void at.device.reload().catch(() => {});
    at.server.next('GET', TESTS, { hold: true });
    expect(await at.ways[way]()).toBeUndefined();
    expect(at.starts()).toHaveLength(1);
  });

  test('is not sent by a phone that wakes up, with nobody at the toilet', async () => {
    const at = await atToilet();
    const look = at.server.next('GET', TESTS, { hold: true });
    const [told] = await Promise.all([at.ways[way](), sleepAfter(TESTS, at, 600).then(look.release)]);
    expect(told).toBe('网络异常，请重试');
    expect(at.starts()).toEqual([]);
  });
});

test('a toilet nearby that takes the start decides, though the server has heard nothing yet', async () => {
  const { start, toilet, triggered, bluetoothRests } = await atToilet({ authCode: 'c0de' });
  toilet.pace.millis = Infinity;
  expect(await start()).toBeUndefined();
  const [trigger] = toilet.bluetooth.triggers;
  expect(trigger).toMatchObject({ code: 'c0de', dipstickType: 'toilet_dipstick_v60', reportTypes: ['BasicUrinalysisReportV3'] });
  expect(triggered.mock.calls).toEqual([[{ actionId: trigger!.actionId }]]);
  await bluetoothRests();
});

test('a start that has failed begins no test when the phone comes near the toilet later', async () => {
  const { start, toilet, server, uid, bluetoothRests } = await atToilet({ authCode: 'c0de' });
  toilet.state.status.water_pressure = false;
  toilet.bluetooth.isNear = false;
  expect(await start()).toBe('水压不足');
  toilet.state.status.water_pressure = true;
  toilet.bluetooth.isNear = true;
  await bluetoothRests();
  expect(server.healthTests.of(uid)).toEqual([]);
});

test('a phone that wakes up beside the toilet begins no test there', async () => {
  const at = await atToilet({ authCode: 'c0de' });
  at.toilet.pace.millis = Infinity;
  at.toilet.bluetooth.isNear = false;
  const started = at.start();
  await sleepAfter(START, at, 600);
  at.toilet.bluetooth.isNear = true;
  expect(await started).toBe('设备无响应');
  await at.bluetoothRests();
  expect(at.toilet.bluetooth.triggers).toEqual([]);
});

test('a toilet that looks at one sample takes no other, and says so until its report is there', async () => {
  const { start, device, toilet, server, uid, starts } = await atToilet();
  const running = () => server.healthTests.of(uid)[0];
  // The app is closed before it hears of the start.
  vi.spyOn(device, 'waitUrinalysisResponse').mockReturnValueOnce(new Promise(() => {}));
  void start();
  await vi.waitFor(() => {
    toilet.catchUp();
    if (running()?.status!.status !== 'ANALYSIS') running()?.goOn!();
    expect(running()?.status!.status).toBe('ANALYSIS');
  }, 5000);
  expect(await start()).toBe('上一次检测尚未结束');
  running()!.goOn!();
  expect(await start()).toMatch('请先查看报告');
  expect(starts()).toHaveLength(1);
});

test.each(ways)(
  'a test with the other chip is not the one that people want, unless nobody says which it uses: %s',
  async (way) => {
    const { ways, toilet, server, shown, uid, starts } = await atToilet();
    toilet.begin({ id: 'other', uid, type: 'urinalysis', boxIndex: 1 });
    expect(await ways[way]()).toBe('上一次检测尚未结束');
    shown.alerts.length = 0;
    server.healthTests.of(uid)[0]!.start_params = {};
    expect(await ways[way]()).toBeUndefined();
    expect(starts()).toEqual([]);
  },
);

test('nor is one with the other chip that begins first', async () => {
  const { start, toilet, uid } = await atToilet();
  toilet.pace.millis = 1500;
  toilet.start({ uid, type: 'urinalysis', boxIndex: 1 });
  expect(await start()).toBe('马桶正在检测');
});

test.each([{ lost: true }, { withoutLength: true }])(
  'a start whose answer says nothing (%j) counts when the server lists this very test, and until then there is no other',
  async (fault) => {
    const { device, start, server, uid, toilet, starts, triggered } = await atToilet({ authCode: 'c0de' });
    toilet.pace.millis = Infinity;
    const others = [
      { id: 'over', end: true, test_provider: `device:${toilet.id}` },
      { id: 'elsewhere', end: false, test_provider: 'device:another' },
    ].map((test) => ({ test_type: 'urinalysis' as const, start_params: {}, start_time: server.clock.unix(), ...test }));
    server.healthTests.of(uid).push(...others);
    server.next('POST', START, fault);
    const started = start();
    const questions = () => server.requestsTo('GET', TESTS).length;
    await vi.waitFor(() => expect(questions()).toBeGreaterThan(3), 10_000);
    expect(device.isStarting).toBe(true);
    toilet.begin({ id: 'mine', uid, type: 'urinalysis' });
    expect(await started).toBeUndefined();
    expect(device.isStarting).toBe(false);
    expect(starts()).toHaveLength(1);
    expect(triggered).toHaveBeenCalledOnce();
    // Without an id, the toilet would take this one for another.
    expect(toilet.bluetooth.triggers).toEqual([]);
  },
);

test.each([
  [new TimeoutError('timeout'), '启动超时', '看指示灯', false],
  [{ actionId: '1', message: '设备无响应' }, '启动失败', '设备无响应', false],
  [{ actionId: '1', message: undefined, isRefused: true }, '启动失败', '启动检测失败', true],
  [new RequestError(400), '启动失败', '启动检测失败', true],
])('%j is told as %s: %s', (error, title, line, isRefused) => {
  expect(startFailure(error, ['看指示灯'])).toMatchObject({ title, message: [line], isRefused });
});
