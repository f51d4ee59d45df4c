/*
 * Opens sharing examples from the app's kit, picks a target in the panel, and checks what arrives:
 * calls to WeChat, the clipboard, or a picture in the photo library. `openExample` signs in and
 * sets the photo permission before it presses an example, and `target` looks for buttons in the
 * panel alone. Saved pictures are brought back as bytes, so that their size and the code drawn on
 * them can be read. Other tests cover refusals, a missing WeChat and a save that outlasts its
 * panel.
 */
import type { Page } from '@playwright/test';

import type { PermissionState } from '../src/platform/permissions';
import type { App } from './App';
import { expect, test } from './fixtures';
import { readCode } from './readCode';

async function openExample(app: App, name: string, photos: PermissionState = 'granted') {
  await app.openSignedIn();
  // Has to come before the example is pressed, because making a card already uses the photos.
  await app.page.evaluate((photos) => window.virtualPhone.change({ permissions: { photos } }), photos);
  await app.openKit();
  await app.page.getByRole('button', { name, exact: true }).click();
}

const target = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name });

/** The newest picture in the photo library. */
async function savedPicture(page: Page) {
  // Only plain values come back from the page, so the picture travels as a data URL, and its
  // base64 part after the comma is turned into bytes again.
  const address = await page.evaluate(async () => {
    const { photoLibrary } = window.virtualPhone;
    const [newest = ''] = await photoLibrary.list();
    const picture = await (await fetch(await photoLibrary.show(newest))).blob();
    const reader = new FileReader();
    reader.readAsDataURL(picture);
    // The handler is set in the same turn in which reading begins, so the load event can't come
    // before it.
    await new Promise((resolve) => (reader.onload = resolve));
    return String(reader.result);
  });
  return Buffer.from(address.split(',')[1]!, 'base64');
}

test('the app is recommended to a friend, to all friends, or by its address', async ({ app, page, server }) => {
  await openExample(app, '分享网页');
  const webpageUrl = `${server.url}/talven/download`;
  await target(page, '微信好友').click();
  // The panel must be gone before the example is pressed again, or the next target could be looked
  // for in the one that is closing.
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.getByRole('button', { name: '分享网页' }).click();
  await target(page, '朋友圈').click();
  await expect(page.getByRole('dialog')).toBeHidden();

  const sent = { operation: 'shareWebpage', title: '澜栖', description: '伴你健康生活', webpageUrl };
  // The two calls differ only in `scene`: 0 for one friend, 1 for all friends.
  expect(await app.receivedByWeChat()).toMatchObject([
    { ...sent, scene: 0 },
    { ...sent, scene: 1 },
  ]);

  await page.getByRole('button', { name: '分享网页' }).click();
  await target(page, '复制链接').click();
  await expect(page.getByText('复制成功')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await page.evaluate(() => window.virtualPhone.clipboard)).toBe(webpageUrl);
});

