import type { RouteName } from '../src/navigation/routeTypes';
import { readOutcome } from './actionChanges';
import type { App } from './App';
import { expect, test } from './fixtures';

const FEEDBACKS = /feedbacks$/;

const meditation = { id: 'meditation', title: '冥想', scale: 'time', tips: ['慢慢呼吸'] };
const water = { id: 'drink_water', title: '喝水', scale: 'quantity', input_range: [250, 500] };

/** What was reported of the actions. */
const reports = ({ server }: App) =>
  server.requestsTo('POST', FEEDBACKS).map(({ body }) => Object(body.content).settings as object);

const turnApp = ({ page }: App, state: 'active' | 'background') =>
  page.evaluate((state) => window.virtualPhone.setAppState(state), state);

test.afterEach(({ server }) => server.clock.reset());

test('a clock runs on while another app is in front, and whoever leaves early is asked', async ({ app, page }) => {
  await page.clock.install();
  await app.openSignedIn();
  await app.openLink('PersistentJourneyAction', { detail: meditation, action: { target: 600 } });
  await app.pressNew('开始冥想');
  await app.letPass(40_000, 'runFor');
  await turnApp(app, 'background');
  await app.letPass(100_400, 'runFor');
  await turnApp(app, 'active');
  // The test takes some seconds itself.
  const progress = page.getByText(/^2’[2-5]\d’’/);
  await expect(progress).toBeVisible();
  await app.pressNew('暂停');
  const [minutes, seconds] = (await progress.innerText()).split('’').map(Number);
  await expect.poll(() => reports(app)).toEqual([{ meditation: { progress: 60 * minutes! + seconds! } }]);

  await app.pressNew('返回');
  await expect(page.getByText('行动未完成')).toBeVisible();
  await page.getByRole('button', { name: '继续' }).last().click();
  await expect(progress).toBeVisible();
  await app.pressBack();
  await page.getByRole('button', { name: '结束' }).click();
  await expect(progress).toBeHidden();
  await expect.poll(() => reports(app)).toHaveLength(2);
});

const NIGHT = 8.5 * 3_600_000;

/** Somebody opens an action that one tap completes, and that is planned for these days. */
async function openInTheEvening(app: App, route: RouteName, ...dates: string[]) {
  const { server, page } = app;
  server.clock.set('2026-03-07T22:30');
  await page.clock.install({ time: server.clock.now() });
  const person = server.addPerson();
  const actions = dates.map((date) => server.calendar.plan(person.uid, 'take_medicine', date));
  await app.openSignedIn(person);
  await app.openLink(route, { detail: { id: 'take_medicine', title: '吃药', default_target: 1 } });
  return actions;
}

for (const [route, detail, button] of [
  ['PersistentJourneyAction', meditation, '继续'],
  ['PersistentJourneyAction', water, '+250ml'],
  ['DisposableJourneyAction', { id: 'take_medicine', title: '吃药' }, '打卡'],
] as const) {
  test(`a page left open overnight offers to make up for ${detail.id}, which today lacks`, async ({ app, page, server }) => {
    server.clock.set('2026-03-07T22:30');
    await page.clock.install({ time: server.clock.now() });
    const person = server.addPerson();
    const action = server.calendar.plan(person.uid, detail.id, undefined, { progress: 300, target: 600 });
    await app.openSignedIn(person);
    await app.openLink(route, { detail, action: { progress: 300, target: 600 } });
    await expect(page.getByRole('button', { name: button, exact: true }).last()).toBeVisible();
    if (detail === meditation) await app.pressNew(button);
    await app.putAway(NIGHT);
    await app.pressNew('行动已过期，点击补卡');
    await readOutcome(app, '补卡成功');
    await app.pressNew('已补卡');
    await expect(page.getByRole('heading', { name: detail.title })).toBeHidden();
    expect(action.expired_finish).toBe(true);
    expect(reports(app)).toEqual([]);
  });
}

for (const [route, button] of [
  ['ChoiceJourneyAction', '打卡'],
  ['ShortScienceAction', '我读完了'],
  ['ContentAction', '我知道了'],
] as const) {
  test(`${route} left open overnight makes up for its action, which today lacks`, async ({ app, page }) => {
    const [action] = await openInTheEvening(app, route, '2026-03-07');
    await expect(page.getByRole('button', { name: button, exact: true }).last()).toBeVisible();
    await app.putAway(NIGHT);
    await app.pressNew(button);
    await expect.poll(() => action!.expired_finish).toBe(true);
    expect(reports(app)).toEqual([]);
  });
}

test('an action whose page opened before the calendar had loaded is not reported for the next day', async ({
  app,
  page,
  server,
}) => {
  const days = server.next('GET', /user_actions$/, { status: 503, times: Infinity });
  const [action] = await openInTheEvening(app, 'DisposableJourneyAction', '2026-03-07');
  await expect(page.getByRole('button', { name: '打卡', exact: true })).toBeVisible();
  await app.putAway(NIGHT);
  await app.pressNew('打卡');
  await expect(page.getByText('恭喜你')).toBeVisible();
  days.release();
  await app.letPass(10_000);
  await expect.poll(() => action!.expired_finish).toBe(true);
  await expect(page.getByText('恭喜你')).toBeVisible();
  expect(reports(app)).toEqual([]);
});

