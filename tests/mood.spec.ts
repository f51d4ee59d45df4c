/*
 * Moves the mood slider with a simulated finger and follows the choice into storage, to the
 * farewell and through a restart. The slider's spoken value serves as the reading, and the stored
 * status confirms it as a number from 0 to 4. Drags build on one another, so the order of the
 * steps matters. Where the farewell is timed, the page's clock is replaced before the app opens
 * and then moved by hand.
 */
import type { Page } from '@playwright/test';

import type { App } from './App';
import { expect, test } from './fixtures';

const mood = (page: Page) => page.getByRole('slider', { name: '今天的心情' });
const shows = (page: Page, word: string) => expect(mood(page)).toHaveAttribute('aria-valuetext', word);

const demonstration = (page: Page) => page.getByRole('button', { name: '点按屏幕继续' });

/** For somebody who knows how it is done, which the phone has to learn first. */
async function openGuide(app: App) {
  await app.openLink('TalvenuGuide');
  await expect(mood(app.page)).toBeVisible();
  await expect(demonstration(app.page)).toBeHidden();
}

/** Upwards, in pixels. */
async function drag(page: Page, distance: number) {
  // The finger starts at the same height whatever the mood is. A negative distance goes down: -42
  // passes y 471 and ends at 492.
  await page.mouse.move(190, 450);
  await page.mouse.down();
  await page.mouse.move(190, 450 - distance / 2);
  await page.mouse.move(190, 450 - distance);
  await page.mouse.up();
}

test('a finger moves the mood up with any pull, and down with a whole one', async ({ app, page, server }) => {
  await app.openSignedIn();
  const key = `_KV#User.${server.demo.uid}#talvenu_greeting_data`;
  await openGuide(app);
  await expect(page.getByRole('heading', { name: '今天感觉怎么样' })).toBeVisible();
  await shows(page, '未选择');
  // Every row starts from the level that the row before has left. From 2, a pull of 5 up is enough
  // for 3, while 41 down changes nothing and 42 down takes one level. The long pulls of 300 stop
  // at the ends, 4 and 0.
  for (const [distance, word, level] of [
    [300, '非常棒', 4],
    [-42, '还不错', 3],
    [-42, '一般般', 2],
    [5, '还不错', 3],
    [-42, '一般般', 2],
    [-41, '一般般', 2],
    [0, '一般般', 2],
    [-42, '很糟糕', 1],
    [-300, '未选择', 0],
  ] as const) {
    await drag(page, distance);
    await shows(page, word);
    await expect.poll(() => app.stored(key)).toContain(`"status":${level},"greeting":""`);
  }
  await mood(page).press('ArrowUp');
  await shows(page, '很糟糕');
  // Back to no choice at all, so that 完成 is pressed without a mood and leads home without a kind
  // word.
  await drag(page, -42);

  await app.pressBack();
  await page.getByRole('button', { name: '完成' }).click();
  await expect(mood(page)).toBeHidden();
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');
});

test('a kind word leads home, and is there again after a restart', async ({ app, page }) => {
  await page.clock.install();
  await app.openSignedIn();
  await app.tab('我的').click();
  await openGuide(app);
  await drag(page, 300);
  await page.getByRole('button', { name: '完成' }).click();
  // Any of three wordings may come, so the one shown is kept for comparison after the restart.
  const greeting = await page
    .getByRole('status')
    .filter({ hasText: /元气满满啊|生龙活虎~|那可太好啦/ })
    .textContent();
  await app.letPass(1100);
  await expect(mood(page)).toBeVisible();
  // Still open after 1100 ms and gone after 2700 in all, so the words can be read before the
  // screen closes.
  await app.letPass(1600);
  await expect(mood(page)).toBeHidden();
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');

  await page.reload();
  await app.openLink('TalvenuGuide');
  await expect(page.getByRole('heading', { name: greeting! })).toBeVisible();
  await expect(page.getByText('非常棒')).toBeVisible();
});

test('the first time a moving picture shows how it is done', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openLink('TalvenuGuide');
  await demonstration(page).click();
  await expect(demonstration(page)).toBeHidden();
  await expect(page.getByRole('heading', { name: '今天感觉怎么样' })).toBeVisible();
  // The whole list is compared, so telling the server twice would fail as well.
  await expect.poll(() => server.requestsTo('PUT', /user_guide$/).map(({ query }) => query)).toEqual([{ id: 'talvenu' }]);
});
