import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import { expect, test } from './fixtures';
import { databaseAnswers, tryDatabases } from './tryDatabases';

const leave = (page: Page) => page.evaluate(() => window.virtualPhone.setAppState('background'));
const comeBack = (page: Page) => page.evaluate(() => window.virtualPhone.setAppState('active'));

/** The tabs show before the page within them is drawn. */
const viewBegins = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(() => window.virtualPhone?.analytics.at(-1))).toBe(`begin ${name}`);

const namesOf = (server: Simulator, type: string) =>
  server.usageEvents.all.filter((event) => event.type === type).map(({ name }) => name);

test('the phone keeps SQL databases', async ({ app, page }) => {
  await app.open();
  await page.waitForFunction(() => window.virtualPhone);
  expect(await page.evaluate(`(${tryDatabases})(virtualPhone.databases)`)).toEqual(databaseAnswers);

  await page.evaluate(async () => {
    const database = await window.virtualPhone.databases.open('kept');
    await database.run('CREATE TABLE notes AS SELECT 1 AS id');
  });
  await page.reload();
  await page.waitForFunction(() => window.virtualPhone);
  const rows = page.evaluate(async () => (await window.virtualPhone.databases.open('kept')).run('SELECT * FROM notes'));
  expect(await rows).toEqual([{ id: 1 }]);
});

test('the server learns which pages somebody has seen as soon as they leave the app, and each of them once', async ({
  app,
  page,
  server,
}) => {
  const [person, other] = [server.addPerson(), server.addPerson({ name: '林悦' })];
  await app.openSignedIn(person, other);
  await viewBegins(page, 'HealthTestHomeTalvenu');
  await app.tab('日历').click();
  await viewBegins(page, 'Calendar');
  await app.openLink('Coupons', { token: 'secret' } as never);
  await app.goBack();
  await viewBegins(page, 'Calendar');
  await leave(page);
  await expect.poll(() => namesOf(server, 'page_view')).toEqual(['HealthTestHomeTalvenu', 'Calendar', 'Coupons']);
  expect(server.usageEvents.all[0]).toMatchObject({ type: 'app_setup', os: 'android', user: person.uid });
  expect(JSON.stringify(server.usageEvents.all)).not.toContain('secret');

  // The page at which the app ends is told by the next start.
  await expect.poll(() => app.stored('__EventsGenerator/PageViewEventGenerator')).toContain('Calendar');
  await page.reload();
  await viewBegins(page, 'HealthTestHomeTalvenu');
  await app.openLink('Orders', undefined, other.uid);
  await page.getByRole('button', { name: '确认' }).click();
  await app.goBack();
  await leave(page);
  const views = () => server.usageEvents.all.filter(({ type }) => type === 'page_view').map(({ name, user }) => [name, user]);
  // On a slow phone the link is there before the other's home is drawn.
  const isCertain = ([name, user]: unknown[]) => name !== 'HealthTestHomeTalvenu' || user !== other.uid;
  await expect
    .poll(() => views().slice(3).filter(isCertain))
    .toEqual([
      ['Calendar', person.uid],
      ['HealthTestHomeTalvenu', person.uid],
      ['Orders', other.uid],
    ]);
  expect(server.usageEvents.all.map(({ offset }) => offset)).toEqual(server.usageEvents.all.map((_, index) => index + 1));
});

test('before the person has agreed, nothing is kept or sent', async ({ app, page, server }) => {
  await page.goto(`${server.url}/closed.html`);
  await page.evaluate(() => localStorage.setItem('virtualPhone', '{"platformName":"ios"}'));
  await page.clock.install();
  await app.open();
  const agree = page.getByRole('dialog', { name: '温馨提示' }).getByRole('button', { name: '同意', exact: true });
  await expect(agree).toBeVisible();
  await app.letPass(60_000);
  const keys = await page.evaluate(() => window.virtualPhone.keyValueStorage.allKeys());
  expect(keys.filter((key) => key.startsWith('__Events'))).toEqual([]);

  await agree.click();
  await expect(async () => {
    await app.letPass(1000);
    expect(server.usageEvents.all.map(({ type, offset, user }) => [type, offset, user])).toEqual([
      ['app_setup', 1, undefined],
      ['session_begin', 2, undefined],
    ]);
  }).toPass();
});

test('a session ends once the person has been away for long', async ({ app, page, server }) => {
  await page.clock.install();
  await app.openSignedIn();
  const sessions = async () => {
    await app.letPass(5000);
    await page.waitForTimeout(1000); // more at once would be too long for an answer
    return server.usageEvents.all.filter(({ type }) => type.startsWith('session')).map(({ type }) => type);
  };
  await expect.poll(sessions).toEqual(['session_begin']);
  await leave(page);
  await expect.poll(sessions).toEqual(['session_begin', 'session_end']);
  await comeBack(page);
  await app.letPass(1000);
  await leave(page);
  await expect.poll(sessions).toEqual(['session_begin', 'session_end', 'session_begin']);
});

test('without a database the app works as ever', async ({ app, page, server }) => {
  await page.addInitScript(() => {
    window.Worker = class {
      constructor() {
        throw new Error('no databases');
      }
    } as never;
  });
  await app.openSignedIn();
  await expect
    .poll(() => page.evaluate(() => window.virtualPhone.loggedErrors.map(String)))
    .toContainEqual(expect.stringContaining('no databases'));
  await leave(page);
  await comeBack(page);
  await app.tab('日历').click();
  await app.openLink('Coupons');
  await expect(page.getByRole('heading', { name: '优惠券' })).toBeVisible();
  expect(server.usageEvents.all).toEqual([]);
});
