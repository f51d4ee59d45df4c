import type { Simulator } from '../simulator/startSimulator';
import { chips } from '../simulator/world/toilets/Toilets';
import type { App } from './App';
import { expect, test } from './fixtures';

const START = /start_urinalysis_actions$/;

test.use({ viewport: { width: 375, height: 812 } });

/** Somebody whose toilet begins at once, and stays in each phase until it is told to go on. */
function somebodyAtHome(server: Simulator) {
  const person = server.addPerson();
  const toilet = server.toilets.add({ serialNumber: '2024BBBK0019', owner: person.uid, name: '主卧马桶' });
  toilet.pace.millis = 0;
  toilet.state.test_items = toilet.state.test_items!.map((item) => ({ ...item, duration: 300 }));
  Object.assign(server.healthTests.phases, { START: Infinity, SAMPLING: Infinity, ANALYSIS: Infinity });
  const running = () => server.healthTests.of(person.uid)[0]!;
  const starts = () => server.requestsTo('POST', START).map(({ body }) => body);
  return { person, toilet, running, starts };
}

async function choose({ page }: App, item: string) {
  await page.getByText('请选择你的检测项目').click();
  await page.getByText(item, { exact: true }).click();
  await expect(page.getByText('选择检测项目', { exact: true })).not.toBeAttached();
}

/** Says yes to the start. */
async function start(app: App) {
  await app.page.getByRole('button', { name: '启动检测' }).click();
  await expect(app.page.getByText('确定启动检测？')).toBeVisible();
  await app.pressNew('启动');
}

async function startFirst(app: App) {
  await start(app);
  await app.pressNew('去检测');
}

const pages = (app: App) => app.page.getByRole('group', { name: /页，共/, includeHidden: true });
const bar = (app: App) => app.page.getByRole('progressbar');

test('the first test has a guide, starts once, and is followed to its report', async ({ app, page, server }) => {
  const { person, running, starts } = somebodyAtHome(server);
  await page.clock.install();
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await choose(app, '尿常规');
  await start(app);
  await expect(page.getByRole('group', { name: '第1页，共4页' })).toContainText('01');
  await app.pressNew('去检测');
  await expect(page.getByRole('heading', { name: '尿常规' })).toBeVisible();
  expect(starts()).toEqual([
    { dipstick_type: 'toilet_dipstick_v60', report_types: ['BasicUrinalysisReportV3'], box_index: null },
  ]);
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
  await expect(bar(app)).toHaveAttribute('aria-valuenow', '10');

  running().goOn!();
  await expect(page.getByText('采样中')).toBeVisible();
  running().goOn!();
  await expect(page.getByText('采样成功，检测中')).toBeVisible();
  await expect(page.getByText('预计还需 3 分钟')).toBeVisible();
  await expect(bar(app)).toHaveAttribute('aria-valuenow', /^4\d$/);

  await app.pressBack();
  await expect(page.getByRole('button', { name: '启动检测' })).toBeDisabled();
  await page.getByRole('link', { name: '查看详情' }).click();
  await expect(bar(app)).toHaveAttribute('aria-valuenow', '90');
  running().goOn!();
  await app.letPass(30_000);
  await expect(page.getByRole('heading', { name: '基础健康报告' })).toBeVisible({ timeout: 45_000 });
  await expect(bar(app)).not.toBeAttached();
  await app.pressBack();
  await expect(page.getByText('检测报告')).toBeVisible();

  await start(app);
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
  await expect(pages(app)).toHaveCount(0);
  expect(starts()).toHaveLength(2);
});

test('a report that has just come opens, though its test still seems to run', async ({ app, page, server }) => {
  const { person } = somebodyAtHome(server);
  await page.clock.install();
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await choose(app, '尿常规');
  await startFirst(app);
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
  await app.pressBack();
  const details = page.getByRole('link', { name: '查看详情' });
  await expect(details).toBeVisible();
  server.reports.finishTest(person.uid);
  await app.letPass(30_000);
  await expect(page.getByRole('button', { name: /基础健康报告/ })).toBeVisible();
  await details.click();
  await expect(page.getByRole('heading', { name: '基础健康报告' })).toBeVisible();
});

for (const { what, prepare, text } of [
  {
    what: 'the toilet cannot',
    prepare: (_: Simulator, toilet: { nextStartFailure?: string }) => (toilet.nextStartFailure = '水压不足'),
    text: '水压不足',
  },
  {
    what: 'the server does not want to',
    prepare: (server: Simulator) => server.next('POST', START, { status: 400, properties: { message: undefined } }),
    text: '启动检测失败',
  },
]) {
  test(`when ${what}, a box says so, and leads back`, async ({ app, page, server }) => {
    const { person, toilet } = somebodyAtHome(server);
    await app.openSignedIn(person);
    await app.openLink('ToiletUrinalysisHome');
    await choose(app, '尿常规');
    prepare(server, toilet);
    await startFirst(app);
    await expect(page.getByText('启动失败')).toBeVisible();
    await expect(page.getByText(text)).toBeVisible();
    await app.pressNew('我知道了');
    await expect(page.getByText('启动失败')).not.toBeAttached();
    await expect(page.getByRole('button', { name: '启动检测' })).toBeEnabled();
  });
}

