/*
 * Answers the questions of a questionnaire, alone or as part of a report, and checks the answers
 * that arrive at the server. `ask` opens a questionnaire by itself, whose answers are sent by
 * POST; `openReport` opens a report inside a frame, whose answers are sent by PUT. Both set the
 * server up before signing in. The sample questions fork at the first one, so the tests can tell
 * the way taken from the list as a whole.
 */
import { DOUBLE_TAP_MS } from '../src/common/components/hooks/useSecondTap';
import { choose, submit, submitButton } from './answering';
import type { App } from './App';
import { expect, test } from './fixtures';

/** The second option of the first question leaves out the second question. */
const questions = [
  { id: 'q1', type: 'radio', question: '吸烟吗', options: [{ text: '吸' }, { text: '不吸', skip_to: 'q3' }] },
  { id: 'q2', type: 'radio', question: '几支', options: [{ text: '少' }, { text: '多' }], history_answer: 1 },
  { id: 'q3', type: 'numeric', question: '收缩压', unit: 'mmHg', range: '[0,250]' },
];

const POSTS = /questionnaires$/;

/** Opens a questionnaire for somebody who has answered none. */
async function ask(app: App, asked = questions) {
  // The questions are in place before the link opens them. Tests that need others pass their own
  // as `asked`.
  const person = app.server.addPerson();
  app.server.questionnaires.add({ id: 'vascular_age', questions: asked });
  await app.openSignedIn(person);
  await app.openLink('EvaluationQuestions', { qnrId: 'vascular_age', qnrTitle: '血管年龄' });
  return person;
}

test('an answer leads past a question, a number must lie in its range, and nothing is lost when the server refuses', async ({
  app,
  page,
  server,
}) => {
  await ask(app);
  await expect(page.getByText('1/3')).toBeVisible();
  // Option B has index 1 and skips to q3, so the counter goes from 1/3 to 3/3.
  await choose(page, 'B.不吸');
  await expect(page.getByText('3/3')).toBeVisible();
  const field = page.getByLabel('收缩压');
  await expect(field).toBeFocused();
  // One above the range [0,250], whose upper end is 250, so the button stays off. 60 lies inside.
  await page.keyboard.type('251');
  await expect(submitButton(page)).toBeDisabled();
  await field.fill('60');

  server.next('POST', POSTS, { status: 400 });
  await submit(page);
  await expect(page.getByText('提交失败')).toBeVisible();
  await expect(field).toHaveValue('60');
  await submit(page);
  await expect.poll(() => server.requestsTo('POST', POSTS).length).toBe(2);
  // An option is sent as its index, a number as the text typed. q2 was passed over and is missing,
  // although it carries an earlier answer of 1.
  expect(server.requestsTo('POST', POSTS).at(-1)!.body).toEqual({
    answers: [
      { answer: 1, id: 'q1' },
      { answer: '60', id: 'q3' },
    ],
    qnr_id: 'vascular_age',
  });
});

test('the second half of a double tap answers nothing, and an option can exclude all others', async ({ app, page, server }) => {
  const options = [{ text: '高血压' }, { text: '糖尿病' }, { text: '痛风' }, { text: '都没有', sole: true }];
  // The earlier answer [3] marks 都没有 from the start. As that option is `sole`, choosing 糖尿病 has to
  // take its mark away.
  const several = { id: 'd', type: 'multi_choice', question: '疾病', options, history_answer: [3] };
  const choice = { id: 'c', type: 'radio', question: '性别', options };
  await ask(app, [choice, { ...choice, id: 'e' }, several]);
  await page.getByRole('radio', { name: 'B.糖尿病' }).waitFor();
  // Lets the double-tap time pass after the question has appeared, so that the first tap below
  // counts as one of its own.
  await page.waitForTimeout(DOUBLE_TAP_MS);
  // The second question has the same options, so the second tap lands on one of them. It must stay
  // without a mark.
  await page.getByRole('radio', { name: 'B.糖尿病' }).dblclick();
  await expect(page.getByText('2/3')).toBeVisible();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  await choose(page, 'A.高血压');
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText('都没有');
  await choose(page, '糖尿病');
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText('糖尿病');
  await submit(page);
  await expect.poll(() => server.requestsTo('POST', POSTS).length).toBe(1);
  // The empty objects match whatever the first two answers are; the third must be the index of 糖尿病
  // and no longer 3.
  expect(server.requestsTo('POST', POSTS)[0]!.body).toMatchObject({ answers: [{}, {}, { answer: [1] }] });
});

