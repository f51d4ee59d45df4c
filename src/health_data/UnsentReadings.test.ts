import { expect, onTestFinished, test } from 'vitest';

import { startWorld } from '../../tests/storeWorld';
import { bloodPressurePannel } from '../features/measurements/blood_pressure/BloodPressurePannelModel';
import { drinkingRecordsPannel } from '../features/records/pannels/RecordsPannelModel';
import { isOutdated } from '../ground/requests';
import { HealthDataManager } from './HealthDataManager';

const RECORDS = /\/records$/;
const DOCUMENTS = /\/result_data_documents$/;
const DOCUMENT = /\/result_data_documents\/./;

const beer = (value: string) => ({
  category: 'drinking' as const,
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
  const { server, shown } = world;
  return {
    server,
    shown,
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

test('what the server has is saved, whatever became of its answer, and shows at once', async () => {
  const { open, drinksOnServer, server, session } = await startPhone();
  const { readings, drinks } = await open();
  server.next('PUT', RECORDS, { lost: true });
  await readings.add(drink());
  expect([drinksOnServer(), drinks.latestRecord?.content.value]).toEqual([['330'], '330']);

  server.next('POST', DOCUMENTS, { status: 504, times: Infinity });
  server.healthData.addDocument(session.uid, { _id: pressure.id, ...pressure.written });
  await readings.add(pressure);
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
  const { open, drinksOnServer, server, session, shown, keptKeys } = await startPhone();
  const looks = () => server.requestsTo('GET', RECORDS).filter(({ query }) => query.start_date).length;
  const { readings } = await open();
  server.next('PUT', RECORDS, { cut: true });
  await expect(readings.add(drink())).rejects.toThrow();
  const looked = looks();
  const { manager } = await open();
  await expect.poll(looks).toBeGreaterThan(looked);
  expect([shown.toasts, manager.unsentReadings.isSaving]).toEqual([['记录仍在保存，请勿重复添加'], true]);
  server.records.add(session.uid, server.requestsTo('PUT', RECORDS)[0]!.body as unknown as ReturnType<typeof beer>);
  manager.foreground();
  await expect.poll(keptKeys).toEqual([]);
  expect(manager.unsentReadings.isSaving).toBe(false);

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

test('what comes to a reading while its first version is on its way arrives, too', async () => {
  const { open, server, session } = await startPhone();
  const { readings } = await open();
  const answer = server.next('POST', DOCUMENTS, { hold: true });
  readings.hold(pressure);
  readings.release('pressure');
  await expect.poll(() => server.requestsTo('POST', DOCUMENTS)).toHaveLength(1);
  readings.hold({ ...pressure, written: { ...pressure.written, title: '更多' } });
  answer.release();
  const stored = () => {
    readings.release('pressure');
    return server.healthData.documentsOf(session.uid).get('pressure');
  };
  await expect.poll(stored).toMatchObject({ title: '更多' });
});

test('three beers of the same minute are three, also when none had an answer', async () => {
  const { open, drinksOnServer, server, keptKeys } = await startPhone();
  const { readings } = await open();
  const ids = ['one', 'two', 'three'];
  server.cutLine();
  await Promise.allSettled(ids.map((id) => readings.add({ ...drink(), id })));
  server.restoreLine();
  server.clock.set(Date.now() + 61_000);
  readings.release(...ids);
  await expect.poll(keptKeys).toEqual([]);
  expect(drinksOnServer()).toEqual(['330', '330', '330']);
});

test.each(['deletes', 'corrects'])('who %s what a list shows has the last word, though its answer got lost', async (what) => {
  const { open, drinksOnServer, server, keptKeys } = await startPhone();
  const { readings, drinks } = await open();
  const answer = server.next('PUT', RECORDS, { hold: true, lost: true });
  const adding = readings.add(drink()).catch(() => {});
  await expect.poll(drinksOnServer).toEqual(['330']);
  readings.closeForm('drink');
  const [shown] = await drinks.dataAdapter.query();
  const change = () => (what === 'deletes' ? drinks.remove(shown!.id) : drinks.correct(shown!, beer('500')));
  const changing = readings.change(shown!, change);
  expect(readings.isSaving).toBe(true);
  await changing;
  expect(readings.isSaving).toBe(false);
  answer.release();
  await adding;
  server.clock.set(Date.now() + 61_000);
  await open();
  await expect.poll(keptKeys).toEqual([]);
  expect(drinksOnServer()).toEqual(what === 'deletes' ? [] : ['500']);
});

test.each(['a drink', 'a blood pressure'])('of two corrections of %s the later one stays', async (what) => {
  const { open, server } = await startPhone();
  const { readings, drinks, manager } = await open();
  await readings.add(drink());
  await readings.add(pressure);
  const correct = (value: string) =>
    what === 'a drink'
      ? drinks.correct(drinks.latestRecord!, beer(value))
      : manager.getPannelModel('blood_pressure')!.latestRecord!.correct({ title: value });
  const sent = () => server.requestsTo('PUT', /(records|documents)\/./).map(({ body }) => JSON.stringify(body));

  const answer = server.next('PUT', /./, { hold: true, lost: true });
  const first = correct('121').catch(isOutdated);
  await expect.poll(sent).toHaveLength(1);
  const second = correct('135');
  answer.release();
  await second;
  expect(await first).toBe(true);
  expect(sent()).toEqual([expect.stringContaining('"121"'), expect.stringContaining('"135"')]);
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
