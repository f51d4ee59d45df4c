import type { Locator, Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

test.use({ viewport: { width: 375, height: 812 } });

/** How far the centre of the rings lies below the top of the bar. */
const CENTRE = 322.7;
/** Where it is from the left while one of them is in front. */
const FRONT = -14.4;

/** Somebody who knows the spectrum already, with these tests. */
function personWith(server: Simulator, ...tests: string[]) {
  const person = server.addPerson();
  server.userGuides.seenBy(person.uid).add('spectrum');
  const items = (names: string[]) => names.map((name) => ({ id: name, name, grade: 1, level: 'good' }));
  Object.assign(server.spectrum.insteadFor(person.uid), { facts: items(tests), env_data: [], risks: items(['失眠']) });
  return person;
}

const bar = (page: Page) => page.getByRole('tablist').filter({ has: page.getByRole('tab', { name: '全部' }) });
const chosen = (page: Page, name: string) => expect(bar(page).getByRole('tab', { name, selected: true })).toBeVisible();

async function openSpectrum(app: App, person: Account) {
  await app.openSignedIn(person);
  await app.tab('光谱').click();
  await chosen(app.page, '全部');
}

async function swipe(page: Page, across: number) {
  await page.mouse.move(190, 600);
  await page.mouse.down();
  await page.mouse.move(190 + across, 610, { steps: 4 });
  await page.mouse.up();
}

async function centreOf(page: Page) {
  const { y } = (await bar(page).boundingBox())!;
  return { x: 375 / 2, y: y + CENTRE };
}

test('swipes lead from ring to ring, and no further than the last', async ({ app, page, server }) => {
  await openSpectrum(app, personWith(server, '酸碱度'));
  for (const name of ['检测', '环境', '状态', '状态']) {
    await swipe(page, -60);
    await chosen(page, name);
  }
  for (const name of ['环境', '检测', '全部', '全部']) {
    await swipe(page, 60);
    await chosen(page, name);
  }
});

test('a tap on a ring brings it to the front, and one in the middle opens the genes', async ({ app, page, server }) => {
  await openSpectrum(app, personWith(server));
  const { x, y } = await centreOf(page);
  // Between two rings there is nothing to open.
  await page.mouse.click(x, y + 70);
  await page.mouse.click(x, y + 10);
  await expect(page.getByRole('heading', { name: '即将跳转至' })).toBeInViewport();
  await app.pressBack();
  for (const [distance, name] of [
    [50, '检测'],
    [106, '环境'],
    [140, '状态'],
  ] as const) {
    await bar(page).getByRole('tab', { name: '全部' }).click();
    await page.mouse.click(x, y + distance);
    await chosen(page, name);
  }
});

/** At which angle each name stands around the middle of the rings, in degrees below the right. */
async function anglesOf(names: Locator) {
  const { y } = await centreOf(names.page());
  const boxes = await names.evaluateAll((all) => all.map((name) => name.getBoundingClientRect().toJSON() as DOMRect));
  return boxes.map((box) => (Math.atan2(box.y + box.height / 2 - y - 20, box.x - 25 - FRONT) * 180) / Math.PI);
}

for (const [part, category] of [
  ['检测', 'facts'],
  ['环境', 'env_data'],
] as const) {
  test(`a finger turns the ring of ${part}, which then goes on by itself`, async ({ app, page, server }) => {
    const person = personWith(server);
    const items = ['甲', '乙', '丙', '丁', '戊', '己'].map((name) => ({ id: name, name: `${name}项`, grade: 2 }));
    server.spectrum.insteadFor(person.uid)[category] = items;
    await openSpectrum(app, person);
    await bar(page).getByRole('tab', { name: part }).click();
    const names = page.getByRole('button', { name: /^.项$/ });
    await expect.poll(async () => (await names.first().boundingBox())?.height).toBeCloseTo(28.8, 1);

    await page.mouse.move(60, 400);
    await page.mouse.down();
    const before = await anglesOf(names);
    const seen = before.findIndex((angle) => Math.abs(angle) < 90);
    const turned = async () => (await anglesOf(names))[seen]! - before[seen]!;
    await page.mouse.move(60, 454, { steps: 5 });
    await expect.poll(turned).toBeCloseTo(27.05, 0);
    await page.mouse.up();
    if (part === '检测') await expect.poll(turned).toBeGreaterThan(28);
    else await expect.poll(turned).toBeLessThan(26);
  });
}

test('the names that show on a ring cover no other, and none is cut by the edge', async ({ app, page, server }) => {
  const tests = Array.from('一二三四五六七八九十百千万亿甲乙丙', (letter) => `${letter}蛋白肌酐比`);
  await openSpectrum(app, personWith(server, ...tests));
  await bar(page).getByRole('tab', { name: '检测' }).click();
  const names = page.getByRole('button', { name: /蛋白肌酐比$/ });
  await expect.poll(async () => (await names.first().boundingBox())?.height).toBeCloseTo(28.8, 1);
  const shown = await names.evaluateAll((all) =>
    all
      .filter((name) => name.checkVisibility({ opacityProperty: true }))
      .map((name) => name.getBoundingClientRect().toJSON() as DOMRect),
  );
  shown.sort((one, other) => one.top - other.top);
  expect(shown.length).toBeGreaterThan(3);
  for (const [place, { left, right, bottom }] of shown.entries()) {
    expect(left).toBeGreaterThan(0);
    expect(right).toBeLessThan(375);
    expect(bottom).toBeLessThan(shown[place + 1]?.top ?? Infinity);
  }
});

test('the round button leads to the list of the chosen ring, and back to the ring of the chosen list', async ({
  app,
  page,
  server,
}) => {
  await openSpectrum(app, personWith(server, '酸碱度'));
  await bar(page).getByRole('tab', { name: '检测' }).click();
  await page.getByRole('button', { name: '列表' }).click();
  await expect(page.getByRole('button', { name: /^酸碱度/ })).toBeInViewport({ ratio: 1 });
  await bar(page).getByRole('tab', { name: '状态' }).click();
  await page.getByRole('button', { name: '光谱' }).click();
  const risk = page.getByRole('button', { name: '失眠', exact: true });
  await expect.poll(async () => (await risk.boundingBox())?.height).toBeCloseTo(28.8, 1);
});

test('the rings rest while another screen or app is before them', async ({ app, page, server }) => {
  const turning = () => page.evaluate(() => document.getAnimations().filter(({ playState }) => playState === 'running').length);
  await openSpectrum(app, personWith(server, '酸碱度'));
  await expect.poll(turning).toBeGreaterThan(0);
  await app.openLink('HealthDnaIntro');
  await expect.poll(turning).toBe(0);
  await app.pressBack();
  await expect.poll(turning).toBeGreaterThan(0);
  await page.evaluate(() => window.virtualPhone.setAppState('background'));
  await expect.poll(turning).toBe(0);
});

test('the names on the ring in front open what they stand for, also under a finger that slips', async ({ app, page, server }) => {
  const person = personWith(server);
  // The second of four stands on the right, where people see it.
  const items = ['温度', '湿度', '紫外线', '空气质量'].map((name) => ({ id: name, name, grade: 1 }));
  server.spectrum.insteadFor(person.uid).env_data = items;
  await openSpectrum(app, person);
  await bar(page).getByRole('tab', { name: '环境' }).click();
  const name = page.getByRole('button', { name: '湿度', exact: true });
  await expect.poll(async () => (await name.boundingBox())?.height).toBeCloseTo(28.8, 1);
  const { x, y, width, height } = (await name.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + 8, y + height / 2);
  await page.mouse.up();
  await expect(page.getByText('环境详情')).toBeVisible();
});
