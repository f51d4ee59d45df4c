/*
 * Opens the weekly report through links that carry its data, then checks what is drawn, what is
 * read aloud and how the report is left. Leaving depends on a date in the phone's storage: the
 * question about the report's use comes when that date is missing or at least seven days old.
 * Tests therefore write the date themselves or make the storage fail. The rest feeds in broken or
 * tiny reports and reads the result from the accessible names and the SVG shapes.
 */
import { monitoringReport } from '../simulator/phone/monitoringReport';
import type { App } from './App';
import { expect, test } from './fixtures';

const DAY_MS = 86_400_000;

/**
 * The default is evaluated at each call, so no two openings share one report object.
 */
const openReport = (app: App, monitorData: object = monitoringReport()) => app.openLink('HealthMonitor', { monitorData });
const question = ({ page }: App) => page.getByText('连续监测周报对你有没有帮助？');

test.beforeEach(({ app }) => app.openSignedIn());

test('a link brings a whole report, whose charts can be heard, too, and which is shared whole', async ({ app, page }) => {
  await openReport(app);
  await expect(page.getByText('86', { exact: true })).toBeVisible();
  await expect(page.getByText('暂无数据')).toHaveCount(1);
  for (const name of [
    '健康指数的构成；代谢 82；心脏 91；泌尿 76',
    '血压；收缩压 122、118、125、131、127、119、121；舒张压 78、76、80、84、82、77、79',
    /^饮水；目标（杯） 8、8/,
    /白细胞 1、2、4、无数据、5、3、2/,
  ]) {
    await expect(page.getByRole('img', { name })).toBeVisible();
  }
  await expect(page.getByText('建议评价')).toBeVisible();

  await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
  await page.getByRole('button', { name: '分享' }).click();
  await expect(page.getByText('分享周报至')).toBeVisible();
  const picture = page.getByLabel('分享图片');
  // There is no box until the picture is laid out, hence the question mark and the polling.
  await expect.poll(async () => (await picture.boundingBox())?.height).toBeGreaterThan(1000);
});

test('closing asks once a week whether the report has helped', async ({ app, page, server }) => {
  const askedAt = `_KV#User.${server.demo.uid}#health_monitor_ask_date`;
  const home = app.tab('首页');
  await openReport(app);
  // The second click of the pair must not bring up a second question.
  await page.getByRole('button', { name: '关闭' }).first().dblclick();
  await expect(question(app)).toHaveCount(1);
  // Back does not dismiss the question: its answer can still be pressed on the next line.
  await app.pressBack();
  await app.pressNew('有的');
  await expect(home).toBeVisible();
  await expect(question(app)).toBeHidden();
  // Stored as "o:" and a quoted UTC time. The helper below writes the same form, so a change of
  // format shows up here first.
  expect(await app.stored(askedAt)).toMatch(/^o:"\d{4}-\d\d-\d\dT[\d:.]+Z"$/);

  const wasAsked = (days: number) => app.store(askedAt, `o:"${new Date(Date.now() - days * DAY_MS).toISOString()}"`);
  // Six days are one too few, so back leads straight home. With exactly seven, further down, the
  // question returns; the moments that pass before closing only add to the age.
  await wasAsked(6);
  await openReport(app);
  await expect(page.getByText('86', { exact: true })).toBeVisible();
  await app.pressBack();
  await expect(home).toBeVisible();

  await wasAsked(7);
  await openReport(app);
  await app.pressNew('关闭');
  await expect(question(app)).toBeVisible();
  await app.pressNew('关闭');
  await expect(home).toBeVisible();
});

test('a report that comes while people are asked about the last one stays open', async ({ app, page }) => {
  await openReport(app);
  await app.pressNew('关闭');
  await expect(question(app)).toBeVisible();
  // The new report takes the place of the old one and ends its question. Closing it then leads
  // home without asking, as the question was already put a moment ago.
  await openReport(app, { entries: [{ section: 'a', title: '下一份' }] });
  await expect(question(app)).toBeHidden();
  await expect(page.getByText('下一份').last()).toBeVisible();
  await app.pressNew('关闭');
  await expect(app.tab('首页')).toBeVisible();
});

