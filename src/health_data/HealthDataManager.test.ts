import { expect, test } from 'vitest';

import { startWorld } from '../../tests/storeWorld';
import { pannels } from '../app/pannels';
import { Latch } from '../ground/async';
import { HealthDataManager } from './HealthDataManager';
import type { PannelBundle, PannelModel } from './pannels/PannelModel';

const ONTOLOGY = '/api/health_center/health_data_ontologies';
const DOCUMENTS = /\/result_data_documents$/;

async function healthData(bundles: readonly PannelBundle[] = pannels) {
  const world = await startWorld();
  const session = await world.signIn(await world.startApp(), '13800138000');
  return { ...world, session, manager: new HealthDataManager({ session, pannels: bundles }) };
}

test('the vocabulary comes first, then every panel in its place', async () => {
  const { manager, server } = await healthData();
  const loading = manager.loadForReady();
  expect(manager.status).toBe('loading');
  expect(manager.getPannelModel('blood_pressure')).toBeNull();
  await loading;

  expect(manager.status).toBe('running');
  expect([...manager.pannelModels!.keys()]).toEqual([
    'toilet_urinalysis',
    'blood_pressure',
    'body_measurements',
    'blood_glucose',
    'toilet_urinalysis_report',
    'fix_time_record',
    'toilet_ecg',
    'fat_scale_data',
    'heart_rate',
    'blood_oxygen',
    'records_drinking',
    'records_medical',
    'sleep_report',
  ]);
  expect(server.requestsTo('GET', DOCUMENTS).at(1)?.query).toMatchObject({ category: 'blood_pressure', reverse: 'true' });
  expect(manager.getPannelModel('blood_pressure')?.latestRecord?.labTestFacts.map(({ name }) => name)).toContain('收缩压');
  expect(manager.getPannelModel('nosuch')).toBeNull();
});

test('one panel that fails fails all, and the next try begins with the vocabulary', async () => {
  const { manager, server } = await healthData();
  server.next('GET', DOCUMENTS, { status: 404, only: { query: { category: 'ecg' } } });
  await manager.loadForReady();
  expect([manager.status, manager.loadError, manager.pannelModels]).toEqual(['init', { message: '加载失败' }, null]);

  await manager.loadForReady();
  expect([manager.status, manager.loadError]).toEqual(['running', null]);
  expect(server.requestsTo('GET', ONTOLOGY)).toHaveLength(2);
});

test.each([{ webPage: true, times: 4 }, { withoutLength: true }, { fields: { lab_tests: 'none' } }])(
  'an answer that holds no vocabulary is a failure: %o',
  async (fault) => {
    const { manager, server } = await healthData();
    server.next('GET', ONTOLOGY, fault);
    await manager.loadForReady();
    expect([manager.status, manager.loadError?.message]).toEqual(['init', '加载失败']);
  },
);

/** Panels that write down what they are told. All wait at their start until they are let go. */
function watchedPannels() {
  const log: string[] = [];
  const gate = new Latch();
  const bundles = ['one', 'two', 'three'].map((id) => ({
    id,
    PannelModel: class implements PannelModel {
      start = async () => (log.push(`start ${id}`), gate.waitForFree());
      stop = () => void log.push(`stop ${id}`);
      foreground = () => void log.push(`foreground ${id}`);
      background = () => void log.push(`background ${id}`);
    },
  }));
  return { log, gate, bundles };
}

const noticesTo = (ids: string[], ...notices: string[]) => notices.flatMap((notice) => ids.map((id) => `${notice} ${id}`));

test('panels start side by side, and hear of the foreground only once all run', async () => {
  const { log, gate, bundles } = watchedPannels();
  const { manager } = await healthData(bundles);
  const loading = manager.loadForReady();
  manager.foreground();
  await expect.poll(() => log).toEqual(noticesTo(['one', 'two', 'three'], 'start'));
  gate.free();
  await loading;
  manager.background();
  expect(log).toEqual(noticesTo(['one', 'two', 'three'], 'start', 'foreground', 'background'));
});

test('an account that exits while its panels load stops them all, and starts nothing more', async () => {
  const { log, gate, bundles } = watchedPannels();
  const { manager } = await healthData(bundles);
  const loading = manager.loadForReady();
  await expect.poll(() => log).toContain('start three');
  manager.stop();
  gate.free();
  await loading;
  await manager.loadForReady();
  expect(log).toEqual(noticesTo(['one', 'two', 'three'], 'start', 'stop'));
  expect([manager.status, manager.loadError, manager.pannelModels]).toEqual(['stopped', null, null]);
});