test('without WeChat the person hears so, and the panel closes', async ({ app, page }) => {
  await openExample(app, '分享网页');
  await page.evaluate(() => window.virtualPhone.change({ weChatInstalled: false }));
  await target(page, '微信好友').click();
  await expect(page.getByText('未安装微信')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('the saved card is whole, and its code leads to the app', async ({ app, page, server }) => {
  await openExample(app, '分享图片：下载码');
  await expect(page.getByText('图片生成中')).toBeVisible();
  // The panel opens while the picture is still being made, and there is nothing to save until it
  // is ready.
  await expect(target(page, '保存')).toBeDisabled();
  await expect(target(page, '保存')).toBeEnabled();
  // Making the card must not leave a picture in the person's library; only saving may.
  expect(await page.evaluate(() => window.virtualPhone.photoLibrary.list())).toEqual([]);

  const content = page.getByRole('dialog').getByAltText('分享图片');
  const shape = await content.evaluate((image: HTMLImageElement) => image.naturalHeight / image.naturalWidth);
  const shown = (await content.boundingBox())!;
  // 96 of the window's 375 are left free, so the picture is 279 wide, and its height must follow
  // its own shape to within half a pixel.
  expect(shown.width).toBe(375 - 96);
  expect(shown.height).toBeCloseTo(shown.width * shape, 0);

  // The card itself is found two levels above the name on it; a change of its layout has to be
  // followed here.
  const card = page.getByRole('dialog').getByText('林悦').locator('xpath=../..');
  const { width, height } = (await card.boundingBox())!;
  await target(page, '保存').click();
  await expect(page.getByText('保存成功')).toBeVisible();
  const picture = await savedPicture(page);
  // A PNG keeps its width at byte 16 and its height at byte 20, each in four bytes with the
  // highest first. The picture has three pixels to a point, with the height rounded down: 400.5
  // would give 1201.
  expect([picture.readUInt32BE(16), picture.readUInt32BE(20)]).toEqual([width * 3, Math.floor(height * 3)]);
  expect(await readCode(picture)).toBe(`${server.url}/talven/download`);
  await expect(page.getByRole('dialog')).toBeHidden();
  // The file made on the way has to be cleared up. The dot after the slash asks for something
  // inside `captures`, so the bare folder doesn't count.
  await expect.poll(async () => (await app.files()).filter((path) => /captures\/./.test(path))).toEqual([]);
});

test('a picture that is still being saved does not close the panel that was opened since', async ({ app, page }) => {
  await openExample(app, '分享图片：标志');
  await expect(target(page, '保存')).toBeEnabled(); // making the card uses the photos, too
  // Not awaited here: the promise settles only when the app calls `save`, which the press below
  // brings about. Waiting at once would never end.
  const saving = page.evaluate(() => {
    const { photoLibrary } = window.virtualPhone;
    const { save } = photoLibrary;
    return new Promise<void>((begun) => {
      photoLibrary.save = async (file) => {
        begun();
        // Keeps the save open until the page gets `letGo`, then runs the real one, so the test
        // decides when it ends.
        await new Promise((resolve) => addEventListener('letGo', resolve));
        return save(file);
      };
    });
  });
  await target(page, '保存').click();
  // The save has surely begun by now, so 取消 closes a panel whose work goes on.
  await saving;
  await target(page, '取消').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('button', { name: '分享网页' }).click();
  await expect(target(page, '复制链接')).toBeVisible();
  await page.evaluate(() => dispatchEvent(new Event('letGo')));
  await expect(page.getByText('保存成功')).toBeVisible();
  // Nothing can be awaited for a panel that should stay, so the test gives a wrong closing time to
  // show.
  await page.waitForTimeout(500); // what closes takes its time
  await expect(target(page, '复制链接')).toBeVisible();
});

test('a mini program goes to a friend as its card, and to all friends as a picture', async ({ app, page, server }) => {
  await openExample(app, '分享小程序');
  await target(page, '微信好友').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('button', { name: '分享小程序' }).click();
  await target(page, '朋友圈').click();
  await expect(page.getByText('分享成功')).toBeVisible();

  // The friend gets the mini program itself. All friends get a local picture, so that call carries
  // no path to the program.
  expect(await app.receivedByWeChat()).toMatchObject([
    {
      operation: 'shareMiniProgram',
      title: '睡眠质量测评',
      userName: expect.stringMatching(/^gh_/),
      path: '/pages/qnr_info/qnr_info?id=sleep',
      webpageUrl: `${server.url}/talven/download`,
      miniProgramType: 0,
      thumbImageUrl: expect.stringMatching(/login_pic_logo.*png$/),
      scene: 0,
    },
    { operation: 'shareLocalImage', scene: 1 },
  ]);
});

test('a card whose code the server refuses does not show', async ({ app, page, server }) => {
  // Spoils one request only. The second press asks again and succeeds, which is why two equal
  // requests are expected below.
  server.next('POST', /wxacode$/, { status: 400 });
  await openExample(app, '分享图片：小程序码');
  await expect(page.getByText('网络异常，请重试')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.getByRole('button', { name: '分享图片：小程序码' }).click();
  await expect(target(page, '保存')).toBeEnabled();
  expect(server.requestsTo('POST', /wxacode$/).map(({ path, body }) => ({ path, ...body }))).toEqual(
    Array(2).fill({
      path: '/api/health_center/mini_program/quillanbrosway/wxacode',
      scene: 'sleep',
      page: 'pages/qnr_info/qnr_info',
      width: 52,
    }),
  );
});

test('when photos are refused for good, the way to the settings shows and nothing is shared', async ({ app, page }) => {
  await openExample(app, '分享图片：标志', 'blocked');
  await page.getByRole('alertdialog', { name: '权限申请' }).getByRole('button', { name: '设置' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await page.evaluate(() => window.virtualPhone.openedLinks)).toEqual(['app-settings:']);
  // The example needs the photos before it can share, so a refusal has to stop it before WeChat is
  // called.
  expect(await app.receivedByWeChat()).toEqual([]);
});

test('somebody beside scans the report; a friend gets it as a mini program', async ({ app, page, server }) => {
  await openExample(app, '分享报告');
  await target(page, '当面扫码').click();
  await expect(page.getByText('15分钟后失效')).toBeVisible();
  const code = page.getByRole('img', { name: '二维码' });
  await expect(code).toBeVisible();
  // The code is read from a shot of the whole screen, as a phone held beside it would see it.
  expect(await readCode(await page.screenshot())).toBe(`${server.url}/report?uid=1&token=visitor&id=1`);
  await target(page, '取消').click();
  await expect(page.getByText('15分钟后失效')).toBeHidden();

  // `exact` keeps out buttons whose names merely contain 分享报告.
  await page.getByRole('button', { name: '分享报告', exact: true }).click();
  await target(page, '微信好友').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await app.receivedByWeChat()).toMatchObject([{ operation: 'shareMiniProgram', scene: 0 }]);
});
