import type { Simulator } from '../simulator/startSimulator';
import type { App } from './App';
import { expect, test } from './fixtures';

const TEST = 'morning_basic_urinalysis';

const commands = (server: Simulator) => server.requestsTo('POST', /feedbacks$/).map(({ body }) => body.content as object);

/** It is Wednesday, 6 March 2024. Three tests are planned, each with the days to which it can be moved. */
async function openPlan(app: App, more: (uid: string) => void = () => {}) {
  const { server, page } = app;
  server.clock.set('2024-03-06T10:00');
  await page.clock.install({ time: server.clock.now() });
  const person = server.addPerson();
  more(person.uid);
  server.calendar.plan(person.uid, TEST, '2024-03-08', { adjustable_date: ['2024-03-07', '2024-03-10'] });
  server.calendar.plan(person.uid, TEST, '2024-03-12', { adjustable_date: ['2024-03-11', '2024-03-13'] });
  server.calendar.plan(person.uid, TEST, '2024-03-15', { adjustable_date: ['2024-03-14', '2024-03-16'] });
  server.weekReports.add(person.uid, new Date('2024-03-02T12:00'));
  await app.openSignedIn(person);
  await app.openLink('WeekReport');
  await page.frameLocator('iframe').last().getByRole('button', { name: '查看健康计划' }).click();
  await expect(page.getByRole('heading', { name: '查看计划' })).toBeVisible();
  return person;
}

const row = ({ page }: App, name: string) => page.getByRole('button', { name });

async function edit(app: App, name: string) {
  await row(app, name).click();
  await app.page.getByRole('button', { name: '编辑', exact: true }).click();
}

const day = ({ page }: App, date: string) => page.getByRole('button', { name: new RegExp(`^${date}(，|$)`) });

