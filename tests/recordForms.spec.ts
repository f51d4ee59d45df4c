import type { Page } from '@playwright/test';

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

  server.next('PUT', RECORDS, { cut: true });
  const confirm = page.getByRole('button', { name: '确认' });
  await confirm.click();
  await expect(page.getByText('操作失败')).toBeVisible();
  expect(server.requestsTo('PUT', RECORDS)).toHaveLength(1);
  await expect(page.getByRole('button', { name: '酒精浓度 5%' })).toBeVisible();

  await confirm.dblclick();
  await expect(confirm).toBeHidden();
  expect(server.requestsTo('PUT', RECORDS)).toHaveLength(2);
  expect(server.records.of(person.uid)).toMatchObject([{ category: 'drinking' }]);
  expect(server.records.of(person.uid)[0]!.content).toEqual({
    title: '啤酒',
    alcohol_concentration: 0.05,
    value: '330',
    unit: 'ml',
  });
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
  await page.getByRole('button', { name: '关闭' }).click();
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
  await app.openLink('AddRecord', { id: 'weight', title: '体重记录' });
  const field = page.getByLabel('体重(kg)');
  await field.pressSequentially('06');
  await expect(field).toHaveValue('0');
  await field.clear();
  await field.pressSequentially('65.37');
  await expect(field).toHaveValue('65.3');

  server.next('POST', DOCUMENTS, { status: 503 });
  await page.getByRole('button', { name: '确认' }).click();
  await expect(field).toBeHidden();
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
  await name.fill('维生素 C');
  await expect(name).toHaveValue('');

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
  await expect(amount).toHaveValue('');
  await amount.pressSequentially('3.');
  await page.getByRole('radio', { name: '片' }).click();
  await page.getByRole('button', { name: '确认' }).last().click();
  await expect(amount).toBeHidden();

  const confirm = page.getByRole('button', { name: '确认' });
  await name.fill('123');
  await confirm.click();
  await expect(page.getByText('名称不能为全数字')).toBeVisible();
  await expect(name).toHaveValue('');
  await name.fill('阿司匹林');
  await confirm.click();
  await expect(confirm).toBeHidden();
  expect(server.records.of(person.uid).map(({ content }) => content)).toEqual([{ title: '阿司匹林', value: 3, unit: '片' }]);
});

test('a link can open the form of a new record only', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('AddRecord', { id: 'weight', isEdit: true, details: { id: 'x' }, title: '体重记录' });
  await expect(page.getByLabel('体重(kg)')).toHaveValue('');
  await expect(page.getByRole('button', { name: '删除' })).toBeHidden();

  await app.openLink('AddRecord', { id: 'constructor', title: { text: 'x' } });
  await expect(page.getByLabel('体重(kg)')).toBeHidden();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(app.tab('首页')).toBeVisible();
});
