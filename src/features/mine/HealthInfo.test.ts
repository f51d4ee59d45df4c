/*
 * Tests the store of an account's health archive against a simulated server, with attention to
 * what is sent, what the phone keeps and what happens when requests fail, overlap or get lost. The
 * helper prepares an archive, signs in and waits for the store's first answer, so the tests start
 * from a loaded state. They then compare three places: the store, the copy in the session's
 * preferences and the archive on the server.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { HealthInfo, type HealthArchive } from './HealthInfo';

const MOBILE = '13900000004';
const RESOURCE = /health_info$/;
const gout = { term_ref: 'health_tags:gout', value: '痛风', start_date: '2019-03-01' };
const highBp = { term_ref: 'health_tags:high_bp', value: '高血压' };
const diabetes = { term_ref: 'health_tags:diabetes', value: '糖尿病史' };

/** An account with this archive, or with none, whose store has had its first answer. */
async function archiveOf(archive?: HealthArchive, { isTerse = false } = {}) {
  const world = await startWorld();
  world.server.isTerse = isTerse;
  const account = world.server.addAccount({ mobile: MOBILE });
  // The archive must be on the server before the store is made, as the store loads by itself.
  if (archive) world.server.healthInfo.archives.set(account.uid, archive);
  const session = await world.signIn(await world.startApp(), MOBILE);
  const store = new HealthInfo({ session });
  // Tests that count requests rely on this first answer: one GET is already done when they begin.
  await vi.waitFor(() => expect(store.loaded).toBe(true));
  const cached = () => session.preferences.getItem('userHealthInfo');
  const sent = () => world.server.requestsTo('PATCH', RESOURCE).map(({ body }) => body);
  return { ...world, account, session, store, cached, sent };
}

// Having no archive and having an empty one must look the same to the store and in the phone's
// copy.
test.each([undefined, {}])('a new account, whose archive is %j, can fill it', async (archive) => {
  const { store, server, account, cached } = await archiveOf(archive, { isTerse: true });
  expect([store.diseases, store.hobby, store.dietHabit, cached()]).toEqual([[], {}, {}, {}]);
  await store.addDisease(highBp);
  expect(server.healthInfo.archives.get(account.uid)).toEqual({ diseases: [highBp] });
});

test('a save sends one field, and leaves all others as they were', async () => {
  // The unknown field stands for whatever the store has no name for; it must survive in the
  // phone's copy.
  const archive = { diseases: [gout], diet_habit: { highSalt: true }, unknown: 1 };
  const { store, cached, sent } = await archiveOf(archive);
  await store.update('hobby', { smokingAge: '' });
  expect(sent()).toEqual([{ hobby: { smokingAge: '' } }]);
  expect(cached()).toEqual({ ...archive, hobby: { smokingAge: '' } });
  expect(store.hobby).toEqual({ smokingAge: '' });
});

test('diseases are added once, changed in part and removed', async () => {
  const { store, sent } = await archiveOf({ diseases: [gout] });
  await store.addDisease(highBp);
  // The refusal happens on the phone: no request for it appears in the list of sent bodies below.
  await expect(store.addDisease(highBp)).rejects.toThrow('health_tags:high_bp已存在');
  await store.updateDisease({ term_ref: gout.term_ref, start_date: '2020-01-01' });
  await store.deleteDisease(highBp);
  // This disease is not in the list. Removing it is no error, and it still sends the unchanged
  // list, which is why the last two bodies are equal.
  await store.deleteDisease(diabetes);
  const changed = { ...gout, start_date: '2020-01-01' };
  expect(sent().map(({ diseases }) => diseases)).toEqual([[gout, highBp], [changed, highBp], [changed], [changed]]);
  expect(store.diseases).toEqual([changed]);
});

test('diseases that are added at once all reach the server', async () => {
  const { store, server, account } = await archiveOf({ diseases: [gout] });
  // Each save sends the whole list, so two that start from the same [gout] would overwrite one
  // another. Three diseases at the end show that the second builds on the first.
  await Promise.all([store.addDisease(highBp), store.addDisease(diabetes)]);
  expect(server.healthInfo.archives.get(account.uid)).toEqual({ diseases: [gout, highBp, diabetes] });
});

