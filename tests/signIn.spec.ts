import { DEMO } from '../simulator/world/addDemoAccount';
import { expect, test } from './fixtures';

const MOBILE = '13600000001';
const CODE_REQUEST = ['POST', '/api/auth/vericode'] as const;

test('a person signs in, sees the five tabs, and is still signed in after a restart', async ({ app, page, server }) => {
  await app.open();
  await app.enterNumber(DEMO);
  await app.enterCode(DEMO);
  for (const name of ['首页', '光谱', '检测', '日历', '我的']) await expect(app.tab(name)).toBeVisible();

  const bodies = server.requestsTo('POST', /\/auth\//).map(({ body }) => body);
  expect(bodies).toEqual([
    { mobile: DEMO, usage: 'login', product: '澜栖' },
    { mobile: DEMO, code: server.smsTo(DEMO) },
  ]);
  const { uid, token } = server.demo;
  expect(await app.stored('_P#_App#appState')).toBe(`o:${JSON.stringify({ uid, uids: [uid] })}`);
  expect(await app.stored(`_P#_User.${uid}#session`)).not.toContain(token);

  await page.reload();
  await expect(app.tab('首页')).toBeVisible();
  const validity = server.requestsTo('GET', `/api/users/${uid}/validity`);
  expect(validity.map(({ headers }) => headers.authorization)).toEqual([`Bearer ${token}`]);
});

test('the number is checked before the agreements, and nothing is sent until both are fine', async ({ app, page, server }) => {
  await app.open();
  const hint = page.getByText('请输入正确手机号');
  const agreed = page.getByRole('checkbox', { name: '我已阅读并同意' });
  await agreed.press('Space');
  await expect(agreed).toBeChecked();
  await agreed.press('Space');
  const notice = page.getByText('先勾选并同意相关协议');
  await app.enterNumber('1360000000', { agree: false });
  await expect(hint).toHaveCSS('color', 'rgb(248, 96, 96)');
  await expect(notice).toBeHidden();

  await app.enterNumber(MOBILE, { agree: false });
  await expect(notice).toBeVisible();
  await expect(hint).not.toHaveCSS('color', 'rgb(248, 96, 96)');
  await app.pressBack();
  await expect(notice).toBeHidden();
  expect(server.requestsTo(...CODE_REQUEST)).toEqual([]);

  await page.getByRole('button', { name: '登录/注册' }).click();
  await expect(notice).toBeVisible();
  await agreed.click({ force: true }); // at once, as people do, whatever lies above
  await expect(agreed).toBeChecked();
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('验证码', { exact: true })).toBeVisible();
});

test('a wrong digit in the middle of the number can be corrected', async ({ app, page }) => {
  await app.open();
  const field = page.getByPlaceholder('请输入手机号');
  await field.pressSequentially('13900138000');
  for (const key of ['Home', 'ArrowRight', 'ArrowRight', 'ArrowRight', 'Backspace', '8']) await page.keyboard.press(key);
  await expect(field).toHaveValue('138 0013 8000');
  for (const key of ['Delete', '9', 'Home', 'Delete', 'Delete', '1', '3']) await page.keyboard.press(key);
  await expect(field).toHaveValue('138 9013 8000');
  await field.fill('13300138000');
  for (const key of ['Home', 'ArrowRight', 'Delete', '5']) await page.keyboard.press(key);
  await expect(field).toHaveValue('153 0013 8000');
});

test('a server that stumbles three times still sends one code', async ({ app, page, server }) => {
  server.next(...CODE_REQUEST, { times: 3, status: 503 });
  await app.open();
  await app.enterNumber(MOBILE);
  await expect(page.getByText('后可重新发送')).toBeVisible();
  expect(server.requestsTo(...CODE_REQUEST)).toHaveLength(4);
});

test('a refused code request says so, and another can be asked for at once', async ({ app, page, server }) => {
  server.next(...CODE_REQUEST, { status: 400 });
  await app.open();
  await app.enterNumber(MOBILE);
  const notice = page.getByText('获取验证码失败，请稍后重试');
  await expect(notice).toBeVisible();
  expect(server.requestsTo(...CODE_REQUEST)).toHaveLength(1);

  await expect(notice).toBeHidden();
  await page.getByRole('button', { name: '再次发送' }).click();
  await expect(page.getByText('后可重新发送')).toBeVisible();
  await expect(page.getByLabel('验证码', { exact: true })).toBeFocused();
});

test('after a wrong code the boxes are blank, and the right one signs in', async ({ app, page, server }) => {
  await app.open();
  await app.enterNumber(MOBILE);
  await expect(() => server.smsTo(MOBILE)).toPass();
  await app.enterCode(MOBILE, server.smsTo(MOBILE) === '000000' ? '111111' : '000000');
  await expect(page.getByText('验证码错误')).toBeVisible();
  const boxes = page.getByLabel('验证码', { exact: true });
  await expect(boxes).toHaveValue('');

  await expect(page.getByText('验证码错误')).toBeHidden();
  await expect(boxes).toBeFocused();
  await page.keyboard.type(server.smsTo(MOBILE));
  await expect(page.getByText('欢迎进入澜栖世界')).toBeVisible();
});

test('who signs in after a newer app has come to the server is asked to open the app anew', async ({ app, page }) => {
  await page.route(/UserSpace/, (route) => route.fulfill({ status: 404 }));
  await app.open();
  await app.enterNumber(MOBILE);
  await app.enterCode(MOBILE);
  await page.getByRole('alertdialog').getByRole('button', { name: '重新打开' }).click();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
});

test('a second account signs in; the number of the first switches back to it without a code', async ({ app, page, server }) => {
  const other = '13600000002';
  server.addAccount({ mobile: MOBILE, name: '小明', gender: 'M', birth_date: 0 });
  server.addAccount({ mobile: other, name: '小红', gender: 'F', birth_date: 0 });
  const goToSignIn = () => page.getByRole('button', { name: '添加或切换账号' }).click();

  await app.open();
  await app.signIn(MOBILE);
  await app.tab('我的').click();
  await goToSignIn();
  await app.signIn(other);
  await app.tab('我的').click();
  await expect(page.getByText('小红')).toBeVisible();

  await goToSignIn();
  await app.enterNumber(MOBILE);
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');
  await app.tab('我的').click();
  await expect(page.getByText('小明')).toBeVisible();
  expect(server.requestsTo(...CODE_REQUEST)).toHaveLength(2);

  await goToSignIn();
  await app.enterNumber(MOBILE);
  await expect(page.getByText('此账号已登陆')).toBeVisible();
});

test('signing out deletes the account from the phone and leads back to the sign-in', async ({ app, page, server }) => {
  await app.openSignedIn();
  await app.openSetting('我的账号');
  await page.getByRole('button', { name: '退出登录' }).click();
  await app.pressBack(); // the question stays until it is answered
  await page.keyboard.press('Escape');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('alertdialog').getByRole('button', { name: '确认' })).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await expect.poll(() => app.stored(`_P#_User.${server.demo.uid}#userProfile`)).toBeNull();
});
