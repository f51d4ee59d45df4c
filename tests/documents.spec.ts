/*
 * Drives the pages for medical documents in a real browser: the list, the reader of one document,
 * and the pictures and PDFs a document refers to. A test prepares the simulated server where it
 * needs to, signs in, opens a page by link, and compares what is on the screen with the requests
 * the server has counted. Answers can be held back or refused and the line can be cut, which fixes
 * an order of events that would otherwise be a race. Request counts add up over a test, so a new
 * step that loads something shifts the numbers expected after it.
 */
import type { Page } from '@playwright/test';

import { DOUBLE_TAP_MS } from '../src/common/components/hooks/useSecondTap';
import { expect, test } from './fixtures';

/**
 * The closing $ keeps requests to longer paths out of the counts for the list.
 */
const DOCS = /\/user_documents$/;
const SIGNED = /\/file_storage\//;

/**
 * A string matches any part of the accessible name, so a short word can find several cards; then
 * first() or last() must choose, as a click on several matches fails.
 */
const card = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/** The title of the page in front. */
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).last();

test('a notebook leads to a result and its PDF, the word goes back by one page, and the cross to the list', async ({
  app,
  page,
  server,
}) => {
  await app.openSignedIn();
  await app.openLink('HealthDocList');
  await card(page, /^市第一医院年度体检.*详情/)
    .first()
    .click();
  await expect(page.getByText('病历医嘱')).toBeVisible();
  await card(page, '腹部彩超与血脂').last().click();
  await expect(page.getByRole('button', { name: '图片' })).toHaveCount(5);
  // The wait starts before the click, since a download that begins earlier than the wait would be
  // missed.
  const pdf = page.waitForEvent('download');
  await card(page, '腹部彩超报告').click();
  await pdf; // the browser of the tests has no viewer for it
  await expect(title(page, '腹部彩超报告')).toBeVisible();
  // Remembers how many signing requests the first opening took, to compare after the second one.
  const { length: asked } = server.requestsTo('POST', SIGNED);

  await app.goBack();
  await expect(title(page, '腹部彩超与血脂')).toBeVisible();
  const again = page.waitForEvent('download');
  await card(page, '腹部彩超报告').click();
  await again;
  // The same number as before means that the second opening used the file already fetched and had
  // no new address signed.
  expect(server.requestsTo('POST', SIGNED)).toHaveLength(asked);

  await app.pressNew('关闭');
  await expect(title(page, '私人病历')).toBeVisible();
  // A count of zero is stricter than hidden: the notebook page must be gone, not just covered by
  // the list.
  await expect(page.getByText('病历医嘱')).toHaveCount(0);
});

test('a picture opens in full size, and closes with a tap', async ({ app, page, server }) => {
  const person = server.addPerson();
  const picture = server.healthDocs.keepFile('image/png', Buffer.from(PIXEL, 'base64'));
  // Only the first reference has a file behind it. The other two carry a bare type and must not
  // break the page.
  const detail = { references: [picture, { type: 'image' }, { type: 'video' }], execution: { comments: '无异常' } };
  server.healthDocs.add(person.uid, { id: 'r', type: 'result_data', detail });
  await app.openSignedIn(person);
  // No link can take the place of what the document needs.
  const screenProps = { session: 'x', doc: 'x', docId: 'x', navigation: 'x' };
  await app.openLink('HealthDocReader', { docId: 'r', docType: 'result_data', screenProps });
  await expect(title(page, '未命名文档')).toBeVisible();
  await expect(page.getByText('医生意见')).toBeVisible();
  await expect(page.getByText('医生所见')).toBeHidden();
  // This click fails if more than one button matches, so it also proves that the references
  // without a file give no picture button.
  await page.getByRole('button', { name: '图片' }).click();
  await expect(page.getByRole('img', { name: '图片' })).toBeVisible();
  // Keeps the two presses far enough apart that the second counts as a single tap and not as the
  // end of a double tap.
  await page.waitForTimeout(DOUBLE_TAP_MS);
  await page.mouse.click(180, 400);
  await expect(page.getByRole('img', { name: '图片' })).toBeHidden();
});

