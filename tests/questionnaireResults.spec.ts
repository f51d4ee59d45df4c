/*
 * Takes questionnaires from the list through their questions to a result, and on to the history,
 * the home page and WeChat. `choose` and `submit` do the answering, while the tests look at
 * screens and at the requests sent. The two tests with a slow server share one pattern: hold both
 * the sending and the later question for results, let the app time out, then release the results.
 * They differ in where the person is by then.
 */
import { choose, submit } from './answering';
import { expect, test } from './fixtures';

test('a questionnaire leads from the list to a result, which stands in the history from then on', async ({
  app,
  page,
  server,
}) => {
  await app.openSignedIn(server.addPerson());
  await app.openLink('HealthEvaluation');
  await page.getByRole('tab', { name: '我的测评' }).click();
  await expect(page.getByText('暂无历史问卷')).toBeVisible();
  await page.getByRole('tab', { name: '全部测评' }).click();
  await page.getByRole('button', { name: '血管年龄测评' }).click();
  // The same words may stand on more than one open screen; the last match is the one taken.
  await expect(page.getByText('共3题').last()).toBeVisible();
  // A double tap must still lead to one questionnaire and, further down, to one request.
  await page.getByRole('button', { name: '开始评估' }).dblclick();
  await choose(page, 'B.不吸烟');
  await page.getByLabel(/收缩压/).fill('120');
  await submit(page);
  await expect(page.locator('[aria-current=true]', { hasText: '年轻' })).toBeVisible();
  await expect(page.getByText('请保持现在的习惯')).toBeVisible();
  expect(server.requestsTo('POST', /questionnaires$/)).toHaveLength(1);

  await app.pressNew('关闭');
  await page.getByRole('tab', { name: '我的测评' }).click();
  await expect(page.getByText('共回答过1次测评')).toBeVisible();
  await page.getByRole('button', { name: '查看报告' }).click();
  await page.getByRole('button', { name: '重新测评' }).click();
  await page.getByRole('button', { name: '开始评估' }).click();
  // The answer given the first time is already marked when the questionnaire is taken again.
  await expect(page.getByRole('radio', { name: 'B.不吸烟' })).toBeChecked();

  // The old result has had its day.
  await choose(page, 'B.不吸烟');
  await page.getByLabel(/收缩压/).fill('120');
  await submit(page);
  // The first result has the same words and may still lie beneath, so the last match is awaited.
  // The history then counts 2 instead of 1.
  await expect(page.getByText('请保持现在的习惯').last()).toBeVisible();
  await app.pressNew('关闭');
  await expect(page.getByText('共回答过2次测评')).toBeVisible();
});

test('a long history comes page by page', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('HealthEvaluation');
  await page.getByRole('tab', { name: '我的测评' }).click();
  // The wheel acts on whatever lies under the mouse, so the mouse has to be over the list first.
  await page.getByText('完成时间').first().hover();
  // Scrolls again until the end of the list is in sight, since further pages arrive in between.
  // The short timeout of 500 ms leads to the next turn of the wheel; the usual 15 seconds would be
  // spent waiting without scrolling.
  await expect(async () => {
    await page.mouse.wheel(0, 800);
    await expect(page.getByText('共回答过12次测评')).toBeInViewport({ timeout: 500 });
  }).toPass();
});

test('a questionnaire goes to a friend as a mini program, and a result as a picture', async ({ app, page, server }) => {
  await app.openSignedIn();
  await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
  await app.openLink('EvaluationEnter', { qnrId: 'vascular_age' });
  await page.getByRole('button', { name: '分享' }).click();
  // A locator looks for its element anew at each use, so this one also serves the second menu.
  // Checking that it is hidden keeps the first menu from being tapped twice.
  const friends = page.getByRole('button', { name: '微信好友' });
  await friends.click();
  await expect(friends).toBeHidden();
  // The report belongs to a questionnaire named "gone" and has one empty level, so sharing has to
  // manage with very little data.
  const { id } = server.questionnaires.addReport(server.demo.uid, { qnr_id: 'gone', grading: { index: '0', levels: [{}] } });
  await app.openLink('EvaluationReport', { id });
  await page.getByRole('button', { name: '分享测评' }).click();
  await friends.click();
  await expect(page.getByText('分享成功')).toBeVisible();
  const thumbImageUrl = `${server.url}/kyv_app/images/share_qnr.png`;
  // `toMatchObject` also compares the length of a list: WeChat got these two messages in this
  // order, and no third.
  expect(await page.evaluate(() => window.virtualPhone.weChat.received)).toMatchObject([
    { message: { title: '血管年龄测评', path: '/pages/qnr_info/qnr_info?id=vascular_age', thumbImageUrl } },
    { operation: 'shareLocalImage' },
  ]);
});

