/*
 * Interrupts the app by opening the settings through a link, in the middle of a question, an open
 * layer or a wait for the server. Three tables feed the loops: a question has to vanish
 * unanswered, a layer has to return, and the result of a wait has to show once the settings are
 * closed. Waits hand back a function that ends them, so that the interruption can be placed before
 * the end. Screens that are covered may stay in the page, so the checks distinguish between
 * attached and visible.
 */
import type { Page } from '@playwright/test';

import { monitoringReport } from '../simulator/phone/monitoringReport';
import type { Simulator } from '../simulator/startSimulator';
import { choose, submit } from './answering';
import type { App } from './App';
import { expect, test } from './fixtures';
import { openToilet } from './toiletOwner';

/** A notification can open another screen at any moment. */

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const otherScreen = (page: Page) => heading(page, '设置');

/**
 * Returns once the heading is visible, so that whatever a test does next happens with the other
 * screen on top.
 */
async function interrupt(app: App) {
  await app.openLink('Settings');
  await expect(otherScreen(app.page)).toBeVisible();
}

/** Somebody follows their test. What it hands back lets the server write the report. */
async function followTest(app: App, server: Simulator) {
  const { page } = app;
  // The clock has to be replaced before the app opens in the next step, or timers already running
  // would not follow letPass.
  await page.clock.install();
  const person = await askToStart(app, server);
  await app.pressNew('启动');
  await app.pressNew('去检测');
  await expect(page.getByText('尿检模块启动中')).toBeVisible();
  // The report is not written until this is called. The call also returns it, which lets a test
  // link to it by its id.
  return () => server.reports.finishTest(person.uid);
}

/** The app asks for a new report from time to time. */
async function reportIsFound(app: App) {
  await app.letPass(30_000);
  // Asks for "not attached" because the waiting screen may be covered: "hidden" would then be true
  // at once, before any report was found.
  await expect(app.page.getByText('不清楚如何检测?快来戳我')).not.toBeAttached({ timeout: 45_000 });
}

async function askToStart(app: App, server: Simulator) {
  const person = server.addPerson();
  server.toilets.add({ serialNumber: '2024BBBK0019', owner: person.uid }).pace.millis = 0;
  Object.assign(server.healthTests.phases, { START: Infinity });
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisHome');
  await app.page.getByText('请选择你的检测项目').click();
  await app.page.getByText('尿常规', { exact: true }).click();
  await press(app.page, '启动检测');
  return person;
}

// One of the waits sets the server's clock to a fixed hour, which must not carry over into other
// tests.
test.afterEach(({ server }) => server.clock.reset());

/**
 * Gives back a function of the shape that the table of questions expects, which signs in and
 * presses the named button among the examples.
 */
const fromKit = (button: string) => async (app: App) => {
  await app.openSignedIn();
  await app.openKit();
  await app.pressNew(button);
};

function editAction(app: App, type: string) {
  // Looked up in the simulated server's own terms, so that the link carries the same description
  // that the app would get from there.
  const actionTerm = app.server.calendar.terms.find(({ id }) => id === type);
  return app.openLink('EditActionScreen', { action: { type, state: 'active' }, actionTerm });
}

async function askToDelete(app: App) {
  await app.openSignedIn();
  await editAction(app, 'drink_water_2000');
  await app.pressNew('删除该行动');
}

async function leaveWeek(app: App, server: Simulator) {
  await app.openSignedIn();
  // The stored week starts seven days before the one in the link. Closing the newer week is then
  // the moment to ask about the older.
  await app.store(`_KV#User.${server.demo.uid}#urine_plan_start_date`, 'o:"2024-02-26"');
  await app.openLink('UrinePlan', { startDate: '2024-03-04' });
  await app.pressNew('关闭');
}

/** Each with the way to it, and with what shows once the other screen is closed. */
const questions: [question: string, ask: (app: App, server: Simulator) => Promise<unknown>, afterwards: string][] = [
  ['删除此设备？', fromKit('提问'), '回答：无'],
  ['名称会显示在首页', fromKit('表单'), '回答：{"key":"cancel"}'],
  ['确认删除设备？', (app, server) => openToilet(app, server).then(() => press(app.page, '删除设备')), '删除设备'],
  ['确定启动检测？', askToStart, '启动检测'],
  [
    '请选择绑定项目',
    async (app, server) => {
      // Two items, so that there is a choice to ask about.
      const items = ['甲', '乙'].map((name) => ({ name, type: 'urinalysis' }));
      await openToilet(app, server, ({ toilet }) => (toilet.state.new_test_items = items));
      await press(app.page, /指纹识别仪/);
      await press(app.page, '绑定');
    },
    '按键 1',
  ],
  [
    '连续监测周报对你有没有帮助？',
    async (app) => {
      await app.openSignedIn();
      await app.openLink('HealthMonitor', { monitorData: monitoringReport() });
      await app.pressNew('关闭');
    },
    '首页',
  ],
  ['上一周的检测计划怎么样？', leaveWeek, '首页'],
  ['确认删除行动？', askToDelete, '删除该行动'],
];

