import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';
import { openToilet } from './toiletOwner';

const KEYS = /\/controller_keys(\/1)?$/;
const FINGERS = /\/fingerprints(\/[^/]+)?$/;

const items = [
  { name: '甲', type: 'urinalysis' },
  { name: '乙', type: 'ecg', fields: { of: ['the server'] } },
  { name: '丙', type: 'urinalysis' },
];

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last().click();
const openReader = (page: Page) => page.getByRole('button', { name: /指纹识别仪/ }).click();

test('a key starts the one test that was chosen, and that of somebody else stays theirs', async ({ app, page, server }) => {
  const { person, reader } = await openToilet(app, server, ({ toilet, record }) => {
    toilet.state.new_test_items = items;
    record.keys.push({ index: 2, uid: 'another' });
  });
  await openReader(page);
  await expect(page.getByRole('button', { name: '已被绑定' })).toBeDisabled();
  await press(page, '绑定');
  const submit = page.getByRole('button', { name: '绑定' }).last();
  await expect(submit).toBeDisabled();
  await expect(page.getByRole('checkbox')).toHaveText(['甲', '丙', '乙']);
  await page.getByRole('checkbox', { name: '甲' }).click();
  await page.getByRole('checkbox', { name: '乙' }).click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['乙']);
  await submit.click();
  const key = page.getByRole('group', { name: '按键 1' });
  await expect(key.getByRole('button', { name: '解绑' })).toBeVisible();
  expect(server.requestsTo('POST', KEYS).map(({ body }) => body)).toEqual([
    { index: 1, uid: person.uid, test_items: [items[1]], remote_controller_mac_addr: reader.address.toLowerCase() },
  ]);

  await key.getByRole('button', { name: /项目/ }).click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['乙']);
  await app.pressBack();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  server.next('DELETE', KEYS, { status: 400 });
  await press(page, '解绑');
  await expect(page.getByRole('alertdialog', { name: '是否不再使用按键1开启检测' })).toBeVisible();
  await press(page, '确认');
  await expect(page.getByText('解除绑定失败')).toBeVisible();
  await press(page, '解绑');
  await press(page, '确认');
  await expect(key.getByRole('button', { name: '绑定' })).toBeVisible();
  expect(server.requestsTo('PUT', KEYS)).toEqual([]);
});

test('what starts several tests keeps them until one is tapped', async ({ app, page, server }) => {
  await openToilet(app, server, ({ toilet, record, person: { uid } }) => {
    toilet.state.new_test_items = items;
    record.fingerprints.push({ id: 'f1', uid, title: '手指 1', pages: [1, 2], test_items: items.slice(0, 2) });
  });
  await openReader(page);
  await press(page, /项目/);
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['甲', '乙']);
  await press(page, '绑定');
  await expect.poll(() => server.requestsTo('PUT', FINGERS)).toMatchObject([{ body: { test_items: items.slice(0, 2) } }]);
  await press(page, /项目/);
  await page.getByRole('checkbox', { name: '甲' }).click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('nobody is asked where there is no choice', async ({ app, page, server }) => {
  const { toilet } = await openToilet(app, server, ({ toilet }) => (toilet.state.new_test_items = []));
  await openReader(page);
  const first = page.getByRole('group', { name: '按键 1' });
  await first.getByRole('button', { name: '绑定' }).click();
  await expect(first.getByRole('button', { name: '解绑' })).toBeVisible();
  toilet.state.new_test_items = items.slice(0, 1);
  await first.getByRole('button', { name: /项目/ }).click();
  await expect.poll(() => server.requestsTo('PUT', KEYS)).toHaveLength(1);
  await press(page, '绑定');
  await expect.poll(() => server.requestsTo('POST', KEYS).map(({ body }) => body.test_items)).toEqual([[], items.slice(0, 1)]);
});

test('a person sees their own fingers, and one goes when the server has let it go', async ({ app, page, server }) => {
  await openToilet(app, server, ({ record, person: { uid } }) =>
    record.fingerprints.push({ id: 'f1', uid, title: '手指 1' }, { id: 'f2', uid: 'another', title: '别人的手指' }),
  );
  await openReader(page);
  await expect(page.getByText('手指 1')).toBeVisible();
  await expect(page.getByText('别人的手指')).toBeHidden();
  server.next('DELETE', FINGERS, { status: 400 });
  await press(page, '删除指纹');
  await expect(page.getByRole('alertdialog')).toContainText('确认删除“手指 1”');
  await press(page, '确认');
  await expect(page.getByText('删除失败')).toBeVisible();
  await press(page, '删除指纹');
  await press(page, '确认');
  await expect(page.getByText('手指 1')).toBeHidden();
  expect(server.requestsTo('DELETE', FINGERS)).toHaveLength(2);
});
