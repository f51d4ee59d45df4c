/*
 * Covers what the tab 我的 leads to: the shop in WeChat, the switch to another account and the
 * reports. The virtual phone records what WeChat receives and can pretend that WeChat is missing,
 * while the simulated server supplies people and reports and counts the requests. Several checks
 * look for something that must not happen, so they come after a visible sign that the step before
 * has run its course.
 */
import { expect, test } from './fixtures';

test('the shop opens at the test chips, once the person agrees and where WeChat is', async ({ app, page }) => {
  const received = () => page.evaluate(() => window.virtualPhone.weChat.received.map(({ message }) => message));
  const open = async (answer: string) => {
    await page.getByRole('button', { name: '澜栖商城' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: answer }).click();
  };
  await app.openSignedIn();
  await app.tab('我的').click();
  await open('取消');
  await page.evaluate(() => window.virtualPhone.change({ weChatInstalled: false }));
  await open('确认');
  await expect(page.getByText('未安装微信')).toBeVisible();
  // Read after the notice has appeared, so this one check covers both the cancelled question and
  // the missing WeChat.
  expect(await received()).toEqual([]);

  await page.evaluate(() => window.virtualPhone.change({ weChatInstalled: true }));
  await open('确认');
  const path = expect.stringMatching(/^__plugin__\/\w+\/pages\/productDetail\/productDetail\.html\?productId=\w+$/);
  await expect.poll(received).toEqual([{ userName: 'gh_000000000003', path }]);
});

test('the picture of another account leads to its tabs, after a question', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson({ name: '小明' }), server.addPerson({ name: '小红' }));
  await app.tab('我的').click();
  // The second round begins by looking for 小明 again, which shows that 取消 in the first has switched
  // nothing.
  for (const answer of ['取消', '确认']) {
    await expect(page.getByText('小明')).toBeVisible();
    await page.getByRole('button', { name: '小红' }).click();
    const question = page.getByRole('alertdialog', { name: '确认切换当前账号至“小红”？' });
    await question.getByRole('button', { name: answer }).click();
  }
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');
  await app.tab('我的').click();
  await expect(page.getByText('小红')).toBeVisible();
});

test('an unread report is announced until it was read', async ({ app, page, server }) => {
  const person = server.addPerson();
  // Somebody with an old, read report as well: the announcement has to come from the second one
  // and go once that is opened.
  server.reports.finishTest(person.uid, { isNew: false, time: 1_700_000_000 });
  server.reports.finishTest(person.uid);
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await page.getByRole('button', { name: '有新的报告未读，点击查看' }).click();
  await expect(page.frameLocator('iframe').getByText('健康分')).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('button', { name: '我的报告' })).toBeVisible();
  await expect(page.getByText('有新的报告未读')).toBeHidden();
});

test('without a line the menu asks for reports once, and says so once', async ({ app, page, server }) => {
  const person = server.addPerson();
  for (const time of [1_700_000_000, 1_700_090_000]) server.reports.finishTest(person.uid, { time });
  await app.openSignedIn(person);
  await expect.poll(() => server.requestsTo('GET', /\/reports$/).length).toBeGreaterThan(0);
  // Failures begin after a first request was seen, and they do not run out, so trying again cannot
  // help the menu.
  server.next('GET', /\/reports$/, { status: 400, times: Infinity });
  await app.tab('我的').click();
  await expect(page.getByText('获取数据失败')).toBeVisible();
  await expect(page.getByText('获取数据失败')).toBeHidden();
  // Counted once the notice has come and gone, so that the requests of the first visit are all
  // included. The second visit must add none to them.
  const asked = server.requestsTo('GET', /\/reports$/).length;
  await app.tab('首页').click();
  await app.tab('我的').click();
  await expect(page.getByRole('button', { name: '我的报告' })).toBeVisible();
  expect(server.requestsTo('GET', /\/reports$/)).toHaveLength(asked);
});