test('a start that only the server can pass on counts, though the phone was put away meanwhile', async ({
  app,
  page,
  server,
}) => {
  const { person, toilet } = somebodyAtHome(server);
  toilet.state.status.auth_code = 'c0de';
  toilet.pace.millis = 60_000;
  toilet.bluetooth.next('urinalysis', { drop: true });
  await page.clock.install({ time: server.clock.now() });
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await choose(app, '尿常规');
  await startFirst(app);
  await expect.poll(() => toilet.bluetooth.received.length).toBe(1);
  await expect.poll(() => page.evaluate(() => window.virtualPhone.bluetooth.links.length)).toBe(0);
  await app.letPass(100_000);
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
  await expect(page.getByText(/启动失败|启动超时/)).toBeHidden();
});

test('a toilet that says nothing may test all the same, so its progress opens behind the message', async ({
  app,
  page,
  server,
}) => {
  const { person, toilet } = somebodyAtHome(server);
  toilet.pace.millis = Infinity;
  await page.clock.install({ time: server.clock.now() });
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await choose(app, '尿常规');
  await startFirst(app);
  // The toilet's time runs once the app asks for a sign of it.
  await expect.poll(() => server.requestsTo('GET', START)).not.toHaveLength(0);
  await app.letPass(75_000);
  await expect(page.getByText('设备无响应')).toBeVisible();
  await app.pressNew('我知道了');
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
});

test('reports that do not load take nothing from a test on its way', async ({ app, page, server }) => {
  const { person, starts } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  await expect(page.getByText('暂无报告')).toBeVisible();
  const reports = server.next('GET', /\/reports$/, { times: Infinity, status: 400, hold: true });
  await app.openLink('ToiletUrinalysisHome');
  await choose(app, '尿常规');
  const answer = server.next('POST', START, { hold: true });
  await startFirst(app);
  await expect(page.getByText('启动中')).toBeVisible();
  reports.release();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  answer.release();
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
  expect(starts()).toHaveLength(1);
});

test('a choice is still there after a restart, and the question can be switched off', async ({ app, page, server }) => {
  const { person, starts } = somebodyAtHome(server);
  server.toilets.add({ serialNumber: '2024BBBK0020', owner: person.uid, name: '客卫马桶', chips: [] });
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await page.getByText('请选择你的检测项目').click();
  await expect(page.getByText('约5分钟')).toHaveCount(3);
  await expect(page.getByText('当前无法检测')).toBeVisible();
  await page.getByText('孕期检测', { exact: true }).click();
  await page.getByRole('button', { name: '孕期检测介绍' }).click();
  await expect(page.getByRole('heading', { name: '孕期检测' })).toBeVisible();
  await app.goBack();
  await page.getByText('尿检 + 生物电', { exact: true }).click();
  await expect(page.getByText('选择检测项目', { exact: true })).not.toBeAttached();
  await page.reload();
  await expect(app.tab('首页')).toBeVisible();
  await app.openLink('ToiletUrinalysisHome');
  await expect(page.getByText('尿检 + 生物电')).toBeVisible();

  await page.getByRole('button', { name: '启动检测' }).click();
  await page.getByRole('checkbox', { name: '以后不再显示' }).click();
  await app.pressNew('取消');
  await expect(page.getByText('确定启动检测？')).not.toBeAttached();
  expect(starts()).toEqual([]);
  await page.getByRole('button', { name: '启动检测' }).click();
  await expect(page.getByRole('group', { name: '第1页，共6页' })).toBeVisible();
});

test('without chips there is nothing to choose, but a guide to new ones', async ({ app, page, server }) => {
  const { person, toilet } = somebodyAtHome(server);
  toilet.state.slots = [{ dipstick: chips({ left_count: 0 }) }];
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await page.getByText('请选择你的检测项目').click();
  await expect(page.getByText('暂无芯片/芯片都已用尽')).toBeVisible();
  await expect(page.getByText('尿常规')).not.toBeAttached();
  await page.getByRole('button', { name: '了解如何更换芯片' }).click();
  await expect(page.getByRole('group', { name: '第1页，共4页' })).toContainText('打开仓门');
  await app.pressBack();
  await expect(pages(app)).toHaveCount(0);
  await expect(page.getByText('暂无芯片/芯片都已用尽')).toBeVisible();
});