test('what was done in the evening is to do again in the morning', async ({ app, page }) => {
  const actions = await openInTheEvening(app, 'DisposableJourneyAction', '2026-03-07', '2026-03-08');
  await app.pressNew('打卡');
  await expect.poll(() => actions[0]!.progress).toBe(1);
  await app.putAway(NIGHT);
  await expect(page.getByText('恭喜你')).toBeHidden();
  await app.pressNew('打卡');
  await expect.poll(() => actions[1]!.progress).toBe(1);
});

test('water is drunk glass by glass, and never beyond the goal', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('PersistentJourneyAction', { detail: water, action: { progress: 1900, target: 2000 } });
  await expect(page.getByText('95%')).toBeVisible();
  await app.pressNew('+250ml');
  await expect(page.getByText('恭喜你')).toBeVisible();
  await app.pressNew('返回旅程');
  await expect(page.getByText('恭喜你')).toBeHidden();
  expect(reports(app)[0]).toEqual({ drink_water: { progress: 2000 } });
});

test('who opens an action while the calendar does not load can ask for it again', async ({ app, page, server }) => {
  const { release } = server.next('GET', /user_actions$/, { status: 400, times: Infinity });
  await app.openSignedIn();
  await app.openLink('PersistentJourneyAction', { detail: water, action: { progress: 500, target: 2000 } });
  await expect(page.getByRole('button', { name: '重新加载' }).last()).toBeVisible();
  release();
  await app.pressNew('重新加载');
  await expect(page.getByRole('button', { name: '+250ml' })).toBeVisible();
});

test('a check-in that was refused can be made again, and one that was answered says how', async ({ app, page, server }) => {
  const answer = { button_text: '吃了', value: 3 };
  const footnote = { button_text: '什么时候不能吃', dialog: { title: '先问医生', text: '怀孕时请先问医生。' } };
  await app.openSignedIn();
  await app.openLink('DisposableJourneyAction', { detail: { id: 'take_medicine', title: '吃药' } });
  server.next('POST', FEEDBACKS, { status: 400 });
  await page.getByRole('button', { name: '打卡' }).waitFor();
  await app.pressNew('打卡');
  await expect(page.getByText('操作失败')).toBeVisible();
  await app.pressNew('打卡');
  await expect(page.getByText('恭喜你')).toBeVisible();
  await expect.poll(() => reports(app)).toEqual(Array(2).fill({ take_medicine: { progress: 1 } }));

  const picks = [
    { type: 'answer', buttons: [answer] },
    { type: 'footnote', buttons: [{ button_text: '另一个', dialog: { title: '另一个' } }, footnote] },
  ];
  const detail = { id: 'take_medicine', title: '吃药', default_target: 2, actions: { active: { pick_action: picks } } };
  await app.openLink('DisposableJourneyAction', { detail, action: { state: 'active' } });
  await page.getByRole('button', { name: '什么时候不能吃>' }).click();
  await expect(page.getByText('怀孕时请先问医生。')).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();
  await expect(page.getByText('恭喜你').last()).toBeVisible();
  await expect.poll(() => reports(app).at(-1)).toEqual({ take_medicine: { progress: 2, result: footnote } });
});

test('screens that were opened with nothing do nothing, and lead back', async ({ app, page }) => {
  await app.openSignedIn();
  for (const route of [
    'PersistentJourneyAction',
    'DisposableJourneyAction',
    'JourneyIntroduce',
    'SetJourneyTime',
    'JourneySetting',
  ] as const) {
    await app.openLink(route);
    await expect(page.getByText('暂无数据').last()).toBeVisible();
    await app.goBack();
  }
  expect(reports(app)).toEqual([]);
});

test('the plan of the day leads to its actions with their numbers, and shows what was done', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('CalendarPlan');
  const drinking = page.getByRole('progressbar').first();
  await expect(drinking).toHaveAttribute('aria-valuenow', '25');
  await page.getByRole('button', { name: '开始' }).first().click();
  await expect(page.getByText('/ 2000 ml')).toBeVisible();
  await app.pressNew('+500ml');
  await expect(page.getByText('50%')).toBeVisible();
  await app.goBack();
  await expect(drinking).toHaveAttribute('aria-valuenow', '50');
});

test('the actions of a day stand in the order in which they can be done', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openKit();
  const cards = page.getByRole('button', { name: /心情小记|冥想|吃药|晒太阳/ });
  await expect(cards).toHaveText([/心情小记/, /冥想.*心衰.*75%/s, /吃药/, /晒太阳/, /吃药/]);
  await cards.nth(1).click();
  await expect(page.getByText('0’03’’')).toBeVisible();
});
