import { expect, onTestFinished, test } from 'vitest';

import { startWorld } from '../../tests/storeWorld';
import { bloodPressurePannel } from '../features/measurements/blood_pressure/BloodPressurePannelModel';
import { drinkingRecordsPannel } from '../features/records/pannels/RecordsPannelModel';
import { HealthDataManager } from './HealthDataManager';

const RECORDS = /\/records$/;
const DOCUMENTS = /\/result_data_documents$/;
const DOCUMENT = /\/result_data_documents\/./;

const beer = (value: string) => ({
  category: 'drinking',
  record_time: 1_700_000_000.5,
  content: { title: '啤酒', alcohol_concentration: 0.05, value, unit: 'ml' },
});
const drink = (value = '330') => ({ id: 'drink', pannelId: 'records_drinking', written: beer(value) });
const pressure = {
  id: 'pressure',
  pannelId: 'blood_pressure',
  written: { start_time: 1_700_000_000, entries: [{ term_ref: 'lab_tests:BP_Sys', value: '120' }] },
};

/** Somebody whose phone keeps this already. `open` starts the app, which ends where it ran before. */
async function startPhone(kept: Record<string, object> = {}) {
  const world = await startWorld();
  const { uid, profile } = world.server.addPerson();
  const session = await world.signIn(await world.startApp(), profile.mobile);
  for (const [key, value] of Object.entries(kept)) await session.kvStore.setItem(key, value);
  let running: HealthDataManager | undefined;
  onTestFinished(() => running?.stop());

  async function open() {
    running?.stop();
    running = new HealthDataManager({ session, pannels: [bloodPressurePannel, drinkingRecordsPannel] });
    await running.loadForReady();
    running.foreground();
    return { readings: running.unsentReadings, drinks: running.getPannelModel('records_drinking')!, manager: running };
  }
  const { server } = world;
  return {
    server,
    session,
    open,
    drinksOnServer: () => server.records.of(uid).map(({ content }) => (content as { value: string }).value),
    pressuresOnServer: () => [...server.healthData.documentsOf(uid).keys()],
    keptKeys: async () => (await session.kvStore.keys()).filter((key) => key.startsWith('unsent_reading.')),
  };
}

/** As an earlier version has kept it. */
const keptBefore = (id: string, pannelId: string, ...written: object[]) => ({
  [`unsent_reading.${id}`]: { id, pannelId, written },
});

test('an account that comes to the front twice in a row sends what waits once', async () => {
  const sent = beer('330');
  const { open, drinksOnServer, server, keptKeys } = await startPhone(
    keptBefore('old', 'records_drinking', sent, { sent, since: 1 }),
  );
  server.next('PUT', RECORDS, { delay: 300 });
  const { manager } = await open();
  manager.foreground();
  await expect.poll(keptKeys).toEqual([]);
  expect(drinksOnServer()).toEqual(['330']);
});

test('what an earlier version has kept arrives once, though it does not know all that it has sent', async () => {
  const { open, drinksOnServer, pressuresOnServer, server, session, keptKeys } = await startPhone({
    ...keptBefore('old', 'records_drinking', beer('500'), { sent: beer('330'), since: 1 }),
    ...keptBefore('pressure', 'blood_pressure', { _id: 'pressure', ...pressure.written }),
  });
  server.records.add(session.uid, beer('500'));
  await open();
  await expect.poll(keptKeys).toEqual([]);
  expect([drinksOnServer(), pressuresOnServer()]).toEqual([['500'], ['pressure']]);
});

test('a drink whose answer got lost is saved, and shows at once', async () => {
  const { open, drinksOnServer, server } = await startPhone();
  const { readings, drinks } = await open();
  server.next('PUT', RECORDS, { lost: true });
  await readings.add(drink());
  expect([drinksOnServer(), drinks.latestRecord?.content.value]).toEqual([['330'], '330']);
});

test('what was corrected after a failure is there once, also when the app is closed before the answer', async () => {
  const { open, drinksOnServer, server } = await startPhone();
  const { readings } = await open();
  server.next('PUT', RECORDS, { cut: true });
  await expect(readings.add(drink())).rejects.toThrow();
  server.next('PUT', RECORDS, { hold: true });
  void readings.add(drink('500')).catch(() => {});
  await expect.poll(drinksOnServer).toEqual(['500']);

  const reopened = await open();
  await expect.poll(() => reopened.readings.get('drink')).toBeUndefined();
  expect(drinksOnServer()).toEqual(['500']);

  server.next('PUT', RECORDS, { lost: true });
  const looks = server.next('GET', RECORDS, { cut: true, times: Infinity });
  await expect(reopened.readings.add({ ...drink('250'), id: 'other' })).rejects.toThrow();
  looks.release();
  await reopened.readings.add({ ...drink('600'), id: 'other' });
  expect(drinksOnServer()).toEqual(['500', '600']);
});

