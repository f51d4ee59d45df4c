import type { Account } from '../simulator/world/Accounts';
import type { App } from './App';
import { expect, test } from './fixtures';

const DOCUMENTS = /\/result_data_documents$/;
const ONE = /\/result_data_documents\/[^/]+$/;

async function openBloodPressure(app: App, person: Account) {
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await app.page.getByRole('button', { name: '我的数据' }).click();
  await app.page.getByRole('button', { name: /^血压/ }).click();
}

async function enter(app: App, [high, low, rate]: [string, string, string]) {
  await app.page.getByLabel('收缩压').fill(high);
  await app.page.getByLabel('舒张压').fill(low);
  await app.page.getByLabel('心率').fill(rate);
  await app.page.getByRole('button', { name: '完成记录' }).click();
}

const reading = {
  _id: 'mine',
  category: 'blood_pressure',
  start_time: Date.now() / 1000 - 60,
  entries: [
    { term_ref: 'lab_tests:BP_Sys', value: '118', unit: 'mmHg' },
    { term_ref: 'lab_tests:BP_Dias', value: '76', unit: 'mmHg' },
  ],
};

test('a reading is entered, shows everywhere at once, and is corrected without losing anything', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  await openBloodPressure(app, person);
  await page.getByRole('button', { name: '添加' }).click();
  server.next('POST', DOCUMENTS, { status: 400 });
  await enter(app, ['120', '80', '72']);
  await expect(page.getByText('保存失败')).toBeVisible();
  const asked = server.requestsTo('GET', DOCUMENTS).length;
  await page.getByRole('button', { name: '完成记录' }).click();

  const value = page.getByRole('button', { name: '120/80 mmHg，修改' });
  await expect(value).toBeVisible();
  expect(server.requestsTo('GET', DOCUMENTS)).toHaveLength(asked);
  const sent = server.requestsTo('POST', DOCUMENTS).map(({ body }) => body as Record<string, unknown>);
  expect(sent).toHaveLength(2);
  const created = sent[1]!;
  const entry = (id: string, text: string, unit: string) => ({
    term_ref: `lab_tests:${id}`,
    panel_ref: 'lab_tests:Home_BP_Random_Panel',
    value: text,
    unit,
  });
  const entries = [entry('BP_Sys', '120', 'mmHg'), entry('BP_Dias', '80', 'mmHg'), entry('HeartRate', '72', '/min')];
  expect(created).toMatchObject({ title: '血压', uid: person.uid, start_time: created.end_time, entries, tags: [] });

  await value.click();
  await page.getByLabel('收缩压').fill('130');
  await page.getByRole('button', { name: '完成记录' }).click();
  await expect(page.getByRole('button', { name: '130/80 mmHg，修改' })).toBeVisible();
  const [stored] = [...server.healthData.documentsOf(person.uid).values()];
  expect(stored).toEqual({
    ...created,
    entries: [{ ...entries[0], value: '130' }, ...entries.slice(1)],
    updated_time: expect.any(Number),
  });

  await page.getByRole('button', { name: '历史' }).click();
  await expect(page.getByText('130/80').last()).toBeVisible();
  await app.pressBack();
  await app.pressBack();
  await expect(page.getByRole('button', { name: /^血压.*130.*80/ })).toBeVisible();
});

test('a reading out of reach cannot be saved, nor one that a link brings', async ({ app, page }) => {
  await app.openSignedIn();
  await app.openLink('BloodPressureInput', { record: { id: 'x', labTestFacts: 1 }, onFinish: 'save' });
  const finish = page.getByRole('button', { name: '完成记录' });
  await expect(finish).toBeDisabled();
  await enter(app, ['120', '80', '72']);
  await expect(page.getByText('保存失败')).toBeVisible();
  await page.getByLabel('心率').fill('251');
  await expect(page.getByText('高于合理范围')).toBeVisible();
  await expect(finish).toBeDisabled();
});

test('a field that moves up to stay in sight can still be typed in, until a finger drags the form', async ({ app, page }) => {
  await page.setViewportSize({ width: 375, height: 400 });
  await app.openSignedIn();
  await app.openLink('BloodPressureInput');
  const rate = page.getByLabel('心率');
  await expect(rate).toBeVisible();
  const top = async () => (await rate.boundingBox())!.y;
  const before = await top();
  await rate.tap();
  await expect.poll(top).toBeLessThan(before);
  // The form hears of it with the next frame.
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))));
  await page.keyboard.type('72');
  await expect(rate).toHaveValue('72');

  const finger = await page.context().newCDPSession(page);
  for (const y of [340, 300, 240]) {
    await finger.send('Input.dispatchTouchEvent', { type: y === 340 ? 'touchStart' : 'touchMove', touchPoints: [{ x: 180, y }] });
  }
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await expect(rate).not.toBeFocused();
});

test('a normal pressure in the colour of alarm says that the pulse is the reason', async ({ app, page, server }) => {
  const person = server.addPerson();
  const pulse = { term_ref: 'lab_tests:HeartRate', value: '104', unit: '/min' };
  server.healthData.addDocument(person.uid, { ...reading, entries: [...reading.entries, pulse] });
  await openBloodPressure(app, person);
  await expect(page.getByText('异常：心率 104')).toBeVisible();
  await app.openLink('HealthDataHome');
  await expect(page.getByRole('button', { name: /^血压.*118.*心率 104/ })).toBeVisible();
});

