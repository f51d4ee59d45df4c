import { setTimeout as sleep } from 'node:timers/promises';

import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import { chips } from '../simulator/world/toilets/Toilets';
import type { App } from './App';
import { expect, test } from './fixtures';

const START = /start_(urinalysis|ecg)_actions$/;
/** How long the app waits at most before it asks for the running tests again. */
const PAUSE_MS = 10_000;
/** From one step to the next the dots between them light up. */
const CROSSING_MS = 3000;
const DAY_SECS = 24 * 3600;
/** In a window 375 px wide. */
const TRAVEL = 204.48;

/** Somebody whose toilet begins at once, and stays in each phase until it is told to go on. */
function somebodyAtHome(server: Simulator, serialNumber = '2024BBBK0014') {
  const person = server.addPerson();
  const chip = chips({ left_count: 5, exp_date: Date.now() / 1000 + 1.2 * DAY_SECS });
  const toilet = server.toilets.add({ serialNumber, owner: person.uid, name: '主卧马桶', chips: [chip], hasBoxSlot: true });
  toilet.pace.millis = 0;
  Object.assign(server.healthTests.phases, { START: Infinity, SAMPLING: Infinity, ANALYSIS: Infinity });
  const starts = () => server.requestsTo('POST', START).map(({ body }) => body);
  const goOn = () => server.healthTests.of(person.uid)[0]!.goOn!();
  return { person, toilet, starts, goOn };
}

/** Takes hold of a slider, and pulls it down so far. */
async function pull(page: Page, title: string, distance: number) {
  const slider = page.getByText(title, { exact: true });
  await slider.hover();
  const { x, y } = (await slider.boundingBox())!;
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 10, y + 10 + distance, { steps: 3 });
  return { isUp: () => expect.poll(async () => (await slider.boundingBox())!.y).toBeCloseTo(y, 0) };
}

async function start(page: Page, title = '基础尿检') {
  const slider = await pull(page, title, 210);
  await expect(page.getByText('松手启动')).toBeVisible();
  await page.mouse.up();
  return slider;
}

/** Lets the app ask which tests run, also when it has just begun to wait, or still waits for an earlier answer. */
async function askForTests(app: App) {
  const question = app.page.waitForRequest(/health_tests$/);
  const isAsked = () => Promise.race([question.then(() => true), sleep(2000, false)]);
  do await app.letPass(PAUSE_MS);
  while (!(await isAsked()));
  const answer = await (await question).response();
  // So much time at once can be too long for the answer.
  await (answer ? answer.finished() : askForTests(app));
}

/** The toilet hears of a start when the app asks for its test. */
async function reachToilet(app: App, { uid }: Account) {
  await expect.poll(() => app.server.requestsTo('POST', START).length).toBe(1);
  await askForTests(app);
  await expect.poll(() => app.server.healthTests.of(uid).length).toBe(1);
}

/** The time stands still, so that nothing is asked for by the clock. */
const holdTime = async (page: Page) => page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));

const step = (page: Page, name: string) => page.locator('[aria-busy=true]', { hasText: name });

test('a slider starts a test when it is held at its end and let go, and at no other time', async ({ app, page, server }) => {
  const { person, starts } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await expect(page.getByText('5片 | 2天过期')).toBeVisible();
  await expect(page.getByText('生物电检测')).toBeVisible();

  const nearly = await pull(page, '基础尿检', TRAVEL - 1);
  await page.waitForTimeout(400);
  await page.mouse.up();
  await nearly.isUp();
  const short = await pull(page, '基础尿检', 210);
  await page.mouse.up();
  await short.isUp();
  expect(starts()).toEqual([]);

  await start(page);
  await expect(page.getByText('检测模块启动中...')).toBeVisible();
  await expect.poll(starts).toEqual([{ dipstick_type: 'toilet_dipstick_v60', report_types: null, box_index: 0 }]);
});

