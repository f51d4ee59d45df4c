import type { Simulator } from '../simulator/startSimulator';
import { expect, test } from './fixtures';

const SPECTRUM = /spectrum\/data$/;

/** Somebody with a mother and a father, who each keep an eye on something of their own. */
function familyOf(server: Simulator) {
  const [child, father, mother] = ['周然', '爸爸', '妈妈'].map((name) => server.addPerson({ name }));
  server.families.add(mother!, father!, child!);
  for (const { uid } of [child!, father!, mother!]) server.reports.finishTest(uid);
  server.spectrum.followedBy(child!.uid).push('dehydration', 'PH');
  server.spectrum.followedBy(father!.uid).push('kidney_function');
  server.spectrum.followedBy(mother!.uid).push('urinary_infection');
  return { child: child!, father: father!, mother: mother! };
}

test('a new person is told what to begin with', async ({ app, page, server }) => {
  await app.openSignedIn(server.addPerson());
  for (const text of ['尚未检测', '建议您立即进行检测', '邀请亲友', '暂无关注数据', '暂无今日待办']) {
    await expect(page.getByText(text)).toBeVisible();
  }
  await expect(page.getByText('健康测评')).toBeInViewport({ ratio: 0 });
  await expect(page.getByText('下次检测时间')).toBeHidden();
  await expect(page.getByRole('button', { name: '有新内容' })).toBeHidden();
});

test('only the ranking is missing while it does not load, and it comes by itself', async ({ app, page, server }) => {
  const person = server.addPerson();
  const time = Math.floor(Date.now() / 1000);
  server.rankings
    .of(person.uid)
    .push({ score: 70, score_time: time - 2, beated_pct: 20.2 }, { score: 80, score_time: time - 1, beated_pct: 33.4 });
  const fault = server.next('GET', /rankings/, { status: 503, times: Infinity });
  await page.clock.install();
  await app.openSignedIn(person);
  await expect(page.getByText('加载失败，点击重试')).toBeVisible();
  await expect(page.getByText('尚未检测')).toBeHidden();
  await expect(page.getByRole('button', { name: '立即检测' })).toBeVisible();
  fault.release();
  await app.letPass(10_000);
  await expect(page.getByText('66.7', { exact: true })).toBeVisible({ timeout: 20_000 });
  await expect(page.getByText('6.6%')).toBeVisible();
});

test('nobody seems to be without a family or without anything to follow because that did not load', async ({
  app,
  page,
  server,
}) => {
  const { child } = familyOf(server);
  const path = new RegExp(`(user_families|attentions/${child.uid})$`);
  const fault = server.next('GET', path, { status: 200, times: Infinity });
  await app.openSignedIn(child);
  const retry = page.getByRole('button', { name: '加载失败，点击重试' });
  await expect(retry).toHaveCount(2);
  await expect(page.getByText(/邀请亲友|暂无关注数据/)).toBeHidden();
  fault.release();
  await retry.last().click();
  await expect(page.getByRole('button', { name: '饮水不足' })).toBeVisible();
  await expect(page.getByRole('button', { name: '妈妈' })).toBeVisible();
});

test('a dot tells of an unread report until somebody looks, also when the server does not take that in', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  server.unreadNews.announce(person.uid, 'double_week_report');
  await page.clock.install();
  await app.openSignedIn(person);
  await expect(page.getByRole('button', { name: '有新内容' })).toHaveAccessibleName('双周报，有新内容');
  await page.getByRole('button', { name: '双周报' }).click();
  await expect(page.getByRole('heading', { name: '双周报' })).toBeVisible();
  expect(server.requestsTo('PUT', /unread$/).map(({ body }) => body)).toEqual([{ message_type: 'double_week_report' }]);
  await app.pressBack();
  await expect(page.getByRole('button', { name: '双周报', exact: true })).toBeVisible();
  server.reports.finishTest(person.uid);
  server.unreadNews.announce(person.uid, 'report');
  await app.letPass(60_000);
  await expect(page.getByRole('button', { name: '查看报告，有新内容' })).toBeVisible();

  server.next('PUT', /unread$/, { status: 500 });
  await page.getByRole('button', { name: '查看报告' }).click();
  await expect(page.getByText('检测报告').last()).toBeVisible();
});

test('today’s list and the next test follow the calendar, also when the phone’s clock is wrong', async ({
  app,
  page,
  server,
}) => {
  const { uid } = server.demo;
  await page.clock.setSystemTime(Date.now() + 3 * 24 * 3600_000);
  const fault = server.next('GET', /user_actions$/, { status: 500, times: Infinity });
  await app.openSignedIn();
  await page.getByRole('button', { name: '加载失败，点击重试' }).click();
  fault.release();
  await expect(page.getByRole('button', { name: '片刻冥想' })).toBeVisible();
  await expect(page.getByText('下次检测时间')).toBeVisible();
  await expect.poll(() => server.sockets.at(/journey_data_events/).length).toBe(1);
  for (const action of [...server.calendar.of(uid)]) server.calendar.complete(uid, action);
  await expect(page.getByText('暂无今日待办')).toBeVisible();
  await expect(page.getByText('下次检测时间')).toBeHidden();
});

