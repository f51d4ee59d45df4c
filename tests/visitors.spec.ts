import { expect, test } from './fixtures';
import { readCode } from './readCode';
import { openToilet } from './toiletOwner';

const CODE = /\/wxqr$/;

test('visitors get in with a code, and a friend with a card in WeChat', async ({ app, page, server }) => {
  await openToilet(app, server, ({ toilet }) => (toilet.visitorToken = 'ab=cd'));
  server.next('GET', CODE, { objectsForTexts: true });
  await page.getByRole('button', { name: '访客二维码' }).click();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  await page.getByRole('button', { name: '重新加载' }).click();

  const code = page.getByRole('img', { name: '二维码' });
  await expect(code.locator('path')).toBeVisible();
  const { x, y, width, height } = (await code.boundingBox())!;
  const picture = await page.screenshot({ clip: { x: x - 12, y: y - 12, width: width + 24, height: height + 24 } });
  expect(await readCode(picture)).toBe('https://www.lanqi.example/visit?token=ab=cd');

  await page.getByRole('button', { name: '推荐给好友' }).click();
  const received = () => page.evaluate(() => window.virtualPhone.weChat.received);
  await expect
    .poll(received)
    .toMatchObject([{ operation: 'shareMiniProgram', message: { scene: 0, path: '/pages/device/device?token=ab=cd' } }]);
});