test('a key starts a test, and neither a tap does nor a key that is still held', async ({ app, page, server }) => {
  const { person, starts } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  const slider = page.getByRole('button', { name: '基础尿检' });
  await page.keyboard.down('Enter');
  await slider.click();
  await expect(slider).toBeFocused();
  await page.keyboard.down('Enter');
  await expect(page.getByText('检测模块启动中...')).toBeHidden();
  await page.keyboard.up('Enter');
  expect(starts()).toEqual([]);
  await page.keyboard.press('Enter');
  await expect(page.getByText('检测模块启动中...')).toBeVisible();
  await expect.poll(starts).toHaveLength(1);
});

test('a test is followed from its start to its report, also after a restart', async ({ app, page, server }) => {
  const { person, toilet, goOn } = somebodyAtHome(server);
  const heard = await app.listen();
  await page.clock.install();
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await expect(page.getByText('暂无报告')).toBeVisible();
  await start(page);
  await expect(step(page, '准备')).toBeVisible();
  await expect.poll(() => heard).toEqual(['检测模块启动中...\n“滴滴”声后可以如厕']);
  await reachToilet(app, person);

  goOn();
  await askForTests(app);
  await expect(page.getByText('如厕至图中采样口')).toBeVisible();
  await expect.poll(() => heard.at(-1)).toBe('如厕至图中采样口');
  await app.letPass(CROSSING_MS);
  await expect(step(page, '收集')).toBeVisible();
  await page.reload();
  await app.tab('检测').click();
  await expect(step(page, '收集')).toBeVisible();
  goOn();
  await askForTests(app);
  await expect(page.getByText('您可以随时离开马桶')).toBeVisible();
  await app.letPass(CROSSING_MS);
  await expect(step(page, '分析')).toBeVisible();
  await holdTime(page);
  goOn();
  await askForTests(app);
  await expect(page.getByText('基础尿检')).toBeVisible();
  expect(toilet.state.slots[0]!.dipstick!.left_count).toBe(4);
  await expect(page.getByText('基础健康报告')).toBeVisible();
  await expect(page.getByRole('img', { name: '未读' })).toBeVisible();
  await app.letPass(1000);
  await expect.poll(() => heard.at(-1)).toBe('报告已生成');
});

test('a test that fails says so where its report would be, with the reason, until the next one', async ({
  app,
  page,
  server,
}) => {
  const { person } = somebodyAtHome(server);
  await page.clock.install();
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await start(page);
  await reachToilet(app, person);
  // The phone has to know the test, too: also its start asks, and waits for its own answer.
  await askForTests(app);
  await askForTests(app);
  await holdTime(page);
  server.healthTests.of(person.uid)[0]!.fail!('尿量不足');
  await askForTests(app);
  await expect(page.getByText('检测失败')).toBeVisible();
  await page.clock.resume();
  await page.getByRole('button', { name: '查看原因' }).click();
  await expect(page.getByText('原因：尿量不足')).toBeVisible();
  await app.pressBack();
  await start(page);
  await expect(page.getByText('检测模块启动中...')).toBeVisible();
  await expect(page.getByText('检测失败')).toBeHidden();
});

test('who follows a test reads when the phone hears nothing of it any more, and goes on with it later', async ({
  app,
  page,
  server,
}) => {
  const { person, goOn } = somebodyAtHome(server);
  await page.clock.install();
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await start(page);
  await reachToilet(app, person);
  const fault = server.next('GET', /health_tests$/, { times: Infinity, status: 400 });
  await askForTests(app);
  await expect(page.getByText('网络异常，进度稍后更新')).toBeVisible();
  await expect(step(page, '准备')).toBeVisible();
  fault.release();
  goOn();
  await askForTests(app);
  await expect(page.getByText('如厕至图中采样口')).toBeVisible();
  await expect(page.getByText('网络异常，进度稍后更新')).toBeHidden();
});

for (const minutes of [-1, 1]) {
  test(`a start is confirmed on a phone whose clock is ${minutes} min off`, async ({ app, page, server }) => {
    await page.clock.install({ time: server.clock.now() + minutes * 60_000 });
    const { person, goOn } = somebodyAtHome(server);
    await app.openSignedIn(person);
    await app.tab('检测').click();
    await start(page);
    await reachToilet(app, person);
    goOn();
    await askForTests(app);
    await expect(page.getByText('如厕至图中采样口')).toBeVisible();
  });
}

