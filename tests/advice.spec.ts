/*
 * Checks the feed of health advice, the pages that its cards open, and the page of a single index.
 * Advice and questionnaires are written straight into the simulated server, before the app opens
 * or while it runs, and the pages are reached by links. What the app reports back is read from the
 * requests that match `FEEDBACKS`. The last test opens the same pages with missing or senseless
 * parameters.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';

const FEEDBACKS = /health_advice_feedbacks$/;

test('the feed orders what to do now, and follows the server also after a lost line', async ({ app, page, server }) => {
  // Server and page share one fixed noon, since the entries are dated by the hour of that day,
  // from 8 to 11.
  server.clock.set('2026-03-07T12:00');
  await page.clock.install({ time: server.clock.now() });
  const person = server.addPerson();
  const write = (title: string, entry: object, hour: number) =>
    server.healthAdvices.write(person.uid, 'wiki', { title, ...entry }, server.clock.dayjs().hour(hour).unix());
  server.channels.writeAdvice(person.uid, 'quorvel', { type: 'questionnaire', controls: [] });
  // Weight goes before time: 甲 leads although it is the oldest of the four. 丙 of 11 o'clock stands
  // before 乙 of 10, and the closed 丁 is left out.
  write('甲', { weight: 5 }, 9);
  write('乙', { content: {} }, 10);
  write('丙', {}, 11);
  write('丁', { closed: true }, 11);
  await app.openSignedIn(person);
  await app.openLink('InstantAction');
  // 丁 is in the pattern although it must not show: if it did, the list compared below would be one
  // too long.
  const cards = page.getByText(/^([甲乙丙丁戊]|补充健康信息|建议绑定.*马桶)$/);
  await expect(cards).toHaveText(['甲', '补充健康信息', /马桶/, '丙', '乙']);
  // The last card is 乙, whose `content` is empty, so there is nothing to open.
  await expect(page.getByRole('button', { name: '去看看' }).last()).toBeDisabled();

  server.cutLine();
  // Written while the line is down, so the app has to catch up on it afterwards. Weight 9 beats
  // the 5 of 甲, although 8 o'clock is earlier.
  write('戊', { weight: 9 }, 8);
  server.restoreLine();
  await expect(cards.first()).toHaveText('戊');
});

test('people say that they have drunk, and the card is gone when they come back', async ({ app, page, server }) => {
  const person = server.addPerson();
  const { _id: doc_id } = server.healthAdvices.write(person.uid, 'drink_water');
  await app.openSignedIn(person);
  await app.openLink('InstantAction');
  const drink = page.getByRole('button', { name: '去喝水' });
  await drink.click();
  await expect(page.getByRole('heading', { name: '饮水提醒' })).toBeVisible();
  await app.pressNew('关闭');
  await drink.click();
  // Looking at the card and closing it tells the server nothing; only the button below does, and
  // once in spite of the double tap.
  expect(server.requestsTo('POST', FEEDBACKS)).toEqual([]);

  await page.getByRole('button', { name: '全喝掉了' }).dblclick();
  await expect(page.getByRole('button', { name: '恭喜你变得更健康' })).toBeDisabled();
  await app.pressNew('关闭');
  await expect(page.getByText('建议绑定旻格智能马桶')).toBeVisible();
  await expect(drink).toBeHidden();
  expect(server.requestsTo('POST', FEEDBACKS).map(({ body }) => body)).toEqual([{ doc_id, feedback: {} }]);
});

test('an article opens, and the server hears of it at once', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.healthAdvices.write(person.uid, 'wiki');
  await app.openSignedIn(person);
  await app.openLink('InstantAction');
  await page.getByRole('button', { name: '去看看' }).click();
  await expect(page.frameLocator('iframe').getByText('每天需要多少钙')).toBeVisible();
  // The article is still open here: the report does not wait until it is closed.
  await expect.poll(() => server.requestsTo('POST', FEEDBACKS).length).toBe(1);
});

/**
 * The bar is the element right after its value. `exact` matters, as the line with the average
 * contains digits too.
 */
const bar = (page: Page, value: string) => page.getByText(value, { exact: true }).locator('xpath=following-sibling::*[1]');

test('an index shows how its values have changed, and asks for the answers that it waits for', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  // The average is (3 + 5 + 4) / 3 = 4, and each point gives 10 pixels of height, so 3 becomes
  // 30px.
  const history = [3, 5, 4].map((point) => ({ point }));
  await app.openLink('IndicatorDetail', { indicator: { content: { name: '维生素C', grade: -1, history } } });
  await expect(page.getByText('近3次平均值4')).toBeVisible();
  await expect(page.getByText('本次')).toHaveCount(1);
  for (const [value, height] of [
    ['3', '30px'],
    ['5', '50px'],
    ['4', '40px'],
  ] as const) {
    await expect(bar(page, value)).toHaveCSS('height', height);
  }

  await expect(page.getByText('指数待评估')).toBeVisible();
  await expect(page.getByRole('button', { name: '立即补充健康信息' })).toBeHidden();
  const controls = [{ id: 'c1', type: 'Select', name: '运动吗', options: [] }];
  // Written while the page is open: the button must appear without a reload.
  server.channels.writeAdvice(person.uid, 'quorvel', { type: 'questionnaire', controls });
  await page.getByRole('button', { name: '立即补充健康信息' }).click();
  await expect(page.getByText('运动吗')).toBeVisible();
});

test('links without what a page shows, or with nonsense, open a page that can be left', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('Action');
  await expect(page.getByRole('button', { name: '关闭' })).toBeVisible();
  await expect(page.getByText('全喝掉了')).toBeHidden();
  // The second round shows that a newly opened page starts afresh, with the button to press again.
  for (let advice = 1; advice <= 2; advice++) {
    await app.openLink('Action', { id: 'water' });
    await app.pressNew('全喝掉了');
    await expect(page.getByText('恭喜你变得更健康')).toBeVisible();
  }
  await app.pressNew('关闭');

  for (const route of ['IndicatorDetail', 'RiskDetail'] as const) {
    await app.openLink(route);
    await expect(page.getByText('暂无数据')).toBeVisible();
    await app.goBack();
  }
  // Only the two entries with a number count, hence an average of 0 over 2; `'x'` and the object
  // as a point are passed over. `constructor` is a name that every plain object inherits, so a
  // careless lookup of the icon would find a function.
  const history = [{ point: 0 }, { point: 0 }, 'x', { point: {} }];
  await app.openLink('IndicatorDetail', { indicator: { iconName: 'constructor', content: { name: {}, grade: 'x', history } } });
  await expect(page.getByText('近2次平均值0')).toBeVisible();
  await expect(bar(page, '0').first()).toHaveCSS('height', '0px');
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
});