test('a drink that the server still has to take in is sent again only when it can no longer arrive', async () => {
  const { open, drinksOnServer, server, session, keptKeys } = await startPhone();
  const looks = () => server.requestsTo('GET', RECORDS).filter(({ query }) => query.start_date).length;
  const { readings } = await open();
  server.next('PUT', RECORDS, { cut: true });
  await expect(readings.add(drink())).rejects.toThrow();
  const looked = looks();
  const { manager } = await open();
  await expect.poll(looks).toBeGreaterThan(looked);
  server.records.add(session.uid, beer('330'));
  manager.foreground();
  await expect.poll(keptKeys).toEqual([]);

  server.next('PUT', RECORDS, { cut: true });
  await expect(manager.unsentReadings.add({ ...drink('500'), id: 'other' })).rejects.toThrow();
  server.clock.set(Date.now() + 61_000);
  await open();
  await expect.poll(drinksOnServer).toEqual(['330', '500']);
});

test('whoever leaves a form while it is sent need not care: the reading arrives once there is a line', async () => {
  const { open, pressuresOnServer, server } = await startPhone();
  const { readings, manager } = await open();
  server.cutLine();
  const adding = expect(readings.add(pressure)).rejects.toThrow();
  readings.closeForm('pressure');
  await adding;
  server.restoreLine();
  manager.foreground();
  await expect.poll(pressuresOnServer).toEqual(['pressure']);
});

test('whoever closes a form after a failure finds in the list what the server has, and no more comes', async () => {
  const { open, drinksOnServer, server } = await startPhone();
  const { readings, drinks, manager } = await open();
  server.next('PUT', RECORDS, { lost: true });
  const line = server.next('GET', RECORDS, { cut: true, times: Infinity });
  await expect(readings.add(drink())).rejects.toThrow();
  line.release();
  readings.closeForm('drink');
  await expect.poll(() => drinks.latestRecord?.content.value).toBe('330');

  server.next('PUT', RECORDS, { cut: true });
  await expect(readings.add({ ...drink('500'), id: 'other' })).rejects.toThrow();
  const looks = server.requestsTo('GET', RECORDS).length;
  readings.closeForm('other');
  manager.foreground();
  await expect.poll(() => server.requestsTo('GET', RECORDS).length).toBeGreaterThan(looks);
  expect(drinksOnServer()).toEqual(['330']);
});

test('a plain no reaches the server as surely as a reading, also when the reading itself comes late', async () => {
  const { open, pressuresOnServer, server, session, keptKeys } = await startPhone();
  const { readings } = await open();
  readings.hold(pressure);
  readings.discard('pressure');
  await expect.poll(keptKeys).toEqual([]);
  expect(server.requestsTo('GET', DOCUMENT)).toEqual([]);

  readings.hold(pressure);
  server.next('POST', DOCUMENTS, { lost: true });
  const looks = server.next('GET', DOCUMENT, { cut: true, times: Infinity });
  await expect(readings.send('pressure')).rejects.toThrow();
  expect(pressuresOnServer()).toEqual(['pressure']);
  readings.discard('pressure');
  await expect.poll(() => session.kvStore.getItem('unsent_reading.pressure')).toMatchObject({ end: 'delete' });
  looks.release();
  const reopened = await open();
  await expect.poll(pressuresOnServer).toEqual([]);

  reopened.readings.hold({ ...pressure, id: 'late' });
  server.next('POST', DOCUMENTS, { cut: true, times: 2 });
  await expect(reopened.readings.send('late')).rejects.toThrow();
  const asked = server.requestsTo('GET', DOCUMENT).length;
  reopened.readings.discard('late');
  await expect.poll(() => server.requestsTo('GET', DOCUMENT).length).toBeGreaterThan(asked);
  for (const _id of ['late', 'late']) {
    server.healthData.addDocument(session.uid, { _id, ...pressure.written });
    reopened.manager.foreground();
    await expect.poll(pressuresOnServer).toEqual([]);
  }
});

test('a form that is still open corrects what arrived a minute ago, and adds no second drink', async () => {
  const { open, drinksOnServer, server } = await startPhone();
  const { readings } = await open();
  await readings.add(drink('330'));
  server.clock.set(Date.now() + 60_000);
  server.next('PUT', /\/records\/./, { lost: true, times: 4 });
  await readings.add(drink('500'));
  readings.closeForm('drink');
  expect(drinksOnServer()).toEqual(['500']);
});
