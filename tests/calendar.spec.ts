import dayjs from 'dayjs';

import { commandsTo, readOutcome } from './actionChanges';
import type { App } from './App';
import { expect, test } from './fixtures';

const dateIn = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

/** Somebody without plans looks at their calendar. */
async function openCalendar(app: App, plan: (uid: string) => void = () => {}) {
  const person = app.server.addPerson();
  plan(person.uid);
  await app.openSignedIn(person);
  await app.tab('日历').click();
  return person;
}

async function chooseDay({ page }: App, days: number) {
  const day = page.getByRole('button', { name: `${dayjs().add(days, 'day').format('M月D日')}星期` });
  await page.getByRole('button', { name: '上一周' }).waitFor();
  if (!(await day.count())) await page.getByRole('button', { name: days < 0 ? '上一周' : '下一周' }).click();
  await day.click();
}

/** Swipes a row aside and presses what comes up there. */
async function pressUnder({ page }: App, name: string, button: string) {
  const row = page.getByRole('button', { name });
  const below = page.getByRole('button', { name: button, exact: true });
  const { x, y, width, height } = (await row.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + (button === '编辑' ? 100 : -150), y + height / 2, { steps: 5 });
  await page.mouse.up();
  await page.locator('div').filter({ has: row }).filter({ has: below }).last().getByRole('button', { name: button }).click();
}

test('what is to do today is checked off by a swipe, one row after another', async ({ app, page, server }) => {
  await openCalendar(app, (uid) => {
    for (const type of ['egg_supplement', 'VC_supplement']) server.calendar.plan(uid, type);
  });
  const today = page.getByRole('button', { name: `${dayjs().format('M月D日')}星期` });
  await expect(page.getByText('今', { exact: true })).toBeVisible();
  await expect(today).toHaveAccessibleName(/有未完成的行动/);
  for (const row of ['吃一个鸡蛋', '补充维生素 C']) {
    await pressUnder(app, row, '打卡');
    await readOutcome(app, '打卡成功');
    await expect(page.getByRole('button', { name: row })).toContainText('已完成');
  }
  await expect(today).toHaveAccessibleName(/全部完成/);
  await expect(page.getByText('记录', { exact: true })).toBeHidden();
  expect(commandsTo(server)).toEqual([
    { cmd: 'update_action', settings: { egg_supplement: { progress: 1 } } },
    { cmd: 'update_action', settings: { VC_supplement: { progress: 1 } } },
  ]);
});

test('yesterday is made up for, and what is planned can be deleted', async ({ app, page, server }) => {
  await openCalendar(app, (uid) => {
    server.calendar.plan(uid, 'egg_supplement', dateIn(-1));
    server.calendar.plan(uid, 'egg_supplement', dateIn(1));
  });
  const row = page.getByRole('button', { name: '吃一个鸡蛋' });
  await chooseDay(app, -1);
  await pressUnder(app, '吃一个鸡蛋', '补卡');
  await readOutcome(app, '补卡成功');
  await expect(row).toContainText('已补卡');
  await expect(page.getByRole('button', { name: `${dayjs().subtract(1, 'day').format('M月D日')}星期` })).toHaveAccessibleName(
    /全部完成/,
  );
  await pressUnder(app, '吃一个鸡蛋', '删除');
  await readOutcome(app, '删除成功');
  await expect(page.getByText('你这一天没有行动喔')).toBeVisible();

  await chooseDay(app, 1);
  await pressUnder(app, '吃一个鸡蛋', '删除');
  await readOutcome(app, '删除成功');
  expect(commandsTo(server)).toEqual([{ cmd: 'remove_action', settings: { egg_supplement: { date: dateIn(1) } } }]);
});

