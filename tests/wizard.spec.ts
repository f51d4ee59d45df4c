import type { Page } from '@playwright/test';

import { DEMO } from '../simulator/world/addDemoAccount';
import type { App } from './App';
import { expect, test } from './fixtures';

const MOBILE = '13600000003';
const PROFILE = /\/profile$/;
const ARCHIVE = /\/health_info$/;

/** Leaves the app on the wizard's first page. */
async function signInAnew(app: App) {
  await app.open();
  await app.enterNumber(MOBILE);
  await app.enterCode(MOBILE);
  await expect(app.page.getByText('欢迎进入澜栖世界')).toBeVisible();
}

const next = (page: Page) => page.getByRole('button', { name: '下一步' });

async function turn(page: Page, wheel: string, ...keys: string[]) {
  for (const key of keys) await page.getByRole('spinbutton', { name: wheel }).press(key);
}

/** Answers the first page of questions: 小明, a woman, born on 1990-05-01. */
async function answerWho(page: Page) {
  await next(page).click();
  await page.getByLabel('您的昵称是').fill('小 明');
  await page.getByRole('radio', { name: '女' }).click();
  await page.getByRole('button', { name: '请输入您的出生日期' }).click();
  await turn(page, '年', 'PageDown', 'PageDown');
  await turn(page, '月', 'ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowDown');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('1990-05-01')).toBeVisible();
  await next(page).click();
  await expect(page.getByText('您的身高是')).toBeVisible();
}

async function answerBody(page: Page, condition = '以上都没有') {
  await page.getByLabel('您的身高是').fill('165');
  await page.getByLabel('您的体重是').fill('52');
  await page.getByRole('checkbox', { name: condition }).click();
  await next(page).click();
}

for (const timezoneId of ['Asia/Shanghai', 'America/Los_Angeles']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });

    test('a new account answers two pages of questions, and is never asked again', async ({ app, page, server }) => {
      await signInAnew(app);
      await answerWho(page);
      await page.getByRole('checkbox', { name: '高血压' }).click();
      await answerBody(page);
      await app.pressNew('进入APP');
      await expect(app.tab('首页')).toBeVisible();

      expect(server.requestsTo('PUT', PROFILE).map(({ body }) => body)).toEqual([
        { name: '小明' },
        { gender: 'F' },
        { birth_date: 641520000 },
        { weight: '52' },
        { height: '165' },
      ]);
      expect(server.requestsTo('PATCH', ARCHIVE)).toEqual([]);
      await page.reload();
      await expect(app.tab('首页')).toBeVisible();
    });
  });
}

test('answers stay when the first profile request is answered after them, also after a restart', async ({
  app,
  page,
  server,
}) => {
  const slow = server.next('GET', PROFILE, { hold: true });
  await signInAnew(app);
  await answerWho(page);
  slow.release();
  await answerBody(page);
  await app.pressNew('进入APP');
  await expect(app.tab('首页')).toBeVisible();
  await page.reload();
  await app.tab('我的').click();
  await expect(page.getByText('小明')).toBeVisible();
});

test('a damaged copy of the profile brings no questions that were answered', async ({ app, page, server }) => {
  const { uid } = server.addAccount({ mobile: MOBILE, name: '小红', gender: 'F', birth_date: 0 });
  await app.open();
  await app.signIn(MOBILE);
  const key = `_P#_User.${uid}#userProfile`;
  const copy = (await app.stored(key))!;
  await app.store(key, copy.slice(0, copy.length / 2));
  await page.reload();
  await app.tab('我的').click();
  await expect(page.getByText('小红')).toBeVisible();
});

test('a height from elsewhere can be taken back digit by digit, but not put in metres', async ({ app, page, server }) => {
  server.addAccount({ mobile: MOBILE, height: 170.5 });
  await signInAnew(app);
  await answerWho(page);
  const height = page.getByLabel('您的身高是');
  await expect(height).toHaveValue('170.5');
  await height.press('End');
  await height.press('Backspace');
  await expect(height).toHaveValue('170.');
  await height.press('Backspace');
  await height.press('Backspace');
  await height.press('5');
  await expect(height).toHaveValue('175');

  await page.getByLabel('您的体重是').fill('70');
  await page.getByRole('checkbox', { name: '高尿酸' }).click();
  await expect(next(page)).toBeEnabled();
  await height.fill('1.72');
  await expect(page.getByText('低于合理范围')).toBeVisible();
  await expect(next(page)).toBeDisabled();
});

