import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import type { Account } from '../simulator/world/Accounts';
import type { RecordTypeId } from '../src/features/records/recordTypes';
import type { App } from './App';
import { expect, test } from './fixtures';

const RECORDS = /\/records$/;
const DOCUMENTS = /\/result_data_documents$/;

/** Chooses in the sheet that a row opens; without a choice, what is marked there already. */
async function choose(page: Page, row: string, choice?: string) {
  await page.getByRole('button', { name: row }).click();
  if (choice) await page.getByRole('radio', { name: choice, exact: true }).click();
  await page.getByRole('button', { name: '确认' }).last().click();
  await expect(page.getByRole('button', { name: '关闭' })).toBeHidden();
}

test('a beer is written down in a few taps, and once only when the line breaks', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openLink('AddRecord', { id: 'drinking', title: '饮酒记录' });
  await choose(page, '饮用类型', '啤酒');
  await choose(page, '酒精浓度');
  await choose(page, '饮用量', '330ml');

  const line = server.next('PUT', RECORDS, { cut: true, times: Infinity });
  const confirm = page.getByRole('button', { name: '确认' });
  await confirm.click();
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(page.getByRole('button', { name: '酒精浓度 5%' })).toBeVisible();
  line.release();

  const tries = server.requestsTo('PUT', RECORDS).length;
  server.next('PUT', RECORDS, { lost: true });
  await confirm.dblclick();
  await expect(confirm).toBeHidden();
  expect(server.requestsTo('PUT', RECORDS)).toHaveLength(tries + 1);
  expect(server.records.of(person.uid)).toMatchObject([{ category: 'drinking' }]);
  expect(server.records.of(person.uid)[0]!.content).toEqual({
    title: '啤酒',
    alcohol_concentration: 0.05,
    value: '330',
    unit: 'ml',
  });
});

test('what is on its way when the app is closed arrives once, whether the server had it already or not', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openLink('AddRecord', { id: 'weight' });
  await page.getByLabel('体重(kg)').fill('65.3');
  server.next('POST', DOCUMENTS, { status: 200, hold: true });
  await page.getByRole('button', { name: '确认' }).click();
  await expect.poll(() => server.requestsTo('POST', DOCUMENTS).length).toBe(1);
  await page.evaluate(() => window.virtualPhone.closeApp());
  await page.waitForURL(/closed\.html$/);
  expect(server.healthData.documentsOf(person.uid).size).toBe(0);
  await app.open();
  await expect.poll(() => server.healthData.documentsOf(person.uid).size).toBe(1);

  await app.openLink('AddRecord', { id: 'drinking' });
  await choose(page, '饮用类型', '啤酒');
  await choose(page, '酒精浓度');
  await choose(page, '饮用量', '330ml');
  server.next('PUT', RECORDS, { hold: true });
  await page.getByRole('button', { name: '确认' }).click();
  await expect.poll(() => server.records.of(person.uid).length).toBe(1);
  await page.evaluate(() => window.virtualPhone.closeApp());
  await page.waitForURL(/closed\.html$/);
  await app.open();
  await expect.poll(() => app.hasUnsentReadings()).toBe(false);
  expect(server.records.of(person.uid)).toHaveLength(1);
  expect(server.healthData.documentsOf(person.uid).size).toBe(1);
});

test('a drink arrives once although somebody has left its form before the last try failed', async ({ app, page, server }) => {
  const person = server.addPerson();
  await page.clock.install();
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'drinking' });
  await page.getByRole('button', { name: '添加饮酒记录' }).click();
  await choose(page, '饮用类型', '啤酒');
  await choose(page, '酒精浓度');
  await choose(page, '饮用量', '330ml');
  const line = server.next('PUT', RECORDS, { cut: true, times: Infinity });
  const confirm = page.getByRole('button', { name: '确认' });
  await confirm.click();
  await expect(page.getByText('操作失败')).toBeVisible();
  const answers = server.next('GET', RECORDS, { hold: true, times: Infinity });
  await confirm.click();
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  await app.goBack();
  await expect(page.getByText('记录仍在保存，请勿重复添加')).toBeVisible();
  line.release();
  answers.release();
  await expect(page.getByText('我今天已经摄入酒精')).toBeVisible();
  expect(server.records.of(person.uid)).toHaveLength(1);
});

