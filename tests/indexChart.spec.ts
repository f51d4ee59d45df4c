import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

const daysAgo = (days: number, hour: number, minute = 0) => {
  const at = new Date();
  at.setDate(at.getDate() - days);
  return Math.floor(at.setHours(hour, minute, 0, 0) / 1000);
};

const dayOf = (seconds: number) => {
  const at = new Date(seconds * 1000);
  return `${at.getMonth() + 1}月${String(at.getDate()).padStart(2, '0')}日`;
};

/** Opens the chart of a value, as people do: from the report, over its data. */
async function openIndex(app: App, person: Account, reportId: string, value: RegExp) {
  await app.openSignedIn(person);
  await app.openLink('UrinalysisReport', { title: '晨检', reportId });
  await app.page.getByRole('button', { name: '数据', exact: true }).click();
  await app.page.frameLocator('iframe[src*=result_data]').getByRole('button', { name: value }).click();
}

test('a value of an old report opens as a chart, with that value selected and its report at hand', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  const old = daysAgo(90, 7);
  const report = server.reports.finishTest(person.uid, { time: old, values: { PH: '6.6' } });
  for (let day = 60; day >= 0; day--) server.reports.finishTest(person.uid, { time: daysAgo(day, 0), values: { PH: '5.5' } });
  await openIndex(app, person, report._id, /酸碱度/);

  await expect(page.getByRole('heading', { name: '酸碱度' })).toBeVisible();
  const row = page.getByRole('radio', { name: `${dayOf(old)} 07:00` });
  await expect(row).toBeChecked();
  await expect(row).toContainText('6.6');
  await page.getByRole('button', { name: '前往报告' }).click();
  await expect(page.getByRole('heading', { name: '报告', exact: true })).toBeVisible();
  await expect(page.locator(`iframe[src*="${report._id}"]`).last()).toBeVisible();
});

test('a chart finds the values of an index behind many tests that have none', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.reports.finishTest(person.uid, { time: daysAgo(80, 7), values: { PH: '7.7' } });
  for (let day = 1; day < 75; day++) {
    const entries = [{ term_ref: 'lab_tests:PH', value: '未测出' }];
    const start_time = daysAgo(day, 7);
    server.healthData.addDocument(person.uid, { _id: `day ${day}`, category: 'urinalysis', start_time, entries });
  }
  const newest = server.reports.finishTest(person.uid, { time: daysAgo(0, 0), values: { PH: '6.6' } });
  await openIndex(app, person, newest._id, /酸碱度/);
  const chart = page.getByRole('slider', { name: '图表' }).last();
  await expect(chart).toHaveAttribute('aria-valuetext', / 6\.6$/);
  await expect(async () => {
    await chart.press('ArrowLeft');
    await expect(chart).toHaveAttribute('aria-valuetext', / 7\.7$/, { timeout: 500 });
  }).toPass();
});

test('two tests of one morning show as a span, and a note lands on the one that is chosen', async ({ app, page, server }) => {
  const person = server.addPerson();
  const finish = (hour: number, PH: string) => server.reports.finishTest(person.uid, { time: daysAgo(3, hour), values: { PH } });
  const first = finish(6, '5.2');
  const second = finish(9, '8.4');
  await openIndex(app, person, first._id, /酸碱度/);
  await expect(page.getByRole('radio', { name: '06:00' })).toBeChecked();

  const chart = page.getByRole('slider', { name: '图表' }).last();
  await chart.press('ArrowRight');
  const flag = page.getByLabel('所选数值');
  await expect(flag).toHaveText(/^5\.2-8\.4/);
  await expect(page.getByRole('radio', { checked: true, name: /:00/ })).toHaveCount(0);

  await page.getByRole('radio', { name: '09:00' }).click();
  await expect(flag).toHaveText(/^8\.4/);
  await page.getByRole('button', { name: '修改生活记录' }).click();
  await page.getByLabel('备注').fill('早餐后');
  await page.getByRole('button', { name: '保存记录' }).click();
  await expect(page.getByText('备注: 早餐后')).toBeVisible();
  const noted = [...server.healthData.documentsOf(person.uid).values()].filter(({ tags }) =>
    JSON.stringify(tags)?.includes('早餐后'),
  );
  expect(second).toMatchObject({ result_data_ids: noted.map(({ _id }) => _id) });

  await page.getByRole('radio', { name: '06:00' }).click();
  await expect(page.getByText('备注: 早餐后')).toBeHidden();
});

test('another scale leads to the summary of what the chart shows', async ({ app, page, server }) => {
  const person = server.addPerson();
  const reports = ['-', '+', '++'].map((BLD_SQ, day) =>
    server.reports.finishTest(person.uid, { time: daysAgo(day + 1, 7), values: { BLD_SQ } }),
  );
  await openIndex(app, person, reports[2]!._id, /潜血/);
  await expect(page.getByLabel('所选数值')).toHaveText(/^\+\+ 阳性/);
  await page.getByRole('radio', { name: '周' }).last().click();
  await expect(page.getByText('摘要')).toBeVisible();
  await expect(page.getByText('2次')).toBeVisible();
});

test('a day without a test says nothing of the index', async ({ app, page, server }) => {
  const person = server.addPerson();
  const [first] = [5, 1].map((days) =>
    server.reports.finishTest(person.uid, { time: daysAgo(days, 7), values: { BLD_SQ: '++' } }),
  );
  await openIndex(app, person, first!._id, /潜血/);
  await page.getByRole('radio', { name: '日', exact: true }).click();
  const summary = page.getByText('摘要').locator('..');
  await expect(summary).toContainText('阳性');
  const { x, y, width, height } = (await page.getByRole('slider', { name: '图表' }).last().boundingBox())!;
  await page.mouse.move(x + width - 10, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + 10, y + height / 2, { steps: 10 });
  await page.mouse.up();
  await expect(summary).toHaveText(new RegExp(`^摘要暂无数据\\d{4}年${dayOf(daysAgo(4, 0))}`));
});

test('links bring no values, and no faults', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('ExternalChart', { term: { name: '热量', unit: '千卡' }, collector: { records: 5 } });
  await expect(page.getByRole('heading', { name: '热量' })).toBeVisible();
  await expect(page.getByText('平均')).toBeVisible();
  await expect(page.getByText('千卡')).toBeVisible();
  await app.openLink('IndexChart', { termId: 'PH', term: { id: 'PH' }, recordId: { id: 1 }, collector: {} });
  await expect(page.getByText('摘要')).toBeVisible();
  await app.openLink('IndexChart', { termId: 'nosuch', collector: {} });
  await expect(page.getByText('当前无数据')).toBeVisible();
  await app.goBack();
  await expect(page.getByText('平均')).toBeVisible();
});
