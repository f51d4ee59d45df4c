import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import { expect, test } from './fixtures';

const SPECTRUM = /spectrum\/data$/;
const GUIDE = /user_guide$/;

/** Somebody who knows the spectrum already. */
function regular(server: Simulator) {
  const person = server.addPerson();
  server.userGuides.seenBy(person.uid).add('spectrum');
  return person;
}

/** An entry of the bar above the spectrum. */
const part = (page: Page, name: string) =>
  page
    .getByRole('tablist')
    .filter({ has: page.getByRole('tab', { name: '全部' }) })
    .getByRole('tab', { name });

const rows = (page: Page, ...names: string[]) => page.getByRole('button', { name: new RegExp(`^(${names.join('|')})`) });

test('the lists put the worst first, say what the values mean, and are still there after a restart', async ({
  app,
  page,
  server,
}) => {
  const person = regular(server);
  server.spectrum.insteadFor(person.uid).facts = [
    { id: '1', name: '甲', grade: 1, level: 'good', value: 5.6, unit: 'mmol/L' },
    { id: '2', name: '乙', grade: 3, level: 'poor', value: '++' },
    { id: '3', name: '丙', grade: 3, level: 'expired' },
    { id: '4', name: '丁', grade: 1, level: 'good', value: '-' },
  ];
  server.spectrum.followedBy(person.uid).push('4');
  await app.openSignedIn(person);
  await app.tab('光谱').click();
  await page.getByRole('button', { name: '列表' }).click();
  await page.getByRole('button', { name: /^检测.*共4项/ }).click();
  const tests = rows(page, '甲', '乙', '丙', '丁');
  const read = ['丙数据过期', '乙++ 阳性', '丁已关注- 阴性', '甲单位：mmol/L5.6'];
  await expect(tests).toHaveText(read);
  await expect(tests.first()).toBeInViewport();
  await expect(rows(page, '乙')).toHaveAccessibleName('乙 ++ 阳性，异常');

  await page.reload();
  await app.tab('光谱').click();
  await part(page, '检测').click();
  await expect(tests).toHaveText(read);
});

test('a tap between two parts of the bar chooses the nearer one', async ({ app, page, server }) => {
  await app.openSignedIn(regular(server));
  await app.tab('光谱').click();
  const [left, right] = await Promise.all(
    ['检测', '环境'].map(async (name) => (await part(page, name).locator('svg').boundingBox())!),
  );
  await page.mouse.click((left!.x + right!.x) / 2 + 8 + 4, right!.y);
  await expect(part(page, '环境')).toHaveAttribute('aria-selected', 'true');
});

test('what was chosen in the lists stays when the rings come at once', async ({ app, page, server }) => {
  await app.openSignedIn(regular(server));
  await app.tab('光谱').click();
  await page.getByRole('button', { name: '列表' }).click();
  await part(page, '状态').click();
  await page.getByRole('button', { name: '光谱', exact: true }).click();
  // A browser tells of the end of a scroll a moment later.
  await page.waitForTimeout(300);
  await expect(part(page, '状态')).toHaveAttribute('aria-selected', 'true');
});

test('a swipe over the lists chooses the next part, a list scrolls to its end, and the bar leads to a far one', async ({
  app,
  page,
}) => {
  await app.openSignedIn();
  await app.tab('光谱').click();
  await page.getByRole('button', { name: '列表' }).click();
  await expect(page.getByText('共17项')).toBeInViewport();
  await page.getByText('共17项').hover();
  await page.mouse.wheel(375, 0);
  await expect(part(page, '检测')).toHaveAttribute('aria-selected', 'true');
  await expect(rows(page, '酸碱度')).toBeInViewport();
  await page.mouse.wheel(0, 2000);
  await expect(rows(page, 'QT间期')).toBeInViewport({ ratio: 1 });

  await part(page, '状态').click();
  await expect(rows(page, '饮水不足')).toBeInViewport({ ratio: 1 });
  await expect(part(page, '状态')).toHaveAttribute('aria-selected', 'true');
  await rows(page, '饮水不足').click();
  await expect(page.getByText('状态详情')).toBeVisible();
});

test('somebody new is shown around once', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.tab('光谱').click();
  for (const title of ['您的生命光谱', '逐个光环查看', '更喜欢看文字？']) await page.getByText(title).click();
  await expect(page.getByText('更喜欢看文字？')).toBeHidden();
  await expect(part(page, '环境')).toBeVisible();
  await expect.poll(() => server.requestsTo('PUT', GUIDE).map(({ query }) => query)).toEqual([{ id: 'spectrum' }]);
});

test('the tour can be skipped, and does not come back', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  await app.tab('光谱').click();
  await page.getByRole('button', { name: '跳过' }).click();
  await expect(page.getByText('您的生命光谱')).toBeHidden();
  const rounds = () => server.requestsTo('GET', GUIDE, { query: { id: 'journey4FirstStart' } }).length;
  await expect.poll(rounds).toBe(2);

  await page.reload();
  await app.tab('光谱').click();
  await expect(page.getByRole('button', { name: '列表' })).toBeVisible();
  await expect.poll(rounds).toBe(3);
  await expect(page.getByText('您的生命光谱')).toBeHidden();
});

test('a link to the tour leads to the spectrum, and nowhere else', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('UserGuide', { category: 'none', nextPage: 'CancelAccount' });
  await page.getByRole('button', { name: '跳过' }).click();
  await expect(page.getByRole('button', { name: '列表' })).toBeVisible();
  await app.goBack();
  await expect(page.getByText('今日待办')).toBeVisible();
  await expect(page.getByText('跳过')).toBeHidden();
});

test('a spectrum that does not load can be asked for again, for the home as well', async ({ app, page, server }) => {
  const query = { city_location: '31.2,121.5' };
  const person = server.addPerson(); // who has no report, for which the spectrum would ask, too
  server.userGuides.seenBy(person.uid).add('spectrum');
  await app.openSignedIn(person);
  await expect(page.getByRole('heading', { name: '今日待办' })).toBeVisible();
  await page.waitForLoadState('networkidle'); // the home asks about one place at a time
  await app.tab('光谱').click();
  await expect(page.getByRole('button', { name: '列表' })).toBeVisible();
  server.next('GET', SPECTRUM, { status: 503, times: 4, only: { query } });
  await page.evaluate(() => window.virtualPhone.position.move({ latitude: 31.2, longitude: 121.5 }));
  await expect(page.getByText('数据加载失败')).toHaveCount(2);
  // The home has asked about the new place, and the spectrum has not.
  expect(server.requestsTo('GET', SPECTRUM, { query })).toHaveLength(4);

  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByRole('button', { name: '列表' })).toBeVisible();
  await app.tab('首页').click();
  await expect(page.getByRole('heading', { name: '今日待办' })).toBeVisible();
});
