/*
 * Follows people as they join, start and leave journeys, and checks the commands that the server
 * received. Most tests begin with `openAt`, because the hour decides whether a journey starts at
 * once or the day is asked for. The server can refuse a command, hold back its answer, or accept
 * it without ever finishing the work, and the screens must react differently to each. The
 * simulated clock is put back after every test.
 */
import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import { choose, submit } from './answering';
import type { App } from './App';
import { expect, test } from './fixtures';

const FEEDBACKS = /feedbacks$/;
const RESEARCH = 'researchOnHeartFailure';

/**
 * Whole bodies in the order of arrival. Refused commands are among them, so a refusal and a second
 * try make two.
 */
const commands = (server: Simulator) => server.requestsTo('POST', FEEDBACKS).map(({ body }) => body);

/**
 * Gives the answers without submitting them, so that a test can move the clock or arrange a
 * refusal in between.
 */
async function answer(page: Page) {
  await choose(page, '几乎没有');
  await choose(page, '否');
  await choose(page, '白水');
}

/** A member of the research project, at some time of 6 March 2024. */
async function openAt(app: App, time: string) {
  // The time is set before the sign-in, so the app meets it from its first request on.
  app.server.clock.set(`2024-03-06T${time}`);
  const person = app.server.addPerson({ tags: ['proj_x52'] });
  app.server.userGuides.seenBy(person.uid).add('journey');
  await app.openSignedIn(person);
  return person;
}

test.afterEach(({ server }) => server.clock.reset());

test('in the morning a journey begins at once, after a refusal with the second try, and can be left again', async ({
  app,
  page,
  server,
}) => {
  const { uid } = await openAt(app, '10:00');
  await page.getByRole('button', { name: '立即加入' }).click();
  server.next('POST', FEEDBACKS, { status: 400 });
  await app.pressNew('加入旅程');
  await expect(page.getByText('操作失败')).toBeVisible();
  // The message has to be gone before the next press, so that it cannot be taken for the outcome
  // of the second try.
  await expect(page.getByText('操作失败')).toBeHidden();
  // Two quick presses must send one command. Together with the refused one that makes the two
  // commands expected below.
  await page.getByRole('button', { name: '加入旅程' }).dblclick();
  await expect(page.getByRole('button', { name: '晨间血压' })).toBeVisible();
  const target = `journey:${RESEARCH}:${uid}`;
  const content = { cmd: 'join_journey', settings: { start_date: '2024-03-06' } };
  expect(commands(server)).toEqual([
    { target, content },
    { target, content },
  ]);
  await app.tab('首页').click();
  await expect(page.getByText('进行中...')).toBeVisible();

  // Moves the start back so that the days can be counted: from 3 to 6 March, with both ends, makes
  // the 4 days in the question before leaving. The announcement makes the app read it.
  server.journeys.of(uid)[0]!.startDate = '2024-03-03';
  server.calendar.announce(uid);
  await app.openLink('JourneyCenter');
  await expect(page.getByText('21天')).toBeVisible();
  await page.getByRole('button', { name: '旅程设置' }).click();
  await app.pressNew('退出旅程');
  await expect(page.getByText('你已经坚持4天了，')).toBeVisible();
  await page.getByRole('button', { name: '仍要退出' }).click();
  await expect.poll(() => commands(server).at(-1)).toEqual({ target, content: { cmd: 'quit_journey' } });
  await app.openLink('JourneyCenter');
  // The journey that was left can be joined again, so both are offered.
  await expect(page.getByRole('button', { name: '立即加入' })).toHaveCount(2);
  await expect(page.getByText('不限天数').filter({ visible: true })).toHaveCount(1);
});

test('from noon on people choose the day, also when it was morning as they began to answer', async ({ app, page, server }) => {
  const { uid } = await openAt(app, '11:50');
  await app.openLink('JourneyCenter');
  await expect(page.getByText('不限天数')).toBeVisible(); // the home has such a button, too
  await page.getByRole('button', { name: '立即加入' }).last().click();
  await app.pressNew('加入旅程');
  await answer(page);
  // Noon passes between the answers and their submission. The day is asked for, so the time of
  // submitting decides, not the time of the first answer.
  server.clock.set('2024-03-06T12:05');
  await submit(page);
  await expect(page.getByText('选择旅程时间')).toBeVisible();
  // Who looks at the introduction once more does not have to answer again.
  await app.goBack();
  await app.pressNew('加入旅程');
  await expect(page.getByRole('radio', { name: '今天' })).toBeChecked();
  await expect(page.getByRole('radio', { name: '今天' })).toContainText('2024年03月06日');
  await page.getByRole('radio', { name: '明天' }).click();
  await app.pressNew('进入旅程');
  await expect(app.tab('日历')).toHaveAttribute('aria-selected', 'true');
  // One command for the whole way, with the chosen day, 7 March, instead of today. Other settings
  // may come along, as just the named ones are compared.
  expect(commands(server)).toEqual([
    {
      target: `journey:default:${uid}`,
      content: {
        cmd: 'join_journey',
        settings: expect.objectContaining({ start_date: '2024-03-07', qnr_id: 'urinary_habits', title: '定制旅程' }),
      },
    },
  ]);
});

test('nobody has to answer again when the join was refused', async ({ app, page, server }) => {
  await openAt(app, '10:00');
  await app.openLink('JourneyIntroduce', { journeyId: 'default', qnrId: 'urinary_habits' });
  await app.pressNew('加入旅程');
  await answer(page);
  server.next('POST', FEEDBACKS, { status: 400 });
  await submit(page);
  await expect(page.getByText('操作失败')).toBeVisible();
  // The answers are kept after the refusal, so this press joins directly. It is 10 o'clock, so no
  // day has to be chosen either.
  await app.pressNew('加入旅程');
  await expect(app.tab('日历')).toHaveAttribute('aria-selected', 'true');
  const settings = expect.objectContaining({ start_date: '2024-03-06', qnr_id: 'urinary_habits' });
  expect(commands(server)).toEqual(Array(2).fill(expect.objectContaining({ content: { cmd: 'join_journey', settings } })));
});

