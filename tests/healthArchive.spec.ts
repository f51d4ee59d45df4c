import type { App } from './App';
import { expect, test } from './fixtures';

const press = (app: App, name: string) => app.page.getByRole('button', { name, exact: true }).last().click();
const sent = ({ server }: App) => server.requestsTo('PATCH', /health_info$/).map(({ body }) => body);

test('of the habits only what was typed is sent', async ({ app, page }) => {
  await app.openSignedIn(app.server.addPerson());
  await app.openLink('UserHealthInfo');
  for (const years of ['12', '']) {
    await press(app, '烟酒嗜好');
    await page.getByLabel('烟龄').fill(years);
    await press(app, '完成');
    await expect(page.getByLabel('烟龄')).toBeHidden();
  }
  expect(sent(app)).toEqual([{ hobby: { smokingAge: '12' } }, { hobby: { smokingAge: '' } }]);
});

test('a light diet and a rich one exclude each other', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('DietaryHabit');
  const box = (name: string) => page.getByRole('checkbox', { name });
  await expect(box('高嘌呤')).toBeChecked();
  await box('清淡饮食').click();
  await expect(box('高嘌呤')).not.toBeChecked();
  await box('高脂').click();
  await expect(box('清淡饮食')).not.toBeChecked();
  await press(app, '完成');
  await expect(box('高脂')).toBeHidden();
  expect(sent(app)).toEqual([
    { diet_habit: { highSalt: false, highFat: true, highSugar: false, highPurine: false, lightDiet: false } },
  ]);
});

test('a disease is added once, dated and removed', async ({ app, page, server }) => {
  await app.openSignedIn(app.server.addPerson());
  const disease = { term_ref: 'health_tags:diabetes', value: '糖尿病' };
  await app.openLink('HealthHistory');
  await press(app, '添加');
  await press(app, '完成');
  await expect(page.getByText('请选择确诊疾病')).toHaveCount(2); // the row, and the message
  await page.getByRole('button', { name: '开始时间' }).click();
  await press(app, '确定');
  await expect(page.getByText('2000-01-01')).toBeVisible();
  await page.getByRole('button', { name: '确诊疾病' }).last().click();
  await app.pressNew('糖尿病');
  await expect(page.getByText('请选择确诊时间')).toBeVisible();
  await press(app, '完成');

  await page.getByRole('button', { name: '糖尿病' }).click();
  await page.getByRole('button', { name: '开始时间' }).click();
  await press(app, '确定');
  await press(app, '完成');
  await expect(page.getByText('开始时间')).toBeHidden();
  expect(sent(app)).toEqual([{ diseases: [disease] }, { diseases: [{ ...disease, start_date: '2000-01-01' }] }]);

  await app.openLink('DiseaseDetail', { disease });
  await expect(page.getByText('开始时间')).toBeVisible();
  await press(app, '完成');
  await expect(page.getByText('该项目已存在或者网络出现错误')).toBeVisible();
  await app.pressBack();
  expect(sent(app)).toHaveLength(2);

  await page.getByRole('button', { name: '糖尿病' }).click();
  server.next('PATCH', /health_info$/, { status: 400 });
  for (const failure of [true, false]) {
    await press(app, '删除该档案');
    await app.pressNew('确认');
    if (failure) await expect(page.getByText('该项目已存在或者网络出现错误')).toBeVisible();
  }
  await expect(page.getByRole('button', { name: '糖尿病' })).toBeHidden();
  expect(sent(app).at(-1)).toEqual({ diseases: [] });
});

test('a link with half a disease opens an empty form', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('DiseaseDetail', { disease: 'x', isUpdate: true });
  await expect(page.getByText('请选择确诊疾病')).toBeVisible();
  await expect(page.getByText('删除该档案')).toBeHidden();
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
  expect(sent(app)).toEqual([]);
});
