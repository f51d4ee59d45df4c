/*
 * Follows actions of the calendar, such as glasses, clocks, ticks and articles, from the page to
 * the server's record, also overnight and through links. openAction plans an action on the server
 * and opens it as a person would; the tests then press buttons and compare the page with the
 * commands the server got, which sentProgress reduces to their numbers. Progress is sent as the
 * total so far, not as what was added, so these lists show whether a refused step was wrongly
 * counted. Tests that depend on the date call beginAt before the app opens.
 */
import { commandsTo, readOutcome } from './actionChanges';
import type { App } from './App';
import { expect, test } from './fixtures';

const WATER = 'drink_water_2000';

/** Somebody opens an action of today from their calendar. */
async function openAction(app: App, type: string, fields = {}, ...laterDates: string[]) {
  const person = app.server.addPerson();
  const action = app.server.calendar.plan(person.uid, type, undefined, fields);
  laterDates.forEach((date) => app.server.calendar.plan(person.uid, type, date));
  const { title } = app.server.calendar.terms.find(({ id }) => id === type)!;
  await app.openSignedIn(person);
  await app.tab('日历').click();
  await app.page.getByRole('button', { name: title }).click();
  await expect(app.page.getByRole('heading', { name: title })).toBeVisible();
  return action;
}

async function deleteAction(app: App) {
  await app.pressNew('删除该行动');
  await app.pressNew('确认');
  await readOutcome(app, '行动删除成功');
  await expect(app.tab('日历')).toBeVisible();
}

/**
 * Expects each command to carry settings for `type`; one for another type would throw. Refused
 * commands are in the list as well.
 */
const sentProgress = (app: App, type: string) => commandsTo(app.server).map((content) => Object(content).settings[type].progress);

// beginAt moves the server's clock. This puts it back even when a test fails halfway.
test.afterEach(({ server }) => server.clock.reset());

test('glass by glass counts, and one that was refused does not', async ({ app, page, server }) => {
  await openAction(app, WATER);
  await expect(page.getByText('0%')).toBeVisible();
  await app.pressNew('+200ml');
  await readOutcome(app, '打卡成功');
  await expect(page.getByText('10%')).toBeVisible();

  server.next('POST', /feedbacks$/, { status: 400 });
  await app.pressNew('+200ml');
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(page.getByText('10%')).toBeVisible();
  await app.pressNew('+200ml');
  await readOutcome(app, '打卡成功');
  await expect(page.getByText('20%')).toBeVisible();
  // 200 of 2000 ml is the 10% above. The refused glass had asked for 400, and the next one asks
  // for 400 again; had the refused one been counted, it would be 600.
  expect(sentProgress(app, WATER)).toEqual([200, 400, 400]);
});

test('the last glass leads back to the calendar', async ({ app, page }) => {
  await openAction(app, WATER, { progress: 1800 });
  await app.pressNew('+500ml');
  await expect(page.getByText('打卡成功')).toBeVisible();
  await expect(page.getByText('100%')).toBeVisible();
  await expect(page.getByText('已完成').last()).toBeVisible();
  await expect(page.getByText('+500ml')).toBeHidden();
  await readOutcome(app, '打卡成功');
  await expect(app.tab('日历')).toBeVisible();
  // 1800 and 500 make 2300, which is sent in full although the page stops at 100%.
  expect(sentProgress(app, WATER)).toEqual([2300]);
});

const MEDITATION = 'moment_of_meditation';

