/*
 * Follows documents through the app: photos of reports on their way to the storage, PDF files
 * handed over by another app, articles, and web pages shown in a frame. The tests press what a
 * person would press and then ask the simulated server, the virtual phone or the browser what
 * really arrived. Several also open screens with links whose parameters are missing or of the
 * wrong type, and expect a plain message there. Wherever an event is awaited, the waiting starts
 * before the press that causes it.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Page } from '@playwright/test';

import type { App } from './App';
import { expect, test } from './fixtures';

test.describe('photos of reports', () => {
  const STORAGE = /^\/storage\//;
  const photo = (name: string) => readFileSync(join(__dirname, `../simulator/world/visit_records/photos/${name}.jpg`));
  // The three files differ in content, and the middle one in type too, so that a mixed-up order or
  // a wrong type shows in the comparisons below.
  const jpeg = { name: 'blood.jpg', mimeType: 'image/jpeg', buffer: photo('blood') };
  const png = { name: 'logo.png', mimeType: 'image/png', buffer: readFileSync(join(__dirname, '../public/logo.png')) };
  const other = { name: 'rx.jpg', mimeType: 'image/jpeg', buffer: photo('prescription') };

  async function choosePhotos(page: Page, button: string, files: (typeof jpeg)[]) {
    // Not awaited yet: the chooser opens only after the second press, and an event that fires
    // before anybody listens is lost.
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
    // Allowed beforehand, so that no question about permission comes between the button and the
    // chooser.
    await page.evaluate(() => window.virtualPhone.change({ permissions: { photos: 'granted' } }));
    await app.tab('我的').click();
    await page.getByRole('button', { name: '健康档案' }).click();
    await expect(page.getByText('点击右上角按钮上传健康信息')).toBeVisible();
    await choosePhotos(page, '添加照片', [jpeg, png, other]);
    await page.getByPlaceholder('病情描述').fill('体检');
    // The path holds the uid, so counting the requests to it counts only this person's uploads.
    return { person, files: `/api/health_center/users/${person.uid}/visit_record_files` };
  }

  test('are uploaded as they are, and stand in the list under their year', async ({ app, page, server }) => {
    const { person, files } = await fillForm(app);
    // The second click must not make a second record, which the single POST below confirms.
    await page.getByRole('button', { name: '上传' }).dblclick();
    await expect(page.getByText('上传成功')).toBeVisible();
    const card = page.getByRole('button', { name: '体检' });
    await expect(card).toBeVisible();
    // Taken from the server's clock, which need not show the same year as the machine that runs
    // the test.
    await expect(page.getByRole('heading', { name: String(server.clock.dayjs().year()) })).toBeVisible();
    expect(server.requestsTo('POST', files)).toHaveLength(1);
    const [record] = server.visitRecords.of(person.uid);
    const stored = record!.photos.map((name) => server.storage.find(name)?.bytes);
    // Compares byte by byte and in order: the first stored photo with `jpeg`, the second with
    // `png`, the third with `other`. A photo that was compressed or converted on its way would
    // give false.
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
    // The answers are used up in this order: the first photo is taken, the second refused.
    server.next('PUT', STORAGE, { status: 200 });
    server.next('PUT', STORAGE, { status: 403 });
    await page.getByRole('button', { name: '上传' }).click();
    await expect(page.getByText('上传失败')).toBeVisible();
    // The third photo is not tried after the refusal, so the files go one after the other and the
    // first failure ends the upload.
    expect(server.requestsTo('PUT', STORAGE)).toHaveLength(2);
    expect(server.requestsTo('PUT', /status$/)).toEqual([]);
    await expect(page.getByRole('img', { name: /^照片/ })).toHaveCount(3);

    await page.getByRole('button', { name: '删除照片 2' }).click();
    await page.getByRole('button', { name: '上传' }).click();
    await expect(page.getByRole('button', { name: '体检' })).toBeVisible();
    // The second attempt starts with a POST of its own that names the two remaining photos,
    // instead of going on with the first. The types stand in the order of the photos, so deleting
    // the second takes `image/png` out of the middle.
    expect(server.requestsTo('POST', files).map(({ body }) => body.mime)).toEqual([
      'image/jpeg,image/png,image/jpeg',
      'image/jpeg,image/jpeg',
    ]);
  });
});

test.describe('a PDF', () => {
  // Kept as base64 because arguments to `page.evaluate` have to be serialised, and a string gets
  // across unchanged.
  const pdf = readFileSync(join(__dirname, '../simulator/world/talks/files/advice.pdf')).toString('base64');

  /** Another app hands it over. */
  const share = (page: Page, name: string) =>
    page.evaluate(
      async ([name, pdf]) => {
        // `atob` gives a string with one character for each byte, so the character codes are the
        // bytes of the file.
        const bytes = Uint8Array.from(atob(pdf), (character) => character.charCodeAt(0));
        await window.virtualPhone.shareManager.share(new File([bytes], name, { type: 'application/pdf' }));
      },
      [name, pdf] as const,
    );

  test('from another app shows with the accounts that it can be for', async ({ app, page, server }) => {
    const people = ['周然', '陈立', '林建国'].map((name) => server.addPerson({ name }));
    await app.openSignedIn(...people);
    await app.openLink('SwitchAccount');
    // Makes the second of the three the current account, so that the order expected below differs
    // from the order of signing in.
    await page.getByRole('button', { name: '陈立' }).click();
    await app.pressNew('确认');
    await expect(app.tab('首页')).toBeVisible();

    await share(page, '血检.pdf');
    await expect(page.getByRole('heading', { name: '血检.pdf' })).toBeVisible();
    const accounts = page.getByRole('radio');
    // The current account comes first and is already chosen. The others follow in the order in
    // which they signed in.
    await expect(accounts).toHaveText(['陈立', '周然', '林建国']);
    await expect(accounts.first()).toBeChecked();
    await accounts.nth(1).click();
    await expect(accounts.nth(1)).toBeChecked();
    await app.pressBack();
    // A second file after going back must bring its own title, not that of the first.
    await share(page, '心电图.pdf');
    await expect(page.getByRole('heading', { name: '心电图.pdf' })).toBeVisible();
    await app.pressNew('关闭');
    await expect(accounts).toHaveCount(0);
    await expect(app.tab('首页')).toBeVisible();
  });

  test('from another app has nowhere to go while nobody is signed in', async ({ app, page }) => {
    await app.open();
    // Waits for the sign-in screen, so that the file reaches an app that has started and knows
    // that nobody is signed in.
    await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
    await share(page, '血检.pdf');
    await expect(page.getByRole('alertdialog', { name: '请先登陆' })).toBeVisible();
    await expect(page.getByText('血检.pdf')).toHaveCount(0);
  });

  test('of the phone opens, and one that is gone says so', async ({ app, page }) => {
    await app.openSignedIn();
    // Handing the file over also leaves a copy on the virtual phone, which is opened by its path
    // further down.
    await share(page, '血检.pdf');
    await app.pressNew('关闭');
    await app.openLink('PDFViewer', { path: '/gone.pdf', title: '化验单' });
    await expect(page.getByText('找不到该文件！')).toBeVisible();
    await expect(page.getByRole('heading', { name: '化验单' })).toBeVisible();
    // This browser cannot show one, and keeps it instead.
    const shown = page.waitForEvent('download');
    await app.openLink('PDFViewer', { path: 'file:///downloads/血检.pdf' });
    // The download is read back and compared with the original, which shows that the path led to
    // the very file that was shared.
    expect(readFileSync(await (await shown).path()).toString('base64')).toBe(pdf);
    // There is no path, and the other two parameters have the wrong types. The cast gets them past
    // the type check, as a real link would not be checked at all.
    await app.openLink('PDFViewer', { headerLeft: { text: 'x' }, title: 7 } as object);
    await expect(page.getByText('无法打开')).toBeVisible();
    await app.goBack();
    await expect(app.tab('首页')).toBeVisible();
  });
});

