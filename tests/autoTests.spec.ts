import { expect, test } from './fixtures';
import { openToilet } from './toiletOwner';

const TIME = /\/auto_testing\/time$/;
const STATUS = /\/auto_testing\/status$/;

test('a toilet tests each person at their own time, which nobody else has', async ({ app, page, server }) => {
  await openToilet(app, server, ({ toilet, person: { uid } }) => {
    toilet.state.auto_testing_times = [
      { uid: 'another', testing_time: '0900', duration: 60 },
      { uid, testing_time: '0830', duration: 30 },
      { uid: 'a third', testing_time: '0800', duration: 30 },
    ];
  });
  await page.getByRole('button', { name: '无扰检测' }).click();
  await expect(page.getByText('08:00 ~ 10:00')).toBeVisible();
  await page.getByRole('button', { name: '08:30 ~ 09:00' }).click();

  await page.getByRole('button', { name: /开始时间/ }).click();
  await page.getByRole('spinbutton', { name: '时' }).press('ArrowDown');
  await page.getByRole('button', { name: '确定' }).last().click();
  await app.pressNew('确定');
  await expect(page.getByText('该时段已被占用')).toBeVisible();
  await expect(page.getByRole('button', { name: /09:30/ })).toBeVisible();

  await page.getByRole('radio', { name: '60分钟' }).click();
  await page.getByRole('button', { name: /开始时间/ }).click();
  await page.getByRole('spinbutton', { name: '时' }).press('End');
  await page.getByRole('button', { name: '确定' }).last().click();
  await app.pressNew('确定');
  await expect(page.getByRole('button', { name: '23:30 ~ 24:30' })).toBeVisible();
  expect(server.requestsTo('PUT', TIME).at(-1)!.body).toEqual({ start_time: '2330', duration: 60 });

  await page.getByRole('button', { name: '删除' }).last().click();
  await page.getByRole('button', { name: '确认' }).click();
  await page.getByRole('button', { name: '设置我的自动检测' }).click();
  await expect(page.getByRole('button', { name: /08:00/ })).toBeVisible();
  await expect(page.getByRole('radio', { name: '30分钟' })).toBeChecked();
});

test('it stops testing by itself only when the person is sure and the server agrees', async ({ app, page, server }) => {
  await openToilet(app, server);
  await page.getByRole('button', { name: '无扰检测' }).click();
  await expect(page.getByText('已占用自动检测时间')).toBeHidden();
  const tests = page.getByRole('switch', { name: '自动无扰检测' });
  await tests.click();
  await expect(page.getByRole('alertdialog', { name: '是否要关闭“主卧马桶”的自动无扰检测' })).toBeVisible();
  await expect(tests).not.toBeChecked();
  await page.getByRole('button', { name: '取消' }).click();
  await expect(tests).toBeChecked();
  expect(server.requestsTo('PUT', STATUS)).toEqual([]);

  server.next('PUT', STATUS, { status: 400 });
  await tests.click();
  await page.getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('操作失败')).toBeVisible();
  await expect(tests).toBeChecked();
  await tests.click();
  await page.getByRole('button', { name: '确认' }).click();
  await expect.poll(() => server.requestsTo('PUT', STATUS).at(-1)!.body).toEqual({ is_auto_testing: false });
  await expect(tests).not.toBeChecked();
});
