/*
 * Tries out what the app lays over its screens: spinners, messages, sheets, questions and notices.
 * Each test starts signed in on a page of buttons that open them, where a question's answer is
 * afterwards shown as text. Tests about durations call `stopTime` and then move the app's clock by
 * hand, while those about dragging measure the sheet at rest and work with distances from there.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from './fixtures';

/**
 * Has to match the height of the tests' viewport, because the height of a sheet is worked out from
 * it.
 */
const SCREEN_HEIGHT = 812;

test.beforeEach(async ({ app }) => {
  await app.openSignedIn();
  await app.openKit();
});

const handle = (page: Page) => page.getByLabel('向下拖动以关闭');
const spinner = (page: Page) => page.getByRole('progressbar', { name: '加载中' });
/**
 * Playwright counts an element with opacity 0 as visible, so the spinner that is there but not yet
 * shown needs this stricter question.
 */
const isSeen = (part: Locator) => part.evaluate((element) => element.checkVisibility({ opacityProperty: true }));

test('work that ends quickly shows no spinner, but holds the touches until then', async ({ app, page }) => {
  await stopTime(page);
  // Measured before the work begins, and pressed by coordinates later: a click on the locator
  // would wait until the button can be reached, and so hide that touches are being held back.
  const other = (await page.getByRole('button', { name: '留下的消息' }).boundingBox())!;
  const pressOther = () => page.mouse.click(other.x + 10, other.y + 10);

  await app.pressNew('快速完成的工作');
  await expect(spinner(page)).toBeAttached();
  expect(await isSeen(spinner(page))).toBe(false);
  await pressOther();

  await page.clock.runFor(100);
  await expect(spinner(page)).not.toBeAttached();
  // The press during the work was swallowed, not kept for later. The same press now gets through.
  await expect(page.getByText('设备已连接')).toBeHidden();
  await pressOther();
  await expect(page.getByText('设备已连接')).toBeVisible();
});

test('a message is not taken away by the time of the one before', async ({ app, page }) => {
  await stopTime(page);
  await app.pressNew('短消息');
  await expect(page.getByText('保存失败')).toBeVisible();
  await page.clock.runFor(500);
  await app.pressNew('留下的消息');
  await expect(page.getByText('保存失败')).toBeHidden();
  // Far longer than the first message had left. Its timer must not take the second message with
  // it.
  await page.clock.runFor(5000);
  await expect(page.getByText('设备已连接')).toBeVisible();
  await app.pressNew('收起');
  await expect(page.getByText('设备已连接')).toBeHidden();
});

test('work that takes a while shows a spinner, and ends with the reason when it fails', async ({ app, page }) => {
  await stopTime(page);
  await app.pressNew('失败的工作');
  await page.clock.runFor(300);
  await expect.poll(() => isSeen(spinner(page))).toBe(true);
  await page.clock.runFor(300);
  await expect(page.getByText('网络连接失败，请检查网络')).toBeVisible();
});

for (const pointer of ['mouse', 'finger'] as const) {
  test(`a sheet follows the ${pointer}, springs back from a quarter, and closes from half its height`, async ({ app, page }) => {
    await app.pressNew('滑动面板');
    await handle(page).hover(); // waits until it stands still
    // The top of the handle is taken as the top of the sheet. With a rest at 412 the sheet would
    // be 812 − 412 = 400 high, a quarter being 100 and half 200.
    const { y: rest } = (await handle(page).boundingBox())!;
    const height = SCREEN_HEIGHT - rest;
    const pulledDown = async () => (await handle(page).boundingBox())!.y - rest;
    const hand = await handOn(page, pointer);

    // Takes hold 20 pixels below the top. Each target below adds the same 20, so the sheet should
    // move by exactly the rest of the sum.
    await hand.down(rest + 20);
    await hand.moveTo(rest + 20 + height / 4);
    await expect.poll(pulledDown).toBeCloseTo(height / 4, 0);
    // Pulled to the very top of the screen, the sheet gives way by more than 36 but at most 72
    // pixels.
    await hand.moveTo(0);
    await expect.poll(pulledDown).toBeLessThan(-36);
    expect(await pulledDown()).toBeGreaterThanOrEqual(-72);
    // Goes back down to a quarter first, so that letting go is judged from there and not from
    // above the resting place.
    await hand.moveTo(rest + 20 + height / 4);
    await hand.up();
    await expect.poll(pulledDown).toBeCloseTo(0, 0);

    await hand.down(rest + 20);
    await hand.moveTo(rest + 20 + height / 2);
    await hand.up();
    await expect(handle(page)).not.toBeAttached();
  });
}

test('a choice has its answers in a fixed order, and lights up the one that is pressed', async ({ app, page }) => {
  await app.pressNew('图片选择');
  // The pattern finds all three answers, as 不好 also contains 好.
  const answers = page.getByRole('dialog').getByRole('button', { name: /好|一般/ });
  await expect(answers).toHaveText(['不好', '一般', '好']);
  await stopTime(page);
  await app.pressNew('一般');
  await expect(page.getByRole('button', { name: '一般' })).toHaveAttribute('aria-current', 'true');
  await app.pressNew('好'); // too late
  // The answer comes 500 ms after the press, neither at 499 nor later, and the second press has
  // not changed it.
  await page.clock.runFor(499);
  await expect(page.getByText(/回答/)).toBeHidden();
  await page.clock.runFor(1);
  await expect(page.getByText('回答："ambiguity"')).toBeVisible();
});

