/*
 * Takes a person through the sign-in at the partner, which runs in an iframe, to the list of gene
 * reports and the reports themselves. The partner hands over a code, the app passes it to the
 * server with one PUT, and from then on the list opens without another sign-in. The requests to
 * the server show how many codes were handed over, and which.
 */
import { expect, test } from './fixtures';

test('a person lets the app read their gene reports at the partner once, and opens them from then on', async ({
  app,
  page,
  server,
}) => {
  // The locator looks for the frame anew at each use, so it also serves for the frames that the
  // reports open later.
  const partner = page.frameLocator('iframe');
  await app.openSignedIn();
  await app.openLink('HealthDnaIntro');
  await page.getByRole('button', { name: '查看基因报告' }).click();

  await expect(page.locator('iframe')).toHaveAttribute(
    'src',
    `${server.url}/authorize/?redirect_uri=${server.url}/sites/genvia_callback&response_type=code&client_id=kyvlab&scope=basic web names`,
  );
  await partner.getByLabel('手机号').fill('13800138000');
  await partner.getByRole('button', { name: '登录并授权' }).click();

  // Each visit to a report takes a new code, since each is good once.
  for (const name of ['林悦的基因报告', '林建国的基因报告']) {
    await page.getByRole('button', { name }).click();
    await expect(partner.getByRole('heading', { name })).toBeVisible();
    await app.pressBack();
    await expect(page.locator('iframe')).toBeHidden();
  }

  await app.pressBack();
  await app.pressNew('查看基因报告');
  await expect(page.getByRole('button', { name: '林悦的基因报告' })).toBeVisible();
  // Still a single PUT after two reports and a second visit, so the permission was given once and
  // kept.
  expect(server.requestsTo('PUT', /genvia/)).toHaveLength(1);
});

test('only our own server can hand over a sign-in at the partner', async ({ app, page, server }) => {
  const partner = page.frameLocator('iframe');
  await app.openSignedIn();
  await app.openLink('HealthDnaList');
  const button = partner.getByRole('button', { name: '登录并授权' });
  // The partner's page, or one that it leads to, speaks before the person signs in.
  await button.evaluate(() => parent.postMessage(JSON.stringify({ action: 'sendCode', code: 'of a stranger' }), '*'));
  await partner.getByLabel('手机号').fill('13800138000');
  await button.click();
  await expect(page.getByRole('button', { name: '林悦的基因报告' })).toBeVisible();
  // One entry, and not the stranger's: the message posted from the partner's frame must not reach
  // the server as a code.
  expect(server.requestsTo('PUT', /genvia/).map(({ query }) => query.code)).toEqual([expect.not.stringContaining('stranger')]);
});

test('without an answer nobody is asked to sign in, and a report that does not open says so', async ({ app, page, server }) => {
  // The person has already signed in at the partner, so a sign-in page here could come only from
  // the failed checks.
  server.genvia.signIn(server.demo);
  server.next('GET', /access_token_vaild$/, { status: 503, times: 4 });
  await app.openSignedIn();
  await app.openLink('HealthDnaList');
  // Waits until the four refusals are used up; the visit after going back then gets a real answer.
  await expect(() => expect(server.requestsTo('GET', /access_token_vaild$/)).toHaveLength(4)).toPass();
  await expect(page.getByText('DNA报告列表')).toBeVisible();
  await expect(page.locator('iframe')).toBeHidden();

  await app.pressBack();
  await expect(page.getByText('DNA报告列表')).toBeHidden();
  await app.openLink('HealthDnaList');
  const report = page.getByRole('button', { name: '林悦的基因报告' });
  await expect(report).toBeVisible();
  // The sign-in ends after the list has loaded, so it is the report that fails, and the list has
  // to stay.
  server.genvia.endSignIns();
  await report.click();
  await expect(page.getByText('暂时无法打开报告，请稍后重试')).toBeVisible();
  await expect(report).toBeVisible();
});

test('the partner does not take the next person for the last one', async ({ app, page, server }) => {
  const partner = page.frameLocator('iframe');
  const [first, second] = [server.addPerson({ name: '甲' }), server.addPerson({ name: '乙' })];
  await app.openSignedIn(first, second);
  await app.openLink('HealthDnaList');
  await partner.getByLabel('手机号').fill('13800138000');
  await partner.getByRole('button', { name: '登录并授权' }).click();
  await expect(page.getByRole('button', { name: '甲的基因报告' })).toBeVisible();

  // Changing the account loads the page anew. The wait is set up before the change so that the
  // event cannot be missed.
  const start = page.waitForEvent('load');
  await app.openLink('Settings', undefined, second.uid);
  await page.getByRole('button', { name: '确认' }).click();
  await start;
  await expect(app.tab('首页')).toBeVisible();
  await app.openLink('HealthDnaList');
  // The partner has to ask the second person to sign in, and must not greet them as the first.
  await expect(partner.getByRole('button', { name: '登录并授权' })).toBeVisible();
  await expect(partner.getByText('欢迎回来')).toBeHidden();
});