/** The time on the button of the clock, in seconds. */
async function shownSeconds({ page }: App) {
  const text = await page.getByText(/^\d+'\d+''$/).textContent();
  // Splitting 5'1'' at the quote marks gives 5, 1 and two empty parts, of which the first two
  // count: 301 seconds.
  const [minutes, seconds] = text!.split("'").map(Number);
  return 60 * minutes! + seconds!;
}

test('a clock counts, rests with its time when that was refused, and goes on from there', async ({ app, page, server }) => {
  await page.clock.install();
  await openAction(app, MEDITATION);
  await app.pressNew('计时');
  await page.clock.runFor(5000);
  server.next('POST', /feedbacks$/, { status: 400 });
  await app.pressNew('暂停');
  await expect(page.getByText('操作失败')).toBeVisible();
  const refused = await shownSeconds(app);
  expect(refused).toBeGreaterThanOrEqual(5);

  await app.pressNew('继续');
  await page.clock.runFor(3000);
  await app.pressNew('暂停');
  await readOutcome(app, '打卡成功');
  const kept = await shownSeconds(app);
  // The clock goes on from the refused time. Had it fallen back to the last saved value, it would
  // show only about three seconds.
  expect(kept).toBeGreaterThanOrEqual(refused + 3);
  // Each pause sends the whole time, so the second command makes up for the first one, which was
  // refused.
  expect(sentProgress(app, MEDITATION)).toEqual([refused, kept]);
  await app.goBack(); // at rest nobody asks
  await expect(app.tab('日历')).toBeVisible();
  expect(sentProgress(app, MEDITATION)).toHaveLength(2);
});

test('a clock counts on in the pocket, and ends once at the target', async ({ app, page }) => {
  await page.clock.install();
  await openAction(app, MEDITATION, { progress: 100, target: 600 });
  await app.pressNew('继续');
  await app.putAway(30_000);
  // 100 seconds from before and 30 in the pocket. The upper bound below catches a clock that
  // counts the time away twice or far too fast.
  await expect.poll(() => shownSeconds(app)).toBeGreaterThanOrEqual(130);
  expect(await shownSeconds(app)).toBeLessThan(300);
  // Twenty minutes are far more than what is left to the target of 600 seconds.
  await app.putAway(1_200_000);
  await expect(page.getByText('打卡成功')).toBeVisible();
  await expect(page.getByText('100%')).toBeVisible();
  await readOutcome(app, '打卡成功');
  await expect(app.tab('日历')).toBeVisible();
  // A clock stops at its target: 600 is sent once, not the 1300 and more seconds that have passed.
  expect(sentProgress(app, MEDITATION)).toEqual([600]);
});

test('whoever leaves a running clock is asked, and no second gets lost', async ({ app, page }) => {
  await page.clock.install();
  const action = await openAction(app, MEDITATION);
  await app.pressNew('计时');
  await page.clock.runFor(5000);
  await app.pressBack();
  await expect(page.getByText('你还未完成本行动，确定退出吗？')).toBeVisible();
  await page.getByRole('button', { name: '继续' }).click();
  await page.clock.runFor(2000);
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible();
  await app.pressBack();
  await page.getByRole('button', { name: '结束' }).click();
  await expect(app.tab('日历')).toBeVisible();
  // Five seconds before the question and two after it. The record is polled because the command
  // may still be on its way when the calendar shows.
  await expect.poll(() => action.progress).toBeGreaterThanOrEqual(7);
  expect(sentProgress(app, MEDITATION)).toEqual([action.progress]);
});

test('nobody is asked any longer whether to leave what is finished', async ({ app, page }) => {
  await page.clock.install();
  await openAction(app, MEDITATION, { progress: 570, target: 600 });
  await app.pressNew('继续');
  // 570 of 600 seconds are done, so the clock reaches its target while the question is open, and
  // the question has to go away without an answer.
  await app.pressBack();
  await expect(page.getByText('你还未完成本行动，确定退出吗？')).toBeVisible();
  await page.clock.runFor(32_000);
  await expect(page.getByText('打卡成功')).toBeVisible();
  await expect(page.getByText('你还未完成本行动，确定退出吗？')).toBeHidden();
  await readOutcome(app, '打卡成功');
  await expect(app.tab('日历')).toBeVisible();
});

/**
 * Gives server and page the same time on the same day, so that both agree on what today is. Has to
 * run before the app opens.
 */
async function beginAt({ server, page }: App, time: string) {
  server.clock.set(`2026-03-07T${time}`);
  await page.clock.install({ time: server.clock.now() });
}

/**
 * From 22:30, eight and a half hours lead to 07:00 on the next day.
 */
const NIGHT = 8.5 * 3_600_000;

test('a clock that ran out in the evening counts nothing for the next day', async ({ app, page, server }) => {
  await beginAt(app, '22:30');
  // The same action is planned for the next day too, so in the morning the page has one of today
  // to turn to.
  await openAction(app, MEDITATION, {}, '2026-03-08');
  await app.pressNew('计时');
  await app.putAway(NIGHT);
  await expect(page.getByRole('button', { name: '计时', exact: true }).last()).toBeVisible();
  await expect(page.getByText('0%', { exact: true })).toBeVisible();
  await app.goBack();
  await expect(app.tab('日历')).toBeVisible();
  // The time of the evening was never sent, and in the morning it must not be credited to the new
  // day.
  expect(commandsTo(server)).toEqual([]);
});

// A clock that is left running, water that was begun, and a plain tick not yet made. Only the
// clock needs a button pressed before the night.
for (const [type, progress, press] of [
  [MEDITATION, 300, '继续'],
  [WATER, 400],
  ['egg_supplement', 0],
] as const) {
  test(`a page left open overnight offers to make up for ${type}, which today lacks`, async ({ app, page, server }) => {
    await beginAt(app, '22:30');
    // No later date is given, so in the morning there is no action of this type for today, and the
    // page stays with yesterday's.
    const action = await openAction(app, type, { progress });
    if (press) await app.pressNew(press);
    await app.putAway(NIGHT);
    await app.pressNew('行动已过期，点击补卡');
    await readOutcome(app, '补卡成功');
    await app.pressNew('已补卡');
    await expect(page.getByText('编辑行动')).toBeHidden();
    // Making up marks the action as done late and leaves its progress as it was. It does not go
    // through the commands that count progress, as the empty list shows.
    expect(action).toMatchObject({ progress, expired_finish: true });
    expect(commandsTo(server)).toEqual([]);
  });
}

// The last entry is what has to be sent in the evening and in the morning. The water starts from 0
// again on the new day, so the second number is 200 and not 400.
for (const [type, press, sent] of [
  [WATER, '+200ml', [200, 200]],
  ['egg_supplement', '打卡', [1, 1]],
] as const) {
  test(`a page left open overnight begins anew with the ${type} of today`, async ({ app }) => {
    await beginAt(app, '22:30');
    await openAction(app, type, {}, '2026-03-08');
    await app.pressNew(press);
    await readOutcome(app, '打卡成功');
    await app.putAway(NIGHT);
    await expect(app.page.getByText(/^(0%|打卡)$/).last()).toBeVisible();
    await app.pressNew(press);
    await readOutcome(app, '打卡成功');
    expect(sentProgress(app, type)).toEqual(sent);
  });
}

test('at midnight a clock begins anew, and runs on', async ({ app, page, server }) => {
  await beginAt(app, '23:59');
  const today = await openAction(app, MEDITATION, { progress: 300 }, '2026-03-08');
  await app.pressNew('继续');
  // One second beyond the 300 that were saved shows that the clock is running before midnight
  // comes.
  await expect(page.getByText("5'1''")).toBeVisible();
  await app.letPass(60_000);
  // Less than a minute: the new day starts from zero, without the five minutes of the day before.
  await expect(page.getByText(/^0'[1-9]\d?''$/)).toBeVisible();
  await app.pressNew('暂停');
  await readOutcome(app, '打卡成功');
  // The record of the day before keeps its 300, and the seconds after midnight go to the new
  // action alone.
  expect(today.progress).toBe(300);
  expect(sentProgress(app, MEDITATION)).toEqual([await shownSeconds(app)]);

  await app.pressNew('编辑行动');
  await deleteAction(app);
  // After midnight the page works on the action of the new day, so that is the one it deletes.
  expect(commandsTo(server).at(-1)).toEqual({ cmd: 'remove_action', settings: { [MEDITATION]: { date: '2026-03-08' } } });
});

test('another target counts from today on, and the time until then is kept', async ({ app, page, server }) => {
  const action = await openAction(app, MEDITATION);
  await app.pressNew('计时');
  // At least one second has to be counted, or there would be no time to keep when the edit page
  // opens.
  await expect(page.getByText("0'1''")).toBeVisible();
  await app.pressNew('编辑行动');
  await expect(page.getByText('建议每日最少30分钟')).toBeVisible();
  await app.pressNew('运动时间调整 30分钟');
  await app.pressNew('45分钟');
  await app.pressNew('保存行动');
  await expect(page.getByText(/您已经将目标修改为\s45分钟/)).toBeVisible();
  await page.getByRole('button', { name: '我知道了' }).click();
  // The order matters: the time counted so far is sent first, the new target after it, in a
  // command of its own without progress.
  const [{ progress }, change] = commandsTo(server).map((content) => Object(content).settings[MEDITATION]);
  expect(progress).toBeGreaterThan(0);
  // 45 minutes in seconds.
  expect(change).toEqual({ target: 2700 });
  expect(action).toMatchObject({ progress, target: 2700 });

  await page.getByRole('button', { name: '片刻冥想' }).click();
  await expect(page.getByText('您已将目标值修改为 45 分钟')).toBeVisible();
  await app.pressNew('编辑行动');
  await deleteAction(app);
  expect(commandsTo(server).at(-1)).toEqual({ cmd: 'remove_action', settings: { [MEDITATION]: { date: action.date } } });
});

test('time that was refused is not sent again for an action that is deleted', async ({ app, page, server }) => {
  await openAction(app, MEDITATION);
  await app.pressNew('计时');
  await expect.poll(() => shownSeconds(app)).toBeGreaterThan(0);
  // Going to the edit page sends the time of the clock, and this refusal is meant for that
  // command.
  server.next('POST', /feedbacks$/, { status: 400 });
  await app.pressNew('编辑行动');
  await deleteAction(app);
  await expect(page.getByText('编辑行动')).not.toBeAttached();
  // Moves on to another page after the deletion, which gives a late repeat of the refused time a
  // chance to show up in the list below.
  await app.openKit();
  expect(commandsTo(server).map((content) => Object(content).cmd)).toEqual(['update_action', 'remove_action']);
});

test('of two actions of one kind and day, that one is made up for which was opened', async ({ app, server }) => {
  await beginAt(app, '12:00');
  const person = server.addPerson();
  // Two actions that differ neither in type nor in day. The link carries the second one, so a
  // search by type and day alone could mark the first.
  const planned = [1, 2].map(() => server.calendar.plan(person.uid, WATER, '2026-03-06'));
  await app.openSignedIn(person);
  const actionTerm = server.calendar.terms.find(({ id }) => id === WATER);
  await app.openLink('CalendarPersistentScreen', { action: { ...planned[1], state: 'expired' }, actionTerm });
  await app.pressNew('行动已过期，点击补卡');
  await readOutcome(app, '补卡成功');
  expect(planned.map(({ expired_finish }) => expired_finish)).toEqual([undefined, true]);
});

test('what is over can only be deleted', async ({ app, page, server }) => {
  const person = server.addPerson();
  const action = server.calendar.plan(person.uid, WATER, '2024-03-05');
  await app.openSignedIn(person);
  const actionTerm = server.calendar.terms.find(({ id }) => id === WATER);
  await app.openLink('EditActionScreen', { action: { ...action, state: 'expired' }, actionTerm });
  await expect(page.getByRole('button', { name: '删除该行动' })).toBeVisible();
  await expect(page.getByRole('button', { name: '保存行动' })).toHaveCount(0);
  await deleteAction(app);
  // An action of the past is deleted by its id with a request of its own, not with the
  // remove_action command used for one of today.
  expect(server.requestsTo('DELETE', new RegExp(`/user_actions/${action.id}$`))).toHaveLength(1);
  expect(commandsTo(server)).toEqual([]);
});

test('an article that was read is ticked off, unless the server refuses', async ({ app, page, server }) => {
  // The first request for the article fails, so the page has to offer another try.
  server.next('GET', /\/articles\/important_drink_water$/, { status: 404 });
  const person = server.addPerson();
  server.calendar.plan(person.uid, 'important_drink_water');
  await app.openSignedIn(person);
  await app.tab('日历').click();
  await page.getByRole('button', { name: '为什么要好好喝水' }).click();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await page.getByRole('button', { name: '重新加载' }).click();
  const article = page.frameLocator('iframe');
  await expect(article.getByText('水把养分送到全身')).toBeVisible();
  await expect(article.locator('body')).toHaveCSS('background-color', 'rgb(247, 247, 247)');

  server.next('POST', /feedbacks$/, { status: 400 });
  await app.pressNew('阅读');
  await expect(page.getByText('操作失败')).toBeVisible();
  await app.pressNew('阅读');
  await app.pressNew('返回');
  await expect(app.tab('日历')).toBeVisible();
  await expect(page.getByRole('button', { name: '为什么要好好喝水' })).toContainText('已完成');
  // Both taps sent a 1: the first was refused, so the article was still open to be ticked off by
  // the second.
  expect(sentProgress(app, 'important_drink_water')).toEqual([1, 1]);
});

test('however old a link is, what was done today counts', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.calendar.plan(person.uid, MEDITATION, undefined, { progress: 300 });
  server.calendar.plan(person.uid, WATER, undefined, { progress: 400 });
  await app.openSignedIn(person);
  // One number is below and one above what was really done today. The page has to show the 300
  // seconds and 400 ml of the calendar both times.
  for (const progress of [0, 900]) {
    const params = (type: string) => ({
      action: { type, state: 'active', progress },
      actionTerm: server.calendar.terms.find(({ id }) => id === type),
    });
    await app.openLink('TimeProcessActionScreen', params(MEDITATION));
    await expect(page.getByText("5'0''")).toBeVisible();
    await app.goBack();
    await app.openLink('CalendarPersistentScreen', params(WATER));
    await expect(page.getByText('20%')).toBeVisible();
    await expect(page.getByText(/您已将目标值修改为/)).toHaveCount(0);
    await app.goBack();
  }
});

test('looking by a link with a smaller target shows that of today, and sends nothing', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.calendar.plan(person.uid, MEDITATION, undefined, { progress: 900, target: 1200 });
  server.calendar.plan(person.uid, WATER, undefined, { progress: 900, target: 1200 });
  await app.openSignedIn(person);
  for (const [route, type] of [
    ['TimeProcessActionScreen', MEDITATION],
    ['CalendarPersistentScreen', WATER],
  ] as const) {
    const actionTerm = server.calendar.terms.find(({ id }) => id === type);
    // 900 of the calendar's 1200 is 75%. Measured by the link's 600, the action would be finished,
    // and opening it could send something.
    await app.openLink(route, { action: { type, state: 'active', target: 600 }, actionTerm });
    // A soft check lets the test go on, so one run tells about both pages.
    await expect.soft(page.getByText('75%')).toBeVisible();
    await app.goBack();
    await expect(page.getByText('编辑行动')).toBeHidden();
  }
  expect(commandsTo(server)).toEqual([]);
});

test('an action of a journey has its own colour in the calendar, too', async ({ app, page, server }) => {
  await app.openSignedIn();
  const actionTerm = server.calendar.terms.find(({ id }) => id === WATER);
  await app.openLink('CalendarPersistentScreen', { action: { type: 'drink_water', state: 'active' }, actionTerm });
  await expect(page.getByText('+200ml')).toHaveCSS('color', 'rgb(108, 164, 245)');
});

test('nobody can add to the number of a link before the calendar says what it is by now', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.calendar.plan(person.uid, WATER, undefined, { progress: 400 });
  // Holds back the calendar and its repeated tries as well, so the link is all that the page knows
  // until days.release().
  const days = server.next('GET', /user_actions$/, { hold: true, times: Infinity });
  await app.openSignedIn(person);
  const actionTerm = server.calendar.terms.find(({ id }) => id === WATER);
  await app.openLink('CalendarPersistentScreen', { action: { type: WATER, state: 'active' }, actionTerm });
  await expect(page.getByText('0%', { exact: true })).toBeVisible();
  await expect(page.getByText('今天喝够水了吗')).toBeVisible();
  await expect(page.getByRole('button', { name: '+200ml' })).toBeHidden();
  days.release();
  await app.pressNew('+200ml');
  await readOutcome(app, '打卡成功');
  // 200 on top of the 400 from the calendar. Counting from the 0% shown at first would have sent
  // 200 and lost what was drunk before.
  expect(sentProgress(app, WATER)).toEqual([600]);
});

