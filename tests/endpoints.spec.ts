/*
 * Tests the hidden switcher that changes which server the app talks to. Six quick presses in the
 * bottom left corner open it, and the helpers press that corner under a controlled clock, so the
 * speed of the test machine does not matter. Some tests start a second simulator and compare what
 * each server received, which shows where the app really sends its requests. Such a simulator is
 * closed at the end of its test.
 */
import { startSimulator } from '../simulator/startSimulator';
import type { App } from './App';
import { expect, test } from './fixtures';

/**
 * The pause at which a row of presses breaks: with 299 ms in the middle the switcher opens, with
 * 300 it does not.
 */
const PAUSE_MS = 300;

/** Presses the bottom left corner, with so many milliseconds between one press and the next. */
async function pressCorner({ page }: App, pauses: number[]) {
  let now = Date.now();
  // The leading 1000 belongs to the first press, so five pauses make six presses.
  for (const pause of [1000, ...pauses]) {
    // Only the time that the page reads is fixed; its timers go on running.
    await page.clock.setFixedTime((now += pause));
    await page.mouse.click(20, page.viewportSize()!.height - 20);
  }
}

/**
 * Waits for the given screen first, as presses made before it is there would be lost. The default
 * is the sign-in page.
 */
async function openSwitcher(app: App, shown = app.page.getByPlaceholder('请输入手机号')) {
  await expect(shown).toBeVisible();
  await pressCorner(app, [10, 10, PAUSE_MS - 1, 10, 10]);
  await expect(app.page.getByText('选择', { exact: true })).toBeVisible();
}

async function addServer({ page }: App, address: string) {
  await page.getByPlaceholder('请输入新的Endpoint').fill(address);
  await page.getByRole('button', { name: '添加' }).click();
}

test('six quick presses open the switcher, and the app talks to the server that is added there', async ({ app, page }) => {
  const other = await startSimulator();
  await app.open();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  // The long pause splits the six presses into three and three, and neither half is enough.
  await pressCorner(app, [10, 10, PAUSE_MS, 10, 10]);
  await page.waitForTimeout(500); // what opens takes its time
  await expect(page.getByText('选择', { exact: true })).toBeHidden();
  await openSwitcher(app);

  await app.pressBack();
  await expect(page.getByRole('button', { name: `${app.server.url}(默认)` })).toBeVisible();
  await addServer(app, other.url);
  await app.pressNew('关闭');

  // The reload shows that the choice of server outlasts a restart: the code is then requested from
  // the added server, and the first one gets no such request.
  await page.reload();
  await app.enterNumber('13700000000');
  await expect(() => expect(other.smsTo('13700000000')).toBeTruthy()).toPass();
  expect(app.server.requestsTo('POST', '/api/auth/vericode')).toEqual([]);
  await other.close();
});

test('while the keyboard leaves little room, the unseen corner takes no tap on the tick box', async ({ app, page }) => {
  await page.setViewportSize({ width: 375, height: 380 });
  await app.open();
  const box = page.getByRole('checkbox', { name: '我已阅读并同意' });
  await box.scrollIntoViewIfNeeded();
  const { x, y, height } = (await box.boundingBox())!;
  // A click by coordinates lands on whatever lies on top there, so an unseen area over the box
  // would swallow it. A click on the element itself would first wait for it to be free.
  await page.mouse.click(x + 10, y + height / 2);
  await expect(box).toBeChecked();
});

test('a server is deleted by a swipe, which the current and the default one do not follow', async ({ app, page }) => {
  await app.open();
  await openSwitcher(app);
  await addServer(app, 'http://a');
  await addServer(app, 'http://b');

  /** Returns how far the row has followed. */
  async function swipe(name: string) {
    const row = page.getByRole('button', { name });
    const { x, y, width, height } = (await row.boundingBox())!;
    await page.mouse.move(x + width - 40, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x + width - 200, y + height / 2, { steps: 5 });
    // Measured while the button is still down, since the row may move once it is released.
    const { x: moved } = (await row.boundingBox())!;
    await page.mouse.up();
    return x - moved;
  }
  const remove = page.getByRole('button', { name: '删除' });
  await expect(remove).toHaveCount(1);
  expect([await swipe('http://b'), await swipe('默认'), await swipe('http://a')]).toEqual([0, 0, 100]);
  await remove.click();
  await expect(page.getByRole('button', { name: 'http://a' })).toBeHidden();
  await expect(page.getByRole('button', { name: 'http://b' })).toBeVisible();
});

test('a mistyped server is refused with a word and takes nothing, and the switcher leads back', async ({ app, page, server }) => {
  const mobile = '13700000000';
  const account = server.addAccount({ mobile, name: '小明' });
  server.healthInfo.archives.set(account.uid, { diseases: [{ term_ref: 'health_tags:high_bp', value: '高血压' }] });
  const archive = () => app.stored(`_P#_User.${account.uid}#userHealthInfo`);
  const welcome = page.getByText('欢迎进入澜栖世界');
  await app.open();
  await app.enterNumber(mobile);
  await app.enterCode(mobile);
  // The archive must be stored before the bad address is entered, or its survival would prove
  // nothing.
  await expect(async () => expect(await archive()).toContain('高血压')).toPass();
  await openSwitcher(app, welcome);
  await addServer(app, 'abc');
  await expect(page.getByRole('status')).toHaveText('地址须以 http:// 或 https:// 开头');

  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await page.reload();
  await openSwitcher(app, welcome);
  // Without a scheme, abc would be taken as a path on the page's own address, so a request to it
  // would contain /abc/.
  expect(asked.filter((url) => url.includes('/abc/'))).toEqual([]);
  expect(await archive()).toContain('高血压');

  const answer = page.waitForResponse(/validity/);
  await page.getByRole('button', { name: '默认' }).click();
  await page.reload();
  expect((await answer).status()).toBe(200);
  await expect(welcome).toBeVisible();
});

test('no token of an account reaches a server that somebody names', async ({ app, page, server }) => {
  const other = await startSimulator();
  const mobile = '13700000001';
  server.addAccount({ mobile, name: '小明' });
  await app.open();
  await app.enterNumber(mobile);
  await app.enterCode(mobile);
  await openSwitcher(app, page.getByText('欢迎进入澜栖世界'));
  await addServer(app, other.url);
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  // The account signed in on the first server and was signed out by the change. No request to the
  // second server may carry its authorization header.
  expect(other.requests.filter(({ headers }) => headers.authorization)).toEqual([]);
  await other.close();
});

test('while an account is on the phone, no other server can be named', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('SwitchAccount');
  await page.getByRole('button', { name: '添加账号' }).click();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  // These presses are quick enough to open the switcher on a phone without an account, so only the
  // signed-in account keeps it shut.
  await pressCorner(app, [10, 10, 10, 10, 10]);
  await page.waitForTimeout(500); // what opens takes its time
  await expect(page.getByText('选择', { exact: true })).toBeHidden();
});
