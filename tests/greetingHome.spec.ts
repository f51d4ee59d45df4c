import { expect, test } from './fixtures';

test('the life spectrum can be shared as a picture that does not say whose it is', async ({ app, page, server }) => {
  const person = server.addPerson({ name: '周然' });
  server.userGuides.seenBy(person.uid).add('spectrum');
  Object.assign(server.spectrum.insteadFor(person.uid), { facts: [], env_data: [], risks: [] });
  await app.openSignedIn(person);
  await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
  await app.openKit();
  await page.getByRole('button', { name: '光谱', exact: true }).click();
  await page.getByRole('button', { name: '分享', exact: true }).click();
  const panel = page.getByRole('dialog');
  await expect(panel.getByAltText('分享图片')).toBeVisible();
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
