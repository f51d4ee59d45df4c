import dayjs from 'dayjs';

import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

const RECORDS = /\/records$/;
const DOCUMENTS = /\/result_data_documents$/;
const BEER = { title: '啤酒', alcohol_concentration: 0.05, value: '330', unit: 'ml' };

const dayBefore = (days: number) => dayjs().startOf('day').subtract(days, 'day');
const buttonOf = (app: App, day: dayjs.Dayjs) => app.page.getByRole('button', { name: day.format('M月D日星期') });

/** Chooses a day of the past, week by week as a person does. */
async function goTo(app: App, day: dayjs.Dayjs) {
  for (let week = dayjs(); !week.isSame(day, 'week'); week = week.subtract(1, 'week')) {
    await app.page.getByRole('button', { name: '上一周' }).click();
    await expect(buttonOf(app, week.subtract(1, 'week'))).toHaveAttribute('aria-current', 'true');
  }
  await buttonOf(app, day).click();
}

function measure(
  server: Simulator,
  { uid }: Account,
  category: string,
  at: dayjs.Dayjs,
  values: Record<string, string>,
  more = {},
) {
  const entries = Object.entries(values).map(([id, value]) => ({ term_ref: `lab_tests:${id}`, value }));
  server.healthData.addDocument(uid, { category, start_time: at.unix(), entries, result_provider: `user:${uid}`, ...more });
}

test('the drinks of a day stand under it, with their alcohol', async ({ app, page, server }) => {
  const person = server.addPerson();
  const evening = dayBefore(3).hour(20);
  server.records.add(person.uid, { category: 'drinking', record_time: evening.unix(), content: BEER });
  await app.openSignedIn(person);
  await page.getByRole('button', { name: '数据记录' }).click();
  await page.getByRole('button', { name: '跟踪饮酒记录' }).click();
  await expect(page.getByText('我们可以帮您记录饮酒的情况。')).toBeVisible();
  await goTo(app, evening);
  await expect(buttonOf(app, evening)).toHaveAccessibleName(/有记录/);
  await expect(page.getByText('当天摄入酒精')).toBeVisible();
  await expect(page.getByText('13.20', { exact: true })).toBeVisible();
  await expect(page.getByText('不要以助眠为借口，继续贪杯哦~')).toBeVisible();
  await expect(page.getByRole('button', { name: /啤酒.*5%.*330ml/ })).toContainText('20:00');
});

test('a corrected blood pressure shows in the week behind the form, which is not read again, and a deleted one goes', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  measure(server, person, 'blood_pressure', dayjs().startOf('day'), { HeartRate: '70', BP_Dias: '80', BP_Sys: '120' });
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'blood_pressure', title: '血压记录' });
  // The last thing that the week asks for is what has come since.
  await expect.poll(() => server.requestsTo('GET', DOCUMENTS, { query: { reverse: 'false' } }).length).toBe(1);
  await page.getByRole('button', { name: /手动.*00:00.*120.*80.*70/ }).click();
  const asked = server.requestsTo('GET', DOCUMENTS).length;
  await page.getByLabel(/收缩压/).fill('130');
  await page.getByRole('button', { name: '确认' }).click();
  const corrected = page.getByRole('button', { name: /130.*80.*70/ });
  await expect(corrected).toBeVisible();
  expect(server.requestsTo('GET', DOCUMENTS)).toHaveLength(asked);

  await corrected.click();
  server.next('DELETE', /result_data_documents/, { lost: true });
  await app.pressNew('删除');
  await expect(page.getByText('暂无血压记录，快去测量一下吧！')).toBeVisible();
});

test('the last weighing is found however long ago it was, and a reading from a scale opens its report', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  const scale = { result_provider: 'third_party_device:tsec_fat_scale.A1', resistance: 0 };
  measure(server, person, 'fat_scale_data', dayBefore(40).hour(8), { PBF: '21', Weight: '65.3' }, scale);
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'weight', title: '体重记录' });
  await goTo(app, dayBefore(40));
  const card = page.getByRole('button', { name: /体脂秤.*08:00.*65.3/ });
  await expect(card).toContainText('查看更多数据');
  await expect(card).not.toContainText('21');
  await card.click();
  await expect(page.getByText('没有测出体脂率，请光脚站在称上')).toBeVisible();
});

