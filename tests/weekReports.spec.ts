import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

const PAGE = '/sites/week_report';

/** Somebody with reports that end on these days, who looks at the newest. */
async function showNewest(app: App, lastDays: string[], profile: Partial<Account['profile']> = {}) {
  const { server, page } = app;
  const person = server.addPerson(profile);
  const reports = lastDays.map((day) => server.weekReports.add(person.uid, new Date(`${day}T12:00`)));
  await app.openSignedIn(person);
  await app.openLink('WeekReport');
  return { person, reports, frame: page.frameLocator('iframe').last() };
}

test('the newest report greets its reader, who sees it again after another app', async ({ app, page, server }) => {
  const filename = server.storage.reserve('image/png');
  server.storage.find(filename)!.bytes = Buffer.from('png');
  const { frame } = await showNewest(app, ['2026-02-14'], { name: 'A&B#1', avatar: { filename } });
  await expect(frame.getByRole('heading', { name: 'HI, A&B#1' })).toBeVisible();
  const face = frame.getByLabel('头像');
  await expect(face).toHaveCSS('background-image', /url/);
  // For a screen reader, which has to begin somewhere.
  await expect(page.getByRole('heading', { name: '双周报' })).toBeFocused();
  await expect(page.getByRole('heading', { name: '双周报' })).toHaveCSS('opacity', '0');
  const { query } = server.requestsTo('GET', PAGE)[0]!;
  expect(Object.keys(query)).toEqual(['app', 'token', 'uid', 'name', 'hh', 'ts']);
  expect(query.ts).toMatch(/^\d{13}$/);

  server.next('GET', /avatar$/, { status: 404 });
  await page.evaluate(() => {
    window.virtualPhone.setAppState('background');
    window.virtualPhone.setAppState('active');
  });
  await expect.poll(() => server.requestsTo('GET', PAGE).length).toBe(4);
  await expect(face).toHaveCSS('background-image', /url/);
});

test('an earlier report takes the place of the list, and back leads to the one before', async ({ app, page, server }) => {
  const { reports, frame } = await showNewest(app, ['2026-01-31', '2026-02-14', '2026-02-28']);
  server.next('GET', /double_week/, { status: 404 });
  await page.getByRole('button', { name: '历史周报' }).click();
  await app.pressNew('重新加载');
  await expect(page.getByRole('heading', { name: '2026年2月' })).toHaveCount(1);
  await expect(page.getByRole('heading', { name: '2026年1月' })).toBeVisible();
  await page.getByRole('button', { name: '02.01-02.14 健康周报' }).click();
  await expect(frame.getByText('2月1日 – 2月14日')).toBeVisible();
  expect(server.requestsTo('GET', PAGE).at(-1)!.query.doc_id).toBe(reports[1]!._id);
  await app.pressBack();
  await expect(frame.getByText('2月15日 – 2月28日')).toBeVisible();
  await app.pressBack();
  await expect(app.tab('首页')).toBeVisible();
});

test('a report is shared as a picture of its whole page', async ({ app, page }) => {
  const { frame } = await showNewest(app, ['2026-02-14']);
  await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
  await frame.locator('body').evaluate((body) => {
    body.style.minHeight = '2000px';
    parent.postMessage(JSON.stringify({ type: 'setHeight', height: 2000 }), '*');
    scrollTo(0, 900);
  });
  await page.getByRole('button', { name: '分享' }).click();
  await expect.poll(() => frame.locator('body').evaluate(() => scrollY)).toBe(0);
  const picture = page.getByLabel('分享图片');
  await expect
    .poll(async () => {
      const { width, height } = (await picture.boundingBox()) ?? { width: 1, height: 0 };
      return height / width;
    })
    .toBeGreaterThan(5);
});

test('the picture of a report has its end in big text, too', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.weekReports.add(person.uid, new Date('2026-02-14T12:00'));
  await app.openSignedIn(person);
  await app.enlargeText();
  await app.openLink('WeekReport');
  const body = page.frameLocator('iframe').first().locator('body');
  await expect(body).toHaveCSS('zoom', '1.2');
  await page.getByRole('button', { name: '分享' }).click();
  const hidden = () => body.evaluate(() => document.documentElement.scrollHeight - innerHeight);
  await expect.poll(hidden).toBe(0);
});

test('somebody without reports reads so', async ({ app, page }) => {
  const person = app.server.addPerson();
  await app.openSignedIn(person);
  await page.getByRole('button', { name: '双周报' }).click();
  await expect(page.frameLocator('iframe').getByText('还没有双周报')).toBeVisible();
  await page.getByRole('button', { name: '历史周报' }).click();
  await expect(page.getByText('暂无历史周报')).toBeVisible();
});

test('the page leads to the questionnaire and the plan, and its tint makes the header solid or clear', async ({ app, page }) => {
  const { frame } = await showNewest(app, ['2026-02-14']);
  await frame.getByRole('button', { name: '调整检测频率' }).click();
  await expect(page.getByRole('heading', { name: '检测频率' })).toBeVisible();
  await app.pressBack();
  const say = (message: object) =>
    frame.locator('body').evaluate((_, text) => parent.postMessage(text, '*'), JSON.stringify(message));
  await say({ action: 'ShareReportV1' });
  await say({ action: 'setTintColor', tintColor: 'gray' });
  await expect(page.getByRole('heading', { name: '双周报' })).toHaveCSS('opacity', '1');
  await expect(page.getByRole('button', { name: '分享' })).toBeVisible();
});
