import dayjs from 'dayjs';

import { commandsTo, readOutcome } from './actionChanges';
import { choose, submit } from './answering';
import type { App } from './App';
import { expect, test } from './fixtures';

/** Somebody opens an action of today from their calendar. */
async function openAction(app: App, type: string, title: string) {
  const person = app.server.addPerson();
  app.server.calendar.plan(person.uid, type);
  await app.openSignedIn(person);
  await app.tab('日历').click();
  await app.page.getByRole('button', { name: title }).click();
  await expect(app.page.getByRole('heading', { name: title })).toBeVisible();
}

test('an action explains itself page by page, and is checked off once', async ({ app, page, server }) => {
  await openAction(app, 'egg_supplement', '吃一个鸡蛋');
  const shown = (number: number) => page.getByRole('group', { name: `第${number}页，共3页` });
  await expect(shown(1)).toBeVisible();
  await shown(1).scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await shown(1).boundingBox())!;
  // To a slow phone a quick swipe is one single move.
  for (const [next, steps] of [
    ['第2页', 5],
    ['第3页', 1],
  ] as const) {
    await page.mouse.move(x + width - 40, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x + 40, y + height / 2, { steps });
    await page.mouse.up();
    await expect(page.getByRole('button', { name: next })).toHaveAttribute('aria-current', 'true');
  }
  await page.getByRole('button', { name: '第1页' }).click();
  await expect(shown(1)).toBeInViewport({ ratio: 0.5 });

  await page.getByRole('button', { name: '打卡', exact: true }).last().dblclick();
  await readOutcome(app, '打卡成功');
  await expect(page.getByRole('button', { name: '已完成' }).last()).toBeVisible();
  expect(commandsTo(server)).toEqual([{ cmd: 'update_action', settings: { egg_supplement: { progress: 1 } } }]);
  await page.getByRole('button', { name: '已完成', exact: true }).click();
  await expect(app.tab('日历')).toBeVisible();
  await expect(page.getByRole('button', { name: '吃一个鸡蛋' })).toContainText('已完成');
});

test('the button of an action can name a command of its own', async ({ app, server }) => {
  await openAction(app, 'supplement_GABA', '睡前放松');
  const today = dayjs().format('YYYY-MM-DD');
  await app.pressNew('打卡');
  await readOutcome(app, '打卡成功');
  expect(commandsTo(server)).toEqual([
    { cmd: 'create_action', settings: { supplement_GABA: { weeks: 1, start_date: today } } },
    { cmd: 'update_action', settings: { supplement_GABA: { progress: 1 } } },
  ]);
});

test('a command that the app does not know fails at once, and the action stays open', async ({ app, page, server }) => {
  const active = { type: 'punch_the_clock', content_btn: { items: [{ btn_cmd: 'constructor' }] } };
  const egg = server.calendar.terms.find(({ id }) => id === 'egg_supplement')!;
  server.calendar.terms.push({ ...egg, actions: { active } }); // the newest counts
  await openAction(app, 'egg_supplement', '吃一个鸡蛋');
  await app.pressNew('打卡');
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(page.getByRole('button', { name: '打卡', exact: true }).last()).toBeVisible();
  expect(commandsTo(server)).toEqual([]);
});

test('what a report proposes can wait until tomorrow', async ({ app, page, server }) => {
  const report = server.reports.finishTest(server.demo.uid);
  server.calendar.of(server.demo.uid).length = 0;
  await app.openSignedIn();
  await app.openLink('UrinalysisReport', { title: '晨检', reportId: report._id });
  const frame = page.frameLocator('iframe');
  await expect(frame.getByText('健康分')).toBeVisible();
  const message = {
    action: 'goActionDetail',
    screen: 'CalendarActionDetailScreen',
    actionTerm: server.calendar.terms.find(({ id }) => id === 'egg_supplement'),
    item_action: { type: 'egg_supplement', state: 'active', target: 1, progress: 0 },
  };
  await frame.locator('body').evaluate((_, text) => parent.postMessage(text, '*'), JSON.stringify(message));
  await page.getByRole('button', { name: '在忙，添加至待办' }).click();
  await page.getByRole('button', { name: '明天开始的一周' }).click();
  await readOutcome(app, '添加成功');
  const start_date = dayjs().add(1, 'day').format('YYYY-MM-DD');
  expect(commandsTo(server)).toEqual([{ cmd: 'create_action', settings: { egg_supplement: { start_date } } }]);
  await expect(page.getByRole('button', { name: '在忙，添加至待办' })).toBeHidden();
  await expect(page.getByRole('button', { name: '打卡' })).toBeVisible();

  const visits = () => server.requestsTo('GET', '/sites/report').length;
  const before = visits();
  await app.goBack();
  await expect.poll(visits).toBeGreaterThan(before); // the report proposes it no longer
});

test('a link without an action opens an empty page with a way back', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('CalendarActionDetailScreen');
  await expect(page.getByText('暂无数据')).toBeVisible();
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
});

test('a link leads to something good for each day of the week', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('WeekScreen');
  await expect(page.getByRole('img', { name: '周日晒晒太阳，周一喝一杯奶' })).toBeVisible();
});

test('the mall opens in WeChat, once the person agrees', async ({ app, page }) => {
  await openAction(app, 'VC_supplement', '补充维生素 C');
  await page.getByRole('button', { name: '维生素 C', exact: true }).click();
  await expect(page.getByText('即将前往有赞商城小程序')).toBeVisible();
  await page.getByRole('button', { name: '确认' }).click();
  const path = 'packages/goods/detail/index?alias=vitamin_c&shopAutoEnter=1';
  await expect
    .poll(() => page.evaluate(() => window.virtualPhone.weChat.received.map(({ message }) => message)))
    .toEqual([expect.objectContaining({ path })]);
});

test('a questionnaire in the calendar is checked off with its answers', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.calendar.plan(person.uid, 'emotion_diary');
  await app.openSignedIn(person);
  await app.tab('日历').click();
  const card = page.getByRole('button', { name: '心情小记' });
  await card.click();
  await page.getByRole('button', { name: '开始评估' }).click();
  await choose(page, 'A.很好');
  await choose(page, '以上都没有');
  await submit(page);
  await expect(page.getByText('健康建议')).toBeVisible();
  expect(commandsTo(server)).toMatchObject([
    { cmd: 'update_action', settings: { emotion_diary: { progress: 1, result: { qnr_id: 'emotion_diary' } } } },
  ]);
  await app.pressNew('关闭');
  await expect(card).toContainText('已完成');
});