for (const [question, ask, afterwards] of questions) {
  test(`"${question}" ends without an answer, and the other screen stays`, async ({ app, page, server }) => {
    await ask(app, server);
    await expect(page.getByText(question)).toBeVisible();
    await interrupt(app);
    // Being covered is not enough: the question has to leave the page altogether, and no dialog
    // may stay over the other screen.
    await expect(page.getByText(question)).not.toBeAttached();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(otherScreen(page)).toBeVisible();
    await app.goBack();
    // The same words can also stand in screens that are covered, so the visible ones are picked
    // before the last is taken.
    await expect(page.getByText(afterwards, { exact: true }).filter({ visible: true }).last()).toBeVisible();
    await expect(page.getByText(question)).not.toBeAttached();
    // These are the requests that an answer could have sent: deleting, starting or changing
    // something, binding a key, giving an opinion. An interruption must not count as a yes.
    expect([...server.requestsTo('DELETE', /devices/), ...server.requestsTo('POST', /_actions$|_keys$|feedbacks$/)]).toEqual([]);
  });
}

test('a question ends also when the notification opens its own screen for something else', async ({ app, page }) => {
  await askToDelete(app);
  await expect(page.getByText('确认删除行动？')).toBeVisible();
  // The link leads to the same kind of screen with another action, so the question has to end
  // although no different screen covers it.
  await editAction(app, 'lack_of_sunlight');
  await expect(page.getByText('日晒时间调整')).toBeVisible();
  await expect(page.getByText('确认删除行动？')).not.toBeAttached();
});

test('the week that a notification brings stays, though the one before was being closed', async ({ app, page, server }) => {
  await leaveWeek(app, server);
  await expect(page.getByText('上一周的检测计划怎么样？')).toBeVisible();
  await app.openLink('UrinePlan', { startDate: '2024-03-11' });
  await expect(page.getByText('上一周的检测计划怎么样？')).not.toBeAttached();
  // The question comes again for the newly opened week, and answering it is what leads home. The
  // question that was broken off has closed nothing.
  await app.pressNew('关闭');
  await app.pressNew('好');
  await expect(app.tab('首页')).toBeVisible();
});

test('a tick that nobody has confirmed does not let the next test start unasked', async ({ app, page, server }) => {
  await askToStart(app, server);
  await page.getByRole('checkbox', { name: '以后不再显示' }).click();
  await interrupt(app);
  await app.goBack();
  await press(page, '启动检测');
  // The tick was set in a question that ended without an answer, so it must not have been
  // remembered.
  await expect(page.getByText('确定启动检测？')).toBeVisible();
});

for (const [button, shown] of [
  ['说明', '知道了'],
  ['新优惠券', '又一张券'],
] as const) {
  test(`what "${button}" shows over its screen waits beneath the other screen`, async ({ app, page, server }) => {
    server.coupons.of(server.demo.uid).push({ _id: 'more', type: 'free_urinalysis', name: '又一张券', create_time: 7 });
    // Nothing is searched for yet: the locator looks anew at each use, so it can be written down
    // before the app is open.
    const layer = page.getByRole('dialog').getByText(shown);
    await fromKit(button)(app);
    await expect(layer).toBeVisible();
    await interrupt(app);
    // Hidden but not finished, unlike the questions above: the same layer has to be there again
    // after the back button.
    await expect(layer).toBeHidden();
    await app.pressBack();
    await expect(layer).toBeVisible();
  });
}

