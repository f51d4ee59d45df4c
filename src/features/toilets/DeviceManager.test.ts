/*
 * Runs the toilet store in two settings. The first half uses a signed-in account with two toilets
 * on a test server and checks what survives restarts, damaged answers, refusals and a sign-out.
 * The second half, from managerInTime on, replaces the session with a bare function and fakes the
 * clock, so that polling and the patience of bindDevice can be measured in seconds. In both, the
 * order in which requests pass the store's lock decides much of the result.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { sleep } from '../../ground/async';
import type { Session } from '../../ground/session';
import { DeviceManager } from './DeviceManager';

const MOBILE = '13900000004';
const LIST = /\/devices$/;

/** Somebody with two toilets, whose list has been read once. */
async function startAccount() {
  const world = await startWorld();
  const { uid } = world.server.addAccount({ mobile: MOBILE });
  const [bedroom, guests] = ['主卧', '客卫'].map((name, index) =>
    world.server.toilets.add({ serialNumber: `000${index}BBBK0000`, owner: uid, name, status: { auth_code: 'secret' } }),
  );
  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  const userSpace = appSpace.userSpace!;
  // Leaves the account after each test, so that its store does not go on working into the next
  // one.
  onTestFinished(() => userSpace.exit());
  const { session, messageManager, deviceManager: manager } = userSpace;
  await manager.fetchDevices();
  const names = () => manager.devices.map(({ name }) => name);
  /** The store as it is after a restart of the app. */
  const restart = async () => {
    // Shares the session and its storage but begins with an empty device pool. start() reads only
    // what persist() wrote and sends no request, which is why it also works with the line cut.
    const restarted = new DeviceManager({ ...userSpace, session, messageManager });
    await restarted.start();
    return restarted;
  };
  return { ...world, uid, userSpace, session, manager, names, restart, bedroom: bedroom!, guests: guests! };
}

test('without a line the toilets of the last time show, and what people chose, but no key is kept', async () => {
  const { manager, server, session, restart, guests } = await startAccount();
  manager.selectDefaultTriggerDeviceId(guests.id);
  manager.selectDefaultTriggerItemId('basic');
  // Choosing a toilet or an item changes only the memory; persist() is what writes it, and it
  // leaves auth_code out of each status.
  await manager.persist();
  expect(JSON.stringify(await session.kvStore.getItem('deviceManagerState'))).not.toContain('secret');

  server.cutLine();
  const restarted = await restart();
  expect(restarted.devices.map(({ name, authCode }) => [name, authCode])).toEqual([
    ['主卧', undefined],
    ['客卫', undefined],
  ]);
  expect([restarted.defaultTriggerDeviceId, restarted.defaultTriggerItemId]).toEqual([guests.id, 'basic']);
  server.restoreLine();
  await restarted.fetchDevices();
  expect(restarted.devices[0]!.authCode).toBe('secret');
});

test('a toilet keeps its object while it is away, and another one takes its place for tests', async () => {
  const { manager, names, uid, bedroom, guests } = await startAccount();
  const [held] = manager.devices;
  expect(manager.defaultTriggerDeviceId).toBe(bedroom.id);
  bedroom.owner = undefined;
  await manager.fetchDevices();
  expect(names()).toEqual(['客卫']);
  // updateDevices marks every pooled toilet that is not in the new list. The object stays in the
  // pool, so the next list that has its id fills the same object again and clears the mark.
  expect(held!.removed).toBe(true);
  expect(manager.defaultTriggerDeviceId).toBe(guests.id);

  Object.assign(bedroom, { owner: uid }).state.name = '主卧二';
  await manager.fetchDevices();
  expect(manager.devices[0]).toBe(held);
  expect(held).toMatchObject({ name: '主卧二', removed: false });
});

test('a finger whose id is a number keeps its pages', async () => {
  const { manager, server } = await startAccount();
  server.next('GET', LIST, { fields: { remote_controller: { fingerprints: [{ id: 7, pages: [3, 4] }] } } });
  const [toilet] = await manager.fetchDevices();
  expect(toilet!.remoteController!.fingerprints).toMatchObject([{ id: '7', pages: [3, 4] }]);
});

