import type { App } from './App';
import { expect, test } from './fixtures';

test.afterEach(({ server }) => server.clock.reset());

async function openGreetingHome(app: App) {
  await app.openKit();
  await app.page.getByRole('button', { name: '问候首页' }).click();
}

test('the older home greets by the hour, and by the mood of the day', async ({ app, page, server }) => {
  const greets = (text: string) => expect(page.getByRole('heading', { name: `Hi，${text}`, exact: true })).toBeVisible();
  const light = (name: string) => expect(page.getByRole('img', { name, exact: true })).toBeVisible();
  server.clock.set('2026-02-07T10:59');
  await page.clock.install();
  await app.openSignedIn();
  await openGreetingHome(app);
  await greets('早上好');
  await expect(page.getByText(/^2月7日\s-?\d+℃$/)).toBeVisible();
  await app.letPass(60_000);
  await greets('中午好');

  await page.getByRole('button', { name: '说说今天的心情' }).click();
  const mood = page.getByRole('slider', { name: '今天的心情' });
  for (let level = 0; level < 4; level++) await mood.press('ArrowUp');
  await page.getByRole('button', { name: '完成' }).click();
  const greeting = (await page.getByRole('status').filter({ hasText: /./ }).textContent())!;
  await app.letPass(1100);
  await app.letPass(1600);
  await expect(mood).toBeHidden();
  await openGreetingHome(app);
  await greets(greeting);

  await app.letPass(19.5 * 3600_000);
  await greets('早上好');
  await light('太阳');
  await app.letPass(12 * 3600_000);
  await greets('下午好');
  await light('太阳');
  await app.letPass(3600_000);
  await greets('下午好');
  await light('月亮');
});

test('the worst risks come first among the suggestions, which turn by themselves', async ({ app, page, server }) => {
  const person = server.addPerson();
  const risks = [1, 3, 2, 2].map((grade, index) => ({
    id: `r${index}`,
    name: `风险${index}`,
    grade,
    level: 'poor',
    advice: `建议${index}`,
  }));
  Object.assign(server.spectrum.insteadFor(person.uid), {
    risks: [...risks, { id: 'r4', name: '风险4', grade: 4, level: 'poor' }],
  });
  await page.clock.install();
  await app.openSignedIn(person);
  await openGreetingHome(app);
  for (const [place, text] of ['建议1', '建议2', '建议3', '健康测评', '建议1'].entries()) {
    await expect(page.getByRole('button', { name: `第 ${(place % 4) + 1} 张` })).toHaveAttribute('aria-current', 'true');
    await expect(page.getByRole('button', { name: text })).toBeInViewport({ ratio: 0.9 });
    await app.letPass(3000);
  }
  await expect(page.getByRole('button', { name: /^第 \d 张$/ })).toHaveCount(4);
});

test('what stands out today leads to its part of the spectrum, each time', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.userGuides.seenBy(person.uid).add('spectrum');
  const facts = [2, 2, 3, 1, 1, 1, 1, 1, 0, 0].map((grade, index) => ({ id: `f${index}`, name: `指标${index}`, grade }));
  Object.assign(server.spectrum.insteadFor(person.uid), { facts, risks: [] });
  await app.openSignedIn(person);
  const parts = page.getByRole('tablist').filter({ has: page.getByRole('tab', { name: '全部' }) });
  for (let visit = 0; visit < 2; visit++) {
    await openGreetingHome(app);
    const tests = page.getByRole('button', { name: /^数据/ });
    await expect(tests).toContainText('3异常数据');
    await expect(page.getByRole('button', { name: /^状态/ })).toContainText('-无有效状态');
    const bar = await tests.evaluate((button) =>
      Array.from(button.querySelectorAll('*'))
        .filter((part) => part.getBoundingClientRect().height === 2 && !part.firstChild)
        .map((part) => [getComputedStyle(part).backgroundColor, part.clientWidth / button.clientWidth] as const),
    );
    expect(bar.map(([color, share]) => [color, Math.round(share * 10)])).toEqual([
      ['rgb(247, 96, 96)', 3],
      ['rgb(2, 221, 202)', 5],
      ['rgb(95, 95, 95)', 2],
    ]);
    await tests.click();
    await expect(parts.getByRole('tab', { name: '检测', selected: true })).toBeVisible();
    await parts.getByRole('tab', { name: '状态' }).click();
    await expect(parts.getByRole('tab', { name: '状态', selected: true })).toBeVisible();
  }
});

test('the life spectrum can be shared as a picture that does not say whose it is', async ({ app, page, server }) => {
  test.slow(); // a picture of the whole spectrum is much work for a busy machine
  const person = server.addPerson({ name: '周然' });
  server.userGuides.seenBy(person.uid).add('spectrum');
  Object.assign(server.spectrum.insteadFor(person.uid), { facts: [], env_data: [], risks: [] });
  await app.openSignedIn(person);
  await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
  await app.openKit();
  await page.getByRole('button', { name: '光谱', exact: true }).click();
  await page.getByRole('button', { name: '分享', exact: true }).click();
  const panel = page.getByRole('dialog');
  await expect(panel.getByAltText('分享图片')).toBeVisible({ timeout: 90_000 });
  await expect(panel.getByText('周然')).toBeHidden();
  await panel.getByRole('button', { name: '保存' }).click();
  await expect.poll(() => page.evaluate(() => window.virtualPhone.photoLibrary.list())).toHaveLength(1);
  await expect(panel).toBeHidden();
  await page.getByRole('button', { name: '菜单' }).click();
  await expect(app.tab('我的')).toHaveAttribute('aria-selected', 'true');
});

test('a link can neither add buttons to the life spectrum nor take its way back', async ({ app, page }) => {
  await app.openSignedIn();
  const params = { showMainMenu: true, showSpectrumShare: true, openMenu: 1 };
  await app.openLink('HealthLine', params as never);
  await expect(page.getByRole('heading', { name: '光谱' })).toBeVisible();
  await expect(page.getByRole('button', { name: '分享' })).toBeHidden();
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
});
