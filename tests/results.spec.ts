/*
 * Checks how results of urine tests are shown: the card on the health data page, the newest
 * result, the history, the chart of one value, the article about it and the written report. Most
 * tests make a new person, add results with addResult or whole reports with finishTest, and then
 * sign in, so the number and values of the results are known. The two patterns for addresses serve
 * to queue faults, to wait for answers and to count requests. Time matters in several places,
 * because results are ordered and named by their day.
 */
import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

/**
 * The list of results. The end anchor keeps it from matching the address of a single one, which
 * ONE covers.
 */
const DOCUMENTS = /\/result_data_documents$/;
const ONE = /\/result_data_documents\/[^/]+$/;

/**
 * Two of the four stand out: PH 9.2 lies above the range of 5 to 8, and GLU_SQ is positive. The
 * other set differs in just these two.
 */
const conspicuous = { MA: '10', PRO_SQ: '-', PH: '9.2', GLU_SQ: '++' };
const healthy = { MA: '10', PRO_SQ: '-', PH: '6.2', GLU_SQ: '-' };

/** At half past seven on a morning, today unless told otherwise. */
function addResult(
  server: Simulator,
  { uid }: Account,
  values: Record<string, string>,
  { daysAgo = 0, tags = [] as object[] } = {},
) {
  const at = new Date();
  // setDate rolls over into earlier months: on the 3rd, six days ago gives day -3, which lands in
  // the month before. The hour is set afterwards, so each result is at 07:30 local time.
  at.setDate(at.getDate() - daysAgo);
  at.setHours(7, 30, 0, 0);
  // The ids become references such as "lab_tests:PH".
  const entries = Object.entries(values).map(([id, value]) => ({ term_ref: `lab_tests:${id}`, value }));
  return server.healthData.addDocument(uid, { category: 'urinalysis', start_time: at.getTime() / 1000, entries, tags });
}

async function openResults(app: App, person: Account) {
  await app.openSignedIn(person);
  await app.openLink('HealthDataHome');
  await app.page.getByRole('button', { name: /^尿液检测/ }).click();
}

async function pull(page: Page) {
  // The wait starts before the gesture, since a quick answer could otherwise be missed. It is
  // awaited at the end, so that pulls in a row are separate ones, each with its answer. The
  // pattern is tested on the path alone, without the query.
  const answer = page.waitForResponse((response) => DOCUMENTS.test(new URL(response.url()).pathname));
  await page.mouse.move(180, 130);
  await page.mouse.down();
  // Drags 200 pixels down, in steps so that the page can follow the finger.
  await page.mouse.move(180, 330, { steps: 5 });
  await page.mouse.up();
  await answer;
}

const rows = (page: Page) => page.getByRole('button', { name: /正常范围/ });

test('the card says what stands out, and leads to the newest result in full', async ({ app, page, server }) => {
  const person = server.addPerson();
  addResult(server, person, conspicuous);
  await app.openSignedIn(person);
  await app.openLink('HealthDataHome');
  const card = page.getByRole('button', { name: /^尿液检测/ });
  // The text runs together without gaps: "07:30" is followed by "2项", hence "07:302项". The values
  // within their range are not named.
  await expect(card).toHaveText('尿液检测今天 07:302项指标出现异常酸碱度9.2葡萄糖++');
  await expect(card).toHaveCSS('background-color', 'rgb(255, 109, 107)');

  await card.click();
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
  // What is abnormal comes first, whatever the order in which the values were stored.
  await expect(rows(page)).toHaveText([/葡萄糖.*\+\+阳性/, /酸碱度正常范围: 5 ~ 8.*9\.2/, /微量白蛋白/, /蛋白质/]);
  // The word for abnormal is part of the accessible name, so the mark does not depend on colour.
  await expect(rows(page).first()).toHaveAccessibleName(/^异常，葡萄糖/);
});

test('a result without its values is not called normal', async ({ app, page, server }) => {
  const person = server.addPerson();
  // The cast gets the null values past the type, which allows strings only.
  addResult(server, person, { PH: null, GLU_SQ: null } as never);
  await app.openSignedIn(person);
  await app.openLink('HealthDataHome');
  const card = page.getByRole('button', { name: /^尿液检测/ });
  // A missing value must not count as abnormal, and below it must not count as normal either.
  await expect(card).not.toContainText('2项');
  await card.click();
  await expect(page.getByText('暂无数据')).toBeVisible();
  await expect(page.getByText('本次检测正常')).toBeHidden();
});