test('a damaged field costs that field, a damaged answer nothing', async () => {
  const { manager, names, server, session, restart } = await startAccount();
  // Each field falls back alone: the name becomes an empty text, both slots stay as empty records
  // so that their positions hold, the error without a usable id is dropped, and the remote
  // controller becomes null.
  const damaged = { name: {}, slots: [null, { dipstick: 'x' }], status: [], errors: [{ id: {} }], remote_controller: 'none' };
  server.next('GET', LIST, { fields: damaged });
  const [toilet] = await manager.fetchDevices();
  expect(toilet).toMatchObject({ name: '', slots: [{}, {}], errors: [], remoteController: null });
  expect(toilet!.serialNumber).toBe('0000BBBK0000');

  // A sound list first puts the names back. The failing read after it throws before updateDevices
  // runs, so they stay.
  await manager.fetchDevices();
  server.next('GET', LIST, { webPage: true, times: 4 });
  await expect(manager.fetchDevices()).rejects.toThrow();
  expect(names()).toEqual(['主卧', '客卫']);

  // The 7 is no record and is dropped, while a record with nothing but its device_id is enough to
  // show a toilet.
  await session.kvStore.setItem('deviceManagerState', { devices: [7, { device_id: 'a' }], triggerDeviceId: {} });
  expect((await restart()).devices.map(({ id }) => id)).toEqual(['a']);
});

test('nobody has no toilets because an answer does not say which there are', async () => {
  const { manager, names, server, userSpace } = await startAccount();
  server.next('GET', LIST, { withoutLength: true, times: 2 });
  await expect(manager.fetchDevices()).rejects.toThrow();
  expect(names()).toHaveLength(2);
  const restarted = new DeviceManager(userSpace);
  await expect(restarted.fetchDevices()).rejects.toThrow();
  // Without toilets the state is that of the list request, so a failed read can be told from an
  // account that has none.
  expect(restarted.state).toBe('failed');
});

test('a silent removal shows at once, whatever list was on its way, and is taken back when the server refuses', async () => {
  const { manager, names, server, bedroom, guests } = await startAccount();
  const held = server.next('GET', LIST, { hold: true });
  const loaded = manager.fetchDevices();
  // The drop happens before the first await, so the name is gone without waiting. The DELETE
  // queues behind the held list, which still has the toilet and puts it back; the second drop,
  // after the DELETE, takes it off for good.
  const removed = manager.removeDevice(bedroom.id, { silent: true });
  expect(names()).toEqual(['客卫']);
  held.release();
  await loaded;
  expect(await removed).toBe(true);
  expect(manager.defaultTriggerDeviceId).toBe(guests.id);
  expect(names()).toEqual(['客卫']);

  server.next('DELETE', /./, { status: 400, times: 2 });
  await expect(manager.removeDevice(guests.id)).rejects.toMatchObject({ status: 400 });
  expect(names()).toEqual(['客卫']);
  expect(await manager.removeDevice(guests.id, { silent: true })).toBe(false);
  // The refused silent removal has already taken the toilet off, and the new read it starts is not
  // awaited. That read brings it back a moment later.
  expect(names()).toEqual([]);
  await expect.poll(names).toEqual(['客卫']);
});

test('a toilet is added with its password, and the server says why another cannot be', async () => {
  const { manager, names, server } = await startAccount();
  const toilet = server.toilets.add({ serialNumber: '5555BBBK5555', name: '新马桶' });
  toilet.password = '2468';
  await expect(manager.validDevicePassword(toilet.id)).rejects.toMatchObject({ status: 403 });
  // Sends dry_run, so the password is checked but the toilet is not added; the list below must
  // still lack it.
  await manager.validDevicePassword(toilet.id, '2468');
  await expect(manager.bindDevice('unknown')).rejects.toMatchObject({ status: 404, code: 'NotFound' });
  expect(names()).not.toContain('新马桶');
  await manager.bindDevice(toilet.id, toilet.bindCode, '2468');
  expect(names()).toContain('新马桶');
});

test('a toilet that was added without an answer is found in the list by the next try', async () => {
  const { manager, names, server, uid } = await startAccount();
  const toilet = server.toilets.add({ serialNumber: '5555BBBK5555', name: '新马桶' });
  // The POST succeeds and only the list after it fails. bindDevice rejects although the toilet has
  // its owner, and the id stays among the wanted ones. On the next try a 409 for a wanted id that
  // is listed counts as success.
  server.next('GET', LIST, { status: 400 });
  await expect(manager.bindDevice(toilet.id)).rejects.toThrow();
  expect(toilet.owner).toBe(uid);
  await manager.fetchDevices(); // it can show before anybody tries again
  await manager.bindDevice(toilet.id);
  expect(names()).toContain('新马桶');
});