test('without Bluetooth nothing is sent, and a sheet says what is missing', async ({ app, page, server }) => {
  const { person, starts } = somebodyAtHome(server);
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await choose(app, '尿常规');
  await page.evaluate(() => window.virtualPhone.bluetooth.turn('off'));
  await startFirst(app);
  await expect(page.getByText('请打开蓝牙服务')).toBeVisible();
  expect(starts()).toEqual([]);
});

for (const { count, width } of [
  { count: 1, width: 343 },
  { count: 3, width: 182 },
]) {
  test(`of ${count} reports, each card is ${width} px wide`, async ({ app, page, server }) => {
    const { person } = somebodyAtHome(server);
    const now = Date.now() / 1000;
    for (let day = 0; day < count; day++) server.reports.finishTest(person.uid, { time: now - day * 24 * 3600 });
    await app.openSignedIn(person);
    await app.openLink('ToiletUrinalysisHome');
    const cards = page.getByRole('button', { name: /基础健康报告/ });
    await expect(cards).toHaveCount(count);
    expect((await cards.first().boundingBox())?.width).toBeCloseTo(width);
  });
}

for (const { day, isOn } of [
  { day: '2021-01-05', isOn: true },
  { day: '2021-01-12', isOn: false },
]) {
  test(`on ${day} the offer for the new year shows ${isOn ? 'once' : 'never'}`, async ({ app, page, server }) => {
    const { person } = somebodyAtHome(server);
    server.clock.set(`${day}T12:00`);
    await app.openSignedIn(person);
    await app.openLink('ToiletUrinalysisHome');
    const offer = page.getByRole('button', { name: '新年活动' });
    if (isOn) {
      await offer.click();
      await page.getByRole('button', { name: '取消' }).click();
      await expect(offer).toBeVisible();
      await app.pressBack();
      await expect(offer).not.toBeAttached();
      await page.reload();
      await app.openLink('ToiletUrinalysisHome');
    }
    await expect(page.getByText('请选择你的检测项目')).toBeVisible();
    await expect(offer).not.toBeAttached();
  });
}

test('a test is started by its chips, and a failure leads back to them', async ({ app, page, server }) => {
  const { person, toilet, starts } = somebodyAtHome(server);
  toilet.state.slots.push({ dipstick: chips({ name: '孕期芯片', category_id: 'toilet_dipstick_v70' }) });
  // It can test, but warns that they run low.
  const lastChips = [chips({ left_count: 1 })];
  server.toilets.add({ serialNumber: '2024BBBK0020', owner: person.uid, name: '客卫马桶', chips: lastChips });
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisTrigger');
  await page.getByRole('button', { name: '换设备' }).click();
  await page.getByRole('button', { name: /客卫马桶/ }).click();
  await expect(page.getByRole('radio')).toHaveCount(1);
  await page.getByRole('button', { name: '换设备' }).click();
  await page.getByRole('button', { name: /主卧马桶/ }).click();
  await page.getByRole('radio', { name: /孕期芯片/ }).click();

  toilet.nextStartFailure = '水压不足';
  await page.getByRole('button', { name: '立即启动' }).click();
  await expect(page.getByText('启动失败, 再试一次')).toBeVisible();
  await expect(page.getByText('水压不足')).toBeVisible();
  await page.getByRole('button', { name: '再试一次' }).click();
  await expect(page.getByRole('radio', { name: /孕期芯片/ })).toBeChecked();

  await page.getByRole('button', { name: '立即启动' }).click();
  await expect(page.getByText('启动成功，请尽快如厕')).toBeVisible();
  const start = { dipstick_type: 'toilet_dipstick_v70', report_types: null, box_index: null };
  expect(starts()).toEqual([start, start]);
  await page.getByRole('button', { name: '返回首页' }).click();
  await expect(page.getByText('启动检测')).not.toBeAttached();
  await expect(app.tab('首页')).toBeVisible();
});

test('links without what only the app has open empty screens, with a way back', async ({ app, page, server }) => {
  await app.openSignedIn(somebodyAtHome(server).person);
  for (const [route, leave] of [
    ['ToiletUrinalysisTriggerResult', '返回'],
    ['ToiletUrinalysisTriggerSelect', '关闭'],
  ] as const) {
    await app.openLink(route, { goHome: 'x', device: { id: 'x' }, onSelect: {}, error: {} } as object);
    const back = page.getByRole('button', { name: leave });
    await expect(back).toBeVisible();
    await expect(page.getByText(/启动|芯片/)).not.toBeAttached();
    await app.pressNew(leave);
    await expect(back).not.toBeAttached();
  }
  await app.openLink('ToiletUrinalysisProgress', { urineItem: 'x' });
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
});
