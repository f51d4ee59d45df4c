import { expect, test } from './fixtures';

test('an index shows its newest value, and leads to its report, its chart and its meaning', async ({ app, page, server }) => {
  const person = server.addPerson();
  const report = server.reports.finishTest(person.uid, { values: { PH: '7.5' } });
  server.spectrum.followedBy(person.uid).push('PH');
  await app.openSignedIn(person);
  await page.getByRole('tab', { name: '指标' }).click();
  await page.getByRole('button', { name: '酸碱度' }).click();

  await expect(page.getByRole('heading', { name: '指标详情' })).toBeVisible();
  await expect(page.getByText('7.5', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('5-8', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '查看检测报告' }).click();
  await expect(page.locator(`iframe[src*="${report._id}"]`)).toBeVisible();
  await app.pressBack();

  await page.getByRole('button', { name: '酸碱度图表' }).click();
  await expect(page.getByLabel('所选数值')).toHaveText(/^7\.5/);
  await app.pressBack();

  await page.getByRole('button', { name: '什么是酸碱度?' }).click();
  await expect(page.getByRole('heading', { name: '指标解释' })).toBeVisible();
});

test('what a person follows comes to their home, unless the server refuses', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.reports.finishTest(person.uid);
  await app.openSignedIn(person);
  await app.openLink('IndexDetail', { ele: { id: 'PH', name: '酸碱度' } });
  const follow = page.getByRole('button', { name: '关注', exact: true });
  const requests = () => server.requestsTo('POST', /spectrum\/attentions\/PH$/);

  server.next('POST', /attentions/, { status: 400 });
  await follow.click();
  await expect.poll(() => requests().length).toBe(1);
  await expect(follow).toBeVisible();

  await follow.click();
  await expect(page.getByRole('button', { name: '已关注' })).toBeVisible();
  expect(requests()).toHaveLength(2);
  await app.pressBack();
  await page.getByRole('tab', { name: '指标' }).click();
  await page.getByRole('button', { name: '酸碱度' }).click();
  await page.getByRole('button', { name: '已关注' }).click();
  await expect(follow).toBeVisible();
  expect(server.spectrum.followedBy(person.uid)).toEqual([]);
});

test('what a person follows opens as the home shows it, also right after a new test', async ({ app, page, server }) => {
  const person = server.addPerson();
  const time = Math.floor(Date.now() / 1000);
  server.reports.finishTest(person.uid, { values: { SG: '1.015' }, time: time - 3600 });
  server.spectrum.followedBy(person.uid).push('dehydration', 'SG');
  await page.clock.install();
  await app.openSignedIn(person);
  const risk = page.getByRole('button', { name: '饮水不足' });
  await expect(risk).toContainText('低风险');
  // The report comes first, the values behind it later.
  server.next('GET', /result_data/, { status: 503, times: Infinity });
  const news = server.next('GET', /spectrum\/data$/, { hold: true, only: { query: { category: 'facts,risks' } } });
  server.reports.finishTest(person.uid, { values: { SG: '1.2' }, time });
  await app.letPass(60_000);
  await app.letPass(1000);
  await expect(risk).toContainText('中风险');
  // What is new arrives while the screen itself loads.
  await page.route(/HealthRiskDetail/, async (route) => {
    const answered = page.waitForResponse(/spectrum\/data/);
    news.release();
    await answered;
    await route.continue();
  });
  await risk.click();
  await expect(page.getByRole('heading', { name: '状态详情' })).toBeVisible();
  await expect(page.getByText('中风险').last()).toBeVisible();
  await expect(page.getByText('低风险')).toBeHidden();
  await expect(page.getByRole('button', { name: '比重' })).toContainText('1.2');

  await app.pressBack();
  await page.getByRole('tab', { name: '指标' }).click();
  await page.getByRole('button', { name: '比重' }).click();
  await expect(page.getByRole('heading', { name: '指标详情' })).toBeVisible();
  await expect(page.getByText('1.2', { exact: true }).last()).toBeVisible();
});

test('a risk that was never assessed is explained, and can be tested', async ({ app, page }) => {
  await app.openSignedIn();
  const providers = [
    { id: 'test_02', name: '心电检测' },
    { id: 'test_01', name: '基础尿检' },
  ];
  await app.openLink('HealthRiskDetail', {
    id: 7,
    name: '饮水不足',
    data: { desc: '身体可能缺水。', providers, relevant: null },
  });
  await expect(page.getByText('无法评估')).toBeVisible();
  await expect(page.getByText('风险需要进行 基础/心电尿检 得出评估结果')).toBeVisible();
  await expect(page.getByRole('button', { name: '咨询专家' })).toBeVisible();
  await expect(page.getByText('相关指标')).toBeHidden();

  await page.getByRole('button', { name: '不了解此风险？点击查看更多信息' }).click();
  await expect(page.getByText('身体可能缺水。')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('身体可能缺水。')).toBeHidden();
  await expect(page.getByRole('button', { name: '开始检测' })).toBeVisible();
});