test('whoever changes an answer while a slow server takes the first ones goes on answering, and sends it next', async ({
  app,
  page,
  server,
}) => {
  await page.clock.install();
  await app.openSignedIn(server.addPerson());
  await app.openLink('EvaluationEnter', { qnrId: 'vascular_age' });
  await page.getByRole('button', { name: '开始评估' }).click();
  await choose(page, 'B.不吸烟');
  const pressure = page.getByLabel(/收缩压/);
  await pressure.fill('120');
  // A function, so that the poll counts afresh at every try.
  const asked = () => server.requestsTo('POST', /questionnaires$/).length;
  server.next('POST', /questionnaires$/, { hold: true });
  // Once the sending has timed out, the app learns from this request whether its answers were
  // taken. All of them are held until `release`.
  const slow = server.next('GET', /questionnaires$/, { hold: true, times: Infinity });
  await submit(page);
  await expect.poll(asked).toBe(1);
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  await pressure.fill('150');
  // Waiting begins before the release, or the response could slip by. The question mark in the
  // pattern picks requests with a query, unlike the sending, whose address ends before one.
  const answer = page.waitForResponse(/questionnaires\?/);
  slow.release();
  await answer;
  // The late result belongs to 120. It must neither replace the 150 typed since nor lead away from
  // the questions; the 150 goes out as the second request.
  await expect(pressure).toHaveValue('150');
  await submit(page);
  await expect(page.getByRole('button', { name: '重新测评' })).toBeVisible();
  expect(asked()).toBe(2);
});

test('answers count also for somebody who has left before the server has taken them', async ({ app, page, server }) => {
  await page.clock.install();
  const person = server.addPerson();
  // Puts a rank in place before signing in, with the time in seconds; the home page shows its
  // comparison with others at the end.
  server.rankings.rank(person.uid, 80, Date.now() / 1000);
  await app.openSignedIn(person);
  const tip = page.getByRole('button', { name: '填写信息，获取科学检测计划' });
  await tip.click();
  await page.getByRole('button', { name: '开始评估' }).click();
  await choose(page, 'A.每天');
  await choose(page, '肾脏');
  const asked = () => server.requestsTo('POST', /questionnaires$/).length;
  server.next('POST', /questionnaires$/, { hold: true });
  const slow = server.next('GET', /questionnaires$/, { hold: true, times: Infinity });
  await submit(page);
  await expect.poll(asked).toBe(1);
  await app.letPass(20_000);
  await expect(page.getByText('超时')).toBeVisible();
  // Leaving asks first, even though the answers are on their way, hence the 确定.
  await app.pressBack();
  await page.getByRole('button', { name: '确定' }).click();
  await app.tab('我的').click();
  await page.getByRole('button', { name: '设置' }).click();
  const answer = page.waitForResponse(/questionnaires\?/);
  slow.release();
  await answer;
  // The result arrives while the settings are open and must not push them aside. Back home, the
  // hint has gone and a next date stands there, so the answers did count.
  await expect(page.getByRole('heading', { name: '设置' })).toBeVisible();
  await app.goBack();
  await app.tab('首页').click();
  await expect(page.getByText('您的健康状态优于')).toBeVisible();
  await expect(tip).toBeHidden();
  await expect(page.getByText('下次检测时间')).toBeVisible();
});

test('a link to nothing leaves a way back', async ({ app, page }) => {
  await app.openSignedIn();
  for (const route of ['EvaluationEnter', 'EvaluationReport'] as const) {
    // Once with no parameters, once with an unknown id and values of the wrong kind. Loading again
    // must fail in the same way, and closing leads home, where the next round begins.
    for (const params of [undefined, { qnrId: 'none', id: 'none', report: 'r', onSubmit: 1 }]) {
      await app.openLink(route, params);
      await app.pressNew('重新加载');
      await expect(page.getByText('数据加载失败')).toBeVisible();
      await app.pressNew('关闭');
      await expect(app.tab('首页')).toBeVisible();
    }
  }
});
