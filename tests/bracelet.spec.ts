import type { Page } from '@playwright/test';

import type { SimulatedBracelet } from '../src/platform/SimulatedBracelet';
import type { App } from './App';
import { expect, test } from './fixtures';

const ID = 'lz_bracelet.C47C8D6A21F0';
const MAC = 'C4:7C:8D:6A:21:F0';
const DOCUMENTS = /\/result_data_documents$/;
/** At midnight. */
const START = new Date(2026, 1, 10).getTime() / 1000;
const RATES = { dataType: 'heartRates', startTime: START, offset: 300, heartRates: Array.from({ length: 12 }, (_, i) => 60 + i) };

type Data = Parameters<SimulatedBracelet['collect']>[0];

/** The bracelet has measured these, and hands them over when it is asked. */
const collect = (page: Page, ...data: Data[]) =>
  page.evaluate((data) => data.forEach((each) => window.virtualPhone.bracelet.collect(each)), data);

/** Lets the rounds of the app go on until this holds. The server has a moment to answer each. */
const inTime = (app: App, check: () => void | Promise<void>) =>
  expect(async () => {
    await app.letPass(5000);
    await expect(check).toPass({ timeout: 1000 });
  }).toPass();

test('a bracelet is added once its wearer confirms, and can be tried again', async ({ app, page, server }) => {
  await page.clock.install();
  await app.openSignedIn(server.addPerson());
  await page.evaluate(() => Object.assign(window.virtualPhone.bracelet, { mac: 'AA:BB:CC:DD:EE:FF', deviceId: 'ab12cd' }));
  await app.tab('我的').click();
  await page.getByRole('button', { name: '我的设备' }).click();
  await page.getByRole('button', { name: '添加设备' }).last().click();
  await page.getByRole('button', { name: '智能手环' }).click();
  await page.getByRole('button', { name: 'Band EEFF' }).click();
  await expect(page.getByText('手环添加中...')).toBeVisible();
  await app.letPass(15_000);
  await expect(page.getByText('手环添加失败', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '重新尝试' }).click();
  await expect(page.getByText('手环添加中...')).toBeVisible();
  await page.evaluate(() => window.virtualPhone.bracelet.confirm());
  await expect(page.getByText('手环添加成功')).toBeVisible();
  const sent = server.requestsTo('POST', /third_party_devices/);
  expect(sent.map(({ path, body }) => [path.split('/').at(-1), body])).toEqual([
    ['lz_bracelet.AB12CD', { mac: 'AA:BB:CC:DD:EE:FF', sn: 'LZ20250017' }],
  ]);
});

test('what the bracelet measures stands in the records by itself, and odd data do no harm', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.measuringDevices.bind(person.uid, ID, { mac: MAC });
  const evening = (START + 20 * 3600) * 1000;
  server.clock.set(evening);
  await page.clock.install({ time: evening });
  await app.openSignedIn(person);
  await app.openLink('RecordsHome', { id: 'sleep' });
  await expect(page.getByText('暂无睡眠记录，请在睡眠时佩戴好手环')).toBeVisible();
  const hour = START + 13 * 3600;
  const list = [0, 5, 10, 15, 20].map((minutes) => ({ timestamp: hour + (50 + minutes) * 60, bloodOxygen: 97 }));
  const night = { dataType: 'sleepReport', sleepTime: START - 7200, deepDuration: 90, list: [{ depth: 3, startTime: START }] };
  await collect(
    page,
    { ...RATES, offset: 60 },
    RATES,
    { dataType: 'bloodOxygen' },
    { dataType: 'steps', steps: 5 },
    { dataType: 'bloodOxygen', list: [...list.toReversed(), ...[0, 255].map((bloodOxygen) => ({ ...list[0], bloodOxygen }))] },
    { ...night, awakeTime: START + 3600 },
    { ...night, awakeTime: START + 7200 },
  );
  await page.evaluate(() => window.virtualPhone.bracelet.emit('receiveData', { data: { dataType: 'heartRates' } }));
  await inTime(app, () => expect(page.getByText('深睡时长')).toBeVisible());
  expect(server.notebooks.of(person.uid)).toHaveLength(1);

  const posts = () => server.requestsTo('POST', DOCUMENTS).map(({ body }) => body as { category: string; entries: object[] });
  const sizes = [
    ['heart_rate', 12],
    ['blood_oxygen', 2],
    ['blood_oxygen', 3],
  ];
  await inTime(app, () => expect(posts().map(({ category, entries }) => [category, entries.length])).toEqual(sizes));
  const provider = `third_party_device:${ID}`;
  const [rates] = posts();
  expect(rates).toMatchObject({ start_time: START, end_time: START + 3300, result_provider: provider });
  expect(rates!.entries[1]).toEqual({ term_ref: 'lab_tests:HeartRate', value: '61', timestamp: START + 300 });
  expect(server.notebooks.of(person.uid)[0]!.entries).toEqual([
    { section: 'summary', type: 'summary', provider, sleep_time: START - 7200, awake_time: START + 7200, deep_duration: 90 },
    { section: 'sleep_phases', type: 'item', depth: 3, start_time: START },
  ]);
  await app.openLink('RecordsHome', { id: 'heart_rate' });
  await expect(page.getByText('最新心率 00:55')).toBeVisible();
});

test('readings outlast a server that is down and a closed app, and arrive once', async ({ app, page, server }) => {
  const person = server.addPerson();
  server.measuringDevices.bind(person.uid, ID, { mac: MAC });
  await page.clock.install();
  await app.openSignedIn(person);
  const readings = () => [...server.healthData.documentsOf(person.uid).values()];
  await expect.poll(() => server.requestsTo('GET', /third_party_devices$/).length).toBeGreaterThan(0);
  // The first is refused, of the second only the answer gets lost.
  server.next('POST', DOCUMENTS, { status: 400 });
  server.next('POST', DOCUMENTS, { lost: true, times: 4 });
  await collect(page, RATES, { ...RATES, startTime: START + 3600 });
  await inTime(app, () => expect(readings()).toHaveLength(1));
  await app.open();
  await inTime(app, () => expect(readings()).toHaveLength(2));
  await expect(async () => {
    await app.letPass(5000);
    expect(await app.hasUnsentReadings()).toBe(false);
  }).toPass();
  expect(readings()).toHaveLength(2);
});

test('while another account shows, the readings wait on the bracelet', async ({ app, page, server }) => {
  const [wearer, other] = [server.addPerson(), server.addPerson()];
  server.measuringDevices.bind(wearer.uid, ID, { mac: MAC });
  await page.clock.install();
  await app.openSignedIn(wearer, other);
  await expect.poll(() => server.requestsTo('GET', `/api/health_center/users/${wearer.uid}/third_party_devices`)).toHaveLength(1);
  const switchTo = async (mobile: string) => {
    await app.tab('我的').click();
    await page.getByRole('button', { name: '添加或切换账号' }).click();
    await app.enterNumber(mobile);
    await expect(app.tab('首页')).toBeVisible();
  };
  await switchTo(other.profile.mobile);
  await collect(page, RATES);
  for (let round = 0; round < 8; round++) await app.letPass(5000);
  expect(server.requestsTo('POST', DOCUMENTS)).toEqual([]);
  await switchTo(wearer.profile.mobile);
  await inTime(app, () => expect(server.healthData.documentsOf(wearer.uid).size).toBe(1));
  expect(server.healthData.documentsOf(other.uid).size).toBe(0);
});