test('a drink is there once although the server takes longer over it than people wait', async ({ app, page, server }) => {
  const person = server.addPerson();
  await page.clock.install();
  await app.openSignedIn(person);
  await app.openLink('AddRecord', { id: 'drinking' });
  await choose(page, '饮用类型', '啤酒');
  await choose(page, '酒精浓度');
  await choose(page, '饮用量', '330ml');
  let takeIn = () => {};
  const taken = new Promise<void>((resolve) => (takeIn = resolve));
  await page.route(RECORDS, (route) => taken.then(() => route.continue()));
  const confirm = page.getByRole('button', { name: '确认' });
  await confirm.click();
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  await confirm.click();
  await expect(page.getByText('上一次操作尚未完成，请稍候')).toBeVisible();
  takeIn();
  await expect(page.getByText('刚才提交的内容已保存')).toBeVisible();
  await app.goBack();
  await expect.poll(() => app.hasUnsentReadings()).toBe(false);
  expect(server.records.of(person.uid)).toHaveLength(1);
});

test('another kind of drink asks for its strength and amount again', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('AddRecord', { id: 'drinking' });
  await choose(page, '饮用类型', '啤酒');
  await choose(page, '酒精浓度', '8%');
  await choose(page, '饮用类型', '白酒');
  await expect(page.getByRole('button', { name: '酒精浓度 去填写' })).toBeVisible();
  await choose(page, '酒精浓度');
  await expect(page.getByRole('button', { name: '酒精浓度 52%' })).toBeVisible();
  await choose(page, '饮用量', '0.5两');

  await page.getByRole('button', { name: '饮用类型' }).click();
  await page.getByRole('radio', { name: '红酒' }).click();
  await app.pressNew('关闭');
  await expect(page.getByRole('button', { name: '饮用类型 白酒' })).toBeVisible();
  await expect(page.getByRole('button', { name: '饮用量 0.5两' })).toBeVisible();
});

test('a weight is typed in with one decimal, and is there once though the server failed at first', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'weight', title: '体重记录' });
  await page.getByRole('button', { name: '添加', exact: true }).click();
  await app.pressNew('手动输入');
  await expect(page.getByRole('button', { name: '取消' })).toBeHidden();
  const field = page.getByLabel('体重(kg)');
  await field.pressSequentially('00');
  await expect(page.getByRole('button', { name: '确认' })).toBeDisabled();
  await field.pressSequentially('65.37');
  await expect(field).toHaveValue('0065.3');
  // What is left out does not move the place, which Delete has kept.
  for (const key of ['Home', 'Delete', 'Delete', 'Delete', 'a', '6']) await field.press(key);
  await expect(field).toHaveValue('65.3');

  server.next('POST', DOCUMENTS, { status: 503 });
  await page.getByRole('button', { name: '确认' }).click();
  await page.getByRole('button', { name: /手动.*65\.3/ }).click();
  await expect(field).toHaveValue('65.3');
  const [written, again] = server.requestsTo('POST', DOCUMENTS).map(({ body }) => body);
  expect(written!._id).toBe(again!._id);
  expect(again).toMatchObject({ category: 'fat_scale_data', result_provider: `user:${person.uid}` });
  expect(again!.entries).toEqual([{ term_ref: 'lab_tests:Weight', value: '65.3' }]);
});

test('the name of a medicine can be composed from pinyin, but is more than digits', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openLink('AddRecord', { id: 'medical' });
  const name = page.getByLabel('吃药名称');
  const keyboard = await page.context().newCDPSession(page);
  await name.focus();
  const composed = 'a si pi lin';
  await keyboard.send('Input.imeSetComposition', { text: composed, selectionStart: 11, selectionEnd: 11 });
  await expect(name).toHaveValue(composed);
  await keyboard.send('Input.insertText', { text: '阿司匹林' });
  await expect(name).toHaveValue('阿司匹林');

  await page.getByRole('button', { name: '服用剂量' }).click();
  const amount = page.getByLabel('数量');
  await amount.pressSequentially('3.255');
  await expect(amount).toHaveValue('3.25');
  await amount.fill('.5');
  // What it leaves out does not move the caret.
  await amount.press('Home');
  await amount.press('o');
  await amount.press('1');
  await expect(amount).toHaveValue('1.5');
  await page.getByRole('radio', { name: '片' }).click();
  await page.getByRole('button', { name: '确认' }).last().click();
  await expect(amount).toBeHidden();

  const confirm = page.getByRole('button', { name: '确认' });
  await name.fill('123');
  await confirm.click();
  await expect(page.getByText('名称不能为全数字')).toBeVisible();
  await expect(name).toHaveValue('');
  await name.fill('优甲乐 50μg ');
  await confirm.click();
  await expect(confirm).toBeHidden();
  expect(server.records.of(person.uid).map(({ content }) => content)).toEqual([{ title: '优甲乐 50μg', value: 1.5, unit: '片' }]);
});