test('a risk says nothing of indices to somebody who has never tested', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.userGuides.seenBy(person.uid).add('spectrum');
  await app.openSignedIn(person);
  await app.tab('光谱').click();
  await page.getByRole('button', { name: '列表' }).click();
  await page.getByRole('button', { name: /^状态/ }).click();
  await page.getByRole('button', { name: /^饮水不足/ }).click();
  await expect(page.getByRole('button', { name: '开始检测' })).toBeVisible();
  await expect(page.getByText('相关指标')).toBeHidden();
});

test('the indices of a risk say what their values mean, and open their charts', async ({ app, page, server }) => {
  const person = server.addPerson();
  const { result_data_ids } = server.reports.finishTest(person.uid, { values: { SG: '1.035' } });
  await app.openSignedIn(person);
  const row = (name: string) => page.getByRole('button', { name });
  const relevant = [
    { id: 'SG', name: '比重', scale: 'Qn', value: 1.035, is_normal: false, result_id: result_data_ids[0] },
    { id: 'VC', name: '维生素C', scale: 'Qn', unit: 'mmol/L' },
    { id: 'ARR', name: '心律失常', value: '-', is_normal: true },
    { id: 'PRO_SQ', name: '蛋白质', scale: 'Ord', value: '+-' },
    { id: 'BLD_SQ', name: '潜血', scale: 'Ord', value: '++', is_normal: { not: 'a flag' } },
  ];
  await app.openLink('HealthRiskDetail', { name: '饮水不足', level: 'expired', data: { relevant } });
  await expect(page.getByRole('heading', { name: '相关指标 (已过期)' })).toBeVisible();
  await expect(row('比重')).toHaveText('∗比重1.035');
  await expect(row('维生素C')).toHaveText('维生素C单位：mmol/L暂无数据');
  await expect(row('心律失常')).toHaveText('心律失常无');
  await expect(row('蛋白质')).toHaveText('∗蛋白质+-弱阳性');
  await expect(row('潜血')).toHaveText('∗潜血++阳性');
  await row('比重').click();
  await expect(page.getByLabel('所选数值')).toHaveText(/^1\.035/);
});

test('an index of a risk opens its chart also when the health data has yet to load', async ({ app, page, server }) => {
  const person = server.addPerson();
  const [result_id] = server.reports.finishTest(person.uid, { values: { SG: '1.035' } }).result_data_ids;
  const failure = server.next('GET', /health_data_ontologies$/, { status: 400, times: Infinity });
  await app.openSignedIn(person);
  const relevant = [{ id: 'SG', name: '比重', scale: 'Qn', value: 1.035, result_id }];
  await app.openLink('HealthRiskDetail', { name: '饮水不足', data: { relevant } });
  await page.getByRole('button', { name: '比重' }).click();
  const again = page.getByRole('button', { name: '重新加载' });
  await again.waitFor();
  failure.release();
  await again.click();
  await expect(page.getByLabel('所选数值')).toHaveText(/^1\.035/);
});

test('the surroundings show the days to come, whatever is missing', async ({ app, page }) => {
  await app.openSignedIn();
  const daily = [
    { day: { img: 301, temphigh: 31 }, night: { templow: 22 }, state: 'high' },
    { date: '2024-03-10', day: { img: '40', temphigh: 12 } },
    { date: '2024-03-11', day: 'sunny' },
  ];
  const index = [{ iname: '穿衣指数', detail: '请带一件外套。' }, null];
  await app.openLink('EnvironmentDetail', { data: { id: 'uv', name: '紫外线', value: 0, status: '很弱', daily, index } });
  for (const text of ['0', '很弱', '今天', '炎热', '31°', '22°', '周天', '3-10', '12°', '周一', '请带一件外套。']) {
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  }
  await app.openLink('EnvironmentDetail', { data: { id: 'uv', name: '紫外线' } });
  await expect(page.getByText('暂无数据')).toBeVisible();
  await expect(page.getByText('暂时无法获取环境数据')).toHaveCount(2);
});

test('a link without an item opens an empty page with a way back', async ({ app, page }) => {
  await app.openSignedIn();
  for (const route of ['IndexDetail', 'HealthRiskDetail', 'EnvironmentDetail'] as const) {
    await app.openLink(route, { ele: 'PH', data: ['PH'] } as object);
    await expect(page.getByText('暂无数据')).toBeVisible();
    await app.goBack();
    await expect(page.getByText('暂无数据')).toBeHidden();
  }
  await app.openLink('IndexDetail', { ele: { id: 'PH', name: '酸碱度' }, term: { id: 'PH' }, collector: {} });
  await expect(page.getByRole('heading', { name: '酸碱度' })).toBeVisible();
  await expect(page.getByText('暂时无法获取指标数据')).toBeVisible();
});
