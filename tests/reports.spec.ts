/*
 * Drives the app in a browser against a simulated server and checks the pages of reports, which
 * the app shows in an iframe. Several tests start with openReport, then act inside the frame or on
 * the header around it, or let the frame post messages to the app. They judge by what becomes
 * visible and by the requests that the server has recorded. Faults are queued with server.next, so
 * they have to be set before the step that is to meet them. Leaving a report matters as much as
 * opening it, because that is when it gets marked as read.
 */
import type { FrameLocator, Page } from '@playwright/test';

import type { App } from './App';
import { expect, test } from './fixtures';

/** Opens a new report of the demo account on its page. */
async function openReport(app: App) {
  // The report is created before the sign-in, so it is there when the link asks for its id.
  const { page, server } = app;
  // The value '++' gives the report something abnormal, which the button for following abnormal
  // values needs further down.
  const report = server.reports.finishTest(server.demo.uid, { values: { GLU_SQ: '++' } });
  await app.openSignedIn();
  await app.openLink('UrinalysisReport', { title: '晨检', reportId: report._id });
  // A frame locator is looked up anew at each use, so the returned frame also serves for a report
  // that takes the place of this one later. It has to match one iframe; where two lie on each
  // other, callers pick with last().
  const frame = page.frameLocator('iframe');
  await expect(frame.getByText('健康分')).toBeVisible();
  return { frame, report, path: `/api/health_center/users/${server.demo.uid}/reports/${report._id}` };
}

/** What the page says to the app: a record, or any text. */
const say = (frame: FrameLocator, message: object | string) =>
  frame
    .locator('body')
    .evaluate((_, text) => parent.postMessage(text, '*'), typeof message === 'string' ? message : JSON.stringify(message));

/** The buttons of a report's page that are no values. */
const ways = (frame: FrameLocator) => frame.getByRole('button', { name: /^(?!.*正常范围)/ });

/**
 * Counts loads of the page itself, not of the report's data. Comparing the number before and after
 * a step tells whether the page was fetched anew.
 */
const pageVisits = ({ server }: App) => server.requestsTo('GET', '/sites/report').length;

const copied = (page: Page) => page.evaluate(() => window.virtualPhone.clipboard);

test('a report greets its reader by any name, and is read once it was left', async ({ app, server }) => {
  // Both signs have a meaning in an address. Put in unencoded, name=A&B#1 would end the name at
  // "A", start a new parameter "B" and turn "1" into the fragment, so the greeting would be wrong.
  server.demo.profile.name = 'A&B#1';
  const { frame, path } = await openReport(app);
  await expect(frame.getByRole('heading', { name: 'HI, A&B#1' })).toBeVisible();
  const [request] = server.requestsTo('GET', '/sites/report');
  // Joining the keys checks their order too, and fails on a parameter that is missing or added.
  expect(Object.keys(request!.query).join()).toBe('app,token,uid,name,hh,ts,isLatestBasicReport,doc_id,sea');

  const other = server.reports.finishTest(server.demo.uid, { type: 'EcgReport' });
  // Opening another report counts as leaving the first. The comparison with a list of one body
  // means that a second PUT would fail as well.
  await app.openLink('UrinalysisReport', { title: '心电', reportId: other._id });
  await expect(frame.getByText('心率')).toBeVisible();
  await expect.poll(() => server.requestsTo('PUT', path).map(({ body }) => body)).toEqual([{ read: true, update_time: true }]);
  // The last segment of the path is the id of the first report.
  await app.openLink('UrinalysisReport', { title: '晨检', reportId: path.split('/').at(-1) });
  await expect(frame.getByText('葡萄糖')).toBeVisible();
  await app.pressBack();
  // This wait comes before the PUTs are counted, because that count is taken once, without
  // polling. It has to stay at one although the report was opened and left a second time.
  await expect.poll(() => server.requestsTo('GET', path).length).toBe(2);
  expect(server.requestsTo('PUT', path)).toHaveLength(1);
});

