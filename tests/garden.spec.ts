import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import { DOUBLE_TAP_MS } from '../src/common/components/hooks/useSecondTap';
import type { App } from './App';
import { expect, test } from './fixtures';

const RESULTS = /plant_game\/results$/;
const tomato = { name: 'tomato', title: '番茄', progress_fertilizer: 30, max_progress: 2 };
const harvested = { fertilizer_amount: 0, current_plant: null, harvest_baskets: [{ plant_name: 'tomato', amount: 1 }] };

/** Somebody with a garden where a plant is ripe after two steps. */
async function openGarden({ app, page, server }: { app: App; page: Page; server: Simulator }, game: object) {
  const person = server.addPerson();
  server.gardens.define(person.uid, { plant_descriptions: [tomato], ...game });
  await page.clock.install();
  await app.openSignedIn(person);
  await app.openLink('PlantGame');
  await expect(page.getByRole('heading', { name: '朔川菜园' })).toBeVisible();
  return person;
}

test('a plant grows from the seed into the basket, and two quick taps feed it once', async ({ app, page, server }) => {
  const { uid } = await openGarden({ app, page, server }, { fertilizer_amount: 60 });
  await expect(page.getByText('菜园空空如也，快种上菜吧')).toBeVisible();
  await app.pressNew('播种');
  await expect(page.getByText('菜园空空如也，快种上菜吧')).toBeHidden();
  const feed = page.getByRole('button', { name: / g$/ });
  await expect(feed).toHaveText('60 g');
  await app.letPass(DOUBLE_TAP_MS);
  await feed.dblclick();
  await expect(feed).toHaveText('30 g');
  await app.letPass(1000);
  await feed.click();
  await app.pressNew('收割');
  await expect(page.getByText('1棵')).toBeVisible();
  await expect.poll(() => server.gardens.snapshotOf(uid)).toMatchObject(harvested);

  await page.reload();
  await app.openLink('PlantGame');
  await expect(page.getByText('1棵')).toBeVisible();
  await app.pressNew('播种');
  await expect(feed).toHaveText('0 g');
});

test('without enough fertilizer the garden says so, and a test earns some', async ({ app, page, server }) => {
  const { uid } = await openGarden({ app, page, server }, { fertilizer_amount: 20, current_plant: { name: 'tomato' } });
  await app.pressNew('20 g');
  const hint = page.getByText('肥料不够了，快去做任务获取肥料吧');
  await expect(hint).toBeVisible();
  await app.letPass(3000);
  await expect(hint).toBeHidden();
  expect(server.requestsTo('PUT', RESULTS)).toEqual([]);

  await page.getByRole('button', { name: '领取肥料' }).click();
  await expect(page.getByRole('button', { name: '去完成' })).toBeVisible();
  server.reports.finishTest(uid);
  await expect(page.getByText('× 20')).toBeVisible();
  await app.pressNew('领取');
  await expect(page.getByText('× 20')).toBeHidden();
  await expect.poll(() => server.gardens.snapshotOf(uid)).toMatchObject({ fertilizer_amount: 40 });
  await app.pressNew('去完成');
  await expect(page.getByRole('dialog')).toBeHidden();
  await app.letPass(1000);
  await expect(page.getByRole('heading', { name: '启动检测' })).toBeVisible();
});

test('while the server takes its time, nothing jumps back', async ({ app, page, server }) => {
  const { uid } = await openGarden({ app, page, server }, { fertilizer_amount: 60, current_plant: { name: 'tomato' } });
  await expect(page.getByRole('button', { name: '60 g' })).toBeVisible();
  server.next('GET', /plant_game/, { delay: 2000, times: Infinity });
  server.next('PUT', RESULTS, { delay: 2000, times: Infinity });
  await app.pressNew('60 g');
  await app.letPass(1000);
  await app.pressNew('30 g');
  await app.letPass(1000);
  await app.pressNew('收割');
  const before = page.getByRole('button', { name: /收割| g$/ });
  await expect(before).toHaveCount(0);
  while (server.requestsTo('PUT', RESULTS).length < 3) expect(await before.count()).toBe(0);
  await expect.poll(() => server.gardens.snapshotOf(uid)).toMatchObject(harvested);
  await expect(before).toHaveCount(0);
  await expect(page.getByText('1棵')).toBeVisible();
});

test('the garden bears kinds and tasks that it does not know, and no game at all', async ({ app, page, server }) => {
  const category = 'fertilizer_collection';
  const task = { id: 1, name: 'constructor', category, title: { zh: '浇水' }, total_amount: 5 };
  const once = { id: 2, name: 'daily_urinalysis', category, max_collect_times: 1, current_collect_times: 0 };
  const { uid } = await openGarden(
    { app, page, server },
    { current_plant: { name: 'onion', progress: 12 }, tasks: [task, once] },
  );
  await expect(page.getByRole('button', { name: '播种' })).toBeVisible();
  await app.pressNew('领取肥料');
  await expect(page.getByRole('button', { name: '已领取' })).toBeDisabled();
  await expect(page.getByRole('button', { name: '去完成' })).toBeVisible();

  server.channels.removeAdvice(uid, 'plant_game', 'garden');
  await page.reload();
  await app.openLink('PlantGame');
  await expect.poll(() => server.sockets.at(/plant_game$/)).toHaveLength(1);
  await expect(page.getByRole('heading', { name: '朔川菜园' })).toBeVisible();
  await expect(page.getByRole('button', { name: '播种' })).toBeHidden();
});
