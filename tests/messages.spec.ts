/*
 * Plays both sides of messaging: the simulated server writes to a person's channel, and the page
 * is checked for the number in the header, the list and linked pages. A message written while a
 * socket is open arrives live; one written while it is gone has to be caught up with. That is why
 * the tests poll the server's sockets before they write or cut anything. The count is also looked
 * for in the phone's storage, since it has to outlive a reload.
 */
import { expect, test } from './fixtures';

test('messages raise the number in the header by themselves, and opening their channel takes it away', async ({
  app,
  page,
  server,
}) => {
  const { uid } = server.demo;
  const write = (title: string) => server.channels.writeMessage(uid, 'service', { title });
  // Matched by its beginning, because the number joins the name while something is unread. The
  // exact name at the end of the test therefore proves that no number is left.
  const button = page.getByRole('button', { name: /^消息/ });
  await app.openSignedIn();
  await expect.poll(() => server.sockets.at(/service$/).length).toBe(1);
  write('一');
  write('二');
  await expect(button).toHaveText('2');
  // No person leaves so soon that this is still being written.
  await expect.poll(() => app.stored(`_KV#User.${uid}#d_message_channel_service`)).toContain('"unreadNum":2');
  await page.reload();
  await expect(button).toHaveText('2');

  // The reload has opened a new socket. Without this wait there might be nothing to drop yet.
  await expect.poll(() => server.sockets.at(/service$/).length).toBe(1);
  // Refusing starts before the drop, so that no quick reconnection can receive 三 live. The 3 has
  // to come from catching up afterwards.
  server.sockets.isRefusing = true;
  server.sockets.drop();
  write('三');
  server.sockets.isRefusing = false;
  await expect(button).toHaveText('3');

  await button.click();
  await page.getByRole('button', { name: '澜栖服务' }).click();
  await expect(page.getByText('三', { exact: true })).toBeVisible();
  // 四 arrives while its channel is being read, so it must not be counted after the way back.
  write('四');
  await expect(page.getByText('四', { exact: true })).toBeVisible();
  await app.pressBack();
  await app.pressBack();
  await expect(button).toHaveAccessibleName('消息');
});

test('new messages are counted on a phone whose clock runs ahead', async ({ app, page, server }) => {
  await page.clock.setSystemTime(Date.now() + 3_600_000);
  await app.openSignedIn();
  await expect.poll(() => server.sockets.at(/service$/).length).toBe(1);
  server.channels.writeMessage(server.demo.uid, 'service', { title: '一' });
  await expect(page.getByRole('button', { name: /^消息/ })).toHaveText('1');
});

test('somebody without messages is told so', async ({ app, page, server }) => {
  server.next('PUT', /conversations$/, { status: 400 }); // the chat with the experts would stand there
  await app.openSignedIn(server.addPerson());
  await page.getByRole('button', { name: '消息' }).click();
  await expect(page.getByText('暂无消息')).toBeVisible();
});

test('an account that does not show holds no lines for messages, and catches up when it comes back', async ({
  app,
  page,
  server,
}) => {
  const [first, second] = [server.addPerson(), server.addPerson()];
  await app.openSignedIn(first, second);
  const channels = () => server.sockets.at(/channels/).map(({ account }) => account.uid);
  await expect.poll(() => channels().length).toBe(3);
  await app.tab('我的').click();
  await page.getByRole('button', { name: '添加或切换账号' }).click();
  await app.enterNumber(second.profile.mobile);
  // Comparing the whole list checks number and owner together: one line left over from the first
  // account would fail it.
  await expect.poll(channels).toEqual(Array(3).fill(second.uid));

  server.channels.writeMessage(first.uid, 'service', { title: '一' });
  await app.tab('我的').click();
  await page.getByRole('button', { name: '添加或切换账号' }).click();
  await app.enterNumber(first.profile.mobile);
  await expect(page.getByRole('button', { name: /^消息/ })).toHaveText('1');
});

test('links to messages open a list of their own, and only pages of our own server', async ({ app, page, server }) => {
  await app.openSignedIn();
  await app.openLink('DeviceMessages');
  await expect(page.getByRole('heading', { name: '我的设备' })).toBeVisible();
  await expect(page.getByText('暂无消息')).toBeVisible();
  await app.openLink('DefaultMessageBox', { channelId: 'service', title: { text: '一' } });
  await expect(page.getByText('暂无消息')).toHaveCount(1);
  // The foreign address goes first on purpose. Had it opened a screen, that screen would lie
  // beneath 下载 and come to light on going back.
  await app.openLink('MessageContentScreen', { url: 'https://elsewhere.example/', title: '别处' });
  await app.openLink('MessageContentScreen', { url: `${server.url}/talven/download`, title: '下载' });
  await expect(page.getByRole('heading', { name: '下载' })).toBeVisible();
  await expect(page.frameLocator('iframe').getByText('澜栖').first()).toBeVisible();
  await app.goBack();
  await expect(page.getByRole('heading', { name: '别处' })).toBeHidden();
});
