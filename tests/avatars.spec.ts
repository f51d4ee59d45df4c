import { expect, test } from './fixtures';

test('the Mine tab shows the default person, and the own picture once there is one', async ({ app, page, server }) => {
  await app.openSignedIn();
  const picture = page.getByRole('button', { name: server.demo.profile.mobile }).locator('img');
  await app.tab('我的').click();
  await expect(picture).toHaveAttribute('src', /default_f/);

  const filename = server.storage.reserve('image/png');
  server.storage.find(filename)!.bytes = await page.screenshot();
  server.demo.profile.avatar = { filename };
  await page.reload();
  await app.tab('我的').click();
  await expect(picture).toHaveAttribute('src', /^blob:/);
});

test('a picture that is lost gives way to the default person', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openKit();
  await expect(page.getByLabel('丢失的头像').locator('img')).toHaveAttribute('src', /default_m/);
});

test("another person's picture is asked for once; until the answer comes, and without one, a man shows", async ({
  app,
  page,
  server,
}) => {
  // Without a family, nobody else asks for pictures.
  const person = server.addPerson({ gender: 'F' });
  await app.openSignedIn(person);
  const picture = page.getByLabel('家人的头像').locator('img');
  const address = `/api/health_center/users/${person.uid}/avatar`;
  const slow = server.next('GET', address, { hold: true });
  await app.openKit();
  await expect(picture).toHaveAttribute('src', /default_m/);
  slow.release();
  await expect(picture).toHaveAttribute('src', /default_f/);
  expect(server.requestsTo('GET', address)).toHaveLength(1);
});

test('pictures that a busy server refuses come by themselves once it has time', async ({ app, page, server }) => {
  const filename = server.storage.reserve('image/png');
  server.storage.find(filename)!.bytes = await page.screenshot();
  server.demo.profile.avatar = { filename };
  const pictures = /^\/storage\/|\/cover$/;
  const fault = server.next('GET', pictures, { status: 503, times: Infinity });
  await page.clock.install();
  await app.openSignedIn();
  await app.tab('我的').click();
  await expect.poll(() => new Set(server.requestsTo('GET', pictures).map(({ path }) => path)).size).toBeGreaterThan(3);
  fault.release();

  for (const [place, address] of [
    ['我的', /^blob:/],
    ['首页', /\/storage\//],
    ['首页', /\/cover$/],
  ] as const) {
    await app.tab(place).click();
    await expect(async () => {
      await app.letPass(10_000);
      const shown = await page.locator('img:visible').evaluateAll((images) => images.map((image) => image.getAttribute('src')));
      expect(shown).toContainEqual(expect.stringMatching(address));
    }).toPass();
  }
});