test('a phone whose storage fails lets people out of the report', async ({ app, page }) => {
  // The function runs inside the page and cannot see variables of the test, so the operation's
  // name is handed over as an argument.
  const failing = (operation: 'get' | 'set') =>
    page.evaluate((operation) => {
      const { keyValueStorage } = window.virtualPhone;
      const work = keyValueStorage[operation] as (key: string, ...values: string[]) => Promise<never>;
      const fail = async (key: string, ...values: string[]) => {
        // Just the date of the question fails. Other keys still reach the original method, so the
        // rest of the app keeps working.
        if (key.endsWith('health_monitor_ask_date')) throw new Error('The disk is full');
        return work(key, ...values);
      };
      Object.assign(keyValueStorage, { [operation]: fail });
    }, operation);
  await openReport(app);
  await failing('set');
  await app.pressNew('关闭');
  await app.pressNew('没有');
  await expect(app.tab('首页')).toBeVisible();
  await openReport(app);
  // Replaced after the report is open, so that the failure strikes on closing. Here reading the
  // date fails, and people get home without being asked; before, it was noting the date that
  // failed.
  await failing('get');
  await app.pressNew('关闭');
  await expect(app.tab('首页')).toBeVisible();
});

test('what a link spoils costs only itself, and nothing in it runs', async ({ app, page }) => {
  const markup = '<img src=x onerror=alert(1)>';
  const curves = { type: 'chart', chart_type: 'basic_curve_linechart' };
  const range = { xMin: 0, xMax: 1, yMin: 0, yMax: 1 };
  let alerts = 0;
  // Once a listener is there, a dialog blocks the page until it is answered, so it is counted and
  // dismissed at once.
  page.on('dialog', (dialog) => void (++alerts, dialog.dismiss()));
  // "__proto__" and "constructor" are names that a lookup in a plain object finds although nobody
  // put them there. The other entries lack a range, hold null or have values of the wrong type,
  // and one curve follows an empty one to see whether colours shift.
  await openReport(app, {
    entries: [
      { section: '__proto__', title: markup, type: 'x_summary', data: [{ value: {} }, { value: 5, title: ['a'] }, null] },
      { ...curves, section: 'a', title: '没有范围', data: [{ data: [{ x: 0, y: 1 }] }] },
      {
        ...curves,
        section: 'b',
        title: '空线',
        range,
        legends: [markup, '乙'],
        data: [
          null,
          {
            data: [
              { x: 0, y: 1 },
              { x: 1, y: 0 },
            ],
          },
        ],
      },
      { section: 'c', title: '未知', type: 'chart', chart_type: 'constructor' },
      { section: 'd', title: '建议', type: 'x_suggestion', data: ['不显示'] },
    ],
  });
  await expect(page.getByText(markup).first()).toBeVisible();
  await expect(page.getByText('5', { exact: true })).toBeVisible();
  await expect(page.getByText('暂无数据')).toHaveCount(2);
  // The line keeps its own colour, though the one before it is empty.
  await expect(page.getByRole('img', { name: /^空线/ }).locator('path[stroke-width="1.5"]')).toHaveAttribute(
    'stroke',
    'rgb(221,200,175)',
  );
  await expect(page.getByText('不显示')).toBeHidden();
  expect(alerts).toBe(0);

  // A link without any usable report still draws the frame of the screen, and nothing of the
  // report before stays behind.
  await app.openLink('HealthMonitor', { monitorData: '?' });
  await expect(page.getByText('数据来自朔川APP及朔川智能马桶')).toBeVisible();
  await expect(page.getByText(markup)).toHaveCount(0);
});

test('half of the most lies on the inner one of two rings', async ({ app, page }) => {
  const yAxis = [
    { title: '甲', max: 10 },
    { title: '乙', max: 10 },
    { title: '丙', max: 10 },
  ];
  const chart = { type: 'chart', chart_type: 'basic_radarchart', numberOfTicks: 2, yAxis, data: [10, 5, 5] };
  await openReport(app, { entries: [{ section: 'continuous_monitoring_summary', ...chart }] });
  const radar = page.getByRole('img', { name: '甲 10；乙 5；丙 5' });
  await expect(radar).toBeVisible();
  // The first two circles are the rings, and the others mark the values in the order of the axes.
  const circles = await radar
    .locator('circle')
    .evaluateAll((all) => all.map((circle) => ['cx', 'cy', 'r'].map((name) => Number(circle.getAttribute(name)))));
  // Distance from the centre at (180, 126). With a most of 10 on a radius of 90, the value 10 lies
  // at 90 and 5 at 45, which is the radius of the inner ring.
  const distances = circles.slice(2).map(([x, y]) => Math.round(Math.hypot(x! - 180, y! - 126)));
  expect([circles[0]![2], circles[1]![2], distances]).toEqual([45, 90, [90, 45, 45]]);
});