test('a picture that comes too late does not open over the next one', async ({ app, page, server }) => {
  const person = server.addPerson();
  const references = [1, 2].map(() => server.healthDocs.keepFile('image/png', Buffer.from(PIXEL, 'base64')));
  server.healthDocs.add(person.uid, { id: 'r', type: 'result_data', detail: { references } });
  await app.openSignedIn(person);
  await app.openLink('HealthDocReader', { docId: 'r', docType: 'result_data' });
  const [first, second] = [page.getByRole('button', { name: '图片' }).first(), page.getByRole('button', { name: '图片' }).last()];
  await expect(page.getByRole('button', { name: '图片' })).toHaveCount(2);
  // The hold applies to the next matching request, so it has to be set before the picture is
  // pressed.
  const late = server.next('GET', /^\/storage/, { hold: true });
  await first.dblclick();
  // The second picture is pressed only when the server has counted three downloads, so that the
  // slow one is already under way.
  await expect.poll(() => server.requestsTo('GET', /^\/storage/).length).toBe(3);
  await second.click();
  const shown = page.getByRole('img', { name: '图片' });
  await expect(shown).toBeVisible();
  await page.waitForTimeout(DOUBLE_TAP_MS);
  await page.mouse.click(180, 400);
  await expect(shown).toBeHidden();
  const arrived = page.waitForResponse(/\/storage\//);
  late.release();
  await (await arrived).finished();
  // Gives the late picture time to open wrongly. Without the pause the check below would pass at
  // once, because nothing is shown yet.
  await page.waitForTimeout(500);
  await expect(shown).toBeHidden();
  // Counts the signing requests of the whole test; one more, say from the second press of the
  // double click, would fail here.
  expect(server.requestsTo('POST', SIGNED)).toHaveLength(4);
});

test('the list asks for older documents at its end, and without a line shows what it has seen', async ({ app, page, server }) => {
  const person = server.addPerson();
  // The times are whole days in seconds, so a higher number is a newer document: 第30次 is the
  // newest and 第1次 the oldest.
  for (let time = 1; time <= 30; time++) {
    const detail = { facts: [{ name: '白细胞', value: '+', scale: 'Ord' }] };
    server.healthDocs.add(person.uid, { type: 'urinalysis', content: `第${time}次`, updated_time: time * 86400, detail });
  }
  await app.openSignedIn(person);
  await app.openLink('HealthDocList');
  await expect(page.getByText('第30次')).toBeVisible();
  // One page of 15 holds 第30次 down to 第16次, and nothing older is asked for before the list is
  // scrolled.
  expect(server.requestsTo('GET', DOCS).map(({ query }) => query)).toEqual([{ limit: '15' }]);
  // Wheel events go to whatever is under the mouse, so the pointer must rest on the list first.
  await page.getByText('第30次').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(page.getByText('第10次')).toBeVisible({ timeout: 200 });
  }).toPass();
  // The next page ends at the time of the oldest document seen, 第16次, which is 16 * 86400 =
  // 1382400. Scrolling may have caused further requests, so this one need only be among them.
  expect(server.requestsTo('GET', DOCS).map(({ query }) => query)).toContainEqual({ limit: '10', end: String(16 * 86400) });
  await card(page, /第10次/).click();
  await expect(page.getByText('白细胞')).toBeVisible();
  // The detail must be in storage before the reload, or there would be nothing to show once the
  // line is cut.
  await expect.poll(() => app.stored(`uid.${person.uid}:storage.health_doc_detail_storage`)).toContain('白细胞');

  await page.reload();
  server.cutLine();
  await app.openLink('HealthDocList');
  await card(page, /第10次/).click();
  await expect(page.getByText('白细胞')).toBeVisible();
  await app.pressNew('关闭');
  // The detail of this document was never opened, so without a line the reader can only offer to
  // load it again.
  await card(page, /第30次/).click();
  const retry = page.getByRole('button', { name: '重新加载' }).last();
  await expect(retry).toBeVisible();
  server.restoreLine();
  await retry.click();
  await expect(page.getByText('白细胞')).toBeVisible();
});

test('who has read to the end of what the phone has kept gets the older documents, too', async ({ app, page, server }) => {
  const person = server.addPerson();
  for (let time = 1; time <= 30; time++) {
    server.healthDocs.add(person.uid, { type: 'urinalysis', content: `第${time}次`, updated_time: time * 86400 });
  }
  await app.openSignedIn(person);
  // Refuses the first request for the list, so that the list has to recover through its retry
  // button.
  server.next('GET', DOCS, { status: 400 });
  await app.openLink('HealthDocList');
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('第30次')).toBeVisible();
  // 第16次 is the last of the first 15, so finding it in storage shows that the whole page has been
  // kept.
  await expect.poll(() => app.stored(`uid.${person.uid}:storage.health_doc_summary_storage`)).toContain('第16次');
  await app.goBack();

  // With the answer held, the second visit can show only what the phone has kept, and the
  // scrolling below reaches its end before the server has spoken.
  const answer = server.next('GET', DOCS, { hold: true });
  await app.openLink('HealthDocList');
  await page.getByText('第30次').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(page.getByText('第16次')).toBeInViewport({ timeout: 200 });
  }).toPass();
  answer.release();
  // No scrolling follows the release, so the list itself must notice that its end was already
  // reached and fetch older documents.
  await expect(page.getByText('第15次')).toBeVisible();
});

