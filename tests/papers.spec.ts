import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Page } from '@playwright/test';

import type { App } from './App';
import { expect, test } from './fixtures';

test.describe('photos of reports', () => {
  const STORAGE = /^\/storage\//;
  const photo = (name: string) => readFileSync(join(__dirname, `../simulator/world/visit_records/photos/${name}.jpg`));
  const jpeg = { name: 'blood.jpg', mimeType: 'image/jpeg', buffer: photo('blood') };
  const png = { name: 'logo.png', mimeType: 'image/png', buffer: readFileSync(join(__dirname, '../public/logo.png')) };
  const other = { name: 'rx.jpg', mimeType: 'image/jpeg', buffer: photo('prescription') };

  async function choosePhotos(page: Page, button: string, files: (typeof jpeg)[]) {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: button }).click();
    await page.getByRole('button', { name: '从手机相册选择' }).click();
    await (await chooser).setFiles(files);
  }

  /** The upload form of somebody who has no records yet, with three photos. */
  async function fillForm(app: App) {
    const { page, server } = app;
    const person = server.addPerson({ tags: ['proj_x52'] });
    await app.openSignedIn(person);
    await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
    await app.tab('我的').click();
    await page.getByRole('button', { name: '健康档案' }).click();
    await expect(page.getByText('点击右上角按钮上传健康信息')).toBeVisible();
    await choosePhotos(page, '添加照片', [jpeg, png, other]);
    await page.getByPlaceholder('病情描述').fill('体检');
    return { person, files: `/api/health_center/users/${person.uid}/visit_record_files` };
  }

  test('are uploaded as they are, and stand in the list under their year', async ({ app, page, server }) => {
    const { person, files } = await fillForm(app);
    await page.getByRole('button', { name: '上传' }).dblclick();
    await expect(page.getByText('上传成功')).toBeVisible();
    const card = page.getByRole('button', { name: '体检' });
    await expect(card).toBeVisible();
    await expect(page.getByRole('heading', { name: String(server.clock.dayjs().year()) })).toBeVisible();
    expect(server.requestsTo('POST', files)).toHaveLength(1);
    const [record] = server.visitRecords.of(person.uid);
    const stored = record!.photos.map((name) => server.storage.find(name)?.bytes);
    expect(stored.map((bytes, index) => [jpeg, png, other][index]!.buffer.equals(bytes!))).toEqual([true, true, true]);

    await card.click();
    await page.getByRole('button', { name: '照片 3/3' }).click();
    await expect(page.getByRole('img', { name: '图片 1/3' })).toBeVisible();
    await page.waitForTimeout(300); // a faster tap would be the second half of a double tap
    await page.mouse.click(187, 400);
    await expect(page.getByRole('img', { name: '图片 1/3' })).toBeHidden();
  });

  test('that the storage refuses stay in the form, and can be sent anew', async ({ app, page, server }) => {
    const { files } = await fillForm(app);
    server.next('PUT', STORAGE, { status: 200 });
    server.next('PUT', STORAGE, { status: 403 });
    await page.getByRole('button', { name: '上传' }).click();
    await expect(page.getByText('上传失败')).toBeVisible();
    expect(server.requestsTo('PUT', STORAGE)).toHaveLength(2);
    expect(server.requestsTo('PUT', /status$/)).toEqual([]);
    await expect(page.getByRole('img', { name: /^照片/ })).toHaveCount(3);

    await page.getByRole('button', { name: '删除照片 2' }).click();
    await page.getByRole('button', { name: '上传' }).click();
    await expect(page.getByRole('button', { name: '体检' })).toBeVisible();
    expect(server.requestsTo('POST', files).map(({ body }) => body.mime)).toEqual([
      'image/jpeg,image/png,image/jpeg',
      'image/jpeg,image/jpeg',
    ]);
  });
});