test('bad input changes nothing, and a page without all its answers does not go on', async ({ app, page }) => {
  await signInAnew(app);
  await answerWho(page);
  const height = page.getByLabel('您的身高是');
  await height.pressSequentially('1a655');
  await expect(height).toHaveValue('165');
  await height.press('Home');
  await height.pressSequentially('7');
  await height.press('Delete');
  await expect(height).toHaveValue('65');
  await expect(next(page)).toBeDisabled();

  await app.goBack();
  const nickname = page.getByLabel('您的昵称是');
  await expect(nickname).toHaveValue('小明');
  await expect(next(page)).toBeEnabled();
  await nickname.fill('  ');
  await nickname.blur();
  await expect(nickname).toHaveValue('');
  await expect(next(page)).toBeDisabled();
});

test('known conditions go into the archive once, and a refused save can be repeated', async ({ app, page, server }) => {
  const { uid } = server.addAccount({ mobile: MOBILE });
  server.healthInfo.archives.set(uid, { diseases: [{ term_ref: 'health_tags:gout', value: '痛风' }] });
  await signInAnew(app);
  await answerWho(page);
  server.next('PUT', PROFILE, { status: 400, properties: { message: '身高无效' }, only: { body: { height: '165' } } });
  await answerBody(page, '高血压');
  await expect(page.getByText('身高无效')).toBeVisible();
  await expect(page.getByLabel('您的身高是')).toHaveValue('165');
  await expect(page.getByRole('checkbox', { name: '高血压' })).toBeChecked();

  await next(page).click();
  await expect(page.getByText('恭喜您，注册完成')).toBeVisible();
  expect(server.requestsTo('PATCH', ARCHIVE).map(({ body }) => body)).toEqual([
    {
      diseases: [
        { term_ref: 'health_tags:gout', value: '痛风' },
        { term_ref: 'health_tags:high_bp', value: '高血压' },
      ],
    },
  ]);
});

test('the last page leads to the mini program, to a toilet and back', async ({ app, page }) => {
  await signInAnew(app);
  await answerWho(page);
  await answerBody(page);
  const askForMore = async () => {
    await page.getByRole('link', { name: '了解更多' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
  };
  await askForMore();
  await expect.poll(() => page.evaluate(() => window.virtualPhone.weChat.received)).toMatchObject([{ message: { path: '' } }]);
  await page.evaluate(() => window.virtualPhone.change({ weChatInstalled: false }));
  await askForMore();
  await expect(page.getByText('未安装微信')).toBeVisible();

  await page.getByRole('button', { name: '绑定设备' }).click();
  await expect(page.getByText('添加设备')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('添加设备')).toBeHidden();
  await expect(page.getByText('恭喜您，注册完成')).toBeVisible();
  await app.pressBack();
  await expect(page.getByLabel('您的身高是')).toHaveValue('165');
});

test('going back from the first page signs out, but not with a double tap on the second one', async ({ app, page }) => {
  await signInAnew(app);
  await next(page).click();
  await expect(page.getByText('您的昵称是')).toBeVisible();
  await page.clock.setFixedTime(Date.now() + 1000); // from here on every tap is a quick one
  await app.goBack();
  await expect(page.getByText('欢迎进入澜栖世界')).toBeVisible();
  await app.pressNew('返回');
  await expect(page.getByText('欢迎进入澜栖世界')).toBeVisible();
  await page.clock.setFixedTime(Date.now() + 2000);
  await app.goBack();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
});

test('the wheels turn with the mouse, and offer no day after today', async ({ app, page }) => {
  await signInAnew(app);
  await next(page).click();
  await page.getByRole('button', { name: '请输入您的出生日期' }).click();
  const year = page.getByRole('spinbutton', { name: '年' });
  await year.hover();
  await page.mouse.wheel(0, -480);
  await expect(year).toHaveAttribute('aria-valuetext', '1960年');
  await page.getByText('1962年').click();
  await expect(year).toHaveAttribute('aria-valuetext', '1962年');

  for (const wheel of ['年', '月', '日']) await turn(page, wheel, 'End');
  await page.getByRole('button', { name: '确定' }).click();
  const today = await page.evaluate(() => new Date().toLocaleDateString('sv'));
  await expect(page.getByText(today)).toBeVisible();

  await page.getByRole('button', { name: today }).click();
  await app.pressBack();
  await expect(year).toBeHidden();
  await expect(page.getByText(today)).toBeVisible();
});

test('the guide to the new tabs shows once on a phone that has them', async ({ app, page, server }) => {
  server.addAccount({ mobile: MOBILE, name: '小红', gender: 'F', birth_date: 0 });
  await app.open();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await app.store('_P#_App#_client', 'o:{"experiments":{"enableNewTabs":true}}');
  await page.reload();
  await app.enterNumber(DEMO);
  await app.enterCode(DEMO);
  await app.readGuide();
  await page.getByRole('button', { name: '进行检测' }).click();
  await expect(page.getByText('检测设备')).toBeVisible();
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();

  await app.tab('我的').click();
  await page.getByRole('button', { name: '添加或切换账号' }).click();
  await app.signIn(MOBILE);
});
