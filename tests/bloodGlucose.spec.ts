import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

const DOCUMENTS = /\/result_data_documents$/;
const ALERT = 'rgb(255, 109, 107)';

async function openBloodGlucose(app: App, person: Account) {
  await app.openSignedIn(person);
  await app.openLink('HealthDataHome');
  await app.page.getByRole('button', { name: /^血糖/ }).click();
}

const reading = (term: string, value: string, daysAgo: number) => ({
  _id: `${term} ${daysAgo}`,
  category: 'blood_glucose',
  start_time: Math.floor(Date.now() / 1000) - 60 - daysAgo * 24 * 60 * 60,
  entries: [{ term_ref: `lab_tests:${term}`, value, unit: 'mmol/L' }],
});

test('a fasting value shows under its own tab only, and in the colour of alarm once it is corrected', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  await openBloodGlucose(app, person);
  await page.getByRole('button', { name: '添加' }).click();
  const finish = page.getByRole('button', { name: '完成记录' });
  await page.getByLabel('血糖值').fill('5.6');
  await expect(finish).toBeDisabled();
  await page.getByRole('button', { name: '空腹' }).click();
  await page.getByLabel('血糖值').fill('.');
  await expect(finish).toBeDisabled();
  await page.getByLabel('血糖值').fill('5.6');
  server.next('POST', DOCUMENTS, { status: 400 });
  await finish.click();
  await expect(page.getByText('保存失败')).toBeVisible();
  await finish.click();

  const chart = page.getByRole('slider', { name: '图表' });
  await expect(chart).toHaveAttribute('aria-valuetext', / 5\.6$/);
  const created = server.requestsTo('POST', DOCUMENTS).at(-1)!.body as Record<string, unknown>;
  const entry = { term_ref: 'lab_tests:Home_BG_BB', value: '5.6', unit: 'mmol/L' };
  expect(created).toMatchObject({ title: '血糖', category: 'blood_glucose', entries: [entry], start_time: created.end_time });
  await page.getByRole('tab', { name: '餐前血糖' }).click();
  await expect(chart).toHaveAttribute('aria-valuetext', '未选择');
  await chart.click();
  await expect(chart).toHaveAttribute('aria-valuetext', '未选择');

  await page.getByRole('button', { name: '5.6 mmol/L，修改' }).click();
  await page.getByLabel('血糖值').fill('6.2');
  await finish.click();
  const value = page.getByRole('button', { name: '6.2 mmol/L，修改' });
  await expect(value.getByText('6.2')).toHaveCSS('color', ALERT);
  const [stored] = [...server.healthData.documentsOf(person.uid).values()];
  expect(stored).toEqual({ ...created, entries: [{ ...entry, value: '6.2' }], updated_time: expect.any(Number) });
  await app.pressBack();
  await expect(page.getByRole('button', { name: /^血糖.*6\.2/ })).toHaveCSS('background-color', ALERT);
});

test('the newest value opens its own tab, and says of which kind it is on the others', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.healthData.addDocument(person.uid, reading('Home_BG_BB', '4.8', 1));
  server.healthData.addDocument(person.uid, reading('Home_BG_AL', '7.7', 0));
  await openBloodGlucose(app, person);
  await expect(page.getByRole('tab', { name: '餐后血糖' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('button', { name: '7.7 mmol/L，修改' })).toBeVisible();
  await page.getByRole('tab', { name: '空腹' }).click();
  await expect(page.getByText('血糖（午餐后）')).toBeVisible();
});

test('a new value opens the tab that it belongs to, even one above the chart', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.healthData.addDocument(person.uid, reading('Home_BG_BB', '5.1', 0));
  await openBloodGlucose(app, person);
  await page.getByRole('button', { name: '添加' }).click();
  await page.getByRole('button', { name: '晚餐后' }).click();
  await page.getByLabel('血糖值').fill('18');
  server.next('POST', DOCUMENTS, { fields: { entries: {} } });
  await page.getByRole('button', { name: '完成记录' }).click();
  await expect(page.getByRole('tab', { name: '餐后血糖' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('slider', { name: '图表' }).click();
  await expect(page.getByRole('slider', { name: '图表' })).toHaveAttribute('aria-valuetext', / 18$/);
});

test('the history finds a rare kind behind all others, and goes on until the screen is full', async ({ app, page, server }) => {
  const person = server.addPerson();
  for (let day = 0; day < 200; day++) server.healthData.addDocument(person.uid, reading('Home_BG_BB', '5.1', day));
  for (const [day, value] of [
    [30, '6.7'],
    [201, '6.8'],
    [230, '6.9'],
  ] as const) {
    server.healthData.addDocument(person.uid, reading('Home_BG_Random', value, day));
  }
  await openBloodGlucose(app, person);
  await page.getByRole('button', { name: '历史' }).click();
  await expect(page.getByText('5.1').last()).toBeVisible();
  // The second page of many.
  server.next('GET', DOCUMENTS, { status: 400, only: { query: { category: 'blood_glucose', limit: '21' } } });
  await page.getByRole('tab', { name: '随机' }).last().click();
  await page.getByRole('button', { name: '重新加载' }).click();
  for (const value of ['6.7', '6.8', '6.9']) await expect(page.getByText(value)).toBeVisible();
  await expect(page.getByText('5.1', { exact: true }).filter({ visible: true })).toHaveCount(0);
});