// Both ways share the same course, but leaving takes a second press to confirm. The route and its
// buttons belong together in each row.
for (const [what, route, buttons] of [
  ['joining', 'JourneyIntroduce', ['加入旅程']],
  ['leaving', 'JourneySetting', ['退出旅程', '仍要退出']],
] as const) {
  test(`${what} leads on only when the server has carried it out`, async ({ app, page, server }) => {
    await page.clock.install();
    const { uid } = await openAt(app, '10:00');
    // Leaving needs a journey to leave, which has to exist before its settings are opened.
    if (what === 'leaving') server.journeys.join(uid, RESEARCH);
    await app.openLink(route, { journeyId: RESEARCH });
    server.feedbacks.workMillis = Infinity;
    for (const button of buttons) await app.pressNew(button);
    // The command has to be on the server before the clock moves on, so that the 20 seconds fall
    // into the waiting for its completion.
    await expect.poll(() => commands(server).length).toBe(1);
    const reads = () => server.requestsTo('GET', /users\/\w+\/journeys$/).length;
    const before = reads();
    // News makes the app read the journeys again, but they are unchanged. The screen must not take
    // this for the completion of its own command and still has to report the timeout.
    server.calendar.announce(uid); // of something else
    await expect.poll(reads).toBeGreaterThan(before);
    await app.letPass(20_000);
    await expect(page.getByText('超时')).toBeVisible();
    await expect(page.getByText('超时')).toBeHidden();

    server.feedbacks.workMillis = 400;
    // The same buttons are pressed again after the timeout, so the screen must have returned to
    // its first state.
    for (const button of buttons) await app.pressNew(button);
    await expect(page.getByRole('button', { name: buttons[0] })).toBeHidden();
    expect(server.journeys.of(uid).at(-1)?.state).toBe(what === 'leaving' ? 'out' : 'running');
  });
}

test('the question before leaving goes with its journey', async ({ app, page, server }) => {
  const { uid } = await openAt(app, '10:00');
  for (const id of [RESEARCH, 'default']) server.journeys.join(uid, id);
  await app.openLink('JourneySetting', { journeyId: RESEARCH });
  await app.pressNew('退出旅程');
  await expect(page.getByText('仍要退出')).toBeVisible();
  // The same screen is opened for another journey while the question is showing. The question was
  // about the first journey and must not be put for the second.
  await app.openLink('JourneySetting', { journeyId: 'default' });
  await expect(page.getByText('仍要退出')).toBeHidden();
});

test('who goes elsewhere while joining stays there', async ({ app, page, server }) => {
  await openAt(app, '10:00');
  await app.openLink('JourneyIntroduce', { journeyId: RESEARCH, detail: { title: '心衰课题研究之旅' } });
  // The answer is held until the person is on another screen. Released earlier, it would find them
  // still on the introduction.
  const late = server.next('POST', FEEDBACKS, { hold: true });
  await app.pressNew('加入旅程');
  await expect.poll(() => commands(server).length).toBe(1);
  await app.openLink('About');
  late.release();
  // More than one read shows that the app has dealt with the late answer. Only then does it mean
  // something that the other screen is still there.
  await expect.poll(() => server.requestsTo('GET', /users\/\w+\/journeys$/).length).toBeGreaterThan(1);
  await expect(page.getByText('关于我们')).toBeVisible();
});

test('an old invitation starts no journey anew that the person is on', async ({ app, page, server }) => {
  const { uid } = await openAt(app, '13:00');
  server.journeys.join(uid, RESEARCH, '2024-03-03');
  // It is past noon, so the day is offered. As the person is already on this journey, the press
  // has to lead to the calendar without sending a command.
  await app.openLink('SetJourneyTime', { journeyId: RESEARCH });
  await app.pressNew('进入旅程');
  await expect(app.tab('日历')).toHaveAttribute('aria-selected', 'true');
  // Set before the reload, so that the freshly started app does not know which journeys the person
  // is on.
  const late = server.next('GET', /users\/\w+\/journeys$/, { hold: true, times: Infinity });
  await page.reload();
  const introduction = page.getByRole('img', { name: '一起守护心脏' });
  // With the button hidden, the introduction does not depend on that knowledge and shows at once.
  // The next link asks for the button, and nothing is shown until the journeys are known.
  await app.openLink('JourneyIntroduce', { journeyId: RESEARCH, isHideButton: true });
  await expect(introduction).toBeVisible();
  await app.openLink('JourneyIntroduce', { journeyId: RESEARCH, qnrId: 'urinary_habits' });
  await expect(introduction).toBeHidden();
  late.release();
  await app.pressNew('进行中...');
  // From 3 to 6 March is the fourth day, so the old start still holds.
  await expect(page.getByText('第4天')).toBeAttached();
  expect(commands(server)).toEqual([]);
});

test('journeys that did not load can be asked for again', async ({ app, page, server }) => {
  const fault = server.next('GET', /health_center\/journeys$/, { status: 400, times: Infinity });
  await app.openSignedIn();
  await app.openLink('JourneyCenter');
  await expect(page.getByText('数据加载失败')).toBeVisible();
  // The refusal lasts until it is released, so the loading after the press is the first that can
  // succeed.
  fault.release();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByRole('button', { name: '立即加入' }).first()).toBeVisible();
});