test('after the sign-out a late list changes nothing', async () => {
  const { manager, names, server, userSpace, bedroom, phone, uid } = await startAccount();
  bedroom.state.name = '太晚';
  const held = server.next('GET', LIST, { hold: true });
  const loaded = manager.fetchDevices();
  // One read came from startAccount and the second is the held one. Signing out earlier could end
  // the session before that request was sent.
  await vi.waitFor(() => expect(server.requestsTo('GET', LIST)).toHaveLength(2));
  await userSpace.exit();
  held.release();
  await loaded;
  expect(names()).toEqual(['主卧', '客卫']);
  // persist() checks for an ended session as well, so the late list does not write the user's
  // storage anew.
  expect((await phone.keyValueStorage.allKeys()).filter((key) => key.includes(`User.${uid}`))).toEqual([]);
});

/** The store with a server that answers in a known time, so that hours pass in no time. */
function managerInTime(answer: (path: string, method?: string) => Promise<unknown>) {
  vi.useFakeTimers();
  const kvStore = { getItem: async () => ({}), setItem: async () => {} };
  const session = {
    uid: '1',
    kvStore,
    requestHealthCenterApi: (path: string, { request }: { request?: { method?: string } } = {}) => answer(path, request?.method),
  };
  const messageManager = { registerDevice() {} };
  return new DeviceManager({ session: session as unknown as Session, messageManager } as never);
}
afterEach(() => void vi.useRealTimers());

test('the list is read every half minute, but only while the account shows, and one request waits for the other', async () => {
  const log: string[] = [];
  const manager = managerInTime(async (_path, method = 'GET') => {
    log.push(`${method} asked at ${Date.now() / 1000 - begin}`);
    await sleep(5000);
    log.push('answered');
    return [];
  });
  // The answer above reads this only when a request arrives, which is after foreground(), so
  // declaring it later does no harm.
  const begin = Date.now() / 1000;
  manager.foreground();
  await vi.advanceTimersByTimeAsync(1000);
  void manager.removeDevice('a');
  await vi.advanceTimersByTimeAsync(39_000);
  // The removal is called at second 1 but waits for the lock until the list is answered at 5. The
  // read at 31 is answered at 36, within the 40 seconds that have passed.
  expect(log).toEqual(['GET asked at 0', 'answered', 'DELETE asked at 5', 'answered', 'GET asked at 31', 'answered']);
  manager.background();
  await vi.advanceTimersByTimeAsync(600_000);
  expect(log).toHaveLength(6);
  manager.foreground();
  await vi.advanceTimersByTimeAsync(1000);
  expect(log).toHaveLength(7);
  manager.stop();
  manager.foreground();
  await vi.advanceTimersByTimeAsync(600_000);
  // The eighth entry is the answer to the read already on its way. After stop() even foreground()
  // starts no new one.
  expect(log).toHaveLength(8);
});

test('a toilet that is taken is left alone once nobody waits for it', async () => {
  const request = vi.fn(async () => Promise.reject({ status: 409 }));
  const bound = managerInTime(request).bindDevice('a', undefined, null, () => false);
  // Attached before the clock moves, so that the rejection has a handler when it comes.
  const outcome = expect(bound).rejects.toEqual({ status: 409 });
  await vi.advanceTimersByTimeAsync(60_000);
  await outcome;
  expect(request.mock.calls.filter(([, method]: unknown[]) => method === 'POST')).toHaveLength(1);
});

test.each([
  ['is free after three refusals', 3, { attempts: 4, seconds: 15, outcome: 'bound' }],
  ['stays busy', Infinity, { attempts: 7, seconds: 30, outcome: 409 }],
])('a toilet that %s', async (_, refusals, expected) => {
  let attempts = 0;
  const manager = managerInTime(async (_path, method) => {
    // The millisecond matters: six pauses make exactly 30 seconds, and only the time of the
    // requests takes the wait beyond the limit, which must be exceeded, not just reached.
    await sleep(1);
    if (method === 'POST' && attempts++ < refusals) throw Object.assign(new Error(), { status: 409 });
    return [];
  });
  const begin = Date.now();
  const bound = manager.bindDevice('a').then(
    () => 'bound',
    (error) => error.status,
  );
  // Notes the time at the moment of the outcome; read after the clock has advanced, it would be 60
  // seconds in both cases.
  const ended = bound.then(() => Date.now());
  await vi.advanceTimersByTimeAsync(60_000);
  expect({ attempts, seconds: Math.round(((await ended) - begin) / 1000), outcome: await bound }).toEqual(expected);
});
