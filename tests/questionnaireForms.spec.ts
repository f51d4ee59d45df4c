/*
 * Answers forms that the server asks for, and compares every stored state with the taps that led
 * to it. `openForm` leaves the form with a new person before signing in, and `stored` reads back
 * what the app has sent. A stored state holds the answers so far and the index of the next
 * question, which is how a form can be taken up again. Several tests hold or refuse a store to see
 * what the screen does meanwhile.
 */
import type { Page } from '@playwright/test';

import type { App } from './App';
import { expect, test } from './fixtures';

/**
 * The buttons show `value`, while answers and conditions use `id`: a tap on 没有 is stored as "no".
 */
const yesOrNo = [
  { id: 'yes', value: '有' },
  { id: 'no', value: '没有' },
];
/**
 * c2 is asked if c1 was answered with "yes". After "no" the index goes from 0 straight to 2, and
 * after c3 it is 3, the length of the list.
 */
const controls = [
  { id: 'c1', type: 'Select', name: '运动吗', options: yesOrNo },
  { id: 'c2', type: 'Select', name: '累吗', options: yesOrNo, conditions: [{ id: 'c1', expect_value: 'yes' }] },
  { id: 'c3', type: 'NumInput', name: '体重' },
];

/** Somebody of whom the server wants to know this. */
async function openForm(app: App, asked = controls) {
  const person = app.server.addPerson();
  app.server.channels.writeAdvice(person.uid, 'quorvel', { type: 'questionnaire', controls: asked }, 'form');
  await app.openSignedIn(person);
  await app.openLink('Questionnaire');
}

/**
 * Pairs of query and content, in order of arrival. The query belongs to it because the last store
 * of a form differs there as well.
 */
const stored = ({ server }: App) =>
  server.requestsTo('PUT', /quorvel\/results$/).map(({ query, body }) => [query, (body as { content: object }).content]);

const weight = (page: Page) => page.getByLabel('体重');

test('a form stores each answer, is taken up where it was left, and says thanks at its end', async ({ app, page, server }) => {
  await page.clock.install();
  await openForm(app);
  server.next('PUT', /results$/, { delay: 1500 });
  await app.pressNew('没有');
  await expect(weight(page)).toBeFocused();
  // The answer "no" passes over c2, so the index is 2. Opening the form again after closing it
  // must lead to the weight.
  expect(stored(app)).toEqual([[{}, { controlResults: [{ c1: 'no' }], currentIdx: 2 }]]);
  await app.pressNew('关闭');
  await app.openLink('Questionnaire');
  await weight(page).fill('0');
  await expect(page.getByRole('button', { name: '确定' })).toBeDisabled();
  await weight(page).blur();
  // A 0 disables the button, and leaving the field turns it into 1.
  await expect(weight(page)).toHaveValue('1');
  await weight(page).fill('61.5');
  await page.getByRole('button', { name: '确定' }).dblclick();
  await expect(page.getByText('感谢你的回答')).toBeVisible();
  await expect.poll(() => stored(app).length).toBe(3);
  await app.letPass(3000);
  await expect(app.tab('首页')).toBeVisible();
  const controlResults = [{ c1: 'no' }, { c3: '61.5' }];
  // The end takes two stores: the last answer with index 3, then the same state with the wish to
  // delete the form. With the first "no" that makes three, and the double tap adds none.
  expect(stored(app).slice(1)).toEqual([
    [{}, { controlResults, currentIdx: 3 }],
    [{ is_delete_advice: 'true' }, { controlResults, currentIdx: 3, deleteForm: true }],
  ]);
  await app.openLink('Questionnaire');
  await expect(page.getByText('暂无数据')).toBeVisible();
  expect(server.requestsTo('PUT', /quorvel/)).toHaveLength(3);
});

test('a double tap answers one question, a refused answer can be given again, and the way leads back', async ({
  app,
  page,
  server,
}) => {
  await openForm(app);
  server.next('PUT', /results$/, { status: 400 });
  await app.pressNew('有');
  await expect.poll(() => stored(app).length).toBe(1);
  // The refused store has to be over before the next tap, which is meant as a new answer.
  await app.spinnersRest();
  // The next question has a button 有 too, so the second tap could answer 累吗. That question must
  // still be open.
  await page.getByRole('button', { name: '有', exact: true }).dblclick();
  await expect(page.getByText('累吗')).toBeVisible();
  await app.pressNew('上一步');
  await expect(page.getByText('运动吗')).toBeVisible();
  // Going back takes the answer away and stores that too: no results, and index 0.
  expect(stored(app).at(-1)).toEqual([{}, { controlResults: [], currentIdx: 0 }]);
});

for (const [what, fault] of [
  ['is stored', {}],
  ['is refused', { status: 400 }],
] as const) {
  test(`whoever corrects a slip that ${what} meanwhile sees the last tap, and that one counts`, async ({ app, page, server }) => {
    await openForm(app);
    const slip = server.next('PUT', /results$/, { hold: true, ...fault });
    await app.pressNew('有');
    await expect.poll(() => stored(app).length).toBe(1);
    const right = page.getByRole('button', { name: '没有', exact: true });
    await right.click();
    await expect(right).toHaveAttribute('aria-current', 'true');
    slip.release();
    await expect(weight(page)).toBeVisible();
    // Leaves out the slip itself. One store follows it, with "no" and index 2, whether the slip
    // was stored or refused.
    expect(stored(app).slice(1)).toEqual([[{}, { controlResults: [{ c1: 'no' }], currentIdx: 2 }]]);
  });
}

test('the weight that was sent stays in its field until the next question, however late that comes', async ({
  app,
  page,
  server,
}) => {
  await page.clock.install();
  await openForm(app, [controls[2]!, controls[0]!]);
  await weight(page).fill('61.5');
  // Holds repeated stores as well, so that pressing 确定 again after the timeout cannot get an
  // answer early.
  const answer = server.next('PUT', /results$/, { hold: true, times: Infinity });
  await app.pressNew('确定');
  await expect.poll(() => stored(app).length).toBe(1);
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('上一次操作尚未完成')).toBeVisible();
  await expect(weight(page)).not.toBeEditable();
  answer.release();
  await expect(page.getByText('运动吗')).toBeVisible();
});

test('whoever closes the thanks keeps the screen below', async ({ app, page }) => {
  await page.clock.install();
  await openForm(app, [controls[0]!]);
  await app.pressNew('关闭');
  await app.openLink('HealthEvaluation');
  await app.openLink('Questionnaire');
  await app.pressNew('有');
  await page.getByText('感谢你的回答').waitFor();
  // Both closing stores have arrived before the thanks are closed. In the first test they lead
  // home after a while; here those three seconds must pass without touching the screen below.
  await expect.poll(() => stored(app).length).toBe(2);
  await app.pressNew('关闭');
  await app.letPass(3000);
  await expect(page.getByRole('heading', { name: '健康测评' })).toBeVisible();
});
