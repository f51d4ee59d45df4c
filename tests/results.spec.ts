import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

const DOCUMENTS = /\/result_data_documents$/;
const ONE = /\/result_data_documents\/[^/]+$/;

const conspicuous = { MA: '10', PRO_SQ: '-', PH: '9.2', GLU_SQ: '++' };
const healthy = { MA: '10', PRO_SQ: '-', PH: '6.2', GLU_SQ: '-' };

/** At half past seven on a morning, today unless told otherwise. */
function addResult(server: Simulator, { uid }: Account, values: Record<string, string>, { daysAgo = 0, ...fields } = {}) {
  const at = new Date();
  at.setDate(at.getDate() - daysAgo);
  at.setHours(7, 30, 0, 0);
  const entries = Object.entries(values).map(([id, value]) => ({ term_ref: `lab_tests:${id}`, value }));
  return server.healthData.addDocument(uid, { category: 'urinalysis', start_time: at.getTime() / 1000, entries, ...fields });
}

async function openResults(app: App, person: Account) {
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await app.page.getByRole('button', { name: '我的数据' }).click();
  await app.page.getByRole('button', { name: /^尿液检测/ }).click();
}

async function pull(page: Page) {
  const answer = page.waitForResponse((response) => DOCUMENTS.test(new URL(response.url()).pathname));
  await page.mouse.move(180, 130);
  await page.mouse.down();
  await page.mouse.move(180, 330, { steps: 5 });
  await page.mouse.up();
  await answer;
}

const rows = (page: Page) => page.getByRole('button', { name: /正常范围/ });

test('the card says what stands out, and leads to the newest result in full', async ({ app, page, server }) => {
  const person = server.addPerson();
  addResult(server, person, conspicuous);
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await page.getByRole('button', { name: '我的数据' }).click();
  const card = page.getByRole('button', { name: /^尿液检测/ });
  await expect(card).toHaveText('尿液检测今天 07:302项指标出现异常酸碱度9.2葡萄糖++');
  await expect(card).toHaveCSS('background-color', 'rgb(255, 109, 107)');

  await card.click();
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
  await expect(rows(page)).toHaveText([/葡萄糖.*\+\+阳性/, /酸碱度正常范围: 5 ~ 8.*9\.2/, /微量白蛋白/, /蛋白质/]);
  await expect(rows(page).first()).toHaveAccessibleName(/^异常，葡萄糖/);
});

test('a result that arrives takes the place of the one before', async ({ app, page, server }) => {
  const person = server.addPerson();
  addResult(server, person, healthy, { daysAgo: 1 });
  await page.clock.install();
  await openResults(app, person);
  await expect(page.getByText('本次检测正常')).toBeVisible();
  addResult(server, person, conspicuous);
  await page.clock.fastForward(31_000);
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
});

test('after three pulls that bring nothing the reasons are offered, until they were read', async ({ app, page, server }) => {
  const person = server.addPerson();
  addResult(server, person, healthy, { daysAgo: 1 });
  await openResults(app, person);
  await expect(page.getByText('本次检测正常')).toBeVisible();
  const hint = page.getByText('没有收到结果？');
  await pull(page);
  await pull(page);
  addResult(server, person, conspicuous);
  await pull(page);
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
  await expect(hint).toBeHidden();
  for (let time = 0; time < 3; time++) await pull(page);
  await expect(hint).toBeVisible();
  await page.getByRole('button', { name: '查看原因' }).click();
  await expect(hint).toBeHidden();
  await app.pressBack();
  await expect(page.getByText('本次检测有2项指标出现异常')).toBeVisible();
  await expect(hint).toBeHidden();
});

test('all results are there once, older ones follow, also after a page that failed', async ({ app, page, server }) => {
  const person = server.addPerson();
  for (let week = 0; week < 30; week++) addResult(server, person, healthy, { daysAgo: week * 7 });
  await openResults(app, person);
  await page.getByRole('tab', { name: '历史检测' }).click();
  const cards = page.getByRole('button', { name: /^尿液检测.*项指标/ });
  await expect(cards.first()).toBeVisible();
  server.next('GET', DOCUMENTS, { status: 400 });
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded();
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('没有更多数据了')).toBeVisible({ timeout: 100 });
  }).toPass();
  await expect(page.getByText(/^(\d{4}年)?\d+月$/).last()).toBeVisible();
  await cards.last().click();
  await expect(page.getByText('本次检测正常').last()).toBeVisible();
});

test('somebody without results reads that there are none', async ({ app, page, server }) => {
  await openResults(app, server.addPerson());
  await expect(page.getByText('暂无数据')).toBeVisible();
  await page.getByRole('tab', { name: '历史检测' }).click();
  await expect(page.getByText('暂无数据')).toHaveCount(2);
  await expect(page.getByText('数据加载失败')).toHaveCount(0);
  for (let time = 0; time < 3; time++) await pull(page);
  await expect(page.getByText('没有收到结果？')).toBeVisible();
});

test('what a link brings costs no more than it is worth', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.healthData.addDocument(person.uid, { _id: 'a/b', category: 'urinalysis', start_time: Date.now() / 1000 });
  await app.openSignedIn(person);
  await app.openLink('HealthDataHome');
  await expect(page.getByRole('button', { name: /^尿液检测/ })).toHaveText(/0项指标全部正常$/);

  const asked = server.requestsTo('GET', ONE).length;
  await app.openLink('ToiletUrinalysisRecord', { record: { id: 'x', labTestFacts: 1 }, collector: {} });
  await expect(page.getByText('暂无数据')).toBeVisible();
  expect(server.requestsTo('GET', ONE)).toHaveLength(asked);
  await page.getByRole('button', { name: '返回' }).click();

  server.next('GET', ONE, { status: 400 });
  await app.openLink('ToiletUrinalysisRecord', { docId: 'a/b' });
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('本次检测正常')).toBeVisible();
});