test('a choice is left only by an answer or by dragging it away', async ({ app, page }) => {
  await app.pressNew('选择');
  await handle(page).hover();
  // The hover before it waits until the sheet has stopped, otherwise this would be a place on its
  // way up.
  const { y: rest } = (await handle(page).boundingBox())!;
  await page.mouse.click(100, 100);
  await app.pressBack();
  await expect(page.getByText('确定启动检测？')).toBeVisible();
  expect((await handle(page).boundingBox())!.y).toBe(rest);

  await handle(page).hover();
  await page.mouse.down();
  await page.mouse.move(180, SCREEN_HEIGHT - 10);
  await page.mouse.up();
  await expect(page.getByText('回答：无')).toBeVisible();
  await expect(page.getByText('确定启动检测？')).not.toBeAttached();
});

test('a list to choose from answers with what was pressed, and else with its last line', async ({ app, page }) => {
  // Each key is the expected answer, the index of a line. Tapping beside the list and going back
  // both give 2, and as an object cannot hold that key twice, one has a space that `trim` removes.
  const answers = {
    0: () => app.pressNew('拍照'),
    2: () => page.mouse.click(100, 100),
    '2 ': () => app.pressBack(),
  };
  for (const [answer, choose] of Object.entries(answers)) {
    await app.pressNew('操作列表');
    await page.getByRole('button', { name: '拍照' }).hover();
    await choose();
    await expect(page.getByText(`回答：${answer.trim()}`)).toBeVisible();
    await expect(page.getByText('请选择头像上传方式')).not.toBeAttached();
    // Two rounds in a row expect the same answer, so a message left over from the first would let
    // the second pass unproved.
    await app.pressNew('收起');
  }
});

test('a form answers with the fields that were typed into', async ({ app, page }) => {
  await app.pressNew('表单');
  await page.getByPlaceholder('例如：主卧').fill('客卫');
  await app.pressNew('确认');
  await expect(page.getByText('回答：{"name":"客卫","key":"submit"}')).toBeVisible();
  await expect(page.getByText('名称会显示在首页')).not.toBeAttached();

  await app.pressNew('表单');
  await page.getByPlaceholder('例如：主卧').fill('客卫');
  await app.pressNew('取消');
  // What was typed is dropped when the form is cancelled.
  await expect(page.getByText('回答：{"key":"cancel"}')).toBeVisible();
});

test('the back button closes a notice', async ({ app, page }) => {
  await app.pressNew('说明');
  await expect(page.getByRole('button', { name: '知道了' })).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('button', { name: '知道了' })).toBeHidden();
  await expect(page.getByText('面板与对话框')).toBeVisible();
});

for (const name of ['滑动面板', '操作列表', '图片选择', '分享网页']) {
  test(`the second of two quick taps on ${name} neither closes nor answers what the first has opened`, async ({ page }) => {
    // However slow the machine is, for the app no time passes between the taps.
    await page.clock.setFixedTime(Date.now());
    await page.getByRole('button', { name, exact: true }).dblclick({ delay: 20 });
    // Moves the app's clock on again once both taps are over, so that whatever the second may have
    // set off can run its course.
    await page.clock.setSystemTime(Date.now());
    await page.waitForTimeout(600); // what closes takes its time
    await expect(page.getByRole('dialog')).toBeVisible();
  });
}

test('a question leaves with the account that it was for', async ({ app, page, server }) => {
  const { demo } = server;
  await app.openSignedIn(server.addPerson(), demo);
  await app.openKit();
  await app.pressNew('操作列表');

  // The link is for the other signed-in account, and the app asks before it switches.
  await app.openLink('RecordsList', {}, demo.uid);
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
  await expect(page.getByRole('heading', { name: '记录', exact: true })).toBeVisible();
  // The role `dialog` does not include `alertdialog`, so this counts the list that was left open
  // and not the question about switching.
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

/** From here on the app's timers run only when a test lets them. */
async function stopTime(page: Page) {
  await page.clock.install();
  // The clock can only be paused at a time still to come, and the minute ahead leaves room for a
  // slow machine.
  await page.clock.pauseAt(Date.now() + 60_000);
}

/** A mouse, or a finger on the glass, that moves up and down. */
async function handOn(page: Page, pointer: 'mouse' | 'finger') {
  const x = 180;
  if (pointer === 'mouse') {
    const { mouse } = page;
    return {
      down: (y: number) => mouse.move(x, y).then(() => mouse.down()),
      // The steps in between give the page a row of movements, as a hand would, instead of a
      // single jump.
      moveTo: (y: number) => mouse.move(x, y, { steps: 8 }),
      up: () => mouse.up(),
    };
  }
  // Playwright's mouse sends no touches, so the finger goes through the DevTools protocol, which
  // only Chromium browsers offer.
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  return {
    down: (y: number) => touch('touchStart', { x, y }),
    moveTo: (y: number) => touch('touchMove', { x, y }),
    // The protocol wants an empty list of points at the end of a touch, which is what the rest
    // parameter gives when nothing follows the type.
    up: () => touch('touchEnd'),
  };
}
