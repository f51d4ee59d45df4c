import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { UserFamilyManager } from './UserFamilyManager';

const FAMILIES = /user_families/;

test('a list that was asked for before a removal does not bring the member back', async () => {
  const world = await startWorld();
  const { server } = world;
  const session = await world.signIn(await world.startApp(), server.demo.profile.mobile);
  const store = new UserFamilyManager(session);
  await store.load();
  const { id, members } = store.user_families[0]!;
  const relative = members.find((uid) => uid !== session.uid)!;

  server.next('POST', FAMILIES, { status: 400 });
  await store.removeMember(id!, relative);
  expect(store.status).toBe('error');

  const early = server.next('GET', FAMILIES, { hold: true });
  const earlyLoad = store.load();
  await store.removeMember(id!, relative);
  expect(store.status).toBe('done');
  await store.load();
  early.release();
  await earlyLoad;
  expect(store.user_families[0]!.members).toEqual(members.filter((uid) => uid !== relative));
});

test('a family whose ids are numbers has all its members', async () => {
  const world = await startWorld();
  const { server } = world;
  server.isTerse = true;
  const session = await world.signIn(await world.startApp(), server.demo.profile.mobile);
  const [family] = server.families.list;
  Object.assign(family!, { familyId: '12', convid: '34' });
  const store = new UserFamilyManager(session);
  await store.load();
  expect(store.user_families).toMatchObject([{ members: family!.members, familyId: '12', convid: '34' }]);
});

test('whoever has left while the answer got lost has left', async () => {
  const world = await startWorld();
  const { server } = world;
  const session = await world.signIn(await world.startApp(), server.demo.profile.mobile);
  const store = new UserFamilyManager(session);
  await store.load();
  server.next('POST', FAMILIES, { lost: true });
  await store.removeMember(store.user_families[0]!.id!, session.uid);
  expect([store.status, store.user_families]).toEqual(['done', []]);
});

test('an answer without a list takes no family away', async () => {
  const world = await startWorld();
  const { server } = world;
  const session = await world.signIn(await world.startApp(), server.demo.profile.mobile);
  const store = new UserFamilyManager(session);
  for (const fault of [{ json: { items: 'login' } }, { status: 200 }]) {
    server.next('GET', FAMILIES, fault);
    await store.load();
    expect([store.isUnknown, store.user_families]).toEqual([true, []]);
  }
  await store.load();
  for (const fault of [{ status: 200 }, { fields: { members: null } }]) {
    server.next('GET', FAMILIES, fault);
    await store.load();
    expect(store.user_families).toHaveLength(1);
  }
});

test('an invitation goes to the family that there is, also when it could not be read at first', async () => {
  const world = await startWorld();
  const { server } = world;
  const session = await world.signIn(await world.startApp(), server.demo.profile.mobile);
  const early = server.next('GET', FAMILIES, { status: 400, times: Infinity });
  const store = new UserFamilyManager(session);
  await expect(store.findFamily()).rejects.toMatchObject({ status: 400 });
  early.release();
  expect(await store.findFamily()).toMatchObject({ familyId: server.families.of(session.uid)[0]!.familyId });
});
