/*
 * Walks through the family pages, from inviting a relative to removing one and leaving, and
 * through the question whether somebody already has a toilet to bind. The tests compare the screen
 * with the simulator's own record of families and with the messages handed to WeChat. Requests
 * that change a family are read back in order, so a test can tell a cancelled step, which sends
 * nothing, from a refused one, which is sent but changes nothing.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';

const FAMILIES = /user_families/;
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a relative is invited by a card in WeChat, and joins the family', async ({ app, page, server }) => {
  const { uid } = server.demo;
  const { familyId } = server.families.of(uid)[0]!;
  await page.clock.install();
  await app.openSignedIn();
  await button(page, '家庭成员').click();
  await button(page, '邀请新的家庭亲友').click();
  await button(page, '邀请').click();
  const path = `/pages/invite_family/invite_family?inviter=${uid}&inviterName=%E6%9E%97%E6%82%A6&familyId=${familyId}`;
  // The list must hold exactly one message, though that message may have fields besides those
  // named here.
  await expect
    .poll(() => app.receivedByWeChat())
    .toMatchObject([{ operation: 'shareMiniProgram', title: '邀请您加入家庭', scene: 0, miniProgramType: 2, path }]);

  // Plays the part of the invited person, who joins on the server while the app knows nothing of
  // it.
  await fetch(`${server.url}/simulator/relatives`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ inviter: uid, familyId }),
  });
  await app.pressBack();
  // Moves the installed clock eleven seconds on, so that the app looks again and finds the new
  // relative without a reload.
  await app.letPass(11_000);
  await expect(page.getByText('新亲友')).toBeVisible({ timeout: 20_000 });
});

test('one relative is removed, and the person leaves once the server agrees', async ({ app, page, server }) => {
  const { uid } = server.demo;
  const { id, members } = server.families.of(uid)[0]!;
  const husband = server.accountOf('13800138002')!.uid;
  // Reduces each request to the last part of its path, the family id, and its body, which names
  // who is to go.
  const removals = () => server.requestsTo('POST', FAMILIES).map(({ path, body }) => [path.split('/').at(-1), body]);
  await app.openSignedIn();
  await button(page, '家庭成员').click();

  await button(page, '编辑').click();
  await page.getByRole('radio', { name: '陈立' }).click();
  await button(page, '取消').click();
  await button(page, '编辑').click();
  // Cancelling must also drop the choice made before; otherwise 陈立 would still be selected and the
  // button would be active.
  await expect(button(page, '删除')).toBeDisabled();
  await page.getByRole('radio', { name: '陈立' }).click();
  await button(page, '删除').click();
  await expect(page.getByText('确定要把该家庭成员（陈立）移出群聊吗？')).toBeVisible();
  // Going back closes the question without an answer, and nothing may have been sent by then.
  await app.pressBack();
  expect(removals()).toEqual([]);
  await button(page, '删除').click();
  await button(page, '确定').click();
  await expect(page.getByRole('radio')).toHaveCount(1);
  expect(removals()).toEqual([[id, { uid: husband }]]);
  // The array was taken before the removal, so this holds only as long as the simulator changes
  // that same array in place.
  expect(members).not.toContain(husband);
  await button(page, '取消').click();
  await button(page, '发送消息').click();
  await expect(page.getByText('陈立退出了对话')).toBeVisible();
  await expect(page.getByText('陈立', { exact: true })).toBeVisible();
  await app.pressBack();
  await button(page, '编辑').click();

  // The first attempt to leave is refused. The person must then still see the family, and can try
  // again.
  server.next('POST', FAMILIES, { status: 400 });
  await button(page, '退出家庭').click();
  await expect(page.getByText('确定要把该家庭成员（林悦）移出群聊吗？')).toBeVisible();
  await button(page, '确定').click();
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(page.getByRole('radio', { name: '林建国' })).toBeVisible();
  await button(page, '退出家庭').click();
  await button(page, '确定').click();
  await expect(button(page, '邀请亲友')).toBeVisible();
  // After the removal of the husband come two equal requests, the refused one and the accepted
  // one. Leaving is a removal with one's own uid.
  expect(removals().slice(1)).toEqual(Array(2).fill([id, { uid }]));
  expect(server.families.of(uid)).toEqual([]);
});

test('a link to a family that is not there shows an empty page with a way back', async ({ app, page, server }) => {
  await app.openSignedIn();
  // The person has no tenth family, so the page must do without one and hide the buttons that need
  // it.
  await app.openLink('FamilyMembers', { idx: 9 });
  await expect(button(page, '邀请新的家庭亲友')).toBeVisible();
  await expect(button(page, '编辑')).toBeHidden();
  await expect(button(page, '发送消息')).toBeHidden();
  await button(page, '返回').click();
  await expect(app.tab('首页')).toBeVisible();
  expect(server.requestsTo('POST', FAMILIES)).toEqual([]);
});

test('somebody new binds a toilet, looks at the shop, or skips the question', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await app.openLink('BindToilet');
  await button(page, '跳过').click();
  await expect(page.getByText('您是否已经有了')).toBeHidden();
  await expect(app.tab('首页')).toBeVisible();

  await app.openLink('BindToilet');
  await page.getByRole('button', { name: '否，马上了解' }).click();
  await expect(page.getByText('即将前往TALVEN澜栖微信小程序')).toBeVisible();
  await button(page, '取消').click();
  // Cancelling before the app is left must hand nothing to WeChat.
  expect(await app.receivedByWeChat()).toEqual([]);
  await page.getByRole('button', { name: '是，立即绑定' }).click();
  await expect(page.getByText('您是否已经有了')).toBeHidden();
  await expect(app.tab('首页')).toBeHidden();
  await app.pressBack();
  // Going back leads straight to the home page, so the question must not stay in the history once
  // it has been answered.
  await expect(app.tab('首页')).toBeVisible();
  await expect(page.getByText('您是否已经有了')).toBeHidden();
});