test('a result that arrives takes the place of the one before', async ({ app, page, server }) => {
  const person = server.addPerson();
  addResult(server, person, healthy, { daysAgo: 1 });
  // The clock has to be in place before the app starts, so that the app's timers run on it.
  await page.clock.install();
  await openResults(app, person);
  await expect(page.getByText('本次检测正常')).toBeVisible();
  addResult(server, person, conspicuous);
  // Jumps 31 seconds ahead and lets due timers fire. The new result must then appear without a
  // pull.
  await page.clock.fastForward(31_000);
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
});

test('after three pulls that bring nothing the reasons are offered, until they were read', async ({ app, page, server }) => {
  const person = server.addPerson();
  addResult(server, person, healthy, { daysAgo: 1 });
  await openResults(app, person);
  await expect(page.getByText('本次检测正常')).toBeVisible();
  const hint = page.getByText('没有收到结果？');
  await pull(page);
  await pull(page);
  // The third pull brings something, so the two empty ones before it no longer count. It takes
  // three more in a row until the hint shows.
  addResult(server, person, conspicuous);
  await pull(page);
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
  await expect(hint).toBeHidden();
  for (let time = 0; time < 3; time++) await pull(page);
  await expect(hint).toBeVisible();
  await page.getByRole('button', { name: '查看原因' }).click();
  await expect(hint).toBeHidden();
  await app.pressBack();
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
  // Having opened the reasons is enough: the hint stays away after the return too.
  await expect(hint).toBeHidden();
});

test('all results are there once, older ones follow, also after a page that failed', async ({ app, page, server }) => {
  const person = server.addPerson();
  // Thirty results, one a week, reach back 203 days, so the history crosses many months.
  for (let week = 0; week < 30; week++) addResult(server, person, healthy, { daysAgo: week * 7 });
  await openResults(app, person);
  await page.getByRole('tab', { name: '历史检测' }).click();
  const cards = page.getByRole('button', { name: /^尿液检测.*项指标/ });
  await expect(cards.first()).toBeVisible();
  // Set once the first cards are visible, so that it hits the request for older ones.
  server.next('GET', DOCUMENTS, { status: 400 });
  // The wheel acts on what lies under the mouse, so the mouse has to be over the list.
  await page.mouse.move(180, 500);
  // Scrolls and looks briefly, again and again, until the end of the list is reported. Scrolling
  // on must therefore get past the page that failed, without a button.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('没有更多数据了')).toBeVisible({ timeout: 100 });
  }).toPass();
  await expect(page.getByText(/^(\d{4}年)?\d+月$/).last()).toBeVisible();
  await cards.last().click();
  await expect(page.getByText('本次检测正常').last()).toBeVisible();
});

test('somebody without results reads that there are none', async ({ app, page, server }) => {
  await openResults(app, server.addPerson());
  await expect(page.getByText('暂无数据')).toBeVisible();
  await page.getByRole('tab', { name: '历史检测' }).click();
  // Both tabs stay in the document, and each has its own text.
  await expect(page.getByText('暂无数据')).toHaveCount(2);
  await expect(page.getByText('数据加载失败')).toHaveCount(0);
  // The pulls count as well where there has been no result at all.
  for (let time = 0; time < 3; time++) await pull(page);
  await expect(page.getByText('没有收到结果？')).toBeVisible();
});

test('what a link brings costs no more than it is worth', async ({ app, page, server }) => {
  const person = server.addPerson();
  // This result has no values, and its id contains a slash, which matters for the last link of
  // this test.
  server.healthData.addDocument(person.uid, { _id: 'a/b', category: 'urinalysis', start_time: Date.now() / 1000 });
  await app.openSignedIn(person);
  await app.openLink('HealthDataHome');
  await expect(page.getByRole('button', { name: /^尿液检测/ })).toHaveText(/当前无数据$/);

  const asked = server.requestsTo('GET', ONE).length;
  await app.openLink('ToiletUrinalysisRecord', { record: { id: 'x', labTestFacts: 1 }, collector: {} });
  await expect(page.getByText('暂无数据')).toBeVisible();
  // The record in the link has no usable content, and no request may be spent on it.
  expect(server.requestsTo('GET', ONE)).toHaveLength(asked);
  await app.goBack();

  for (const route of ['ToiletUrinalysisIndexDetail', 'ToiletUrinalysisIndexHistory'] as const) {
    await app.openLink(route, { term: { id: 'PH' }, recordId: 'r1' } as object);
    await expect(page.getByText('暂无数据')).toBeVisible();
    await app.goBack();
  }

  // The id must go into the path as one encoded segment. As a/b it would not match ONE, the fault
  // would not be met and no button for trying again would appear.
  server.next('GET', ONE, { status: 400 });
  await app.openLink('ToiletUrinalysisRecord', { docId: 'a/b' });
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('暂无数据')).toBeVisible();
});