test('a file stays for three quarters of an hour, until a result is closed', async ({ app, page, server }) => {
  const person = server.addPerson();
  const file = server.healthDocs.keepFile('application/pdf', Buffer.from('%PDF'), '血检.pdf');
  server.healthDocs.add(person.uid, { id: 'r', type: 'result_data', detail: { references: [file] } });
  // The clock is replaced before the app starts, so that the app's own timers follow it when time
  // is moved on.
  await page.clock.install();
  await app.openSignedIn(person);

  // Opens the file once, closes the reader and returns the running total of signing requests, so
  // an unchanged total means that the kept file was used.
  async function readFile() {
    await app.openLink('HealthDocReader', { docId: 'r', docType: 'result_data' });
    const pdf = page.waitForEvent('download');
    await card(page, '血检').click();
    await pdf;
    await app.pressNew('关闭');
    // Waits until the closed reader is gone; otherwise the next round could press a card of the
    // old page.
    await expect(card(page, '血检')).toHaveCount(0);
    return server.requestsTo('POST', SIGNED).length;
  }
  expect(await readFile()).toBe(1);
  expect(await readFile()).toBe(1);
  await app.letPass(45 * 60_000);
  // Age alone does not remove the file: this read still finds it after 45 minutes. Closing the
  // result at that age does, so the next read brings the total to 2.
  expect(await readFile()).toBe(1);
  expect(await readFile()).toBe(2);
});

test('a web page that calls itself a PDF cannot touch the app', async ({ app, page, server }) => {
  const person = server.addPerson();
  const script = '<script>parent.document.title = "stolen"</script>';
  const web = Buffer.from(`<html xmlns="http://www.w3.org/1999/xhtml">${script}</html>`);
  // The name and the overwritten type say PDF, while the server delivers the bytes as a web page
  // with a script. That script would change the title of the app if it ran with access to it.
  const file = { ...server.healthDocs.keepFile('application/xhtml+xml', web, 'report.pdf'), type: 'pdf' };
  server.healthDocs.add(person.uid, { id: 'r', type: 'result_data', detail: { references: [file] } });
  await app.openSignedIn(person);
  await app.openLink('HealthDocReader', { docId: 'r', docType: 'result_data', docTitle: '化验' });
  const download = page.waitForEvent('download');
  await card(page, 'report').click();
  await download;
  await expect(page).not.toHaveTitle('stolen');
});

test('a file that arrives after the sign-out does not stay on the phone', async ({ app, page, server }) => {
  const person = server.addPerson();
  const file = server.healthDocs.keepFile('application/pdf', Buffer.from('%PDF'), '血检.pdf');
  server.healthDocs.add(person.uid, { id: 'r', type: 'result_data', detail: { references: [file] } });
  await app.openSignedIn(person);
  await app.openLink('HealthDocReader', { docId: 'r', docType: 'result_data' });
  const answer = server.next('GET', /^\/storage/, { hold: true });
  await card(page, '血检').click();
  // The request list is a plain array that does not wait by itself, so the check is repeated until
  // the download has reached the server. Only then does the sign-out overtake it.
  await expect(() => expect(server.requestsTo('GET', /^\/storage/)).toHaveLength(1)).toPass();
  await app.openLink('SwitchAccount');
  await page.getByRole('button', { name: '退出登录' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: '确认' }).click();
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  const arrived = page.waitForResponse(/\/storage\//);
  answer.release();
  await (await arrived).finished();
  // Files of an account are recognised by /uid. in their path; after the late answer none may be
  // left.
  const papers = async () => (await app.files()).filter((path) => path.includes('/uid.'));
  await expect.poll(papers).toEqual([]);
});

test('a link with anything in it opens a page that people can leave', async ({ app, page }) => {
  await app.openSignedIn();
  // The cases are a missing id, an id without a document, objects in place of text, and a docType
  // that every plain object has as an inherited property, which a careless lookup would find.
  for (const params of [
    { component: 'x' },
    { docId: 'none', docType: 'result_data', quitPageKey: 'x', screenProps: { doc: 'x', navigation: 'x' } },
    { docId: {}, docType: 'urinalysis', docTitle: {} },
    { docId: '../..', docType: 'constructor' },
  ]) {
    await app.openLink('HealthDocReader', params);
    await expect(title(page, '未命名文档')).toBeVisible();
    await app.pressNew('关闭');
    await expect(app.tab('首页')).toBeVisible();
  }
});

/**
 * Declared below the tests that use it, which works because their bodies run only after the module
 * has loaded.
 */
const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==';
