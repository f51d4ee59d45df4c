// The page around the phone, for somebody who knows nothing but what it shows.
import type { Page } from '@playwright/test';

import type { Simulator } from '../simulator/startSimulator';
import { DOUBLE_TAP_MS } from '../src/common/components/hooks/useSecondTap';
import { expect, test } from './fixtures';

/**
 * Opens the simulator's page and returns both of its halves. `screen` looks into the frame in
 * which the app runs, `world` at the panels beside it. Use `press` for buttons in the app and
 * `choose` for those around it, as neither finds the other's.
 */
async function openPhonePage(page: Page, server: Simulator) {
  await page.setViewportSize({ width: 1400, height: 1000 });
  await page.goto(`${server.url}/phone`);
  const screen = page.frameLocator('iframe[title=澜栖]');
  const world = page.getByRole('complementary', { name: '手机周围' });
  return {
    screen,
    world,
    /** In the app. */
    async press(name: string | RegExp) {
      // Several buttons can have the same name, and the last one in the page is meant.
      const button = screen.getByRole('button', { name }).last();
      await button.waitFor();
      // The pause comes from the app's own constant: a press that follows sooner could be taken
      // for the second half of a double tap and be ignored.
      await page.waitForTimeout(DOUBLE_TAP_MS);
      await button.click();
    },
    /** Beside the phone: tabs, panels and their buttons. */
    async choose(...texts: string[]) {
      // Pressed strictly one after the other, so a tab can be given first and then what it brings
      // into view.
      for (const text of texts) await world.locator('button:visible, summary:visible').getByText(text, { exact: true }).click();
    },
  };
}

for (const said of ['all that it knows', 'no more than it must']) {
  test(`a new account gets to its first report when the server says ${said}`, async ({ page, server }) => {
    test.slow();
    server.isTerse = said === 'no more than it must';
    // These phases would otherwise end by themselves. Now each lasts until the test presses 快进,
    // however slow the machine is.
    Object.assign(server.healthTests.phases, { START: Infinity, SAMPLING: Infinity, ANALYSIS: Infinity });
    const { screen, world, press, choose } = await openPhonePage(page, server);
    await screen.getByPlaceholder('请输入手机号').fill('13900000001');
    await screen.getByRole('checkbox', { name: '我已阅读并同意' }).click();
    await press('登录/注册');
    await screen.getByLabel('验证码', { exact: true }).waitFor();
    // This button belongs to the page around the phone, not to the app, so it is looked up outside
    // the frame.
    await page.getByText('点按填入').click();

    await press('下一步');
    await screen.getByLabel('您的昵称是').fill('小明');
    await screen.getByRole('radio', { name: '女' }).click();
    for (const name of ['请输入您的出生日期', '确定', '下一步']) await press(name);
    await screen.getByLabel('您的身高是').fill('165');
    await screen.getByLabel('您的体重是').fill('52');
    await screen.getByRole('checkbox', { name: '以上都没有' }).click();
    for (const name of ['下一步', '进入APP', '立即检测', '添加马桶']) await press(name);

    // The world offers a toilet that nobody owns yet, and the app has to find the same one. Once
    // it is bound, the next number takes its place, 5679 after 5678.
    await expect(world).toContainText('1234BBBK5678 还没有人绑定');
    await expect(screen.getByRole('button', { name: '未添加' }).first()).toContainText('1234BBBK5678');
    for (const name of ['1234BBBK5678', '下一步', '开始使用']) await press(name);
    await expect(world).toContainText('1234BBBK5679 还没有人绑定');

    const slider = screen.getByText('基础尿检', { exact: true });
    await slider.hover();
    // The corner of the label, while the hover took hold of its middle. The drag therefore ends
    // 230 pixels below the top edge, a little less than that below the starting point.
    const { x, y } = (await slider.boundingBox())!;
    await page.mouse.down();
    await page.mouse.move(x, y + 230, { steps: 3 });
    // The mouse button is still down here. Only when this text shows has the slider been pulled
    // far enough for letting go to start the test.
    await expect(screen.getByText('松手启动')).toBeVisible();
    await page.mouse.up();
    // Waiting for each phase by name before skipping it keeps a press from ending the wrong one.
    for (const phase of ['马桶正在准备', '正在采样', '正在分析']) {
      await world.getByText(phase).waitFor();
      await choose('快进');
    }
    const dot = screen.getByRole('img', { name: '未读' });
    await dot.waitFor();
    await press('基础健康报告');
    await expect(screen.frameLocator('iframe').getByText('状态良好')).toBeVisible();
    await press('返回');
    // The report counts as read only after it was opened, and the list has to know that on return.
    await expect(dot).toBeHidden();
  });
}