test('a start that the server refuses is told, and the slider is up again', async ({ app, page, server }) => {
  const { person } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  server.next('POST', START, { status: 400 });
  const slider = await start(page);
  await expect(page.getByText('启动失败')).toBeVisible();
  await expect(page.getByText('请检查网络连接')).toBeVisible();
  await slider.isUp();
});

test('a start whose answer gets lost runs, and nobody reads that it failed', async ({ app, page, server }) => {
  await page.clock.install({ time: server.clock.now() });
  const { person, starts, goOn } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  server.next('POST', START, { lost: true });
  await start(page);
  await reachToilet(app, person);
  goOn();
  await askForTests(app);
  await expect(page.getByText('如厕至图中采样口')).toBeVisible();
  await expect(page.getByText('启动失败')).toBeHidden();
  expect(starts()).toHaveLength(1);
});

test('a start counts that the toilet has taken while the phone was put away', async ({ app, page, server }) => {
  await page.clock.install({ time: server.clock.now() });
  const { person, starts } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await start(page);
  await expect.poll(starts).toHaveLength(1);
  await app.letPass(100_000);
  await expect.poll(() => server.healthTests.of(person.uid).length).toBe(1);
  await askForTests(app);
  await expect(page.getByText('检测模块启动中...')).toBeVisible();
  await expect(page.getByText('启动失败')).toBeHidden();
});

test('a tap tells how to start, and a door that is closed counts soon', async ({ app, page, server }) => {
  const { person, toilet } = somebodyAtHome(server);
  await page.clock.install();
  await app.openSignedIn(person);
  toilet.state.status.door_closed = false;
  await app.tab('检测').click();
  await expect(page.getByText('仓门未关闭')).toBeVisible();
  toilet.state.status.door_closed = true;
  await expect(async () => {
    await app.letPass(4000);
    await expect(page.getByText('仓门未关闭')).toBeHidden({ timeout: 500 });
  }).toPass();
  await page.getByRole('button', { name: '基础尿检' }).click();
  await expect(page.getByText('下滑启动').first()).toHaveCSS('color', 'rgb(0, 220, 202)');
});

test('a toilet of an organisation starts only when people agree', async ({ app, page, server }) => {
  const { person, starts } = somebodyAtHome(server, '2308BBBK0452');
  await app.openSignedIn(person);
  await app.tab('检测').click();
  const slider = await start(page);
  await expect(page.getByText('启动该马桶需要您授权【澜栖体验中心】获取您的个人信息及检测信息')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  await slider.isUp();
  expect(starts()).toEqual([]);
});

test('without Bluetooth a sheet says so instead of a start, and goes by the back button or when it is on', async ({
  app,
  page,
  server,
}) => {
  const { person, starts } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await expect(page.getByText('基础尿检')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.bluetooth.turn('off'));
  const slider = await start(page);
  await expect(page.getByText('请打开蓝牙服务')).toBeVisible();
  await slider.isUp();
  await app.pressBack();
  await expect(page.getByText('请打开蓝牙服务')).not.toBeAttached();
  await start(page);
  await expect(page.getByText('请打开蓝牙服务')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.bluetooth.turn('on'));
  await expect(page.getByText('请打开蓝牙服务')).not.toBeAttached();
  expect(starts()).toEqual([]);
});

test('what keeps a toilet from testing leads to what helps', async ({ app, page, server }) => {
  const { person, toilet } = somebodyAtHome(server);
  Object.assign(toilet.state, { network_disconnected: true, is_init: true });
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await expect(page.getByText('正在初始化')).toBeHidden();
  await page.getByRole('button', { name: '查看详情' }).click();
  await expect(page.getByRole('heading', { name: '网络诊断帮助' })).toBeVisible();
  await app.pressBack();
  await app.pressNew('关闭');
  await expect(app.tab('检测')).toBeVisible();
});

test('a new toilet, whose chips are not known yet, can test as soon as they are', async ({ app, page, server }) => {
  const { person, toilet } = somebodyAtHome(server);
  const { slots } = toilet.state;
  Object.assign(toilet.state, { is_init: true, slots: [] });
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await expect(page.getByText('正在初始化')).toBeVisible();
  Object.assign(toilet.state, { is_init: false, slots });
  // That screen asks how the toilets are, which this one does only now and then.
  await app.openLink('ToiletUrinalysisTrigger');
  await expect(page.getByText('立即启动')).toBeVisible();
  await app.goBack();
  await expect(page.getByText('基础尿检')).toBeVisible();
});

test('somebody without a toilet is led to adding one', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await app.tab('检测').click();
  await expect(page.getByText('尚未添加马桶')).toBeVisible();
  await expect(page.getByText('暂无报告')).toBeVisible();
  await page.getByRole('button', { name: '添加马桶' }).click();
  await expect(page.getByRole('heading', { name: '添加设备' })).toBeVisible();
});