/** On a day of the week, in which the person has one record of the kind. */
async function openRecord(app: App, person: Account, id: RecordTypeId, card: RegExp) {
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id });
  await app.page.getByRole('button', { name: card }).click();
  await expect(app.page.getByRole('button', { name: '删除' })).toBeVisible();
}

test('a corrected blood pressure keeps all that was not typed in, and the week shows it at once', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  const entry = (id: string, value: string) => ({ term_ref: `lab_tests:${id}`, value });
  const around = {
    category: 'blood_pressure',
    result_provider: `user:${person.uid}`,
    uid: person.uid,
    title: '血压',
    tags: [{ type: 'custom', value: '饭后' }],
    end_time: 1_700_000_000,
  };
  const rest = [entry('BP_Dias', '80'), entry('HeartRate', '72')];
  const entries = [...rest, entry('BP_Sys', '120'), entry('ARR', '-')];
  const { _id } = server.healthData.addDocument(person.uid, { ...around, entries, start_time: Date.now() / 1000 - 1 });
  await openRecord(app, person, 'blood_pressure', /手动.*120/);
  const asked = server.requestsTo('GET', DOCUMENTS).length;
  await page.getByLabel('收缩压').fill('130');
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('button', { name: /手动.*130/ })).toBeVisible();
  expect(server.requestsTo('GET', DOCUMENTS)).toHaveLength(asked);
  expect(server.healthData.documentsOf(person.uid).get(_id)).toMatchObject({
    ...around,
    entries: [entry('BP_Sys', '130'), ...rest],
  });
});

test('a pill with another dose keeps its remark', async ({ app, page, server }) => {
  const person = server.addPerson();
  const content = { title: '阿司匹林', value: 0.5, unit: '片', note: '饭后' };
  server.records.add(person.uid, { category: 'medical', record_time: Date.now() / 1000 - 1, content });
  await openRecord(app, person, 'medical', /阿司匹林/);
  await page.getByRole('button', { name: '服用剂量 0.5片' }).click();
  await page.getByLabel('数量').fill('1');
  await page.getByRole('button', { name: '确认' }).last().click();
  await page.getByRole('button', { name: '服用剂量 1片' }).waitFor();
  await expect(page.getByLabel('数量')).toBeHidden();
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('button', { name: /阿司匹林.*1 ?片.*饭后/ })).toBeVisible();
  expect(server.records.of(person.uid)[0]!.content).toEqual({ ...content, value: 1 });
});

test('a drink moves to the day before with the amount that it had, also when there is nothing to choose from', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  const content = { title: '白酒', alcohol_concentration: 0.52, value: 2, unit: '两' };
  const now = Date.now() / 1000 - 1;
  server.records.add(person.uid, { category: 'drinking', record_time: now, content });
  server.next('GET', /drinking\/options/, { status: 404 });
  await openRecord(app, person, 'drinking', /白酒/);
  await choose(page, '饮用量 2两');
  await page.getByRole('button', { name: '饮用时间' }).click();
  await page.getByRole('spinbutton', { name: '日期' }).press('ArrowUp');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByRole('button', { name: '确定' })).toBeHidden();
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('我们可以帮您记录饮酒的情况。')).toBeVisible();
  const [moved] = server.records.of(person.uid);
  expect(moved!.content).toEqual(content);
  expect((now - moved!.record_time) / 3600).toBeCloseTo(24, 1);
});

test('a record goes with "删除", also when the answer is lost, and stays when the server refuses', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  const content = { title: '啤酒', alcohol_concentration: 0.05, value: '330', unit: 'ml' };
  server.records.add(person.uid, { category: 'drinking', record_time: Date.now() / 1000 - 1, content });
  await openRecord(app, person, 'drinking', /啤酒/);
  const remove = page.getByRole('button', { name: '删除' });
  server.next('DELETE', /records/, { status: 400 });
  await remove.click();
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(page.getByText('操作失败')).toBeHidden();

  server.next('DELETE', /records/, { lost: true });
  await remove.click();
  await expect(page.getByText('我们可以帮您记录饮酒的情况。')).toBeVisible();
});