test('the cross and the back button ask before answers are lost', async ({ app, page }) => {
  await ask(app);
  await choose(page, 'B.不吸');
  await app.pressBack();
  await expect(page.getByText('测评未完成，确定退出？')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  // Cancelling leaves both the place and the answers as they were.
  await expect(page.getByText('3/3')).toBeVisible();
  await app.pressNew('关闭');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(app.tab('首页')).toBeVisible();
});

/** The page of a report that asks its reader these questions. */
async function openReport(app: App, asked: object[]) {
  const { page, server } = app;
  const person = server.addPerson();
  server.reports.add(person.uid, { _id: 'r1' });
  server.questionnaires.ask('r1', asked as typeof questions);
  await app.openSignedIn(person);
  await app.openLink('UrinalysisReport', { title: '晨检', reportId: 'r1' });
  // The pattern fits the button before and after answering, and the frame is looked up at each
  // use. The same locator therefore still works when the page of the report has loaded anew.
  return page.frameLocator('iframe').getByRole('button', { name: /回答/ });
}

test('the questions of a report are answered on the way taken, and its page loads anew', async ({ app, page, server }) => {
  const button = await openReport(app, questions);
  await button.click();
  await choose(page, 'B.不吸');
  await page.getByLabel('收缩压').fill('120');
  await submit(page);
  await expect(button).toHaveText('查看我的回答');
  // Unlike a questionnaire by itself, a report gets all three questions: first the way taken, q1
  // and q3, then q2 with its earlier answer 1.
  expect(server.requestsTo('PUT', /r1.questions$/).map(({ body }) => body)).toEqual([
    {
      questions: [
        { answer: 1, id: 'q1' },
        { answer: '120', id: 'q3' },
        { answer: 1, id: 'q2' },
      ],
    },
  ]);
});

test('answers that are there can be leafed through, and only a new beginning changes them', async ({ app, page }) => {
  // The first answer is index 0, which must count as given. It is also the option without a skip,
  // so q2 lies on the way and 下一题 is needed twice to reach 130.
  const answers = [0, 1, '130'];
  const button = await openReport(
    app,
    questions.map((question, place) => ({ ...question, answer: answers[place] })),
  );
  await button.click();
  await expect(page.getByRole('radio', { name: 'A.吸' })).toBeDisabled();
  await app.pressNew('下一题');
  await app.pressNew('下一题');
  await expect(page.getByLabel('收缩压')).toHaveValue('130');
  await expect(page.getByLabel('收缩压')).not.toBeEditable();
  await app.pressNew('关闭');
  await expect(button).toBeVisible();

  // This tap gets through because closing asked nothing: looking at old answers changes none.
  // After 重新填写问卷 the marks are gone, and closing does ask.
  await button.click();
  await app.pressNew('重新填写问卷');
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  await app.pressNew('关闭');
  await expect(page.getByText('测评未完成，确定退出？')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
});

test('a link that names no questionnaire, or an unknown one, leaves a way back', async ({ app, page }) => {
  await app.openSignedIn();
  // No parameters, an id that looks like a path, and values of the wrong kind. All three end at
  // the same message, and leaving still asks for 确定.
  for (const params of [undefined, { qnrId: '../../users' }, { qnrId: { a: 1 }, reportId: 'r9', onSubmit: 'x' }]) {
    await app.openLink('EvaluationQuestions', params);
    await expect(page.getByText('数据加载失败')).toBeVisible();
    await app.pressNew('关闭');
    await page.getByRole('button', { name: '确定' }).click();
    await expect(app.tab('首页')).toBeVisible();
  }
});
