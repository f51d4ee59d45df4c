import { afterEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { MeasuringDevicesBundle } from './MeasuringDevicesBundle';
import { TSECFatScale } from './scale/TSECFatScale';
import { TPDevice } from './TPDevice';

const LIST = /\/third_party_devices$/;
const ONE = /\/third_party_devices\/./;
const SCALE = 'tsec_fat_scale.C8:B:12:34:56:78';

afterEach(() => vi.restoreAllMocks());

/** Somebody with these devices, and what has become of them since. */
async function startAccount(...ids: string[]) {
  const world = await startWorld();
  const person = world.server.addPerson();
  ids.forEach((id) => world.server.measuringDevices.bind(person.uid, id));
  const appSpace = await world.startApp(MeasuringDevicesBundle);
  const events: string[] = [];
  for (const step of ['start', 'stop'] as const) {
    vi.spyOn(TPDevice.prototype, step).mockImplementation(function (this: TPDevice) {
      events.push(`${step} ${this.deviceId}`);
    });
  }
  async function enter() {
    await appSpace.joinUserSpace(await world.signIn(appSpace, person.profile.mobile));
    const userSpace = appSpace.userSpace!;
    return { userSpace, manager: userSpace.tpDeviceManager };
  }
  return { ...world, person, events, enter };
}

test('a device that stays keeps its object and is started once, whatever else comes and goes', async () => {
  const { enter, events } = await startAccount(SCALE, 'odd.1');
  const { userSpace, manager } = await enter();
  userSpace.notifyDidForeground(null);
  await expect.poll(() => events).toEqual([`start ${SCALE}`, 'start odd.1']);
  const scale = manager.getDevice(SCALE);
  expect(scale).toBeInstanceOf(TSECFatScale);

  const name = 'sphygmomanometer.AES-U1.5';
  await manager.bind(name, {});
  const [meter] = manager.getDevices('sphygmomanometer');
  expect(meter).toMatchObject({ id: 'AES-U1', deviceId: name });
  await manager.removeTPDevice(manager.getDevice('odd.1')!);
  await manager.reloadDevices();
  expect(manager.tpDevices).toEqual([scale, meter]);
  expect(events.slice(2)).toEqual([`start ${name}`, 'stop odd.1']);
});

test('an account that has gone to the back before its first list came has no device running', async () => {
  const { enter, events, server } = await startAccount(SCALE);
  const list = server.next('GET', LIST, { hold: true });
  const { userSpace } = await enter();
  userSpace.notifyDidForeground(null);
  userSpace.notifyWillBackground();
  list.release();
  await expect.poll(() => events).toEqual([`start ${SCALE}`, `stop ${SCALE}`]);
});

test('a device whose answer got lost is there at the next try, and one that another phone has added is refused', async () => {
  const { enter, server, person } = await startAccount();
  const { manager } = await enter();
  await manager.waitForInit();
  const answer = server.next('POST', ONE, { hold: true });
  const binding = expect(manager.bind(SCALE, { mac: 'C8:B:12:34:56:78' })).rejects.toThrow();
  await expect.poll(() => server.measuringDevices.of(person.uid)).toHaveLength(1);
  server.cutLine();
  answer.release();
  await binding;

  server.restoreLine();
  await manager.bind(SCALE, {});
  expect(manager.getDevice(SCALE)).toMatchObject({ mac: 'C8:B:12:34:56:78' });
  expect(server.requestsTo('POST', ONE).map(({ path }) => path.split('/').at(-1))).toEqual([SCALE, SCALE]);

  server.measuringDevices.bind(person.uid, 'sphygmomanometer.卧室/1');
  await expect(manager.bind('sphygmomanometer.卧室/1', {})).rejects.toMatchObject({ status: 409 });
});

test('a new name is there once the server has it, and outlives the next change of the list', async () => {
  const { enter, server } = await startAccount(SCALE);
  const { manager } = await enter();
  await manager.waitForInit();
  const scale = manager.getDevice(SCALE)!;
  server.next('PUT', ONE, { status: 400 });
  await expect(scale.update({ name: '浴室' })).rejects.toMatchObject({ status: 400 });
  expect(scale.name).toBe('体脂秤');
  await scale.update({ name: '浴室' });
  await manager.bind('sphygmomanometer.AES-U1', {});
  expect(scale.name).toBe('浴室');
});

test('a server that does not say how long its list is takes no device away', async () => {
  const { enter, events, server } = await startAccount(SCALE);
  const { manager } = await enter();
  await manager.waitForInit();
  server.next('GET', LIST, { withoutLength: true });
  await manager.reloadDevices();
  expect([manager.tpDevices.map(({ deviceId }) => deviceId), events]).toEqual([[SCALE], []]);
});