/** Something that each screen shows only once it has what it needs. */
const notifications = {
  加入旅程: '立即加入',
  旅程首页: /^旅程$/,
  行动计划: /拉伸肩膀|今日暂无行动/,
  一周行动: '晒晒太阳',
  读一篇文章: '骨骼看起来一动不动',
  记今天的心情: '今天心情怎么样',
  看健康建议: '水喝得不够',
  定制检测计划: '开始制定我的检测计划',
  本周检测计划: '检测间隔',
  按项目检测: '启动检测',
  按芯片检测: /主卧马桶|暂无检测设备/,
  用智能秤测量: /已连接|暂无绑定设备/,
  健康档案: '烟酒嗜好',
  健康数据: '身体数值',
  私人病历: /年度体检|暂无数据/,
  连续监测周报: '本周概况',
  水分指数: '水分充足',
  即刻行动: /去喝水|去绑定/,
  饮水提醒: '全喝掉了',
  心情引导: '今天感觉怎么样',
  菜园: '领取肥料',
  优惠券: /新人券|暂无优惠券/,
  健康百科: '为什么医生总要晨尿',
  澜栖商城: '全部商品',
};

/** Also on a page of the server that the app shows. */
async function isInApp(page: Page, text: string | RegExp) {
  // Only the main frame has no parent. Leaving it out matters, because the panels around the phone
  // could contain the same words as the app.
  const frames = page.frames().filter((frame) => frame.parentFrame());
  // A frame can go away while it is being asked, as screens change. `allSettled` turns that into a
  // missing count instead of an error, and the caller simply asks again.
  const counts = await Promise.allSettled(frames.map((frame) => frame.getByText(text).filter({ visible: true }).count()));
  return counts.some((count) => count.status === 'fulfilled' && count.value);
}

for (const who of ['the demo account', 'a new account']) {
  test(`each notification opens its screen for ${who}`, async ({ app, page, server }) => {
    test.slow();
    const person = who === 'a new account' ? server.addPerson() : server.demo;
    server.userGuides.seenBy(person.uid).add('journey'); // left open, it would be returned to from the journeys' home
    await app.openSignedIn(person);
    const { screen, world, choose } = await openPhonePage(page, server);
    await expect(screen.getByRole('tab', { name: '首页' })).toBeVisible();
    await choose('通知');
    // Names and order must be the same as in the table above, so a notification added to the panel
    // fails here until it has a line there.
    await expect(world.getByRole('group').first().getByRole('button')).toHaveText(Object.keys(notifications));
    // Where the text is a pattern with alternatives, the two accounts may see different things,
    // such as a list and its empty state.
    for (const [name, text] of Object.entries(notifications)) {
      await choose(name);
      await expect.poll(() => isInApp(page, text), name).toBe(true);
    }
    // Runs in the app's frame, so `window` is the app's and not that of the page around it. The
    // errors become strings to get across to the test and be readable in its report.
    const errors = await screen.locator('body').evaluate(() => window.virtualPhone.uncaughtErrors.map(String));
    expect(errors).toEqual([]);
  });
}