test('two equal heart rates of a past day are still a range', async ({ app, page, server }) => {
  const person = server.addPerson();
  for (const hour of [9, 10]) measure(server, person, 'heart_rate', dayBefore(7).hour(hour), { HeartRate: '66' });
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'heart_rate' });
  await goTo(app, dayBefore(7));
  await expect(page.getByText('最新心率 10:00')).toBeVisible();
  await expect(page.getByText('范围', { exact: true }).locator('..')).toHaveText('范围66-66次/分');
  await expect(page.getByRole('button', { name: '添加' })).toBeHidden();
  const chart = page.getByRole('slider', { name: '图表' });
  await chart.press('ArrowLeft');
  await expect(page.getByLabel('所选数值')).toContainText('10时');
});

test('a night shows its phases in their proportions', async ({ app, page, server }) => {
  const person = server.addPerson();
  const at = (minute: number) => dayBefore(1).hour(23).add(minute, 'minute').unix();
  const phase = (depth: number, from: number, to: number) => ({
    ...{ section: 'sleep_phases', type: 'item' },
    ...{ depth, duration: to - from, start_time: at(from), end_time: at(to) },
  });
  const sum = { sleep_time: at(0), awake_time: at(120), deep_duration: 70, light_duration: 40 };
  server.notebooks.add(person.uid, {
    type: 'SleepReport',
    entries: [{ section: 'summary', type: 'summary', ...sum }, phase(2, 0, 40), phase(3, 50, 120)],
  });
  // A nap of the same day, after which the bracelet was read.
  const nap = { section: 'summary', type: 'summary', sleep_time: at(180), awake_time: at(200) };
  server.notebooks.add(person.uid, { type: 'SleepReport', entries: [nap] });
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'sleep' });
  for (const [name, text] of [
    ['睡眠时间', '23:00-01:00'],
    ['深睡时长', '1.2小时'],
    ['浅睡时长', '0.7小时'],
    ['清醒时长', '0.2小时'],
  ] as const) {
    await expect(page.getByText(name).locator('..')).toHaveText(name + text);
  }
  const widths = await page
    .getByLabel('睡眠阶段')
    .locator('> *')
    .evaluateAll((parts) => parts.map((part) => part.getBoundingClientRect().width));
  const sumOfWidths = widths.reduce((sum, width) => sum + width, 0);
  expect(widths.map((width) => Math.round((120 * width) / sumOfWidths))).toEqual([40, 10, 70]);
});

test('a weight is added to the day that is open', async ({ app, page }) => {
  await app.openSignedIn(app.server.addPerson());
  await app.openLink('RecordsHome', { id: 'weight', title: '体重记录' });
  await page.getByRole('button', { name: '上一周' }).click();
  await page.getByRole('button', { name: '添加' }).click();
  await app.pressNew('手动输入');
  await page.getByLabel('体重(kg)').fill('65.5');
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('65.5')).toBeVisible();
});

test('a new weight is measured at once on an empty day, and the header asks how', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await app.openLink('RecordsHome', { id: 'weight', title: '体重记录' });
  await page.getByRole('button', { name: '添加' }).click();
  await expect(page.getByText('选择您要记录的方式')).toBeVisible();
  await expect(page.getByText('体脂秤测量')).toBeVisible();
  await expect(page.getByText('手动输入')).toBeVisible();
  await page.getByText('取消').click();
  await expect(page.getByText('选择您要记录的方式')).toBeHidden();
  await app.pressNew('测体重');
  await expect(page.getByRole('button', { name: '测体重' })).toBeHidden();
});

test('what did not load is told, and an open screen shows another kind when it is asked to', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.records.add(person.uid, { category: 'drinking', record_time: dayjs().unix(), content: BEER });
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'constructor' });
  await expect(page.getByText('当前无数据')).toBeVisible();
  const fault = server.next('GET', RECORDS, { status: 400, times: Infinity });
  await app.openLink('RecordsHome', { id: 'drinking' });
  await expect(page.getByText('数据加载失败')).toBeVisible();
  fault.release();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByRole('button', { name: /啤酒/ })).toBeVisible();
  await app.openLink('RecordsHome', { id: 'medical' });
  await expect(page.getByText('暂无吃药记录，健康达人非你莫属')).toBeVisible();
  await expect(page.getByRole('button', { name: /啤酒/ })).toBeHidden();
});