test('nobody is told to add a toilet before it is known that there is none', async ({ app, page, server }) => {
  const { person } = somebodyAtHome(server);
  const list = /\/devices$/;
  const toilets = server.next('GET', list, { times: Infinity, status: 400, hold: true });
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await expect(page.getByText('暂无报告')).toBeVisible();
  await expect(page.getByText(/添加马桶/)).toHaveCount(0);
  await expect.poll(() => server.requestsTo('GET', list).length).toBeGreaterThan(0);
  toilets.release();
  await expect(page.getByText('数据加载失败').last()).toBeVisible();
  await expect(page.getByText(/添加马桶/)).toHaveCount(0);
  await page.getByRole('button', { name: '重新加载' }).last().click();
  await expect(page.getByText('基础尿检')).toBeVisible();
});

test('reports that do not load can be asked for again', async ({ app, page, server }) => {
  const fault = server.next('GET', /\/reports$/, { times: Infinity, status: 400 });
  await app.openSignedIn();
  await app.tab('检测').click();
  // The home below says so, too.
  await expect(page.getByText('数据加载失败').last()).toBeVisible();
  fault.release();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('最近报告')).toBeVisible();
  await expect(page.getByText('基础尿检')).toBeVisible();
});

test('the toilet of the last test comes first, and half a record of a test breaks nothing', async ({ app, page, server }) => {
  const { person } = somebodyAtHome(server);
  server.toilets.add({ serialNumber: '2024BBBK0015', owner: person.uid, name: '客卫马桶' });
  await page.clock.install();
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await page.getByRole('tab', { name: '客卫马桶' }).click();
  await start(page);
  server.next('GET', /health_tests$/, { times: Infinity, fields: { status: null, start_params: null, ecg_data: 'none' } });
  await reachToilet(app, person);
  await page.reload();
  await app.tab('检测').click();
  await expect(page.getByRole('tab', { name: '客卫马桶' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('基础尿检')).toBeVisible();
});

test('an ECG shows its values while it measures', async ({ app, page, server }) => {
  const { person, goOn } = somebodyAtHome(server);
  server.healthTests.ecg = { values: { HeartRate: 110, RR: 10, SNA: 40 }, millisEach: 1 };
  await page.clock.install();
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await start(page, '生物电检测');
  await reachToilet(app, person);
  goOn();
  await askForTests(app);
  await expect(page.getByText('大约还需1分钟')).toBeVisible();
  await page.getByRole('button', { name: '实时监测数据' }).click();
  await askForTests(app);
  await expect(page.getByText('已收集数据2/4')).toBeVisible();
  await expect(page.getByText('110')).toBeVisible();
  await app.openLink('Settings');
  await expect(page.getByText('已收集数据')).not.toBeAttached();
  await app.goBack();
  await expect(page.getByText('110')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('110')).toBeHidden();
  await page.getByRole('button', { name: '实时监测数据' }).click();
  await expect(page.getByText('110')).toBeVisible();
  goOn();
  await askForTests(app);
  await expect(page.getByText('已收集数据')).not.toBeAttached();
  await expect(page.getByText('已完成采样，您可以随时离开马桶')).toBeVisible();
});
