import { expect, test } from './fixtures';

test('the week of the plan explains itself, and asks once about the week before', async ({ app, page, server }) => {
  server.clock.set('2024-03-10T10:00'); // a Sunday, which ends the week
  await page.clock.install({ time: server.clock.now() });
  const person = server.addPerson();
  server.urinePlans.make(person.uid, [-2, 0, 2]);
  await app.openSignedIn(person);
  await app.store(`_KV#User.${person.uid}#urine_plan_start_date`, 'o:"2024-02-26"');
  await app.openLink('UrinePlan', { startDate: '2024-03-04' });
  await expect(page.getByText('3月4日 – 3月10日')).toBeVisible();
  await expect(page.getByRole('button', { name: '去检测' })).toBeVisible();
  await page.getByRole('button', { name: '本周检测' }).click();
  await expect(page.getByText('每次只需要一片 A 型芯片。')).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();

  await app.pressNew('关闭');
  await expect(page.getByText('上一周的检测计划怎么样？')).toBeVisible();
  await page.getByText('好', { exact: true }).click();
  await expect(page.getByText('3月4日 – 3月10日')).toBeHidden();
  await app.openLink('UrinePlan', { startDate: '2024-03-04' });
  await expect(page.getByText('3月4日 – 3月10日')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('3月4日 – 3月10日')).toBeHidden();
  await expect(page.getByText('上一周的检测计划怎么样？')).toBeHidden();
  expect(server.requestsTo('GET', /user_notebooks.*period/).at(-1)!.path).toContain(`${person.uid}_2024-03-04`);
});

test('a test that is done leads to the earlier results', async ({ app, page, server }) => {
  server.clock.set('2024-03-06T10:00');
  await page.clock.install({ time: server.clock.now() });
  const person = server.addPerson();
  server.urinePlans.make(person.uid, [-1, 3]);
  await app.openSignedIn(person);
  await app.openLink('UrinePlan');
  await expect(page.getByRole('button', { name: '今天，3月6日' })).toBeVisible();
  await app.letPass(86_400_000);
  await expect(page.getByRole('button', { name: '今天，3月7日' })).toBeVisible();
  await page.getByRole('button', { name: '周二，3月5日' }).click();
  await page.getByRole('button', { name: '查看', exact: true }).click();
  await expect(page.getByRole('tab', { name: '历史检测' })).toHaveAttribute('aria-selected', 'true');
  await app.pressBack();
  await page.setViewportSize({ width: 320, height: 640 });
  await app.pressNew('关闭');
  await expect(app.tab('首页')).toBeVisible();
});

test('the test of today is started by its chip', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.urinePlans.make(person.uid, [0]);
  await app.openSignedIn(person);
  await app.openLink('UrinePlan');
  await app.pressNew('去检测');
  await expect(page.getByRole('heading', { name: '启动检测' })).toBeVisible();
});
