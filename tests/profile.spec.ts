/*
 * Drives the profile page in a browser and holds what it shows against the requests that reached
 * the test server. The hook signs a person in and opens the page, so the nested picture tests
 * start there too. Answers that fail or wait are ordered with `server.next` before the tap that
 * sends the request. The picture tests set the virtual phone's permissions first, then go through
 * the menu under the picture's row.
 */
import type { App } from './App';
import { expect, test } from './fixtures';

/**
 * Without `exact`, Playwright also accepts names that merely contain the text. Rows such as 姓名 are
 * looked up without it, because their text holds the current value too.
 */
const row = (app: App, name: string) => app.page.getByRole('button', { name, exact: true });

test.beforeEach(async ({ app }) => {
  await app.openSignedIn(app.server.addPerson({ name: '小李', height: 170 }));
  await app.openLink('UserProfile');
});

// A name of spaces disables the button, and so does a height of 1.72, which counts as too low. The
// text abc does not disable it: that save is tried, fails, and leaves the field open with abc
// still in it.
test('a new name shows on the page before; what the server refuses still stands there', async ({ app, page, server }) => {
  await page.getByRole('button', { name: '姓名' }).click();
  const field = page.getByLabel('姓名', { exact: true });
  await expect(field).toBeFocused();
  await field.fill('   ');
  await expect(row(app, '完成')).toBeDisabled();
  await field.fill(' 小明 ');
  await row(app, '完成').click();
  await expect(field).toBeHidden();
  await expect(page.getByRole('button', { name: '姓名' })).toContainText('小明');
  // One request in all: the spaces sent nothing, and " 小明 " lost its outer spaces before it was
  // sent.
  expect(server.requestsTo('PUT', /profile$/).map(({ body }) => body)).toEqual([{ name: '小明' }]);

  await page.getByRole('button', { name: '身高' }).click();
  await page.getByLabel('身高', { exact: true }).fill('1.72');
  await expect(page.getByText('低于合理范围')).toBeVisible();
  await expect(row(app, '完成')).toBeDisabled();
  await page.getByLabel('身高', { exact: true }).fill('abc');
  await row(app, '完成').click();
  await expect(page.getByText('保存失败')).toBeVisible();
  await expect(page.getByLabel('身高', { exact: true })).toHaveValue('abc');
});

test('a save that ends after the person has left closes nothing', async ({ app, page, server }) => {
  await page.getByRole('button', { name: '姓名' }).click();
  await page.getByLabel('姓名', { exact: true }).fill('小明');
  // The hold has to be in place before the tap, or the save could end while its page is still
  // open.
  const slow = server.next('PUT', /profile$/, { hold: true });
  await row(app, '完成').click();
  // Leaves the page once the save has reached the server; otherwise the late answer that this test
  // is about might not exist.
  await expect.poll(() => server.requestsTo('PUT', /profile$/)).toHaveLength(1);
  await app.openLink('Settings');
  await expect(page.getByRole('switch', { name: '放大文字' })).toBeVisible();
  slow.release();
  await expect(page.getByLabel('姓名', { exact: true })).toBeHidden();
  await expect(page.getByRole('switch', { name: '放大文字' })).toBeVisible();
});

