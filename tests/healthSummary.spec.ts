import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

function measure(server: Simulator, { uid }: Account, category: string, ...values: [id: string, value: string][]) {
  const entries = values.map(([id, value]) => ({ term_ref: `lab_tests:${id}`, value }));
  server.healthData.addDocument(uid, { category, start_time: Date.now() / 1000 - 60, entries });
}

const row = ({ page }: App, title: string) => page.getByRole('button', { name: new RegExp(`^${title}`) });

test('the newest values stand on one page, and each leads to its chart', async ({ app, page, server }) => {
  const person = server.addPerson();
  measure(server, person, 'urinalysis', ['PH', '6.5'], ['GLU_SQ', '++']);
  measure(server, person, 'blood_pressure', ['BP_Sys', '118']);
  measure(server, person, 'fat_scale_data', ['BMI', '21'], ['Weight', '61.5']);
  measure(server, person, 'blood_oxygen', ['SpO2', '95'], ['SpO2', '97'], ['HeartRate', '70']);
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await page.getByRole('button', { name: '我的数据' }).click();
  await expect(row(app, '葡萄糖')).toContainText('++ 阳性');
  await expect(row(app, '血糖')).toContainText('暂无数据');
  await expect(row(app, '血压')).toContainText('暂无数据');
  await expect(row(app, '体重')).toContainText('61.5 kg');

  for (const [title, value] of [
    ['酸碱度', '6.5'],
    ['血氧饱和度', '97'],
  ] as const) {
    await row(app, title).click();
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await expect(page.getByLabel('所选数值')).toContainText(value);
    await app.pressBack();
  }

  await row(app, '血压').click();
  await page.getByRole('button', { name: '添加' }).click();
  await page.getByLabel('收缩压').fill('120');
  await page.getByLabel('舒张压').fill('80');
  await page.getByLabel('心率').fill('72');
  await page.getByRole('button', { name: '完成记录' }).click();
  await expect(page.getByRole('button', { name: '120/80 mmHg，修改' })).toBeVisible();
  await app.pressBack();
  await expect(row(app, '血压')).toContainText('120 / 80 mmHg');
});

test('the summary of a night counts all that the bracelet has measured, not the last value of each hour', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  const start_time = Date.now() / 1000 - 5;
  const entries = ['96', '82', '99', '95'].map((value, place) => ({
    term_ref: 'lab_tests:SpO2',
    value,
    timestamp: start_time + place,
  }));
  server.healthData.addDocument(person.uid, { category: 'blood_oxygen', start_time, entries });
  await app.openSignedIn(person);
  await app.openLink('MineHealthData');
  await row(app, '血氧饱和度').click();
  await expect(page.getByLabel('所选数值')).toHaveText(/^95/);
  await page.getByRole('radio', { name: '周' }).click();
  await expect(page.getByText('摘要').locator('..')).toHaveText(/^摘要82-99/);
});

test('a disease from the first questions counts as recorded, and stays when its removal fails', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.healthInfo.archives.set(person.uid, {
    hobby: { smokingAge: '', smokingAmount: '', drinkingAge: '', drinkingAmount: '', concentration: '' },
    diet_habit: { highSalt: true },
    diseases: [{ term_ref: 'health_tags:diabetes', value: '糖尿病史' }],
  });
  await app.openSignedIn(person);
  await app.openLink('MineHealthData');
  await expect(row(app, '烟酒嗜好')).toHaveText('烟酒嗜好未填写');
  await expect(row(app, '饮食习惯')).toHaveText('饮食习惯');
  await expect(row(app, '高血压')).toHaveText('高血压无');
  await expect(row(app, '糖尿病')).toHaveText('糖尿病');

  await row(app, '糖尿病').click();
  server.next('PATCH', /health_info$/, { status: 400 });
  for (const failure of [true, false]) {
    await page.getByRole('button', { name: '删除该档案' }).click();
    await app.pressNew('确认');
    if (failure) await expect(page.getByText('该项目已存在或者网络出现错误')).toBeVisible();
  }
  await expect(row(app, '糖尿病')).toHaveText('糖尿病无');
});

test('habits can be saved after a start at which the archive did not come', async ({ app, page, server }) => {
  const early = server.next('GET', /health_info$/, { status: 400, times: Infinity });
  const person = server.addPerson();
  await app.openSignedIn(person);
  await expect.poll(() => server.requestsTo('GET', /health_info$/)).not.toEqual([]);
  early.release();
  await app.openLink('MineHealthData');
  await expect.poll(() => app.stored(`_P#_User.${person.uid}#userHealthInfo`)).not.toBeNull();
  await row(app, '烟酒嗜好').click();
  await page.getByLabel('烟龄').fill('12');
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByLabel('烟龄')).toBeHidden();
  await expect(row(app, '烟酒嗜好')).toHaveText('烟酒嗜好');
});
