/*
 * Tests the journey map, which is opened through examples on the kit screen because no link leads
 * to it. The map comes up beneath a sheet, so a test first waits for the sheet to rest and then
 * drags it down to reach the actions. Progress is read from the progress bar, and the passing of a
 * day is played through with the page clock.
 */
import type { Page } from '@playwright/test';

import type { App } from './App';
import { expect, test } from './fixtures';

const DAY = 24 * 3_600_000;
/**
 * Heights at which the handle of the sheet comes to rest, measured from the top of the page.
 */
const HANDLE_UP = 198;
const HANDLE_DOWN = 796;

test.afterEach(({ server }) => server.clock.reset());

/** The map of one of the examples, once its sheet has come up. */
async function openMap({ page }: App, example: string) {
  await page.getByRole('button', { name: example }).click();
  await handleIsAt(page, HANDLE_UP);
}

/**
 * Polling waits for the end of the movement. While there is no handle the value is undefined,
 * which matches no height, so the wait goes on.
 */
const handleIsAt = (page: Page, top: number) =>
  expect.poll(async () => (await page.getByLabel('上下拖动').boundingBox())?.y).toBe(top);

/**
 * The sheet must be up when this is called, as the handle is grabbed at a fixed point. The finger
 * goes from 208 to 398, and the sheet has to travel on to 796 by itself.
 */
async function lowerSheet(page: Page) {
  await page.mouse.move(180, HANDLE_UP + 10);
  await page.mouse.down();
  await page.mouse.move(180, HANDLE_UP + 200, { steps: 3 });
  await page.mouse.up();
  await handleIsAt(page, HANDLE_DOWN);
}

/**
 * The attribute holds text, so the percentage is compared as a string.
 */
const collected = (page: Page, percent: string) =>
  expect(page.getByRole('progressbar', { name: '今日进度' })).toHaveAttribute('aria-valuenow', percent);

const action = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('who collects all that is done sees fireworks, once a day', async ({ app, page, server }) => {
  server.clock.set('2026-03-07T09:00');
  await page.clock.install();
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openKit();
  await openMap(app, '旅程地图');
  await lowerSheet(page);
  await page.getByRole('button', { name: '开启旅程' }).click();
  await collected(page, '0');
  expect(server.requestsTo('PUT', /user_guide$/).map(({ query }) => query.id)).toContain('journey4FirstStart');

  await action(page, '喝水').click();
  // This press comes while the first action is still being collected and must have no effect. With
  // two actions each counts for half, so the bar shows 50, and the second has to be pressed again
  // to reach 100.
  await action(page, '晨尿检测').click(); // one at a time
  await collected(page, '50');
  await expect(action(page, '喝水')).toBeHidden();
  await action(page, '晨尿检测').click();
  await collected(page, '100');
  await expect(page.locator('video')).toBeVisible();
  await expect(page.getByText('今日任务已完成!')).toBeHidden();
  // The fireworks come first, and the text that everything is done takes their place only later.
  await app.letPass(5000);
  await expect(page.getByText('今日任务已完成!')).toBeVisible();
  // The marks may be stored some time after the press, so the app is sent to the background and
  // back until they can be read. They are kept per person, hence the uid in the key.
  await expect(async () => {
    for (const state of ['background', 'active'] as const)
      await page.evaluate((state) => window.virtualPhone.setAppState(state), state);
    const marks = await app.stored(`_KV#User.${person.uid}#marked_finished_actions_scientificTestPlanning`);
    expect(marks).toContain('{"date":"2026-03-07","ids":["drink_water","morning_urine"],"allFinished":true}');
  }).toPass();

  // Opened again on the same day, the map remembers that all is done but plays no fireworks.
  await app.pressBack();
  await openMap(app, '旅程地图');
  await expect(page.getByText('今日任务已完成!')).toBeVisible();
  await expect(page.locator('video')).toBeHidden();
  // The marks carry the date of 7 March, so a day later they no longer count and the actions
  // return. The sheet has to be lowered again, because the map was opened anew.
  await app.letPass(DAY);
  await collected(page, '0');
  await expect(page.getByText('今日任务已完成!')).toBeHidden();
  await lowerSheet(page);
  await expect(action(page, '喝水')).toBeVisible();
});

test('the map has room for eight actions, and the library for all', async ({ app, page }) => {
  await app.openSignedIn(); // the demo account has begun its journey before
  await app.openKit();
  await openMap(app, '忙碌的一天');
  await lowerSheet(page);
  await expect(page.getByRole('heading', { name: '精准营养之旅' })).toBeVisible();
  await expect(action(page, '晒太阳')).toBeVisible();
  await expect(action(page, '晨间血压')).toBeHidden();
  // Collecting one action frees a place, and one that had to wait moves up. The 11 below fits one
  // of nine, as 100 / 9 is 11.1, so the waiting action counts towards the progress too.
  await action(page, '吃药').click();
  await expect(action(page, '晨间血压')).toBeVisible();
  await collected(page, '11');

  await action(page, '打开行动库').click();
  await expect(action(page, '吃药')).toBeVisible();
  await expect(page.getByText('已过期')).toHaveCount(1);
  await expect(action(page, '晚间血压')).toBeHidden();
  // The library has to be closed first, since its buttons bear the same names as those on the map.
  await action(page, '关闭行动库').click();
  await action(page, '冥想').click();
  await expect(page.getByText('0’03’’')).toBeVisible();
});

test('the sheet sums up how the person is, and a journey that they are not on is introduced first', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson({ name: '周然' });
  server.userGuides.seenBy(person.uid).add('journey');
  // The time is given in seconds, while the clock counts milliseconds. Sixty hours are two and a
  // half days, which the sheet shows as 2.
  server.reports.finishTest(person.uid, { time: server.clock.now() / 1000 - 60 * 3600 });
  await app.openSignedIn(person);
  await app.openKit();
  await openMap(app, '未加入旅程');
  await expect(page.getByText('Hi，周然')).toBeVisible();
  await expect(page.getByText('距离上次检测已过去2天')).toBeVisible();
  await expect(page.getByText('--', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '查看旅程' })).toBeVisible();
  await page.getByRole('button', { name: '加入健康旅程' }).click();
  await expect(page.getByText('二十一天，养成喝水好习惯').last()).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('二十一天，养成喝水好习惯').last()).toBeHidden();

  await lowerSheet(page);
  const isPaused = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.paused);
  // The video has to stop in the background and play again by itself afterwards.
  for (const state of ['background', 'active'] as const) {
    await page.evaluate((state) => window.virtualPhone.setAppState(state), state);
    await expect.poll(isPaused).toBe(state === 'background');
  }
  await page.getByRole('button', { name: '开启旅程' }).click();
  await expect(page.getByRole('button', { name: '加入旅程' })).toBeVisible();
  await app.goBack();
  await expect(page.getByRole('button', { name: '开启旅程' })).toBeVisible();
});

test('no link leads to the map', async ({ app, page }) => {
  await app.openSignedIn();
  // This link must leave nothing behind: after the next one, a single step back already reaches
  // the home tab.
  await app.openLink('JourneyV4Home');
  await app.openLink('JourneyCenter');
  await expect(page.getByRole('heading', { name: '旅程中心' })).toBeVisible();
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();
});