test('what was entered on another phone stays when something is changed here', async () => {
  const { store, server, account } = await archiveOf({ diseases: [gout], hobby: { smokingAge: '5' } });
  const hobby = { smokingAge: '6', drinkingAge: '2' };
  // The server changes behind the store's back, which still holds one disease and a smokingAge of
  // '5'. The saves below must start from the server's state: '6' stays, and drinkingAge goes from
  // '2' to '3'.
  server.healthInfo.archives.set(account.uid, { diseases: [gout, diabetes], hobby });
  await store.addDisease(highBp);
  await store.update('hobby', { drinkingAge: '3' });
  const archive = { diseases: [gout, diabetes, highBp], hobby: { ...hobby, drinkingAge: '3' } };
  expect(server.healthInfo.archives.get(account.uid)).toEqual(archive);

  // A change needs a fresh archive first. When the reads fail, the deletion is rejected and the
  // store keeps its three diseases.
  server.next('GET', RESOURCE, { status: 500, times: 4 });
  await expect(store.deleteDisease(gout)).rejects.toMatchObject({ status: 500 });
  expect(store.diseases).toHaveLength(3);
});

test('a change that the server refuses is not carried out by the next one', async () => {
  const { store, server, sent } = await archiveOf({ diseases: [gout] });
  // One refusal is meant for the deletion and one for the update. The addition after them must
  // send gout unchanged, neither removed nor with the value '?'.
  server.next('PATCH', RESOURCE, { times: 2, status: 400 });
  await expect(store.deleteDisease(gout)).rejects.toMatchObject({ status: 400 });
  await expect(store.updateDisease({ ...gout, value: '?' })).rejects.toMatchObject({ status: 400 });
  expect(store.diseases).toEqual([gout]);
  await store.addDisease(highBp);
  expect(sent().at(-1)).toEqual({ diseases: [gout, highBp] });
});

test('a change whose answer gets lost is saved, not refused as one that is there already', async () => {
  const { store, server } = await archiveOf();
  // The server carries out the save, but its answer does not arrive. The store must not take its
  // own saved disease for a duplicate and reject the call.
  server.next('PATCH', RESOURCE, { lost: true });
  await store.addDisease(highBp);
  expect(store.diseases).toEqual([highBp]);
});

test('an answer from before a save does not undo it', async () => {
  const { store, server } = await archiveOf({ diseases: [gout] });
  const slow = server.next('GET', RESOURCE, { hold: true });
  const loading = store.load();
  // The second GET is the held one. Without this wait the addition's own read could be held
  // instead, and the save would not finish before the release.
  await vi.waitFor(() => expect(server.requestsTo('GET', RESOURCE)).toHaveLength(2));
  await store.addDisease(highBp);
  slow.release();
  await loading;
  expect(store.diseases).toEqual([gout, highBp]);
});

test('without a line the last archive is at hand; without one nothing is saved', async () => {
  const { session, server, sent } = await archiveOf({ diseases: [gout] });
  // The new store has no line, so what it shows right after construction can come only from the
  // phone's copy. Loading without a line neither rejects nor empties it.
  server.cutLine();
  const restarted = new HealthInfo({ session });
  expect(restarted.diseases).toEqual([gout]);
  await restarted.load();
  expect(restarted.diseases).toEqual([gout]);

  // With the copy gone too, the store does not know the archive. Saving a list with just the new
  // disease could wipe out the others, so the addition must fail and no PATCH may go out.
  await session.preferences.removeItem('userHealthInfo');
  const fresh = new HealthInfo({ session });
  await fresh.load();
  await expect(fresh.addDisease(highBp)).rejects.toThrow();
  server.restoreLine();
  expect(sent()).toEqual([]);
});

test('an answer that comes after the sign-out brings nothing back to the phone', async () => {
  const { store, session, server, values } = await archiveOf({ diseases: [gout] });
  const slow = server.next('GET', RESOURCE, { hold: true });
  const loading = store.load();
  await vi.waitFor(() => expect(server.requestsTo('GET', RESOURCE)).toHaveLength(2));
  // The session ends while the answer is still held back, and the release lets it arrive
  // afterwards. A store that wrote its copy then would leave a key of the account in the phone's
  // storage.
  await session.destroy();
  slow.release();
  await loading;
  expect([...values.keys()].filter((key) => key.includes('_User.'))).toEqual([]);
});