test('who goes by keys or by ear meets each action before its own buttons', async ({ app, page, server }) => {
  await openCalendar(app, (uid) => {
    for (const type of ['egg_supplement', 'VC_supplement']) server.calendar.plan(uid, type);
  });
  await page.getByRole('button', { name: '吃一个鸡蛋' }).focus();
  for (const name of ['编辑', '打卡', '删除']) {
    await page.keyboard.press('Tab');
    await expect(page.locator(':focus')).toHaveAccessibleName(name);
  }
  await page.keyboard.press('Enter');
  await readOutcome(app, '删除成功');
  await expect(page.getByRole('button', { name: '吃一个鸡蛋' })).toBeHidden();
  await expect(page.getByRole('button', { name: '补充维生素 C' })).toBeFocused();
});

test('a change that the server refuses leaves everything as it was, and the next one works', async ({ app, page, server }) => {
  await openCalendar(app, (uid) => void server.calendar.plan(uid, 'egg_supplement'));
  server.next('POST', /feedbacks$/, { status: 400 });
  await pressUnder(app, '吃一个鸡蛋', '打卡');
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(page.getByText('操作失败')).toBeHidden();
  await expect(page.getByRole('button', { name: '吃一个鸡蛋' })).not.toContainText('已完成');
  await pressUnder(app, '吃一个鸡蛋', '打卡');
  await readOutcome(app, '打卡成功');
});

test('a day that does not load is never said to be empty', async ({ app, page, server }) => {
  const late = server.next('GET', /action_items$/, { hold: true });
  const outage = server.next('GET', /user_actions$/, { status: 400, times: Infinity });
  await openCalendar(app, (uid) => void server.calendar.plan(uid, 'egg_supplement'));
  await expect(page.getByText('数据加载失败')).toBeVisible();
  outage.release();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByRole('button', { name: /有未完成的行动/ })).toBeVisible();
  await expect(page.getByText('你这一天没有行动喔')).toBeHidden();
  late.release();
  await expect(page.getByRole('button', { name: '吃一个鸡蛋' })).toBeVisible();
});

test('somebody without plans is led to the records', async ({ app, page }) => {
  await openCalendar(app);
  await expect(page.getByText('你这一天没有行动喔')).toBeVisible();
  await page.getByRole('button', { name: '记录', exact: true }).click();
  await expect(page.getByText('饮酒记录')).toBeVisible();
});

test('a kind of action that the app does not know has its card, and a tap does nothing', async ({ app, page, server }) => {
  const origin = { action_type: 'health_action', subtitle: '新行动', default_target: 1, unit: '' };
  server.calendar.terms.push({ ...origin, id: 'constructor', title: '放风筝', actions: { active: { type: 'fly' } } });
  server.calendar.terms.push({ ...origin, id: 'sing', title: '唱歌' });
  await openCalendar(app, (uid) => {
    for (const type of ['constructor', 'sing']) server.calendar.plan(uid, type);
  });
  for (const name of ['放风筝', '唱歌']) await page.getByRole('button', { name }).click();
  await expect(page.getByText('今', { exact: true })).toBeVisible();
});

test('a change that the server never carries out comes to its end, and the next one works', async ({ app, page, server }) => {
  await page.clock.install();
  await openCalendar(app, (uid) => void server.calendar.plan(uid, 'egg_supplement'));
  server.feedbacks.workMillis = Infinity;
  await pressUnder(app, '吃一个鸡蛋', '打卡');
  await expect.poll(() => commandsTo(server)).toHaveLength(1);
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  await app.letPass(4000);
  await expect(page.getByText('超时')).toBeHidden();
  server.feedbacks.workMillis = 400;
  await pressUnder(app, '吃一个鸡蛋', '打卡');
  await readOutcome(app, '打卡成功');
});

test('an action that wants the sun says whether it shines', async ({ app, page, server }) => {
  server.clock.set('2024-03-06T10:00');
  await openCalendar(app, (uid) => {
    server.calendar.plan(uid, 'lack_of_sunlight');
    const daily = [{ date: '2024-03-06', day: { weather: '晴' } }];
    server.spectrum.insteadFor(uid).env_data = [{ id: 'uv', name: '紫外线', grade: 5, daily }];
  });
  await expect(page.getByText('当前阳光适宜，建议增加日晒，注意防晒；').last()).toBeVisible();
});
