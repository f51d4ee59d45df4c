/*
 * Tries single pieces of the interface on the kit screen, where they stand side by side: pictures,
 * icons, pickers, lists and bubbles. The screen is open before each test begins. Tests that steer
 * time from the start of a piece therefore install the clock and open the screen once more.
 * Gestures are made with real mouse and touch events, so their distances and pauses matter.
 */
import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { DOUBLE_TAP_MS } from '../src/common/components/hooks/useSecondTap';
import { expect, test } from './fixtures';

test.beforeEach(async ({ app }) => {
  await app.openSignedIn();
  await app.openKit();
});

/**
 * The exact match keeps names apart that contain one another, such as 朗读 and 停止朗读.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a picture that did not come is fetched again at a tap, and the next tap opens it', async ({ page }) => {
  // The first tap on the picture only fetches it again. The press after that finds it under its
  // own name and opens it.
  await expect(page.getByText('下载失败')).toBeVisible();
  await page.getByText('点击重新下载').click();
  await press(page, '图片');
  await expect(page.getByText('打开 报告.png')).toBeVisible();
});

test('a picture that does not come for a minute counts as failed', async ({ app, page }) => {
  await page.clock.install();
  // Leaving and opening the kit again starts the loading anew on the installed clock. One picture
  // fails at once; the other is still loading and joins it after 60 seconds.
  await page.goBack();
  await app.openKit();
  await expect(page.getByText('下载失败')).toHaveCount(1);
  await page.clock.runFor(60_000);
  await expect(page.getByText('下载失败')).toHaveCount(2);
});

test('the speech icon moves while something is read, and rests with all its parts', async ({ page }) => {
  const parts = page.getByLabel('朗读图标').locator('svg');
  await expect(parts).toHaveCount(3);
  await page.clock.install();
  // Time now stands still except for what `runFor` grants, so each stage of the icon can be
  // counted.
  await page.clock.pauseAt(Date.now() + 60_000);
  await press(page, '朗读');
  // The parts grow from one to three, a step every 333 ms, and then begin again with one.
  for (const count of [1, 2, 3, 1]) {
    await page.clock.runFor(333);
    await expect(parts).toHaveCount(count);
  }
  await press(page, '停止朗读');
  await expect(parts).toHaveCount(3);
});

test('the dots light up one by one, and all at once when the step is over', async ({ app, page }) => {
  // A dot counts as lit by its computed colour, since nothing else in the page tells it. Another
  // shade of that colour would make this count zero.
  const lit = () =>
    page
      .getByLabel('进度点')
      .locator('div > div')
      .evaluateAll((dots) => dots.filter((dot) => getComputedStyle(dot).backgroundColor === 'rgb(54, 195, 191)').length);
  // The clock stops only timers that have begun on it.
  await page.clock.install();
  await page.goBack();
  await app.openKit();
  await expect(page.getByLabel('进度点')).toBeVisible();
  await page.clock.pauseAt(Date.now() + 60_000);
  expect(await lit()).toBe(0);
  await press(page, '下一阶段');
  await expect.poll(lit).toBe(1);
  await page.clock.runFor(400);
  await expect.poll(lit).toBe(2);

  await press(page, '下一阶段');
  // The change to the third dot has to fall between 440 and 450 ms after the press, so the count
  // is taken on either side of it.
  await page.clock.runFor(440);
  expect(await lit()).toBe(2);
  await page.clock.runFor(10);
  await expect.poll(lit).toBe(3);
});

test('a time of day is chosen, and the day stays', async ({ app, page, server }) => {
  server.clock.set('2026-03-09T07:30');
  // The app starts again to take over the time that was just set, which gives the button its name
  // 07:30.
  await page.reload();
  await app.openKit();
  await press(page, '07:30');
  // The arrow leads from 07 to 06, and the End key to the last minute, 59. The result is 06:59 on
  // the same day.
  await page.getByRole('spinbutton', { name: '时' }).press('ArrowUp');
  await page.getByRole('spinbutton', { name: '分' }).press('End');
  await press(page, '确定');
  await expect(page.getByRole('button', { name: '06:59', exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '3月9日', exact: true })).toBeVisible();
});

test('a swipe brings the same day of another week, and only the present week names today', async ({ page }) => {
  // The name stops before the weekday itself, which is enough because names match by a part. The
  // days are counted from the real date, as no clock is set here.
  const day = (days: number) => page.getByRole('button', { name: dayjs().add(days, 'day').format('M月D日星期') });
  const swipe = async (distance: number) => {
    const { x, y } = (await page.getByRole('button', { name: /星期三/ }).boundingBox())!;
    await page.mouse.move(x + 5, y + 5);
    await page.mouse.down();
    await page.mouse.move(x + 5 + distance, y + 5, { steps: 5 });
    // A finger that rests before it lets go does not flick the week away.
    await page.waitForTimeout(50);
    await page.mouse.move(x + 6 + distance, y + 5);
    await page.mouse.up();
  };
  // Screen readers hear the weekday with each day.
  const today = page.locator('[aria-hidden=true]').getByText('今', { exact: true });
  await day(0).scrollIntoViewIfNeeded();
  await expect(today).toBeVisible();
  await swipe(150);
  await expect(day(-7)).toHaveAttribute('aria-current', 'true');
  await expect(page.getByText(dayjs().subtract(7, 'day').format('YYYY年MM月'), { exact: true })).toBeVisible();
  await expect(today).toBeHidden();
  await swipe(-150);
  await expect(day(0)).toHaveAttribute('aria-current', 'true');
  await expect(today).toBeVisible();
  // Twenty pixels are too few to turn the week, so the present one has to slide back fully into
  // view.
  await swipe(-20);
  await expect(day(0)).toBeInViewport({ ratio: 1 });
});

test('pulling a list down at its top asks for news once', async ({ page }) => {
  const first = page.getByText('第 1 行');
  await first.scrollIntoViewIfNeeded();
  const { x, y } = (await first.boundingBox())!;
  await page.mouse.move(x + 5, y + 5);
  await page.mouse.down();
  // The finger pulls 140 down. One request for news brings the list as far as row 7; an eighth row
  // would mean that it asked twice.
  await page.mouse.move(x + 5, y + 145, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('第 7 行')).toBeVisible();
  await expect(page.getByText('第 8 行')).toBeHidden();
});

test('a tap beside a bubble closes it', async ({ page }) => {
  await press(page, '气泡');
  await expect(page.getByText('早餐前测量，感觉良好')).toBeVisible();
  // Waits out the time in which a second tap would belong to the first, so that the next one
  // counts as a tap of its own.
  await page.waitForTimeout(DOUBLE_TAP_MS);
  await page.mouse.click(5, 400);
  await expect(page.getByText('早餐前测量，感觉良好')).toBeHidden();
});

test('pictures in full size: a swipe turns them, two fingers enlarge one, and only a tap closes them', async ({ app, page }) => {
  await app.pressNew('大图');
  const picture = (name: string) => page.getByRole('img', { name, exact: true });
  await expect(picture('图片 1/2')).toBeInViewport({ ratio: 1 });
  const [x, y] = [187, 400];
  const drag = async (distance: number) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + distance, y, { steps: 5 });
    await page.mouse.up();
  };
  await drag(-250);
  await expect(picture('图片 2/2')).toBeInViewport({ ratio: 1 });

  // Playwright's mouse has one pointer, so the pinch goes through the debugging protocol of
  // Chromium.
  const phone = await page.context().newCDPSession(page);
  await phone.send('Input.synthesizePinchGesture', { x, y, scaleFactor: 2 });
  const width = async () => (await picture('图片 2/2').boundingBox())!.width;
  await expect.poll(width).toBeGreaterThan(600);
  // The same movement that turned the pictures before must now shift the enlarged one. It stays in
  // place and keeps its width.
  await drag(200); // moves within the large picture
  await expect.poll(width).toBeGreaterThan(600);

  await page.touchscreen.tap(x, y);
  // The viewer has to be removed altogether, not just hidden.
  await expect(picture('图片 2/2')).not.toBeAttached();
});
