/*
 * Feeds two weighings to the server and reads their reports, then tries to open a report by a
 * link. The weighings differ in their time and `resistance` alone, so whatever differs between the
 * reports comes from these.
 */
import { expect, test } from './fixtures';

const LEVELS = [
  { name: '偏低', level: 'alert' },
  { name: '标准', level: 'good' },
  { name: '偏高', level: 'poor' },
];
/**
 * `level` counts from zero: 1 picks 标准 out of `LEVELS`, which the report shows as 等级：标准.
 */
const entries = [
  { term_ref: 'lab_tests:PBF', value: '29.3', levels: LEVELS, level: 1 },
  { term_ref: 'lab_tests:Weight', value: '65.3' },
];

test('a weighing opens as a report, which says so when the feet were not bare', async ({ app, page, server }) => {
  const person = server.addPerson();
  const weigh = (secondsAgo: number, resistance: number) =>
    server.healthData.addDocument(person.uid, {
      category: 'fat_scale_data',
      result_provider: 'third_party_device:tsec_fat_scale.C8:B:12',
      start_time: Date.now() / 1000 - secondsAgo,
      resistance,
      entries,
    });
  // The older weighing has no resistance and comes last in the list; the newer, with 512, comes
  // first. `first()` and `last()` below rely on this order.
  weigh(2, 0);
  weigh(1, 512);
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'weight' });
  const weighings = page.getByRole('button', { name: /查看更多数据/ });
  const inSocks = page.getByText('没有测出体脂率，请光脚站在称上');

  await weighings.first().click();
  await expect(page.getByText('29.3%', { exact: true })).toBeVisible();
  await expect(page.getByRole('img', { name: '等级：标准' })).toBeVisible();
  await expect(inSocks).toBeHidden();
  await app.pressBack();

  await weighings.last().click();
  await expect(inSocks).toBeVisible();
  await expect(page.getByText('65.3kg', { exact: true })).toBeVisible();
  // The entries hold 29.3 here too, yet with a resistance of 0 the report shows 暂无 for it and
  // keeps the weight.
  await expect(page.getByText('暂无', { exact: true })).toBeVisible();
});

// Facts given in a link are not shown, even when they have the right names.
test('a link brings no report', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('ScaleReport', { facts: [{}], resistance: 0 });
  await expect(page.getByText('暂无数据')).toBeVisible();
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();
});