test('a value is followed over weeks, with what was special on each day', async ({ app, page, server }) => {
  const person = server.addPerson();
  addResult(server, person, { PH: '4.5' }, { daysAgo: 6, tags: [{ type: 'custom', value: '吃了很多肉' }] });
  const { _id } = addResult(server, person, conspicuous);
  await openResults(app, person);
  await page.getByRole('button', { name: /酸碱度/ }).click();

  const chart = page.getByRole('slider', { name: '图表' });
  await expect(chart).toHaveAttribute('aria-valuetext', /07:30 9\.2$/);
  // The axis takes whole numbers around both values: 4.5 needs the 4 and 9.2 needs the 10.
  await expect(chart.getByText(/^(4|5|6|7|8|9|10)$/)).toHaveText(['4', '5', '6', '7', '8', '9', '10']);
  await expect(page.getByText('正常范围：5 ~ 8')).toBeVisible();
  // The chart starts at the newest result, so one step to the left is the one of six days ago.
  await chart.press('ArrowLeft');
  await expect(page.getByText('4.5', { exact: true })).toBeVisible();
  await expect(page.getByText('备注: 吃了很多肉')).toBeVisible();
  await chart.press('ArrowRight');
  await expect(page.getByText(/^今天 07:30$/).last()).toBeVisible();

  await page.getByRole('button', { name: '修改生活记录' }).last().click();
  await page.getByRole('tab', { name: '运动' }).click();
  await page.getByRole('checkbox', { name: '跑步' }).click();
  await page.getByLabel('备注').fill('空腹');
  // The first attempt to save is refused. The sheet stays open with what was entered, and the note
  // must not show up as if it were stored.
  server.next('PATCH', ONE, { status: 400 });
  const save = page.getByRole('button', { name: '保存记录' });
  await save.click();
  await expect(page.getByText('保存失败')).toBeVisible();
  await expect(page.getByText('备注: 空腹')).toHaveCount(0);
  const before = server.requestsTo('GET', ONE).length;
  await save.click();
  await expect(save).toBeHidden();
  // The second attempt reads the result exactly once.
  expect(server.requestsTo('GET', ONE)).toHaveLength(before + 1);
  // The refused PATCH was recorded too, hence the last one. A tag from the list carries a
  // reference, while the typed note has just its text.
  expect(server.requestsTo('PATCH', ONE).at(-1)!.body).toEqual({
    tags: [
      { term_ref: 'health_tags:run', type: 'system', value: '跑步' },
      { type: 'custom', value: '空腹' },
    ],
    updated_time: expect.any(Number),
  });
  await expect(page.getByText('备注: 空腹').last()).toBeVisible();

  await page.getByRole('button', { name: '历史' }).click();
  // Two, because now both results have a note.
  await expect(page.getByRole('button', { name: '备注' })).toHaveCount(2);
  await app.pressBack();
  await app.pressBack();
  await expect(page.getByText('备注: 空腹')).toHaveCount(1);
  // Signing in again and opening the result by its id shows that the note was stored and not just
  // displayed.
  await app.openSignedIn(person);
  await app.openLink('ToiletUrinalysisRecord', { docId: _id });
  await expect(page.getByText('备注: 空腹')).toBeVisible();
});

test('the report of long ago leads to its value among all others', async ({ app, page, server }) => {
  const person = server.addPerson();
  // Sixty reports, on days 0, 2, up to 118, each a minute further back.
  for (let day = 0; day < 120; day += 2) server.reports.finishTest(person.uid, { time: Date.now() / 1000 - day * 86_400 - 60 });
  // Day 95 falls between two of the others, so 48 reports are newer. The chart must reach that far
  // back and stand on this one; its 8.7 tells it apart.
  const old = server.reports.finishTest(person.uid, { time: Date.now() / 1000 - 95 * 86_400, values: { PH: '8.7' } });
  await app.openSignedIn(person);
  await app.openLink('UrinalysisReport', { title: '晨检', reportId: old._id });
  await page.frameLocator('iframe').getByRole('button', { name: '酸碱度' }).click();
  await expect(page.getByRole('slider', { name: '图表' })).toHaveAttribute('aria-valuetext', / 8\.7$/);
  await expect(page.getByText('8.7', { exact: true })).toBeVisible();
});