test('a form that lay open overnight takes the time of its values, or that of last night before its day', async ({
  app,
  page,
  server,
}) => {
  server.clock.set('2026-03-06T22:00');
  await page.clock.install({ time: new Date(2026, 2, 6, 22) });
  await app.openSignedIn(server.addPerson());
  await app.openLink('BloodPressureInput');
  await expect(page.getByRole('button', { name: '22:0' })).toBeVisible();
  await app.letPass(9 * 3600 * 1000);
  await enter(app, ['120', '80', '72']);
  await page.getByRole('button', { name: '07:0' }).click();
  await page.getByRole('spinbutton', { name: '时' }).press('End');
  await app.pressNew('确定');
  await page.getByRole('button', { name: '2026年03月07日' }).click();
  await page.getByRole('spinbutton', { name: '日' }).press('ArrowUp');
  await app.pressNew('确定');
  await expect(page.getByRole('button', { name: '2026年03月06日' })).toBeVisible();
  await expect(page.getByRole('button', { name: '23:0' })).toBeVisible();
});

test('tags and a remark show at once, and stay chosen when they cannot be saved', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.healthData.addDocument(person.uid, reading);
  await openBloodPressure(app, person);
  await page.getByRole('button', { name: '修改生活记录' }).click();
  await page.getByRole('tab', { name: '运动' }).click();
  await page.getByRole('checkbox', { name: '跑步' }).click();
  await page.getByLabel('备注').fill('早');

  server.next('GET', ONE, { status: 400 });
  const save = page.getByRole('button', { name: '保存记录' });
  await save.click();
  await expect(page.getByText('保存失败')).toBeVisible();
  expect(server.requestsTo('PATCH', ONE)).toHaveLength(0);
  await save.click();
  await expect(page.getByText('备注: 早')).toBeVisible();
  await expect(page.getByText('跑步').first()).toBeVisible();
  const [patch, ...more] = server.requestsTo('PATCH', ONE);
  expect(more).toEqual([]);
  expect(patch!.body).toEqual({
    tags: [
      { term_ref: 'health_tags:run', type: 'system', value: '跑步' },
      { type: 'custom', value: '早' },
    ],
    updated_time: expect.any(Number),
  });
});

test('the chart opens on the newest readings, and asks for older ones when the person goes back', async ({
  app,
  page,
  server,
}) => {
  await openBloodPressure(app, server.demo);
  const chart = page.getByRole('slider', { name: '图表' });
  await expect(chart).toHaveAttribute('aria-valuetext', / \d+\/\d+$/);
  const asked = () => server.requestsTo('GET', DOCUMENTS).length;
  const opened = asked();
  await page.getByRole('radio', { name: '月' }).click();
  for (let month = 0; month < 5; month++) await page.getByRole('button', { name: '前一段时间' }).click();
  expect(asked()).toBeGreaterThan(opened + 3);

  await chart.click();
  const monthOf = (daysAgo: number) => new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000).getMonth() + 1;
  await expect(chart).toHaveAttribute('aria-valuetext', new RegExp(`^(${monthOf(150)}|${monthOf(180)})月`));
});

test('a month that has just begun leads back to the one before, and who pulls tries a page again', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  for (let day = 0; day < 90; day++) {
    const at = new Date(2025, 5, 1 - day, 8);
    server.healthData.addDocument(person.uid, { ...reading, _id: `day ${day}`, start_time: at.getTime() / 1000 });
  }
  await openBloodPressure(app, person);
  const back = page.getByRole('button', { name: '前一段时间' });
  await expect(back).toBeEnabled();

  await page.getByRole('radio', { name: '月' }).click();
  server.next('GET', DOCUMENTS, { status: 400 });
  await back.click();
  await expect(page.getByText('获取数据失败')).toBeVisible();
  await expect(back).toBeDisabled();
  const { x, y, width } = (await page.getByRole('slider', { name: '图表' }).boundingBox())!;
  await page.mouse.move(x + 80, y + 100);
  await page.mouse.down();
  await page.mouse.move(x + width - 40, y + 104, { steps: 6 });
  await page.mouse.up();
  await expect(back).toBeEnabled();
});

test('the history says that it did not load, and shows a remark at a tap', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.healthData.addDocument(person.uid, { ...reading, tags: [{ type: 'custom', value: '晨跑后' }] });
  await openBloodPressure(app, person);
  await expect(page.getByRole('button', { name: '118/76 mmHg，修改' })).toBeVisible();
  const failure = server.next('GET', DOCUMENTS, { status: 400, times: Infinity });
  await page.getByRole('button', { name: '历史' }).click();
  await expect(page.getByText('数据加载失败')).toBeVisible();
  failure.release();
  await page.getByRole('button', { name: '重新加载' }).click();
  await page.getByRole('button', { name: '备注' }).click();
  await expect(page.getByText('备注：晨跑后')).toBeVisible();
});

test('a failed start of the health data is told, and tried again', async ({ app, page, server }) => {
  const fault = server.next('GET', DOCUMENTS, { status: 404, times: Infinity });
  await app.openSignedIn();
  await app.openLink('BloodPressureDetail');
  await expect(page.getByRole('heading', { name: '血压' })).toBeVisible();
  const retry = page.getByRole('button', { name: '重新加载' });
  await expect(retry).toBeVisible();
  fault.release();
  await retry.click();
  await expect(page.getByRole('slider', { name: '图表' })).toBeVisible();
});