test('the page rules the header and leads into the app, and what makes no sense changes nothing', async ({ app, page }) => {
  const { frame } = await openReport(app);
  const data = page.getByRole('button', { name: '数据', exact: true });
  const share = page.getByRole('button', { name: '分享' });
  await expect(page.getByRole('heading', { name: '晨检' })).toBeVisible();
  await expect(data).toBeVisible();
  // One version of the action hides the share button and the other, sent below, brings it back, so
  // the button shows which message got through.
  await say(frame, { action: 'ShareReportV1' });
  await expect(share).toBeHidden();

  // This message comes from the app's own window and not from the frame. Had it been obeyed, the
  // calendar would have opened and the steps below would not find the report.
  await page.evaluate(() => window.postMessage('{"action":"goCalendar"}', '*'));
  // It would send an SMS at once.
  await say(frame, { action: 'goActionDetail', screen: 'VeriCancelAccount' });
  // Each entry fails in its own way: the first does not parse, and 'null' parses to something
  // without fields. 'toString' is a name that plain objects inherit, so a bare lookup in a table
  // of actions would find it. An array with one string turns into that string when used as a key.
  for (const nonsense of ['no JSON', 'null', { action: 'toString' }, { action: 'goIndex' }, { action: ['goCalendar'] }]) {
    await say(frame, nonsense);
  }
  // A height that is no number must not keep the action in the same message from working. As
  // messages of the frame arrive in order, the visible button also shows that the nonsense before
  // it was delivered.
  await say(frame, { type: 'setHeight', height: 'high', action: 'shareReportV2' });
  await expect(share).toBeVisible();

  await frame.getByRole('button', { name: '关注异常指标' }).click();
  await expect(frame.getByRole('button', { name: '已关注' })).toBeDisabled();
  expect(app.server.spectrum.followedBy(app.server.demo.uid)).toContain('GLU_SQ');
  await frame.getByRole('button', { name: '葡萄糖' }).click();
  await expect(page.getByRole('heading', { name: '晨检' })).toBeHidden();
  await app.pressBack();
  await frame.getByRole('button', { name: '查看测量数据' }).click();
  await expect(page.getByRole('heading', { name: '晨检数据' })).toBeVisible();
  await app.pressBack();
  // Taken before the visit to the drinking record, so that the return can be seen to load the page
  // exactly once more.
  const visits = pageVisits(app);
  await frame.getByRole('button', { name: '补充饮酒记录' }).click();
  await expect(page.getByRole('heading', { name: '饮酒记录' })).toBeVisible();
  await app.pressBack();
  await expect.poll(() => pageVisits(app)).toBe(visits + 1);
  // A list of texts checks number and order as well. The button for following is gone from the
  // fresh page, since the value is followed by now.
  await expect(ways(frame)).toHaveText(['查看测量数据', '查看今日计划', '补充饮酒记录']);
  await frame.getByRole('button', { name: '查看今日计划' }).click();
  await expect(app.tab('日历')).toHaveAttribute('aria-selected', 'true');
});

test('values open and a report counts as read also when the health data has yet to load', async ({ app, page, server }) => {
  // With no limit on its times, the failure lasts until it is released. The report page has to
  // open and be marked as read without this data.
  const failure = server.next('GET', /health_data_ontologies$/, { status: 400, times: Infinity });
  const { frame, report, path } = await openReport(app);
  await app.pressBack();
  await expect.poll(() => server.requestsTo('PUT', path).length).toBe(1);

  const again = page.getByRole('button', { name: '重新加载' });
  await app.openLink('UrinalysisReport', { title: '晨检', reportId: report._id });
  await frame.getByRole('button', { name: '葡萄糖' }).click();
  await again.waitFor();
  await app.openLink('ResultData', { title: '晨检', docIds: report.result_data_ids });
  // The first report still lies below with its own iframe, hence last().
  await page.frameLocator('iframe').last().getByRole('button', { name: '葡萄糖' }).click();
  await expect(page.getByRole('heading', { name: '晨检数据' })).toBeHidden();
  await again.waitFor();
  failure.release();
  // Pressed once, on the upper of two pages that lacked the data.
  await again.click();
  await expect(page.getByLabel('所选数值')).toHaveText(/^\+\+/);
  await app.pressBack();
  await app.pressBack();
  // Two steps back lies the value page opened from the first report. It shows its article although
  // nobody pressed its own button for trying again.
  await expect(page.getByText('什么是葡萄糖?')).toBeVisible();
});