test('an article is read aloud until it ends, or the person leaves', async ({ app, page }) => {
  const article = { term: { name: '酸碱度' }, article: '\nA\nB\n\nC\n', background: 'background1' };
  await app.openSignedIn();
  // Without canSpeak there is no button for reading aloud.
  await app.openLink('IndexDescription', { ...article, canSpeak: false });
  await expect(page.getByText('指标解释')).toBeVisible();
  const speech = page.getByRole('button', { name: '朗读' });
  await expect(speech).toHaveCount(0);

  await page.evaluate(() => window.virtualPhone.change({ virtualVoice: 'zh-CN' }));
  await app.openLink('IndexDescription', { ...article, canSpeak: true });
  await speech.click();
  await expect(speech).toHaveAttribute('aria-pressed', 'true');
  // The header of a page that was opened once more still waits for it to be scrolled.
  await expect(page.getByRole('heading', { name: '酸碱度' }).first()).toHaveCSS('opacity', '0');
  // The line breaks at both ends are dropped, and each one left becomes a full stop: A, B, an
  // empty line and C give "A。B。。C".
  expect(await page.evaluate(() => window.virtualPhone.voice.said)).toEqual(['A。B。。C']);
  await expect(speech).toHaveAttribute('aria-pressed', 'false');

  // At a minute per character the speech cannot end by itself, so it must be the background that
  // stops it.
  await page.evaluate(() => (window.virtualPhone.voice.millisPerCharacter = 60_000));
  await speech.click();
  await expect(speech).toHaveAttribute('aria-pressed', 'true');
  await page.evaluate(() => window.virtualPhone.setAppState('background'));
  await expect(speech).toHaveAttribute('aria-pressed', 'false');
  await page.evaluate(() => window.virtualPhone.setAppState('active'));
  // Coming back does not resume the reading.
  await expect(speech).toHaveAttribute('aria-pressed', 'false');
});

test('a link opens the written report in the closed app, and each of its values leads on', async ({ app, page, server }) => {
  const person = server.addPerson({ name: '周然' });
  const { result_data_ids } = server.reports.finishTest(person.uid, { values: { GLU_SQ: '++', SG: '1.034' } });
  // The first id is that of the urine result, which the link takes to find its report.
  const [urineId] = result_data_ids;
  await app.openSignedIn(person);
  // The sign-in comes first, and the greeting by name then shows that it holds on this page too.
  await page.goto(`${server.url}/closed.html`);
  await app.openLink('TestReport', { urineId });
  await expect(page.getByText('HI,  周然')).toBeVisible();
  await expect(page.getByText('本次检测发现')).toBeVisible();

  await page.getByRole('button', { name: '水分' }).click();
  await expect(page.getByText('尿液的浓淡反映您喝水够不够')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('尿液的浓淡反映您喝水够不够')).toBeHidden();
  await page.getByRole('button', { name: /^异常，葡萄糖/ }).click();
  await expect(page.getByRole('slider', { name: '图表' })).toHaveAttribute('aria-valuetext', / \+\+$/);
});

test('the score has the colour of its rounded figure, and half a report shows what it has', async ({ app, page, server }) => {
  const person = server.addPerson();
  // The plain string among the entries is no section and has to be passed over. A count of 0
  // abnormal items is what allows the congratulation.
  const note = {
    type: 'BasicUrinalysisReport',
    entries: ['none', { type: 'baisic_urinalysis_report_summary', abnormal_items: [{ value: 0 }] }],
  };
  // 69.5 is shown as 70 and is amber, 69.4 is shown as 69 and is red. The colour must follow the
  // rounded number, or a 70 could appear in red.
  server.notebooks.add(person.uid, { ...note, _id: 'amber', score: 69.5 } as never);
  server.notebooks.add(person.uid, { ...note, _id: 'red', score: 69.4 } as never);
  // Here the abnormal item has no count, so the page may neither congratulate nor report a
  // finding.
  const uncounted = [
    { type: 'baisic_urinalysis_report_summary', abnormal_items: [{}] },
    { section: 'disease_risks_summary', type: 'disease_risks_summary', name: '疾病风险' },
  ];
  // Without a score the page shows "--", and a time that cannot be read must not end up as
  // "Invalid Date".
  server.notebooks.add(person.uid, { ...note, _id: 'bare', updated_time: '?', entries: uncounted } as never);
  await app.openSignedIn(person);
  server.next('GET', /\/user_notebooks\/amber$/, { status: 400 });
  // The further parameters have shapes that make no sense and must not disturb the page.
  await app.openLink('TestReport', { urineId: 'amber', report: { id: 'x' }, collector: 1 } as object);
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('70', { exact: true })).toHaveCSS('color', 'rgb(250, 196, 87)');
  await expect(page.getByText('恭喜你，本次检测未发现异常')).toBeVisible();
  await app.openLink('TestReport', { urineId: 'red' });
  await expect(page.getByText('69', { exact: true })).toHaveCSS('color', 'rgb(255, 109, 107)');
  await app.openLink('TestReport', { urineId: 'bare' });
  await expect(page.getByText('--', { exact: true })).toBeVisible();
  await expect(page.getByRole('heading', { name: '疾病风险' })).toBeVisible();
  await expect(page.getByText(/Invalid Date|未发现/)).toHaveCount(0);
});
