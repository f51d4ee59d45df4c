/*
 * Checks that HealthDataManager loads the vocabulary before the panels, and that the panels keep
 * the order of their list.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { pannels } from '../../app/pannels';
import { HealthDataManager } from './HealthDataManager';

const DEMO = '13800138000';
/**
 * Matches both the vocabulary and the documents, so one list of requests shows the order between
 * them.
 */
const ALL = /\/(health_data_ontologies|result_data_documents)$/;

async function demoHealthData() {
  const world = await startWorld();
  const session = await world.signIn(await world.startApp(), DEMO);
  return { ...world, session, manager: new HealthDataManager({ session, pannels }) };
}

test('the vocabulary comes first, then every panel in its place', async () => {
  const { manager, server } = await demoHealthData();
  // Not awaited yet, so that the state during loading can be seen: no panel model is available
  // then.
  const loading = manager.loadForReady();
  expect(manager.status).toBe('loading');
  expect(manager.getPannelModel('blood_pressure')).toBeNull();
  await loading;

  expect(manager.status).toBe('running');
  expect([...manager.pannelModels!.keys()]).toEqual(pannels.map(({ id }) => id));
  // The vocabulary request carries no category, hence the undefined in front. The order is part of
  // the check, and so is the second request for urinalysis.
  expect(server.requestsTo('GET', ALL).map(({ query }) => query.category)).toEqual([
    undefined,
    'urinalysis',
    'blood_pressure',
    'body_measurements',
    'blood_glucose',
    'urinalysis',
    'ecg',
    'fat_scale_data',
    'heart_rate',
    'blood_oxygen',
  ]);
  const { latestRecord } = manager.getPannelModel('blood_pressure')!;
  expect(latestRecord?.labTestFacts.map(({ termId, unit }) => [termId, unit])).toEqual([
    ['BP_Sys', 'mmHg'],
    ['BP_Dias', 'mmHg'],
    ['HeartRate', '/min'],
  ]);
});