test('articles come eight at a time, the newest first, and can be shared', async ({ app, page, server }) => {
  const list = '/api/health_center/articles';
  await app.openSignedIn();
  await app.openLink('HealthPedia');
  // Only buttons with a picture in them are articles, which leaves out the others on the screen.
  const rows = page.getByRole('button').filter({ has: page.locator('img') });
  await expect(rows).toHaveCount(8);
  await expect(rows.first()).toContainText('为什么医生总要晨尿');
  const asked = () => server.requestsTo('GET', list, { query: { category: 'health_life' } }).map(({ query }) => query);
  // For arrays `toMatchObject` also compares the length, so exactly one page has been asked for
  // before any scrolling.
  expect(asked()).toMatchObject([{ limit: '8', reverse: 'true' }]);
  await rows.last().scrollIntoViewIfNeeded();
  // Attached is enough, since the next articles are loaded below the visible part of the list.
  await expect(page.getByText('骨头汤补不了钙')).toBeAttached();
  await rows.first().scrollIntoViewIfNeeded();

  await rows.first().click();
  await expect(page.frameLocator('iframe').getByText('夜里不喝水')).toBeVisible();
  await page.getByRole('button', { name: '分享' }).click();
  await app.pressNew('复制链接');
  await expect
    .poll(() => page.evaluate(() => window.virtualPhone.clipboard))
    .toBe(`${server.url}/sites/article?articleId=morning_urine&advertise=app?&`);
  // Opening and sharing the article must not ask the server for it singly.
  expect(server.requestsTo('GET', /articles\/[^/]+$/)).toEqual([]);

  await app.openLink('FeaturedContentShow', { recordId: 'gone' });
  await expect(page.getByText('数据加载失败')).toBeVisible();
});

