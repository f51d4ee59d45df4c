import type { Locator } from '@playwright/test';

import type { RouteName } from '../src/navigation/routeTypes';
import type { App } from './App';
import { expect, test } from './fixtures';

/** Android's navigation bar with three buttons: it lies over the window, and takes the taps. */
const BAR = 48;

test.beforeEach(async ({ page }) => {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom: BAR } });
});

function button({ page }: App, name: string) {
  const named = { name, exact: true };
  return page.getByRole('button', named).or(page.getByRole('link', named)).last();
}

/** Once it has come to rest, and is scrolled up as far as it goes. */
async function expectClearOfBar(thing: Locator) {
  await thing.hover();
  await thing.evaluate((element) => element.scrollIntoView());
  const { y, height } = (await thing.boundingBox())!;
  expect(y + height).toBeLessThanOrEqual(thing.page().viewportSize()!.height - BAR);
}

const screen =
  (route: RouteName, ...presses: string[]) =>
  async (app: App) => {
    await app.openSignedIn();
    await app.openLink(route);
    for (const name of presses) await app.pressNew(name);
  };

const example = (name: string | RegExp) => async (app: App) => {
  await app.openSignedIn();
  await app.openKit();
  await app.page.getByRole('button', { name, exact: true }).click();
};

const action =
  (type: string, ...presses: string[]) =>
  async (app: App) => {
    const { calendar } = app.server;
    const person = app.server.addPerson();
    calendar.plan(person.uid, type);
    const { title } = calendar.terms.find(({ id }) => id === type)!;
    await app.openSignedIn(person);
    await app.tab('日历').click();
    await app.page.getByRole('button', { name: title }).click();
    await expect(app.page.getByRole('heading', { name: title })).toBeVisible();
    for (const name of presses) await app.pressNew(name);
  };

const cases: [name: string, where: string, open: (app: App) => Promise<void>][] = [
  ['取消', 'a list to choose from', example('操作列表')],
  ['取消', 'a picker', example(/^日期 /)],
  ['取消', 'the panel for sharing', example('分享网页')],
  ['完成', "a sheet of one's own", example('底部内容')],
  ['智能手环', 'the devices to add', screen('Devices', '添加设备')],
  ['打卡', 'an action', action('egg_supplement')],
  ['+200ml', 'an action', action('drink_water_2000')],
  ['计时', 'an action', action('moment_of_meditation')],
  ['保存行动', 'an action', action('moment_of_meditation', '编辑行动')],
  [
    '开始评估',
    'a questionnaire',
    async (app) => {
      await screen('HealthEvaluation')(app);
      await app.page.getByRole('button', { name: '血管年龄测评' }).click();
    },
  ],
  ['无法绑定？点我试试', 'the search for a toilet', screen('DeviceDiscovery')],
  ['退出计划', "a plan's settings", screen('UrinePlanSetting')],
  ['立即启动', 'the start of a test', screen('ToiletUrinalysisTrigger')],
];

for (const [name, where, open] of cases) {
  test(`${name} of ${where} is clear of the navigation bar`, async ({ app }) => {
    await open(app);
    await expectClearOfBar(button(app, name));
  });
}

test("the chat's field and its buttons are clear of the navigation bar", async ({ app, page }) => {
  await screen('NewConversation')(app);
  for (const thing of [page.getByPlaceholder('请输入您想说的话'), button(app, '发送'), button(app, '更多')]) {
    await expectClearOfBar(thing);
  }
});

test('the tabs end at the bar', async ({ app, page }) => {
  await app.openSignedIn();
  await expect(async () => {
    const tab = (await app.tab('首页').boundingBox())!;
    expect(tab.y + tab.height).toBe(page.viewportSize()!.height - BAR);
  }).toPass();
});

test('the corner that switches the server lies above the navigation bar', async ({ app, page }) => {
  await app.open();
  await button(app, '登录/注册').hover();
  await expect(async () => {
    for (let press = 0; press < 6; press++) await page.mouse.click(20, page.viewportSize()!.height - BAR - 20);
    await expect(page.getByPlaceholder('请输入新的Endpoint')).toBeVisible({ timeout: 2000 });
  }).toPass();
});
