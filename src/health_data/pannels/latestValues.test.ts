import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { HealthDataManager } from '../HealthDataManager';
import { fixTimeRecordPannel } from './FixTimeRecordPannelModel';
import { toiletEcgPannel } from './ToiletEcgPannelModel';

const HOUR = 3600;

/** The terms stand in for those of urine and ECG: only names and times count here. */
const values = (...entries: [string, number, timestamp?: number][]) =>
  entries.map(([id, value, timestamp]) => ({ term_ref: `lab_tests:${id}`, value, timestamp }));

test('the latest values come from the newest result of every producer, or from the newest ECG alone', async () => {
  const world = await startWorld();
  const session = await world.signIn(await world.startApp(), '13900139000');
  const now = Math.floor(Date.now() / 1000);
  const add = (_id: string, category: string, agent: string, hoursAgo: number, entries: object[]) =>
    world.server.healthData.addDocument(session.uid, { _id, category, agent, start_time: now - hoursAgo * HOUR, entries });
  add('outdated', 'urinalysis', 'toilet', 9, values(['BP_Sys', 1], ['BP_Dias', 1], ['HeartRate', 1]));
  add('strip', 'urinalysis', 'strip', 5, values(['BP_Sys', 2], ['HeartRate', 2, now]));
  add('toilet', 'urinalysis', 'toilet', 1, values(['BP_Sys', 3], ['HeartRate', 3]));
  add('older ECG', 'ecg', 'toilet', 2, values(['BP_Sys', 4]));
  add('ECG', 'ecg', 'toilet', 1, values(['HeartRate', 5]));

  const manager = new HealthDataManager({ session, pannels: [fixTimeRecordPannel, toiletEcgPannel] });
  await manager.loadForReady();
  const urine = manager.getPannelModel('fix_time_record')!;
  expect(urine.records).toHaveLength(3);
  expect(urine.latestLabTestRecords).toMatchObject([
    { termId: 'BP_Sys', value: 3, id: 'toilet', time: (now - HOUR) * 1000 },
    { termId: 'HeartRate', value: 2, id: 'strip', time: (now - 5 * HOUR) * 1000 },
  ]);
  const ecg = manager.getPannelModel('toilet_ecg')!;
  expect(ecg.latestLabTestRecords).toMatchObject([{ termId: 'HeartRate', value: 5, id: 'ECG' }]);
});