test('who opens an action while the calendar does not load can ask for it again', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.calendar.plan(person.uid, WATER, undefined, { progress: 400 });
  server.calendar.plan(person.uid, MEDITATION, undefined, { progress: 300 });
  // Refuses the calendar at each try until release is called, so both pages open without its data.
  const { release } = server.next('GET', /user_actions$/, { status: 400, times: Infinity });
  await page.clock.install();
  await app.openSignedIn(person);
  const open = (route: 'CalendarPersistentScreen' | 'TimeProcessActionScreen', type: string) => {
    const actionTerm = server.calendar.terms.find(({ id }) => id === type);
    return app.openLink(route, { action: { type, state: 'active' }, actionTerm });
  };
  // The page opened before stays below the new one and can have the same button, so the last one
  // is meant.
  const retry = page.getByRole('button', { name: '重新加载' }).last();
  await open('TimeProcessActionScreen', MEDITATION);
  await expect(retry).toBeVisible();
  await open('CalendarPersistentScreen', WATER);
  await expect(page.getByRole('heading', { name: '喝水 2000 毫升' })).toBeVisible();
  // The calendar also tries again by itself, and would often be there before the tap.
  await page.clock.pauseAt(Date.now() + 60_000);
  await retry.hover();
  release(); // a try that is still on its way can take the button away from now on
  // Pressing the mouse directly does not wait for the button as click would, so the test goes on
  // even if the calendar has arrived and taken it away.
  await page.mouse.down();
  await page.mouse.up();
  await page.clock.resume();
  await expect(page.getByRole('button', { name: '+200ml' })).toBeVisible();
  await expect(page.getByText('20%')).toBeVisible();
  await app.goBack();
  // The clock page below was opened without data too, and has to get it without a tap of its own.
  await expect(page.getByText("5'0''")).toBeVisible();
});

test('links without parameters open empty pages with a way back', async ({ app, page }) => {
  await app.openSignedIn();
  for (const route of [
    'CalendarPersistentScreen',
    'TimeProcessActionScreen',
    'CalendarShortScienceScreen',
    'EditActionScreen',
  ] as const) {
    await app.openLink(route);
    await expect(page.getByText('暂无数据')).toBeVisible();
    await app.goBack();
  }
});