test.describe('pages of the web', () => {
  test('colour the header above them', async ({ app, page, server }) => {
    // The test answers for this address itself. The page sends three messages: one that is not
    // JSON, one whose action is a name that every object inherits, and a proper one. The first two
    // must neither throw nor be taken for a known action, or the third would not colour the
    // header.
    await page.route(`${server.url}/sites/x`, (route) =>
      route.fulfill({
        contentType: 'text/html',
        body: `<h1>Page</h1><script>
          for (const message of ['no message', '{"action":"constructor"}', '{"action":"setNavigationBarColor","color":"#44C9B0"}'])
            parent.postMessage(message, '*');
        </script>`,
      }),
    );
    await app.openSignedIn();
    await app.openLink('CommonWebView', { url: '/sites/x', title: '活动' });
    await expect(page.frameLocator('iframe').getByText('Page')).toBeVisible();
    await expect(page.getByRole('heading', { name: '活动' })).toHaveCSS('color', 'rgb(255, 255, 255)');
    await app.openLink('CommonWebView', { url: '/sites/x?2', title: '通知', color: 'no colour' });
    // A colour that cannot be read leaves the title dark, while the valid one above turned it
    // white.
    await expect(page.getByRole('heading', { name: '通知' })).toHaveCSS('color', 'rgb(23, 23, 23)');

    await app.openLink('CommonWebView', { weburl: { text: 'x' } });
    await expect(page.getByText('暂无数据')).toBeVisible();
  });

  test('of others open by no link', async ({ app, page, server }) => {
    const asked: string[] = [];
    // Listens from before the app opens, so that no request is missed. `void` drops the number
    // that `push` returns.
    page.on('request', (request) => void asked.push(new URL(request.url()).hostname));
    await app.openSignedIn();
    const { host } = new URL(server.url);
    // Simply appended to the server's address, this would make its name the beginning of a longer
    // one that ends in `example.com`. With the `@` of the next link, the server's name would turn
    // into a user name before the real host.
    await app.openLink('CommonWebView', { url: '.example.com/x' });
    await app.openLink('CommonWebView', { url: '@example.com/x' });
    await app.openLink('CommonWebView', { weburl: 'https://example.com' });
    // The server's name stands only in the path here, so searching the whole address for it would
    // not be enough to let it in.
    await app.openLink('JovuMall', { uri: `https://example.com/${host}` });
    await app.openLink('JovuMall', { uri: `${server.url}/sites/shop` });
    await expect(page.frameLocator('iframe').getByText('全部商品')).toBeVisible();
    // Looks for the name anywhere in the host, which also catches the longer one that the first
    // link could lead to.
    expect(asked.filter((name) => name.includes('example.com'))).toEqual([]);
  });

  test('of the shop lead back one by one, and then out of it', async ({ app, page, server }) => {
    const shop = page.frameLocator('iframe');
    const title = shop.getByRole('heading', { level: 1 });
    await app.openSignedIn();
    // Ends two links deep in the shop, so there are two pages to go back through before its first.
    const open = async () => {
      await app.openLink('JovuMall', { uri: `${server.url}/sites/shop` });
      await expect(title).toHaveText('为家人的健康准备');
      await shop.getByRole('link', { name: '体脂秤' }).click();
      await expect(title).toHaveText('体脂秤');
      await shop.getByRole('link', { name: '睡眠手环' }).click();
      await expect(title).toHaveText('睡眠手环');
    };
    await open();
    const back = page.getByRole('button', { name: '返回', exact: true });
    await back.click();
    await expect(title).toHaveText('体脂秤');
    // The phone's back button has to do the same as the one in the header: a page back within the
    // shop, and out of it only from its first page.
    await app.pressBack();
    await expect(title).toHaveText('为家人的健康准备');
    await app.pressBack();
    await expect(title).toHaveCount(0);
    await open();
    // Closing leaves at once, even from two links deep.
    await app.pressNew('关闭');
    await expect(title).toHaveCount(0);
    await expect(app.tab('首页')).toBeVisible();

    await open();
    await app.openLink('JovuMall', { uri: `${server.url}/sites/gone` });
    await expect(page.getByText('数据加载失败')).toBeVisible();
    // One step back reaches the home tab, although the shop had been left two pages deep just
    // before.
    await app.goBack();
    await expect(app.tab('首页')).toBeVisible();
  });
});
