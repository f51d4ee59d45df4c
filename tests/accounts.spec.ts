import type { Simulator } from '../simulator/startSimulator';
import type { App } from './App';
import { expect, test } from './fixtures';

const people = (server: Simulator) =>
  [server.addPerson({ name: '周然', mobile: '13800008000' }), server.addPerson({ name: '小红' })] as const;

/** The current account's number on its own page says whose app it is. */
async function expectCurrent(app: App, mobile: string) {
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');
  await app.openLink('SwitchAccount');
  await expect(app.page.getByRole('button', { name: '当前账号' })).toContainText(mobile);
}

test('accounts change places, and one that leaves takes all it had on the phone along', async ({ app, page, server }) => {
  const [zhou, hong] = people(server);
  await app.openSignedIn(zhou, hong);
  await app.openLink('SwitchAccount');
  await page.getByRole('button', { name: '小红' }).click();
  const question = page.getByRole('alertdialog', { name: '确认切换当前账号至“小红”？' });
  await question.getByRole('button', { name: '取消' }).click();
  await expect(page.getByRole('button', { name: '当前账号' })).toContainText('周然');
  await page.getByRole('button', { name: '小红' }).click();
  await question.getByRole('button', { name: '确认' }).click();
  await expectCurrent(app, hong.profile.mobile);
  await page.reload();
  await expectCurrent(app, hong.profile.mobile);

  await page.getByRole('button', { name: '退出登录' }).click();
  await page.getByRole('alertdialog', { name: '确认退出账号 "小红" ?' }).getByRole('button', { name: '确认' }).click();
  await expectCurrent(app, zhou.profile.mobile);
  await expect(page.getByText('小红')).toBeHidden();
  const kept = () => page.evaluate(() => window.virtualPhone.keyValueStorage.allKeys());
  await expect.poll(async () => (await kept()).filter((key) => key.includes(hong.uid))).toEqual([]);

  await page.getByRole('button', { name: '退出登录' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
});

test('whoever signs out hears of a record that is still being saved, and can stay', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await app.openLink('AddRecord', { id: 'weight' });
  await page.getByLabel('体重(kg)').fill('65.3');
  const line = server.next('POST', /result_data_documents$/, { cut: true, times: Infinity });
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('操作失败')).toBeVisible();
  await app.openLink('SwitchAccount');
  const signOut = page.getByRole('button', { name: '退出登录' });
  await signOut.click();
  const warning = page.getByText('还有记录仍在保存，现在退出可能会丢失');
  await expect(warning).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click();
  line.release();
  await app.pressNew('返回');
  await page.getByRole('button', { name: '确认' }).click();
  await expect.poll(() => app.hasUnsentReadings()).toBe(false);
  await app.openLink('SwitchAccount');
  await signOut.click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await expect(warning).toBeHidden();
});

test('an account is deleted for good with the right code only', async ({ app, page, server }) => {
  const [zhou, hong] = people(server);
  await app.openSignedIn(zhou, hong);
  await app.openLink('UserAccount');
  await page.getByRole('button', { name: '注销账号' }).click();
  await page.getByRole('button', { name: '注销账号' }).last().click();
  await expect(page.getByText('138 **** 8000')).toBeVisible();

  await expect(() => server.smsTo(zhou.profile.mobile)).toPass();
  const code = server.smsTo(zhou.profile.mobile);
  await app.enterCode(zhou.profile.mobile, code === '000000' ? '000001' : '000000');
  await expect(page.getByText('注销失败，请确认验证码')).toBeVisible();
  await expect(page.getByText('注销失败，请确认验证码')).toBeHidden();
  expect(server.accountOf(zhou.profile.mobile)).toBe(zhou);

  await app.enterCode(zhou.profile.mobile, code);
  const farewell = page.getByRole('alertdialog', { name: '账号已注销' });
  await expect(farewell).toBeVisible();
  expect(server.requestsTo('DELETE', `/api/users/${zhou.uid}`).at(-1)?.body).toEqual({ code });
  // Meanwhile another request learns that the account is gone, and signs it out.
  await page.evaluate(() => window.virtualPhone.setAppState('background'));
  await page.evaluate(() => window.virtualPhone.setAppState('active'));
  await expect.poll(() => app.stored('_P#_App#appState')).not.toContain(zhou.uid);
  await expect(farewell).toBeVisible();
  await farewell.getByRole('button', { name: '我知道了' }).click();
  await expectCurrent(app, hong.profile.mobile);

  await page.getByRole('button', { name: '添加账号' }).click();
  await app.enterNumber(zhou.profile.mobile);
  await expect.poll(() => server.smsTo(zhou.profile.mobile)).not.toBe(code);
  await app.enterCode(zhou.profile.mobile);
  await expect.poll(() => server.accountOf(zhou.profile.mobile)?.uid).toBeTruthy();
  expect(server.accountOf(zhou.profile.mobile)!.uid).not.toBe(zhou.uid);
});

test('whose account is deleted while the answer gets lost hears that it is gone', async ({ app, page, server }) => {
  const [zhou, hong] = people(server);
  await app.openSignedIn(zhou, hong);
  server.next('DELETE', `/api/users/${zhou.uid}`, { lost: true });
  await app.openLink('UserAccount');
  await page.getByRole('button', { name: '注销账号' }).click();
  await page.getByRole('button', { name: '注销账号' }).last().click();
  await app.enterCode(zhou.profile.mobile);
  await page.getByRole('alertdialog', { name: '账号已注销' }).getByRole('button', { name: '我知道了' }).click();
  await expectCurrent(app, hong.profile.mobile);
});