test('the planned tests stand on two months, and one moves to a day that suits better', async ({ app, page, server }) => {
  server.feedbacks.workMillis = 1000;
  await openPlan(app);
  await expect(page.getByText('默认规划：每四天一次A型尿液检测')).toBeVisible();
  await expect(row(app, '第一次')).toContainText('2024-03-08');
  await expect(row(app, '第三次')).toContainText('2024-03-15');
  await expect(page.getByLabel(/，检测$/)).toHaveCount(3);
  await expect(page.getByText(/^.+月$/)).toHaveText(['三月', '四月']);
  expect(server.requestsTo('GET', /user_actions$/).at(-1)!.query).toEqual({ start_date: '2024-03-07', end_date: '2024-03-16' });

  await edit(app, '第一次');
  await expect(page.getByLabel(/可选择$/)).toHaveCount(4);
  await page.getByRole('button', { name: '完成' }).click();
  await day(app, '3月11日').click();
  await expect(row(app, '第一次')).toContainText('2024-03-08');
  await day(app, '3月7日').click();
  await expect(row(app, '第一次')).toContainText('2024-03-07');
  await expect(day(app, '3月7日')).toHaveAccessibleName(/检测/);
  await page.getByRole('button', { name: '完成' }).click();
  await expect.poll(() => commands(server)).toHaveLength(1);
  await expect(async () => {
    await app.letPass(3000);
    await expect(page.getByText('修改成功了')).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.getByRole('button', { name: '我知道了' }).click();
  await expect(row(app, '第一次')).toContainText('2024-03-07');
  expect(commands(server)).toEqual([
    { cmd: 'update_action', settings: { [TEST]: { date: '2024-03-08', to_date: '2024-03-07' } } },
  ]);
  await app.pressNew('关闭');
  await app.goBack();
  await expect(page.getByText('下次检测时间：2024年3月7日')).toBeVisible();
});

test('a move that the server refuses leaves the test on its day', async ({ app, page, server }) => {
  await openPlan(app);
  await edit(app, '第一次');
  await day(app, '3月7日').click();
  server.next('POST', /feedbacks$/, { status: 400 });
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(row(app, '第一次')).toContainText('2024-03-08');
  await expect(page.getByLabel(/，检测$/)).toHaveCount(3);
});

test('a move that never happens is given up after 45 seconds', async ({ app, page, server }) => {
  server.feedbacks.workMillis = Infinity;
  await openPlan(app);
  await edit(app, '第一次');
  await day(app, '3月7日').click();
  await page.getByRole('button', { name: '完成' }).click();
  const looks = () => server.requestsTo('GET', /feedbacks\/.+/).length;
  await expect.poll(looks).toBeGreaterThan(0);
  await app.letPass(40_000);
  await expect.poll(looks).toBeGreaterThan(1);
  await expect(page.getByText('超时')).toBeHidden();
  await app.letPass(5000);
  await expect(page.getByText('超时')).toBeVisible();
  await app.letPass(1000);
  await expect(page.getByRole('heading', { name: '查看计划' })).toBeHidden();
});

test('each week keeps one of its tests, whatever day was chosen', async ({ app, page, server }) => {
  // On Sunday the next week begins.
  await openPlan(app, (uid) => server.calendar.plan(uid, TEST, '2024-03-10'));
  await edit(app, '第一次');
  await day(app, '3月10日').click();
  await page.getByRole('button', { name: '删除此次检测' }).click();
  await expect(page.getByText('每周至少保留一次检测')).toBeVisible();
  await page.getByRole('button', { name: '我知道了' }).click();
  await edit(app, '第四次');
  await expect(row(app, '第一次')).toContainText('2024-03-08');
  await page.getByRole('button', { name: '删除此次检测' }).click();
  await expect(page.getByText('您是否删除当前检测')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(async () => {
    await app.letPass(3000);
    await expect(page.getByText('删除成功了')).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.getByRole('button', { name: '我知道了' }).click();
  await expect(row(app, '第四次')).toBeHidden();
  await expect(row(app, '第三次')).toContainText('2024-03-12');
  expect(commands(server)).toEqual([{ cmd: 'remove_action', settings: { [TEST]: { date: '2024-03-15' } } }]);
});

test('what has passed or is done stays as it is', async ({ app, page, server }) => {
  const { uid } = await openPlan(app, (uid) => {
    server.calendar.plan(uid, TEST, '2024-03-05');
    server.calendar.plan(uid, TEST, '2024-03-06', { progress: 1 });
  });
  for (const [name, reason] of [
    ['第一次', '该行动已过期不支持修改'],
    ['第二次', '该行动已完成不支持修改'],
  ] as const) {
    await row(app, name).click();
    await expect(page.getByText(reason)).toBeVisible();
    await page.getByRole('button', { name: '知道了' }).click();
  }
  await expect(page.getByRole('button', { name: '编辑', exact: true })).toBeHidden();

  const next = server.calendar.of(uid).find(({ date }) => date === '2024-03-08')!;
  server.calendar.complete(uid, next); // while the screen is open
  await expect(async () => {
    await row(app, '第三次').click();
    await expect(page.getByText('该行动已完成不支持修改')).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.getByRole('button', { name: '知道了' }).click();

  await app.letPass(6 * 86_400_000);
  await edit(app, '第四次');
  await expect(page.getByLabel(/可选择$/)).toHaveCount(2);
  await expect(day(app, '3月11日')).not.toHaveAccessibleName(/可选择/);
});

test('a plan that does not load can be asked for again, and the calendar is there meanwhile', async ({ app, page, server }) => {
  const outage = server.next('GET', /double_week.plan$/, { status: 503, times: Infinity });
  const person = server.addPerson();
  server.calendar.plan(person.uid, TEST);
  await app.openSignedIn(person);
  // Days that arrive later would load the plan by themselves.
  await app.tab('日历').click();
  await expect(page.getByRole('button', { name: '晨尿检测' })).toBeVisible();
  await app.openLink('HealthPlanScreen');
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await expect(page.getByText('默认规划：每一天一次A型尿液检测')).toBeVisible();
  outage.release();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(row(app, '第一次')).toBeVisible();
});
