/*
 * Checks the stores around the spectrum against a test server: the headline data, what people
 * follow, the weather for the phone's place and the mood of the day. Most cases hold back, break
 * or lose an answer and then look at two things, the requests the server has seen and the state
 * the stores are left with. The headline manager is built on the attention manager, so a change
 * made through the first is expected to show in the second.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { Events } from '../../health_data/collectors/events';
import { TalvenuManager } from '../home/TalvenuManager';
import { HeadLineManager } from './HeadLineManager';
import { HealthAttentionDataManager } from './HealthAttentionDataManager';
import { PositionMonitor, WEATHER_KEY } from './PositionMonitor';

const DATA = /spectrum\/data$/;

async function signedIn() {
  const world = await startWorld();
  const { demo } = world.server;
  const session = await world.signIn(await world.startApp(), demo.profile.mobile);
  const attention = new HealthAttentionDataManager(session);
  const headLine = new HeadLineManager(session, attention);
  // Reads the server's log anew at each call, so a test can compare it before and after a step.
  const queries = () => world.server.requestsTo('GET', DATA).map(({ query }) => query);
  return { ...world, demo, session, attention, headLine, queries };
}

test('the weather follows the phone, and leaves the tests and risks alone', async () => {
  const { headLine, session, position, queries } = await signedIn();
  // A silent phone gives no place until the test calls move(), so the first question goes out
  // without a city_location.
  position.state = 'silent';
  await headLine.start();
  expect(queries()).toEqual([{ category: 'facts,risks,weather' }]);
  const { facts, risks } = headLine.spectrumData;

  const monitor = new PositionMonitor({ session, headLineManager: headLine });
  await monitor.monitorPosition();
  position.move();
  // monitorPosition() does not wait for a place, so the test polls until the weather has been
  // stored.
  await expect.poll(() => session.kvStore.getItem(WEATHER_KEY)).toBeTruthy();
  expect(monitor.loading).toBe(false);
  expect(queries().slice(1)).toEqual([{ category: 'weather', city_location: '39.9,116.3' }]);
  expect(headLine.spectrumData).toMatchObject({ facts, risks });
  expect(await session.kvStore.getItem(WEATHER_KEY)).toEqual(headLine.spectrumData.env_data);

  // This move repeats the place already asked about and must cost no request; only the next one,
  // to 31.2,121.5, adds the third question.
  position.move();
  position.move({ latitude: 31.2, longitude: 121.5 });
  await expect.poll(() => monitor.position).toBe('31.2,121.5');
  expect(queries().slice(2)).toEqual([{ category: 'weather', city_location: '31.2,121.5' }]);

  monitor.stop();
  position.move({ latitude: 22.5, longitude: 114 });
  expect(queries()).toHaveLength(3);
});

test('every question after the first place names the last one, or its answer would lack the weather', async () => {
  const { headLine, queries } = await signedIn();
  // Nothing was loaded before, so this call alone teaches the manager the place. The two calls
  // after it pass none and must still send 39.9,116.3.
  await headLine.queryData({ cityLocation: '39.9,116.3', weatherOnly: true });
  await headLine.queryData();
  await headLine.start();
  expect(queries().map(({ city_location }) => city_location)).toEqual(Array(3).fill('39.9,116.3'));
});

test.each(['lost', 'silent'] as const)('a phone that is %s about where it is holds nothing up', async (state) => {
  const { headLine, session, position, queries } = await signedIn();
  position.state = state;
  const monitor = new PositionMonitor({ session, headLineManager: headLine });
  await monitor.monitorPosition();
  await expect.poll(() => monitor.loading).toBe(false);
  expect(queries()).toEqual([]);
});

test('everything is asked for anew after an hour, and after a failure', async () => {
  const { headLine, server, queries } = await signedIn();
  // Four refusals use up every attempt of the first start(), which therefore ends as failed. The
  // second start() gets the fifth request through, which gives the five full questions counted at
  // the end.
  server.next('GET', DATA, { status: 503, times: 4 });
  await headLine.start();
  expect(headLine.state).toBe('failed');
  await headLine.start();
  expect(headLine.state).toBe('running');
  await headLine.queryData({ weatherOnly: true });

  // Only the date is faked, one millisecond past the hour. Real timers keep running, so requests
  // still complete. The same weatherOnly call that asked for the weather a moment ago now has to
  // ask for everything.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3_600_001 });
  await headLine.queryData({ weatherOnly: true });
  vi.useRealTimers();
  const asked = queries().map(({ category }) => category);
  expect(asked).toEqual([...Array(5).fill(headLine.allParams), 'weather', headLine.allParams]);
});

test('a late answer does not undo a newer one, and what is as before is not drawn again', async () => {
  const { headLine, server, demo } = await signedIn();
  await headLine.start();
  const { risks } = headLine.spectrumData;
  const late = server.next('GET', DATA, { hold: true });
  const slow = headLine.queryData({ forceAll: true });
  // Two requests, the one from start() and the slow one, mean that the held answer is taken.
  // Without this wait the next query could be the one held back.
  await expect.poll(() => server.requestsTo('GET', DATA).length).toBe(2);
  server.spectrum.insteadFor(demo.uid).facts = [{ id: 'PH', grade: 3 }];
  await headLine.queryData({ forceAll: true });
  late.release();
  await slow;
  expect(headLine.spectrumData.facts).toEqual([{ id: 'PH', grade: 3 }]);
  // Compares identity, not content: risks that came back unchanged must remain the same object, or
  // whatever observes them would be drawn again.
  expect(headLine.spectrumData.risks).toBe(risks);
});

test('a late failure does not take away what has come since', async () => {
  const { headLine, server } = await signedIn();
  const late = server.next('GET', DATA, { status: 400, hold: true });
  const slow = headLine.queryData({ weatherOnly: true });
  await expect.poll(() => server.requestsTo('GET', DATA).length).toBe(1);
  await headLine.start();
  late.release();
  await slow;
  expect(headLine.state).toBe('running');
});

test.each([
  { name: 'no body', fault: { status: 204 } },
  { name: 'a hotel page', fault: { webPage: true } },
  { name: 'objects for texts', fault: { objectsForTexts: true } },
  { name: 'texts for lists', fault: { fields: { facts: 'none', risks: null } } },
])('an answer with $name costs nothing that was known', async ({ fault }) => {
  const { headLine, attention, server } = await signedIn();
  await headLine.start();
  const { spectrumData, attentions } = headLine;
  expect(spectrumData.facts?.length).toBeGreaterThan(5);
  expect(attentions).toContain('PH');
  // The pattern covers the spectrum as well as the attentions, and the fault never runs out, so no
  // later attempt can repair what the three calls below receive.
  server.next('GET', /spectrum|attentions/, { ...fault, times: Infinity });
  await headLine.queryData();
  await headLine.getAttentionFacts();
  await attention.load();
  expect(Object.keys(headLine.spectrumData)).toEqual(Object.keys(spectrumData));
  expect(headLine.attentions).toBeInstanceOf(Array);
  expect(attention.attentionData).toBeInstanceOf(Object);
});

test('the server need not say that somebody follows nothing', async () => {
  const { server, startApp, signIn } = await startWorld();
  server.isTerse = true;
  // Nothing here calls load(), so creating the manager has to start the first read by itself.
  const attention = new HealthAttentionDataManager(await signIn(await startApp(), server.addPerson().profile.mobile));
  await expect.poll(() => attention.state).toBe('running');
  expect(attention.attentionData).toEqual({});
});

test('following keeps to the newest list, and any id goes as one part of the path', async () => {
  const { headLine, attention, server, demo } = await signedIn();
  const late = server.next('GET', /spectrum\/attentions$/, { hold: true });
  const loading = headLine.getAttentionFacts();
  // Dots, slashes and a question mark would change the path or start a query if the id were not
  // encoded. The older list, still held back, does not have this id and must not wipe it out.
  await headLine.addAttentionFacts('../../logout?x=1');
  late.release();
  await loading;
  expect(headLine.attentions).toContain('../../logout?x=1');

  const slow = server.next('POST', /CA$/, { hold: true });
  const changes = [headLine.addAttentionFacts('CA'), headLine.addAttentionFacts('SG')];
  await expect.poll(() => server.requestsTo('POST', /CA$/).length).toBe(1);
  // Gives the change for SG time to finish, or to queue, while CA is still held. Whichever way it
  // goes, the answer for CA must not drop SG.
  await new Promise((resolve) => setTimeout(resolve, 200));
  slow.release();
  await Promise.all(changes);
  expect(headLine.attentions).toEqual(expect.arrayContaining(['CA', 'SG']));

  server.next('POST', /BLD$/, { lost: true });
  await headLine.addAttentionFacts('BLD');
  expect(headLine.attentions).toContain('BLD');

  server.next('DELETE', /PH$/, { lost: true });
  await headLine.removeAttentionFacts('PH');
  // The removal has to arrive in three places although the exchange was lost once: on the server,
  // in the headline list and in the data of the attention manager.
  expect(server.spectrum.followedBy(demo.uid)).not.toContain('PH');
  expect(headLine.attentions).not.toContain('PH');
  expect(attention.attentionData.facts?.map(({ id }) => id)).not.toContain('PH');
});

test('whoever was chosen last is shown, in whatever order the answers come', async () => {
  const { attention, server, demo } = await signedIn();
  const [first, second] = server.families.relativesOf(demo).filter((uid) => uid !== demo.uid);
  const late = server.next('GET', new RegExp(`attentions/${first}$`), { hold: true });
  const slow = attention.switchUser(first!);
  await attention.switchUser(second!);
  const shown = attention.attentionData;
  late.release();
  await slow;
  // The same object as before the release shows that the late answer for the first relative
  // replaced nothing.
  expect(attention.attentionData).toBe(shown);
  expect(shown.facts?.map(({ id }) => id).sort()).toEqual(['CA', 'SG']);

  const asked = server.requests.length;
  await attention.load();
  expect(server.requests).toHaveLength(asked);

  // An answer without a body has to leave an empty record. Keeping the previous data would show
  // the second relative's values as those of the first.
  server.next('GET', /attentions/, { status: 204 });
  await attention.switchUser(first!);
  expect(attention.attentionData).toEqual({});
});

test('the mood of the day outlives a restart', async () => {
  const { session } = await signedIn();
  const manager = new TalvenuManager({ session });
  await manager.start();
  manager.saveStatus(3);
  manager.saveGreeing('今天真好');
  manager.stop();
  // Comes after stop(), so it must not reach the storage: the next manager reads 3, not 1.
  manager.saveStatus(1);
  const next = new TalvenuManager({ session });
  await next.start();
  expect(next).toMatchObject({ _status: 3, _greeting: '今天真好', timestamp: 0 });
});

test('what is followed is read again with each new value', async () => {
  const { attention, server, session, demo } = await signedIn();
  server.spectrum.followedBy(demo.uid).push('PH');
  await attention.load();
  const known = attention.attentionData.facts?.find(({ id }) => id === 'PH')?.at;
  const entries = [{ term_ref: 'lab_tests:PH', value: '8' }];
  server.healthData.addDocument(demo.uid, { _id: 'new', category: 'urinalysis', start_time: Date.now() / 1000 + 60, entries });
  // The event is the only trigger here; no load() follows the new document, so the changed time
  // proves that the manager listens.
  session.eventStream!.emit(Events.RECORD_UPDATED, {});
  await expect.poll(() => attention.attentionData.facts?.find(({ id }) => id === 'PH')?.at).not.toBe(known);
  expect(attention.state).toBe('running');
});
