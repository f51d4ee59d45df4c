/*
 * Walks through the health ranking and the suggested screenings as the demo account's father, then
 * opens the same screens by links with missing or odd contents. The first test answers a
 * questionnaire and finds its result again on the home; the second goes from a suggestion to a
 * disease and on to the doctors. The links must neither break a screen nor leave the person stuck,
 * so each is followed by a way back.
 */
import { choose, submit } from './answering';
import { expect, test } from './fixtures';

/** The demo account's father: the server knows what to look for at his age. */
const FATHER = '13800138001';

test('a ranking comes from a questionnaire, stands on the home, and can be made again', async ({ app, page, server }) => {
  await app.openSignedIn(server.accountOf(FATHER)!);
  await page.getByRole('button', { name: '获得您在全国范围内' }).click();
  await page.getByRole('button', { name: '开始评估' }).click();
  await choose(page, '以上都没有');
  await page.getByRole('button', { name: '下一题' }).last().click();
  await choose(page, 'A.几乎没有');
  await choose(page, 'B.否');
  await submit(page);
  await expect(page.getByText('85%', { exact: true })).toBeVisible();
  await app.pressNew('关闭');
  // The home writes the figure with a space, 85 %, and the result without one, 85%, so the two
  // patterns differ.
  await page.getByRole('button', { name: /您的健康状态优于.*85 %/ }).click();
  await expect(page.getByRole('heading', { name: '什么是健康排名' })).toBeVisible();
  // Two quick presses must open the questionnaire once. A second copy would still cover the home
  // after the single 关闭 below.
  await page.getByRole('button', { name: '重新排名' }).dblclick();
  await expect(page.getByRole('button', { name: '开始评估' })).toBeVisible();
  await app.pressNew('关闭');
  await expect(app.tab('首页')).toBeVisible();
});

test('screenings lead to what is known of a disease, and to a doctor', async ({ app, page, server }) => {
  await app.openSignedIn(server.accountOf(FATHER)!);
  await page.getByRole('button', { name: '获得您在全国范围内' }).waitFor();
  await page.getByRole('button', { name: '第 2 张' }).click();
  await page.getByRole('button', { name: '推荐您进行以下' }).click();
  await expect(page.getByText('病史', { exact: true })).toHaveCount(1);
  await page.getByRole('button', { name: '慢性肾脏病' }).click();
  await expect(page.getByText(/^每(年|次)|^其他结果/)).toHaveCount(5);
  // Matches texts that begin with one digit in brackets, such as [1].
  await expect(page.getByText(/^\[\d\]/)).toHaveCount(5);
  await page.getByRole('button', { name: '仍有疑问？点击咨询医生' }).click();
  await expect(page.getByRole('heading', { name: '咨询专家' })).toBeVisible();
});

test('links without what a screen shows, or with something odd, leave it usable', async ({ app, page, server }) => {
  await app.openSignedIn();
  // The second entry is a bare string where a group is expected. The first must still show its 痛风.
  const data = [{ id: 'specified', items: [{ id: 'gout', name: '痛风' }], health_info: [{ term_ref: 'gout' }] }, 'all'];
  const links = [
    ['HealthRank', undefined, '--'],
    ['HealthRank', { suggest: { value: { a: 1 } }, startQnr: 'x' }, '--'],
    ['HealthSicknessListScreen', undefined, '建议您进行以下筛查项目'],
    ['HealthSicknessListScreen', { data }, '痛风'],
    ['SicknessDetailScreen', { sick_id: 'toString' }, '暂无数据'],
    ['BannerScreen', undefined, '暂无数据'],
    ['BannerScreen', { data: { title: { a: 1 }, path: `${server.url}/sites/test_items/none` } }, '数据加载失败'],
  ] as const;
  for (const [route, params, shown] of links) {
    await app.openLink(route, params);
    // `--` only marks these rows. The screen shows `- -` beside the words, so the text is read
    // from their parent.
    if (shown === '--') await expect(page.getByText('您的健康状态优于').last().locator('..')).toHaveText('您的健康状态优于- -');
    else await expect(page.getByText(shown).last()).toBeVisible();
    // Gout is listed by name, but its button leads nowhere and has to be disabled.
    if (shown === '痛风') await expect(page.getByRole('button', { name: shown })).toBeDisabled();
    await app.goBack();
  }
  // An address elsewhere must leave no screen behind: one step back from the disease opened next
  // already reaches the home.
  await app.openLink('BannerScreen', { data: { path: 'https://elsewhere.example' } });
  await app.openLink('SicknessDetailScreen', { sick_id: 'CKD' });
  await expect(page.getByRole('heading', { name: '慢性肾脏病' })).toBeVisible();
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
});
