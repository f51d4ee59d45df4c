import { commandsTo, readOutcome } from './actionChanges';
import type { App } from './App';
import { expect, test } from './fixtures';

const WATER = 'drink_water_2000';

/** Somebody opens an action of today from their calendar. */
async function openAction(app: App, type: string, fields = {}) {
  const person = app.server.addPerson();
  const action = app.server.calendar.plan(person.uid, type, undefined, fields);
  const { title } = app.server.calendar.terms.find(({ id }) => id === type)!;
  await app.openSignedIn(person);
  await app.tab('日历').click();
  await app.page.getByRole('button', { name: title }).click();
  await expect(app.page.getByRole('heading', { name: title })).toBeVisible();
  return action;
}

const sentProgress = (app: App, type: string) => commandsTo(app.server).map((content) => Object(content).settings[type].progress);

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
  expect(sentProgress(app, WATER)).toEqual([2300]);
});
