/*
 * Follows a toilet's messages from the count on the home into its channel, and a result that
 * nobody has claimed through two questions to its report. Answers to the claim are read from the
 * requests the server got, so a test can also show that nothing was sent. The other tests cover a
 * refused claim, a result without an id, odd links, and the place of the screen after a question
 * closes.
 */
import { expect, test } from './fixtures';

const TOILET = 'kyv-toilet-device.2301BBBK0017';
const CHANNEL = { id: `device_message_${TOILET}`, title: '主卧马桶' };

test('a toilet’s channel opens at its newest messages, brings older ones on the way up, and leads to their pages', async ({
  app,
  page,
  server,
}) => {
  await app.openSignedIn();
  const inbox = page.getByRole('button', { name: /^消息/ });
  // Waits for the toilet's socket, since a message written before it is open might not reach the
  // app live.
  await expect.poll(() => server.sockets.at(/BBBK0017$/).length).toBe(1);
  server.channels.writeMessage(server.demo.uid, CHANNEL.id, { title: '请检查水压' });
  await expect(inbox).toHaveText('1');
  await inbox.click();
  await page.getByRole('button', { name: CHANNEL.title }).click();
  await expect(page.getByText('请检查水压')).toBeInViewport();
  await expect(page.getByText('回收盒快满了')).toBeHidden(); // the ninth

  // The wheel turns whatever lies under the mouse, so the mouse is put on the list first.
  await page.getByText('请检查水压').hover();
  // Older messages come in while the list moves, so one turn may not reach the top. Each round
  // turns the wheel by 800 and looks for 300 ms before the next.
  await expect(async () => {
    await page.mouse.wheel(0, -800);
    await expect(page.getByText('马桶已联网')).toBeInViewport({ timeout: 300 });
  }).toPass();
  const newest = page.getByRole('button', { name: '饭后走一走，血糖更平稳' });
  await expect(async () => {
    await page.mouse.wheel(0, 800);
    await expect(newest).toBeInViewport({ timeout: 300 });
  }).toPass();
  await newest.click();
  await expect(page.getByRole('heading', { name: '饭后走一走，血糖更平稳' }).first()).toBeVisible();
  await expect(page.frameLocator('iframe').getByText('饭后半小时内慢走十分钟')).toBeVisible();
  await app.goBack();
  await app.goBack();
  await app.goBack();
  // The whole name has to be 消息: a count left over would make it longer.
  await expect(inbox).toHaveAccessibleName('消息');
});

test('a result that nobody has claimed opens as the person’s report, once they have said so twice', async ({
  app,
  page,
  server,
}) => {
  await app.openSignedIn();
  await app.openLink('MessageServiceScreen', CHANNEL);
  await page.getByRole('button', { name: '查看新报告' }).click();
  await expect(page.getByText(/^检测时间大概是:\d\d:\d\d$/)).toBeInViewport();
  const answers = () => server.requestsTo('PUT', /\/claim$/).map(({ body }) => body);

  // A no to the first question only puts the result away; the server hears nothing and the result
  // can be raised again.
  await page.getByRole('button', { name: '不是我的' }).click();
  await expect(page.getByRole('button', { name: '查看新报告' })).toBeVisible();
  expect(answers()).toEqual([]);

  await page.getByRole('button', { name: '查看新报告' }).click();
  // Without `exact`, 是我的 would match 不是我的 as well.
  await page.getByRole('button', { name: '是我的', exact: true }).click();
  await expect(page.getByText('这是您的体检报告吗')).toBeVisible();
  await app.pressNew('是我的');
  await expect(page.getByRole('heading', { name: '基础健康报告' })).toBeVisible();
  expect(answers()).toEqual([{ is_claimed: true }]);
});

test('a result of somebody else is refused, and one without an id claims nothing, nor the one chosen before', async ({
  app,
  page,
  server,
}) => {
  const question = page.getByText('这是您的体检报告吗');
  const answers = () => server.requestsTo('PUT', /\/claim$/).map(({ body }) => body);
  await app.openSignedIn();
  await app.openLink('MessageServiceScreen', CHANNEL);
  await page.getByRole('button', { name: '查看新报告' }).click();
  await page.getByRole('button', { name: '是我的', exact: true }).click();
  await expect(question).toBeVisible();
  // A no to the second question is sent, as `is_claimed: false`, unlike a no to the first.
  await app.pressNew('不是我的');
  await expect(question).toBeHidden();
  await expect.poll(answers).toEqual([{ is_claimed: false }]);

  // Prepared before the new result is measured, so that the next list names it without a document
  // id.
  server.next('GET', /\/claim$/, { fields: { doc_id: null } });
  server.claims.measure(TOILET);
  // Starts to listen before the app is woken; the answer could otherwise pass unseen.
  const listed = page.waitForResponse(/\/claim\?/);
  // Going to the background and back makes the app ask for the list again.
  await page.evaluate(() => ['background', 'active'].forEach((state) => window.virtualPhone.setAppState(state as 'active')));
  await listed;
  await page.getByRole('button', { name: '查看新报告' }).click();
  await page.getByRole('button', { name: '是我的', exact: true }).click();
  await expect(question).toBeVisible();
  await app.pressNew('是我的');
  await expect(question).toBeHidden();
  // The one answer is the earlier refusal. A yes to a result without an id must not be sent under
  // the id chosen before.
  expect(answers()).toHaveLength(1);
});

test('a link without a channel shows that there is nothing, and one with an odd name asks for just that', async ({
  app,
  page,
  server,
}) => {
  await app.openSignedIn();
  await app.openLink('MessageServiceScreen');
  await expect(page.getByText('暂无消息')).toBeVisible();
  await app.openLink('MessageServiceScreen', { id: '../devices?x=', title: '别处' });
  await expect(page.getByRole('heading', { name: '别处' })).toBeVisible();
  // The slash, question mark and equals sign arrive escaped, so the odd id stays one segment and
  // can't turn the request towards `devices`.
  await expect.poll(() => server.requestsTo('GET', /user_message_channels\/\.\.%2Fdevices%3Fx%3D$/).length).toBe(1);
});

test('the screen stays in its place when the question closes over a sheet that has sunk', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('MessageServiceScreen', CHANNEL);
  const raise = page.getByRole('button', { name: '查看新报告' });
  // Hovering scrolls the button into view and waits until it stands still, so the box measured
  // next is its place at rest.
  await raise.hover();
  const atRest = await raise.boundingBox();
  await raise.click();
  await page.getByRole('button', { name: '是我的', exact: true }).click();
  await expect(page.getByText('这是您的体检报告吗')).toBeVisible();
  await app.pressNew('不是我的');
  // Waits until the question is gone from the page, not merely unseen, before places are compared.
  await expect(page.getByText('这是您的体检报告吗')).not.toBeAttached();
  await expect(page.getByRole('heading', { name: CHANNEL.title })).toBeInViewport({ ratio: 1 });
  await expect.poll(() => raise.boundingBox()).toEqual(atRest);
});