/** Each leads to a wait, and hands back what ends it. */
const waits: [what: string, wait: (app: App, server: Simulator) => Promise<() => Promise<unknown>>, afterwards: string][] = [
  [
    'the report of a test',
    async (app, server) => {
      const writeReport = await followTest(app, server);
      return () => {
        writeReport();
        return reportIsFound(app);
      };
    },
    '基础健康报告',
  ],
  [
    'the end of the questions for a plan',
    async (app, server) => {
      await app.openSignedIn(server.addPerson());
      await app.openLink('UrinePlanQuestionaryEnter');
      await press(app.page, '开始制定我的检测计划');
      await choose(app.page, '几乎没有');
      await choose(app.page, '否');
      // Has to be set up before the press that sends the answers. The request then stays open
      // until it is released, which leaves time for the interruption.
      const held = server.next('POST', /questionnaires$/, { hold: true });
      await app.pressNew('生成计划');
      return async () => {
        held.release();
        // Another request follows the held one. Seeing it shows that the app has gone on working
        // beneath the other screen.
        await expect.poll(() => server.requestsTo('POST', /feedbacks$/)).toHaveLength(1);
      };
    },
    '今日待办',
  ],
  [
    'the end of the questions before a journey',
    async (app, server) => {
      server.clock.set('2024-03-06T10:00');
      await app.openSignedIn(server.addPerson());
      await app.openLink('JourneyIntroduce', { journeyId: 'default', qnrId: 'urinary_habits' });
      await app.pressNew('加入旅程');
      for (const answer of ['几乎没有', '否', '白水']) await choose(app.page, answer);
      const held = server.next('POST', /questionnaires$/, { hold: true });
      await submit(app.page);
      return () => released(app, held, /questionnaires$/);
    },
    '日历',
  ],
  [
    'the next page for a new toilet',
    async (app, server) => {
      // Comes before addToilet, whose last step sends this very request.
      const held = server.next('POST', /\/devices$/, { hold: true });
      await addToilet(app, server);
      // Without this wait the other screen could open before the request was sent, and nothing
      // would be pending beneath it.
      await expect.poll(() => server.requestsTo('POST', /\/devices$/)).toHaveLength(1);
      return () => released(app, held, /\/devices$/);
    },
    '设备添加成功',
  ],
  [
    'the name of a new toilet',
    async (app, server) => {
      await addToilet(app, server);
      await press(app.page, '下一步');
      // Here adding the toilet goes through undisturbed, and it is the request with the name that
      // is held.
      const held = server.next('PUT', /\/devices\//, { hold: true });
      await press(app.page, '开始使用');
      return () => released(app, held, /\/devices\//);
    },
    '首页',
  ],
];

async function addToilet(app: App, server: Simulator) {
  // Its serial number is part of the name of the button pressed at the end. Bluetooth is switched
  // on before the search starts, so that the toilet can be found, and the new person owns no
  // other.
  const toilet = server.toilets.find('kyv-toilet-device.1234BBBK5678')!;
  toilet.state.status.network = { essid: 'HOME-5G', ip: '192.168.1.57' };
  toilet.state.name = '智能马桶';
  toilet.bluetooth.isOn = true;
  await app.openSignedIn(server.addPerson());
  await app.openLink('DeviceDiscovery');
  await press(app.page, /1234BBBK5678/);
}

async function released({ page }: App, held: { release(): void }, path: RegExp) {
  // Listening starts before the release, since a quick answer could otherwise slip by. The body
  // has to arrive as well before the test goes on.
  const answer = page.waitForResponse(path);
  held.release();
  await (await answer).finished();
}

for (const [what, wait, afterwards] of waits) {
  test(`${what} leaves the other screen alone, and shows after it`, async ({ app, page, server }) => {
    const end = await wait(app, server);
    // The order is the point: the other screen opens while the wait is on, and then the wait ends
    // beneath it. Going back has to show the result, not the waiting screen.
    await interrupt(app);
    await end();
    await app.goBack();
    await expect(otherScreen(page)).not.toBeAttached();
    await expect(page.getByText(afterwards, { exact: true }).filter({ visible: true }).last()).toBeVisible();
  });
}

test('a report that its own notification has opened shows once, and its test is over', async ({ app, page, server }) => {
  const writeReport = await followTest(app, server);
  // The link opens the report first, and the app then finds the same one by itself. A single step
  // back has to reach the start of a test; a second copy of the report, or the screen of the
  // running test, would stand in the way.
  await app.openLink('UrinalysisReport', { reportId: writeReport()._id, title: '基础健康报告' });
  await reportIsFound(app);
  await expect(heading(page, '基础健康报告')).toBeVisible();
  await app.goBack();
  await expect(page.getByRole('button', { name: '启动检测' })).toBeVisible();
});
