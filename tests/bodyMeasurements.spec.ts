import { expect, test } from './fixtures';

const DOCUMENTS = /\/result_data_documents$/;

test('height and weight give the BMI, and are stored once though the server failed at first', async ({ app, page, server }) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  await app.openLink('HealthDataHome');
  await page.getByRole('button', { name: /^身体数值/ }).click();
  await page.getByRole('button', { name: '添加' }).click();
  const [height, weight] = [page.getByLabel('身高(cm)'), page.getByLabel('体重(kg)')];
  const finish = page.getByRole('button', { name: '完成记录' });
  await height.fill('170');
  await weight.fill('约65');
  await height.focus();
  await expect(finish).toBeDisabled();
  await expect(page.getByText('BMI', { exact: true }).last()).toBeHidden();
  await weight.fill('65');
  await height.focus();
  await expect(page.getByText('22.5')).toBeVisible();

  // The cursor stays in the field.
  await weight.fill('95');
  server.next('POST', DOCUMENTS, { status: 503 });
  await finish.click();
  await expect(page.getByRole('button', { name: '修改身体数值' })).toContainText('95');
  const [first, second, ...more] = server.requestsTo('POST', DOCUMENTS).map(({ body }) => body as Record<string, unknown>);
  expect(more).toEqual([]);
  expect(second).toEqual(first);
  expect(second).toMatchObject({
    _id: expect.any(String),
    category: 'body_measurements',
    entries: [
      { term_ref: 'lab_tests:BodyHeight', value: '170', unit: 'cm' },
      { term_ref: 'lab_tests:Weight', value: '95', unit: 'kg' },
      { term_ref: 'lab_tests:BMI', value: '32.9', unit: '' },
    ],
  });

  const chart = page.getByRole('slider', { name: '图表' });
  await page.getByRole('tab', { name: '体重' }).click();
  await chart.click();
  await expect(chart).toHaveAttribute('aria-valuetext', / 95$/);

  await page.getByRole('button', { name: '修改身体数值' }).click();
  await weight.fill('64');
  await finish.click();
  await expect(chart).toHaveAttribute('aria-valuetext', / 64$/);
  expect(server.healthData.documentsOf(person.uid).size).toBe(1);
  await app.pressBack();
  await expect(page.getByRole('button', { name: /^身体数值.*64.*22\.1/ })).toBeVisible();
});

test('a measurement is corrected with one press, and stays selected though its seconds go', async ({ app, page, server }) => {
  const person = server.addPerson();
  const entry = (id: string, value: string, unit: string) => ({ term_ref: `lab_tests:${id}`, value, unit });
  server.healthData.addDocument(person.uid, {
    _id: 'mine',
    uid: person.uid,
    category: 'body_measurements',
    start_time: new Date(2025, 5, 1, 8, 30, 23).getTime() / 1000,
    entries: [entry('BodyHeight', '170', 'cm')],
  });
  await app.openSignedIn(person);
  await app.openLink('BodyMeasurementsDetail');
  const measurement = page.getByRole('button', { name: '修改身体数值' });
  await measurement.click();
  await page.getByLabel('体重(kg)').fill('65');
  await page.getByRole('button', { name: '完成记录' }).click();
  await expect(measurement).toContainText('22.5');
});