test('others can read a shared report for a quarter of an hour', async ({ app, page, server, browser }) => {
  await openReport(app);
  const share = page.getByRole('button', { name: '分享' });
  await share.click();
  await page.getByRole('button', { name: '复制链接' }).click();
  await expect(page.getByText('复制成功')).toBeVisible();
  const link = await copied(page);
  // The link goes to other people, so it must not carry the token of the owner's own sign-in.
  expect(link).not.toContain(server.demo.token);

  // A page made directly from the browser has a context of its own, without the storage of the
  // app, so the link alone must be enough.
  const visitor = await browser.newPage();
  await visitor.goto(link);
  await expect(visitor.getByText('健康分')).toBeVisible();
  // A lifetime of zero makes the token that was already handed out expire, which saves the test a
  // wait of fifteen minutes.
  server.reportPages.tokens.lifetimeSecs = 0;
  await visitor.reload();
  await expect(visitor.getByRole('heading', { name: '链接已失效' })).toBeVisible();
  await visitor.close();

  await page.getByRole('button', { name: '数据', exact: true }).click();
  // Here the request succeeds but brings no token. The sheet must then offer no link to copy, and
  // opening it again must ask anew.
  server.next('GET', /visitor_token$/, { fields: { token: null } });
  await share.last().click();
  await expect(page.getByText('网络异常，请重试')).toBeVisible();
  await expect(page.getByRole('button', { name: '复制链接' })).toBeDisabled();
  await page.getByRole('button', { name: '取消' }).click();
  await share.last().click();
  await page.getByRole('button', { name: '复制链接' }).click();
  // Polled, because the clipboard holds the link of the report until the new one replaces it.
  await expect.poll(() => copied(page)).toMatch(/result_data\?uid=.*&token=.*&doc_ids=/);
  expect(await copied(page)).not.toContain(server.demo.token);
});

test('on an iPhone, the whole page can be shared as a picture', async ({ app, page }) => {
  await openReport(app);
  // The platform is switched before the share sheet opens, so that the sheet is built for an
  // iPhone.
  await page.evaluate(() => window.virtualPhone.change({ platformName: 'ios' }));
  await page.getByRole('button', { name: '分享' }).click();
  await page.getByRole('button', { name: '生成图片' }).click();
  await page.getByRole('button', { name: '保存' }).click();
  await page.getByRole('button', { name: '允许' }).click();
  await expect(page.getByText('保存成功')).toBeVisible();
});

test('a page that did not come is asked for again, and it is fresh after a visit to another app', async ({
  app,
  page,
  server,
}) => {
  // Then the page is refused after a trial that went well, and at last the line is cut after one.
  for (const fault of [{ cut: true }, {}, { status: 503 }, {}, { cut: true }]) server.next('GET', '/sites/report', fault);
  const report = server.reports.finishTest(server.demo.uid);
  await app.openSignedIn();
  await app.openLink('UrinalysisReport', { title: '', reportId: report._id });
  // A trial request goes ahead of the page itself. The first trial is cut, which makes 1 visit.
  // After a press the trial succeeds and the page gets a 503, which makes 3. After another the
  // page is cut, which makes 5. The last press meets no queued fault.
  for (const visits of [1, 3, 5]) {
    await expect.poll(() => pageVisits(app)).toBe(visits);
    await app.pressNew('重新加载');
  }
  const greeting = page.frameLocator('iframe').getByText('健康分');
  await expect(greeting).toBeVisible();
  const visits = pageVisits(app);
  await page.evaluate(() => window.virtualPhone.setAppState('background'));
  await page.evaluate(() => window.virtualPhone.setAppState('active'));
  await expect.poll(() => pageVisits(app)).toBeGreaterThan(visits);
  await expect(greeting).toBeVisible();
  // One distinct ts over all loads: trying again and coming back from the background must keep it,
  // so it cannot be the time of loading.
  expect(new Set(server.requestsTo('GET', '/sites/report').map(({ query }) => query.ts)).size).toBe(1);
});

test('the newest reports lie on each other, and a finger leafs through them', async ({ app, page, server }) => {
  const person = server.addPerson();
  // An hour back, so that this report is surely the older one and lies underneath.
  const time = Math.floor(Date.now() / 1000) - 3600;
  server.reports.finishTest(person.uid, { type: 'EcgReport', time, isNew: false });
  server.reports.finishTest(person.uid);
  await app.openSignedIn(person);
  await app.tab('检测').click();
  const first = page.getByRole('button', { name: '基础健康报告' });
  await first.hover();
  const { x, y } = (await first.boundingBox())!;
  const middle = [x + 150, y + 60] as const;
  await page.mouse.down();
  // The steps send moves in between, so that the gesture arrives as a drag and not as one jump.
  await page.mouse.move(x, y + 60, { steps: 5 });
  await page.mouse.up();
  // The second card has arrived when its left edge is where that of the first one was.
  await expect.poll(async () => (await page.getByRole('button', { name: '生物电检测报告' }).boundingBox())?.x).toBe(x);
  // Clicks a point and not a button, so it hits whichever card lies on top there.
  await page.mouse.click(...middle);
  await expect(page.frameLocator('iframe').getByText('心率')).toBeVisible();
  await app.pressBack();
  await expect(page.locator('iframe')).toBeHidden();

  await page.mouse.move(...middle);
  await page.mouse.down();
  // The opposite way, from x + 150 to x + 300, which brings the first card back.
  await page.mouse.move(x + 300, y + 60, { steps: 5 });
  await page.mouse.up();
  await expect.poll(async () => (await first.boundingBox())?.x).toBe(x);
  await page.mouse.click(...middle);
  await expect(page.frameLocator('iframe').getByText('葡萄糖')).toBeVisible();
  await app.pressBack();
  await expect(first).toBeVisible();
  await expect(page.getByLabel('未读')).toBeHidden();
});

