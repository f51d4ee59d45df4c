import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { dateOf } from '../../ground/dates';
import { HealthDataManager } from '../../health_data/HealthDataManager';
import { drinkingRecordsPannel, medicalRecordsPannel } from './pannels/RecordsPannelModel';
import { sleepReportPannel } from './pannels/SleepReportPannelModel';

const RECORDS = /\/records$/;
const BEER = { title: '啤酒', alcohol_concentration: 0.05, value: '330', unit: 'ml' };

async function startRecords() {
  const world = await startWorld();
  const { server } = world;
  const { uid, profile } = server.addPerson();
  const drink = (doc_id: string, record_time: number, content: object = BEER, category = 'drinking') =>
    server.records.add(uid, { doc_id, record_time, content, category });
  drink('beer', 1_700_000_000.5);
  drink('wine', 1_700_000_900);
  drink('pill', 1_700_000_500, { title: '阿司匹林', value: 1, unit: '片' }, 'medical');

  const session = await world.signIn(await world.startApp(), profile.mobile);
  const manager = new HealthDataManager({ session, pannels: [drinkingRecordsPannel, medicalRecordsPannel, sleepReportPannel] });
  await manager.loadForReady();
  const drinks = manager.getPannelModel('records_drinking')!;
  return { server, uid, drink, manager, drinks, medicines: manager.getPannelModel('records_medical')! };
}

test('drinks and medicines stand apart, and are asked for in whole seconds', async () => {
  const { server, drinks, medicines } = await startRecords();
  expect([drinks.latestRecord?.id, medicines.latestRecord?.id]).toEqual(['wine', 'pill']);
  expect(drinks.dataAdapter.isAdapterRecord(medicines.latestRecord)).toBe(false);

  const [beer] = await drinks.dataAdapter.query({ startTime: 999_999_999_999, endTime: 1_700_000_001_999, limit: 5 });
  expect([beer?.id, beer?.at, beer?.content]).toEqual(['beer', 1_700_000_000_500, BEER]);
  expect(server.requestsTo('GET', RECORDS).at(-1)!.query).toEqual({
    reverse: 'false',
    category: 'drinking',
    start_date: '999999999',
    end_date: '1700000001',
    limit: '5',
  });
  await drinks.dataAdapter.query();
  expect(server.requestsTo('GET', RECORDS).at(-1)!.query).toEqual({ reverse: 'false', category: 'drinking' });
});

test('what was written or deleted reaches whoever holds the record', async () => {
  const { drinks } = await startRecords();
  const wine = drinks.latestRecord!;
  drinks.notifyUpdate({ ...wine.json, content: { ...BEER, value: '500' } });
  expect(drinks.latestRecord).toBe(wine);
  expect(wine.content.value).toBe('500');
  expect(() => wine.loadFromJson({ ...wine.json, doc_id: 'other' })).toThrow('wine cannot take in the record other');

  drinks.notifyUpdate({ id: 'wine' }, 'delete');
  expect(drinks.latestRecord?.id).toBe('beer');
});

test('what was saved shows, also when the answer does not hold it', async () => {
  const { server, drinks } = await startRecords();
  server.next('PUT', /\/records/, { withoutLength: true, times: 2 });
  const change = { category: 'drinking', record_time: 1_700_000_900, content: { ...BEER, value: '500' } } as const;
  await drinks.correct(drinks.latestRecord!, change);
  expect([drinks.latestRecord?.id, drinks.latestRecord?.content.value]).toEqual(['wine', '500']);
  await drinks.add({ ...change, record_time: 1_700_000_950 });
  expect(drinks.latestRecord?.record_time).toBe(1_700_000_950);
});

test('a damaged record costs what is damaged', async () => {
  const { drink, drinks } = await startRecords();
  drink('timeless', '?' as unknown as number);
  drink('odd', 1, { title: {}, value: 2, unit: null });
  drink('empty', 2, 'none' as unknown as object);
  const records = await drinks.dataAdapter.query({ endTime: 5000 });
  expect(records.map(({ id, content }) => [id, content])).toEqual([
    ['odd', { value: 2 }],
    ['empty', {}],
  ]);
});

test('the newest night is the newest sleep report', async () => {
  const { server, uid, manager } = await startRecords();
  const sleep = manager.getPannelModel('sleep_report')!;
  expect(sleep.latestRecord).toBeNull();
  server.notebooks.add(uid, { _id: 'night', type: 'SleepReport' });
  server.notebooks.add(uid, { _id: 'plan', type: 'Plan' });
  await sleep.collector.collect();
  expect(sleep.latestRecord?.id).toBe('night');
  sleep.notifyUpdate({ _id: 'next', type: 'SleepReport', updated_time: Date.now() / 1000 + 60 });
  expect(sleep.latestRecord?.id).toBe('next');
});

test('nights that the bracelet hands over together belong to the mornings on which they ended', async () => {
  const { server, uid, manager } = await startRecords();
  const addNight = (awake_time?: unknown) => {
    const summary = { section: 'summary', type: 'summary', sleep_time: 1_700_000_000, awake_time };
    server.notebooks.add(uid, { type: 'SleepReport', entries: [summary] });
  };
  const mornings = [3, 2, 1].map((days) => dayjs().subtract(days, 'day').startOf('day'));
  for (const morning of mornings) addNight(morning.add(5, 'minute').unix());
  const tomorrow = dayjs().add(1, 'day').unix(); // by a clock that is ahead
  for (const wrong of [undefined, '7:00', 1e15, tomorrow]) addNight(wrong);

  const nights = await manager.getPannelModel('sleep_report')!.dataAdapter.query();
  const today = dateOf(Date.now());
  expect(nights.map(({ date }) => date)).toEqual([...mornings.map(dateOf), today, today, today, today]);
});