test('the code that is offered to the device test tool begins the tests of a toilet', async ({ page, server }) => {
  const { screen, world, press, choose } = await openPhonePage(page, server);
  await choose('测试');
  await world.getByRole('combobox', { name: /^应用/ }).selectOption('设备测试工具');
  await expect(screen.getByRole('heading', { name: '硬件测试工具' })).toBeVisible();
  // The code is held in front of the camera before the scanner opens, so it is there to be read as
  // soon as the camera is allowed.
  await choose('手机', '扫一扫', '放到镜头前');
  await press('扫一扫');
  await press(/^允许/);
  await expect(screen.getByText('设备WIFI: HOME-5G')).toBeVisible();
});

test('the panel of the bracelet says where its readings are', async ({ app, page, server }) => {
  // Installed before anything is loaded, so that the timers of the page can be moved later.
  await page.clock.install();
  await app.openSignedIn(server.addPerson());
  const { screen, world, press, choose } = await openPhonePage(page, server);
  const status = world.getByRole('status');
  await choose('手环');
  await expect(status).toContainText('还没有绑定');
  await screen.getByRole('tab', { name: '我的' }).click();
  for (const name of ['我的设备', '添加设备', '智能手环', 'Band']) await press(name);
  await expect(status).toContainText('请点“确认绑定”');
  await choose('确认绑定');
  await expect(status).toContainText('还没有新的数据');

  await choose('测一小时');
  // Each try lets another minute go by, until the app has fetched the readings. The short timeout
  // inside ends a try that came too early, so that the next can begin.
  await expect(async () => {
    await app.letPass(60_000);
    await expect(status).toContainText('取走了数据', { timeout: 1000 });
  }).toPass();
  await choose('测一晚');
  // No time has been let pass since this measurement, so the app has had no occasion to fetch it.
  await expect(status).toContainText('数据还在手环里');
});

test('the status bar stays dark over a dark screen, whatever covers that', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  const { screen, press, choose } = await openPhonePage(page, server);
  const statusBar = page.locator('.status-bar');
  await expect(statusBar).toHaveCSS('background-color', 'rgb(19, 19, 19)');
  await choose('通知', '加入旅程');
  await expect(screen.getByText('开始一段旅程')).toBeVisible();
  // Allows a red part from 0 to 23: `1?\d` covers 0 to 19 and `2[0-3]` the rest. Under the alert
  // below it must be at most 15, as the cover darkens what lies beneath it.
  await expect(statusBar).toHaveCSS('background-color', /^rgb\((1?\d|2[0-3]), /);
  await press('跳过');
  await press('扫一扫');
  await expect(screen.getByRole('alertdialog')).toBeVisible();
  await expect(statusBar).toHaveCSS('background-color', /^rgb\((\d|1[0-5]), /);
});

test('who was chosen to write in a chat stays chosen under a new name', async ({ page, server }) => {
  const father = server.addPerson({ name: '周爸爸' });
  const { convid } = server.families.add(server.addPerson(), father);
  const { world, choose } = await openPhonePage(page, server);
  await choose('外面');
  const sender = world.getByLabel('发送者');
  await sender.selectOption('周爸爸（家庭）');
  father.profile.name = '老周';
  // Changing the profile alone tells nobody. This call passes the new name on.
  server.talks.noteProfile(father.uid);
  // The text of a select includes all its options, so this shows only the new name. That the
  // father is still the one chosen follows from the `from` of the message below.
  await expect(sender).toContainText('老周（家庭）');
  await choose('发送');
  const sent = () => server.requestsTo('POST', '/simulator/chat_messages').map(({ body }) => body);
  await expect.poll(sent).toMatchObject([{ convid, from: father.uid }]);
});

test('the notice that something went to WeChat takes the tap that closes it', async ({ page, server }) => {
  const { screen } = await openPhonePage(page, server);
  await screen.getByPlaceholder('请输入手机号').waitFor();
  await screen.locator('body').evaluate(() => window.virtualPhone.weChat.shareWebpage({ title: '周报' }));
  const notice = page.getByRole('button', { name: '已转到微信' });
  await notice.click();
  // Asked once and without waiting: `toBeHidden` would also be content if the notice went away by
  // itself a moment later.
  expect(await notice.isVisible()).toBe(false);
});