test('gender and birth date are chosen in place', async ({ app, page, server }) => {
  await page.getByRole('button', { name: '性别' }).click();
  await expect(page.getByText('请选择性别')).toBeVisible();
  await row(app, '女').click();
  await expect(page.getByRole('button', { name: '性别' })).toContainText('女');
  await page.getByRole('button', { name: '出生日期' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  // The body is `{ birth_date: 0 }` when the date is confirmed as it stands, so a zero has to be
  // sent like any other value. The `?.` lets the poll go on while no request has come.
  await expect.poll(() => server.requestsTo('PUT', /profile$/).at(-1)?.body).toEqual({ birth_date: 0 });
});

test.describe('the picture', () => {
  // Permissions change before the menu is opened, so the tap on `way` meets them. They are handed
  // to `evaluate` as an argument because its callback runs in the page and cannot see the
  // variables of the test.
  async function choose(app: App, way: string, permissions: object) {
    await app.page.evaluate((permissions) => window.virtualPhone.change({ permissions }), permissions);
    await app.page.getByRole('button', { name: '头像' }).click();
    await app.pressNew(way);
  }

  // A screenshot serves as the picture, which saves a file on disk. The wide viewport makes it
  // 1200 by 800, clearly not square; then the phone's size from the configuration comes back
  // before anything is tapped. Waiting for the chooser starts before the tap that opens it, since
  // an event that has already fired would be missed.
  async function choosePicture(app: App) {
    await app.page.setViewportSize({ width: 1200, height: 800 });
    const buffer = await app.page.screenshot();
    await app.page.setViewportSize({ width: 375, height: 812 });
    const chooser = app.page.waitForEvent('filechooser');
    await choose(app, '从手机相册选择', { photos: 'granted' });
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  }

  const shown = (app: App) => app.page.getByRole('button', { name: '头像' }).locator('img');

  test('is cut to a small square, and shows', async ({ app, page, server }) => {
    await choosePicture(app);
    await expect(shown(app)).toHaveAttribute('src', /^blob:/);
    // The uid is the fourth piece of the path: "/a/b/42/avatar_uploads" splits into "", "a", "b",
    // "42" and the rest, so index 3 gives "42". The account then names the file to look for in the
    // storage.
    const { filename } = server.accounts.ofUid(server.requestsTo('POST', /avatar_uploads$/)[0]!.path.split('/')[3]!)!.profile
      .avatar!;
    const bytes = [...server.storage.find(filename)!.bytes!];
    // The browser itself decodes the stored bytes, which go in as plain numbers and become a
    // `Uint8Array` again there. What is measured is thus the file that was kept, not the preview
    // on the page.
    const size = await page.evaluate(async (bytes) => {
      const { width, height } = await createImageBitmap(new Blob([new Uint8Array(bytes)]));
      return [width, height];
    }, bytes);
    expect(size).toEqual([180, 180]);
  });

  test('stays as it was when the new one cannot be kept', async ({ app, page, server }) => {
    // Refuses the upload to the storage itself. The row must then go on showing the default
    // picture, not a `blob:` address of the one just chosen.
    server.next('PUT', /^\/storage/, { status: 403 });
    await choosePicture(app);
    await expect(page.getByText('上传头像失败')).toBeVisible();
    await expect(shown(app)).toHaveAttribute('src', /default_m/);
  });

  for (const [state, words] of [
    ['blocked', '无访问权限'],
    ['unavailable', '请使用真机测试相机功能'],
  ] as const) {
    test(`cannot be taken with a camera that is ${state}`, async ({ app, page }) => {
      await choose(app, '拍照', { camera: state });
      await expect(page.getByText(words)).toBeVisible();
    });
  }
});

test('links with anything in them open a page with a way back, and send nothing', async ({ app, page, server }) => {
  const back = page.getByRole('button', { name: '返回' });
  await expect(back).toBeVisible();
  await app.pressBack();
  for (const property of [undefined, 'name', { key: {} }, { key: 'gender' }]) {
    // Makes sure that the page of the round before has gone. Without this, its button could
    // satisfy the next check before the new link has opened anything.
    await expect(back).toBeHidden();
    await app.openLink('UserProfileEdit', { property });
    await expect(back).toBeVisible();
    await app.pressBack();
  }
  await app.openLink('VeriCancelAccount');
  await app.openLink('Settings');
  await expect(page.getByRole('switch', { name: '放大文字' })).toBeVisible();
  expect(server.requestsTo('PUT', /profile$/)).toEqual([]);
  expect(server.requestsTo('POST', '/api/auth/vericode')).toEqual([]);
});