for (const [button, method] of [
  ['删除', 'DELETE'],
  ['确认', 'PUT'],
] as const) {
  test(`whoever has left a form hears that its "${button}" has failed`, async ({ app, page, server }) => {
    const person = server.addPerson();
    const content = { title: '啤酒', alcohol_concentration: 0.05, value: '330', unit: 'ml' };
    server.records.add(person.uid, { category: 'drinking', record_time: Date.now() / 1000 - 1, content });
    await page.clock.install();
    await openRecord(app, person, 'drinking', /啤酒/);
    const refusal = server.next(method, /records/, { status: 400, hold: true, times: Infinity });
    await page.getByRole('button', { name: button }).click();
    await expect.poll(() => server.requestsTo(method, /records/).length).toBe(1);
    await app.letPass(20_000);
    await expect(page.getByText('超时')).toBeVisible();
    await app.goBack();
    await expect(page.getByRole('button', { name: button })).toBeHidden();
    refusal.release();
    await expect(page.getByText('记录可能未更改，请检查')).toBeVisible();
  });
}

test('a link can open the form of a new record only', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('AddRecord', { id: 'weight', isEdit: true, details: { id: 'x' }, title: '体重记录' });
  await expect(page.getByLabel('体重(kg)')).toHaveValue('');
  await expect(page.getByRole('button', { name: '删除' })).toBeHidden();

  await app.openLink('AddRecord', { id: 'constructor', title: { text: 'x' } });
  await expect(page.getByLabel('体重(kg)')).toBeHidden();
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
});

test('at midnight an open week moves on, and a new drink is today’s', async ({ app, page, server }) => {
  const person = server.addPerson();
  const evening = dayjs('2026-03-07T23:58'); // a Saturday
  const content = { title: '啤酒', alcohol_concentration: 0.05, value: '330', unit: 'ml' };
  server.clock.set(evening);
  server.records.add(person.uid, { category: 'drinking', record_time: evening.unix() - 3600, content });
  await page.clock.install();
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'drinking', title: '饮酒记录' });
  await expect(page.getByText('我今天已经摄入酒精')).toBeVisible();

  await app.letPass(5 * 60_000);
  const sunday = page.getByRole('button', { name: '3月8日星期日' });
  await expect(sunday).toHaveAttribute('aria-current', 'true');
  await expect(page.getByText('今', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '添加饮酒记录' }).click();
  await choose(page, '饮用类型', '啤酒');
  await choose(page, '酒精浓度');
  await choose(page, '饮用量', '330ml');
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('我今天已经摄入酒精')).toBeVisible();
  await expect(sunday).toHaveAccessibleName(/有记录/);
  await page.getByRole('button', { name: '上一周' }).click();
  await page.getByRole('button', { name: '3月7日' }).click();
  await expect(page.getByText('当天摄入酒精')).toBeVisible();
});

test('a weight typed into a form that lay open overnight is of this morning', async ({ app, page, server }) => {
  const evening = dayjs('2026-03-06T22:00');
  server.clock.set(evening);
  await page.clock.install({ time: evening.toDate() });
  await app.openSignedIn(server.addPerson());
  await app.openLink('AddRecord', { id: 'weight' });
  await expect(page.getByRole('button', { name: /时间 3月6日 22:0/ })).toBeVisible();
  await app.letPass(9 * 3600 * 1000);
  await page.getByLabel('体重(kg)').fill('65.3');
  await expect(page.getByRole('button', { name: /时间 3月7日 07:0/ })).toBeVisible();
});

test('on a phone that is 26 hours ahead every form offers today, and what is saved stands under it', async ({
  app,
  page,
  server,
}) => {
  const today = dayjs('2026-03-07T12:00');
  server.clock.set(today);
  await page.clock.install({ time: today.add(26, 'hour').toDate() });
  await app.openSignedIn(server.addPerson());
  for (const id of ['drinking', 'medical', 'blood_pressure', 'weight'] as const) {
    await app.openLink('AddRecord', { id });
    await expect(page.getByRole('button', { name: /时间 3月7日 12:0/ })).toBeVisible();
    await app.pressBack();
  }
  for (const route of ['BloodPressureInput', 'BloodGlucoseInput', 'BodyMeasurementsCreate'] as const) {
    await app.openLink(route);
    await expect(page.getByRole('button', { name: '2026年03月07日' })).toBeVisible();
    await app.pressBack();
  }

  await app.openLink('RecordsHome', { id: 'weight' });
  await page.getByRole('button', { name: '添加' }).click();
  await app.pressNew('手动输入');
  await page.getByLabel('体重(kg)').fill('65.3');
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('button', { name: /手动.*12:0.*65\.3/ })).toBeVisible();
  await expect(page.getByRole('button', { name: '3月7日星期六，有记录' })).toHaveAttribute('aria-current', 'true');
});
