import { expect, newMobile, test } from './fixtures';

const DEMO = '13800138000';
const TABS = ['首页', '光谱', '检测', '日历', '我的'];

test('a person signs in, sees the five tabs, and is still signed in after a restart', async ({ app, page, server }) => {
  await app.open();
  await app.enterNumber(DEMO);
  await app.enterCode(DEMO);
  for (const name of TABS) await expect(app.tab(name)).toBeVisible();

  const [codeRequest] = server.requestsTo('POST', '/api/auth/vericode', { body: { mobile: DEMO } });
  expect(codeRequest!.body).toEqual({ mobile: DEMO, usage: 'login', product: '澜栖' });
  const [login] = server.requestsTo('POST', '/api/auth/login', { body: { mobile: DEMO } });
  expect(login!.body).toEqual({ mobile: DEMO, code: server.smsTo(DEMO) });
  const { uid, token } = server.accountOf(DEMO)!;
  expect(await app.stored('_P#_App#appState')).toBe(`o:${JSON.stringify({ uid, uids: [uid] })}`);

  await page.reload();
  await expect(app.tab('首页')).toBeVisible();
  const validity = server.requestsTo('GET', `/api/users/${uid}/validity`);
  expect(validity.map(({ headers }) => headers.authorization)).toEqual([`Bearer ${token}`]);
  expect(await app.stored(`_P#_User.${uid}#session`)).not.toContain(token);
});

test('the number is checked before the agreements, and nothing is sent until both are fine', async ({ app, page, server }) => {
  await app.open();
  const hint = page.getByText('请输入正确手机号');
  await app.enterNumber('1380013800', { agree: false });
  await expect(hint).toHaveCSS('color', 'rgb(248, 96, 96)');
  await expect(page.getByText('先勾选并同意相关协议')).toBeHidden();

  const mobile = newMobile();
  await app.enterNumber(mobile, { agree: false });
  await expect(page.getByText('先勾选并同意相关协议')).toBeVisible();
  await expect(hint).not.toHaveCSS('color', 'rgb(248, 96, 96)');
  expect(server.requestsTo('POST', '/api/auth/vericode', { body: { mobile } })).toEqual([]);
});

test('a server that stumbles three times still sends one code', async ({ app, page, server }) => {
  const mobile = newMobile();
  const only = { body: { mobile } };
  server.next('POST', '/api/auth/vericode', { times: 3, status: 503, only });
  await app.open();
  await app.enterNumber(mobile);
  await expect(page.getByText('后可重新发送')).toBeVisible();
  expect(server.requestsTo('POST', '/api/auth/vericode', only)).toHaveLength(4);
});

test('a refused code request says so, and another can be asked for at once', async ({ app, page, server }) => {
  const mobile = newMobile();
  const only = { body: { mobile } };
  server.next('POST', '/api/auth/vericode', { status: 400, only });
  await app.open();
  await app.enterNumber(mobile);
  await expect(page.getByText('获取验证码失败，请稍后重试')).toBeVisible();
  expect(server.requestsTo('POST', '/api/auth/vericode', only)).toHaveLength(1);

  await expect(page.getByText('获取验证码失败，请稍后重试')).toBeHidden();
  await page.getByRole('button', { name: '再次发送' }).click();
  await expect(page.getByText('后可重新发送')).toBeVisible();
});

test('after a wrong code the boxes are blank, and the right one signs in', async ({ app, page, server }) => {
  const mobile = newMobile();
  await app.open();
  await app.enterNumber(mobile);
  await expect(() => server.smsTo(mobile)).toPass();
  await app.enterCode(mobile, server.smsTo(mobile) === '000000' ? '111111' : '000000');
  await expect(page.getByText('验证码错误')).toBeVisible();
  await expect(page.getByLabel('验证码', { exact: true })).toHaveValue('');

  await expect(page.getByText('验证码错误')).toBeHidden();
  await app.enterCode(mobile);
  await expect(page.getByText('欢迎使用澜栖')).toBeVisible();
});

test('a second account signs in; the number of the first switches back to it without a code', async ({ app, page, server }) => {
  const [first, second] = [newMobile(), newMobile()];
  server.addAccount({ mobile: first, name: '小明', gender: 'M', birth_date: 0 });
  server.addAccount({ mobile: second, name: '小红', gender: 'F', birth_date: 0 });
  await app.open();
  await app.signIn(first);
  for (const [mobile, name] of [
    [second, '小红'],
    [first, '小明'],
  ] as const) {
    await app.tab('我的').click();
    await page.getByRole('button', { name: '添加或切换账号' }).click();
    await app.enterNumber(mobile);
    if (mobile === second) await app.enterCode(mobile);
    await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');
    await app.tab('我的').click();
    await expect(page.getByText(name)).toBeVisible();
  }
  expect(server.requestsTo('POST', '/api/auth/vericode', { body: { mobile: first } })).toHaveLength(1);

  await page.getByRole('button', { name: '添加或切换账号' }).click();
  await app.enterNumber(first);
  await expect(page.getByText('此账号已登陆')).toBeVisible();
});

test('signing out deletes the account from the phone and leads back to the sign-in', async ({ app, page, server }) => {
  await app.open();
  await app.signIn(DEMO);
  await app.tab('我的').click();
  await page.getByRole('button', { name: '退出登录' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await expect.poll(() => app.stored(`_P#_User.${server.accountOf(DEMO)!.uid}#userProfile`)).toBeNull();
});