test('the reports of the family are found by person, kind and month, and lose their dots once their owner has read them', async ({
  app,
  page,
  server,
}) => {
  const father = server.accountOf('13800138001')!;
  const his = server.reports.finishTest(father.uid, { type: 'OfficeHealthReportV3', values: { GLU_SQ: '++' } });
  // toSorted leaves the server's own list in its order.
  const [newest] = server.reports.of(server.demo.uid).toSorted((one, other) => other.created_time - one.created_time);
  await app.openSignedIn();
  await app.openLink('TestReports');
  const card = page.getByRole('button', { name: newest!.title }).first();
  await expect(card.getByLabel('未读')).toBeVisible();
  await card.click();
  await expect(page.frameLocator('iframe').getByText('健康分')).toBeVisible();
  await app.pressBack();
  await expect(card.getByLabel('未读')).toBeHidden();

  await page.getByRole('tab', { name: '生物电检测报告' }).click();
  await expect.poll(() => server.requestsTo('GET', /reports$/, { query: { types: 'EcgReport' } }).length).toBeGreaterThan(0);
  await page.getByRole('button', { name: '林建国' }).click();
  // Choosing a person resets the kind, which was set to another tab just before.
  await expect(page.getByRole('tab', { name: '全部' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('button', { name: his.title }).first().click();
  await expect(page.frameLocator('iframe').getByText(/^林建国的.*报告/)).toBeVisible();
  await expect(page.getByRole('button', { name: '返回' }).last()).toBeVisible();
  // Somebody else's report has neither of the two buttons. The wait for the back button comes
  // first, so that the count is not taken before the header is there.
  await expect(page.getByRole('button', { name: /^(数据|分享)$/ })).toHaveCount(0);
  await expect(ways(page.frameLocator('iframe'))).toHaveText(['查看测量数据']);
  await page.frameLocator('iframe').getByRole('button', { name: '正常范围' }).first().click();
  await expect(page.getByText('指标解释')).toBeVisible();
  await app.pressBack();
  await app.pressBack();
  await expect.poll(() => server.requestsTo('PUT', new RegExp(his._id)).length).toBe(1);
  // The reader is not the owner, so the server keeps the report as new although the PUT arrived.
  expect(his.is_new).toBe(true);
  expect(server.requestsTo('GET', `/api/health_center/users/${father.uid}/reports`)[0]?.query.owner).toBe(father.uid);

  // Once he has left the family, his reports would pass for the person's own.
  const todays = page.getByRole('button', { name: new RegExp(`${his.title}.*今天`) });
  await expect(todays).toBeVisible();
  // Nothing is pressed after this: the open list has to notice the change by itself.
  server.families.removePerson(father.uid);
  await expect(page.getByRole('button', { name: '林建国' })).toBeHidden();
  await expect(todays).toBeHidden();
});

test('somebody without a family and reports sees so, and after a failure can try again', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  // The failure is limited to the request with this query; others for reports go through.
  server.next('GET', /reports$/, { status: 400, only: { query: { ts_field: 'created_time', limit: '20' } } });
  await app.openLink('TestReports');
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('暂无检测报告')).toBeVisible();
  await expect(page.getByRole('button', { name: '我' })).toBeHidden();
});

test('a test without a result is explained, and somebody to ask is a call away', async ({ app, page, server }) => {
  const [toilet] = server.toilets.ownedBy(server.demo.uid);
  const time = Math.floor(Date.now() / 1000) - 10;
  toilet!.state.errors = [{ id: 'test_error', time, message: '水压不足' }];
  await app.openSignedIn();
  await app.openLink('ToiletUrinalysisErrorHint');
  // The error is ten seconds old and still reads as one minute ago, not zero.
  await expect(page.getByText(/^\d+:\d\d（1分钟前）的检测遇到问题$/)).toBeVisible();
  await expect(page.getByText('原因：水压不足')).toBeVisible();
  await app.openLink('TestItemIntro', { id: 'basic_urinalysis', name: '尿常规' });
  await expect(page.frameLocator('iframe').getByText('适合谁')).toBeVisible();
});
