import { expect, test } from './fixtures';
import { databaseAnswers, tryDatabases } from './tryDatabases';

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