test('each member of the family shows their own data, and a failure leads back to the person', async ({ app, page, server }) => {
  const { child, father } = familyOf(server);
  await app.openSignedIn(child);
  await expect(page.getByRole('button', { name: '饮水不足' })).toContainText('去详情');
  const late = server.next('GET', new RegExp(`attentions/${father.uid}$`), { hold: true });
  await page.getByRole('button', { name: '爸爸' }).click();
  await expect(page.getByText('关注数据(爸爸)')).toBeVisible();
  await page.getByRole('button', { name: '妈妈' }).click();
  await expect(page.getByText('泌尿系统感染')).toBeVisible();
  late.release();
  await expect(page.getByText('关注数据(妈妈)')).toBeVisible();
  await expect(page.getByText('去详情')).toBeHidden();
  await page.getByText('泌尿系统感染').click({ force: true });

  server.next('GET', SPECTRUM, { status: 503, times: 4 });
  await page.evaluate(() => window.virtualPhone.position.move({ latitude: 31.2, longitude: 121.5 }));
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByText('关注数据', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: '饮水不足' })).toContainText('去详情');
  expect(server.requestsTo('GET', SPECTRUM).at(-1)!.query).toEqual({ category: 'facts,risks', city_location: '31.2,121.5' });

  await page.getByRole('button', { name: '饮水不足' }).click();
  await expect(page.getByText('少量多次饮水，每天约 1500 至 1700 毫升。')).toBeVisible();
});

test('after a start without a line one tap brings the home', async ({ app, page, server }) => {
  server.cutLine();
  await app.openSignedIn();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  server.restoreLine();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.getByRole('button', { name: '立即检测' })).toBeVisible();
});

test('suggestions turn in a ring, and those for an age need the person’s consent', async ({ app, page, server }) => {
  server.content.banners.push(...server.content.banners.map((banner) => ({ ...banner, id: `${banner.id}-2` })));
  await app.openSignedIn(server.accountOf('13800138001')!);
  const marks = page.getByRole('button', { name: /^第 \d 张$/ });
  await expect(marks).toHaveCount(7);
  const shown = async (text: string) => expect(page.getByRole('button', { name: text })).toBeInViewport({ ratio: 0.9 });
  await page.getByText('我的家庭').scrollIntoViewIfNeeded();
  const swipe = async (distance: number) => {
    const { x, y, width, height } = (await page
      .getByText('信息', { exact: true })
      .locator('xpath=../following-sibling::*[1]')
      .boundingBox())!;
    await page.mouse.move(x + width / 2, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x + width / 2 + distance, y + height / 2, { steps: 5 });
    await page.mouse.up();
  };
  await shown('健康排名');
  await swipe(-200);
  await shown('疾病筛查');
  await swipe(200);
  await shown('健康排名');
  await swipe(200);
  await expect(marks.last()).toHaveAttribute('aria-current', 'true');
  await swipe(-200);
  await shown('健康排名');

  await app.store('_P#_App#_client', `o:${JSON.stringify({ theme: { accuratePush: false } })}`);
  await page.reload();
  await expect(marks).toHaveCount(5);
  await page.getByText('我的家庭').scrollIntoViewIfNeeded();
  await shown('立即加入');
});

test('an article opens its page, also once the line is back', async ({ app, page, server }) => {
  Object.assign(server.content.articles[0]!, { publishTime: new Date(2024, 2, 6).getTime() / 1000, readCount: 1204 });
  await app.openSignedIn();
  const article = page.getByRole('button', { name: '每天喝多少水才算够？' });
  await expect(article).toContainText('2024-03-06');
  await expect(article).toContainText('1204\u00a0浏览');
  // Nothing of the home may still be on its way.
  await page.waitForLoadState('networkidle');
  server.cutLine();
  await article.click();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await expect(page.getByRole('heading', { name: '每天喝多少水才算够？' })).toBeVisible();
  server.restoreLine();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(page.frameLocator('iframe').getByText('成年人每天大约需要')).toBeVisible();
});

test('the home shows without the position, and asks for it where that helps', async ({ app, page, server }) => {
  await app.open();
  await page.evaluate(() => window.virtualPhone.change({ permissions: { location: 'blocked' } }));
  await app.openSignedIn();
  await expect(page.getByText('今日待办')).toBeVisible();

  await page.evaluate(() => window.virtualPhone.change({ permissions: { location: 'granted' }, locationOn: false }));
  await page.reload();
  await expect(page.getByText('请打开定位功能以获取环境数据')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  await expect(page.getByText('今日待办')).toBeVisible();
  expect(server.requestsTo('GET', SPECTRUM).filter(({ query }) => query.city_location)).toEqual([]);
});
