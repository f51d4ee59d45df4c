import type { Simulator } from '../simulator/startSimulator';
import { choose } from './answering';
import type { App } from './App';
import { expect, test } from './fixtures';

const commands = (server: Simulator) => server.requestsTo('POST', /feedbacks$/).map(({ body }) => body as object);

/** Somebody with a plan opens its settings. */
async function openSettings(app: App) {
  const person = app.server.addPerson();
  app.server.urinePlans.make(person.uid);
  await app.openSignedIn(person);
  await app.store(`_KV#User.${person.uid}#urine_plan_start_date`, 'o:"2024-03-04"');
  await app.openLink('UrinePlanSetting');
  return person;
}

test('reminders go off at once, and on again when the server refuses', async ({ app, page, server }) => {
  const { uid } = await openSettings(app);
  const reminders = page.getByRole('switch', { name: '检测提醒系统通知' });
  await expect(reminders).toBeChecked();
  await expect(page.getByText('晨尿提醒时间')).toBeVisible();

  const refusal = server.next('POST', /feedbacks$/, { status: 400, hold: true });
  await reminders.click();
  await expect(reminders).not.toBeChecked();
  await expect(page.getByText('晨尿提醒时间')).toBeHidden();
  refusal.release();
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(reminders).toBeChecked();
  await expect(page.getByText('操作失败')).toBeHidden();

  server.next('GET', /user_notebooks/, { status: 400, times: Infinity }); // the server does it all the same
  await reminders.click();
  const settings = { notify_enabled: false };
  await expect
    .poll(() => commands(server).at(-1))
    .toEqual({ target: `general_risk_mgr:${uid}`, content: { cmd: 'update_settings', settings } });
  await expect(page.getByRole('progressbar', { name: '加载中' })).toBeHidden();
  await expect(reminders).not.toBeChecked();
});

test('a plan ends, and the page says so', async ({ app, page, server }) => {
  const { uid } = await openSettings(app);
  const reminders = page.getByRole('switch', { name: '检测提醒系统通知' });
  for (const settings of [{ notify_enabled: false }, { notify_enabled: true }]) {
    await reminders.click();
    await expect.poll(() => commands(server).at(-1)).toMatchObject({ content: { settings } });
    await expect(page.getByRole('progressbar', { name: '加载中' })).toBeHidden();
  }
  await page.getByRole('button', { name: '退出计划' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('已退出计划')).toBeVisible();
  await expect(reminders).not.toBeChecked();
  await expect(page.getByRole('heading', { name: '计划设置' })).toBeVisible();
  expect(commands(server).at(-1)).toEqual({ target: `general_risk_mgr:${uid}`, content: { cmd: 'cancel_plan' } });
  expect(await app.stored(`_KV#User.${uid}#urine_plan_start_date`)).toBeNull();
  expect(server.calendar.of(uid)).toEqual([]);
});

test('some answers lead to a new plan, which shows in the calendar', async ({ app, page, server }) => {
  const person = server.addPerson({ name: '周然' });
  await app.openSignedIn(person);
  await app.openLink('UrinePlanQuestionaryEnter');
  await expect(page.getByText('Hi, 周然')).toBeVisible();
  await page.getByRole('button', { name: '开始制定我的检测计划' }).click();
  await choose(page, '几乎没有');
  await choose(page, '否');
  await app.pressNew('生成计划');
  await expect(app.tab('日历')).toHaveAttribute('aria-selected', 'true');
  const [stored] = server.questionnaires.reportsOf(person.uid);
  expect(commands(server)).toMatchObject([{ content: { cmd: 'make_plan', qnr_id: stored!.id } }]);
  await expect.poll(() => server.calendar.of(person.uid)).toHaveLength(4);
});
