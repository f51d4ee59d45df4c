import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { MeasuringDevicesBundle } from '../MeasuringDevicesBundle';
import { Inbox } from './Inbox';

test('what the bracelet has just handed over outlasts a closed app, and its removal, and arrives once', async () => {
  const world = await startWorld();
  const { server, bracelet, values } = world;
  const person = server.addPerson();
  server.measuringDevices.bind(person.uid, 'lz_bracelet.C47C8D6A21F0', { mac: bracelet.mac });
  const appSpace = await world.startApp(MeasuringDevicesBundle);
  await appSpace.joinUserSpace(await world.signIn(appSpace, person.profile.mobile));
  const start = async ({ userSpace } = appSpace) => {
    await vi.waitFor(() => expect(userSpace!.healthDataManager.status).toBe('running'));
    userSpace!.notifyDidForeground(null);
    await userSpace!.tpDeviceManager.waitForInit(); // then the bracelet runs, too
  };
  const handle = vi.spyOn(Inbox.prototype, 'handle');
  await start();
  await vi.waitFor(() => expect(handle).toHaveBeenCalledTimes(4)); // until the next round, what comes has to wait

  const heard = { dataType: 'heartRates', startTime: 1770681600, offset: 300, heartRates: [60, null, 62, 0, 255] };
  const emit = (data: object) => bracelet.emit('receiveData', { deviceId: bracelet.deviceId, data });
  emit(heard);
  emit({ ...heard, startTime: 1770685200 });
  appSpace.userSpace!.notifyWillBackground();
  await vi.waitFor(() => expect(values.get(`_KV#User.${person.uid}#C47C8D6A21F0.received`)).toContain('1770685200'));

  const reopened = await world.startApp(MeasuringDevicesBundle);
  await start(reopened);
  const readings = () => [...server.healthData.documentsOf(person.uid).values()].map(({ start_time }) => start_time);
  await vi.waitFor(() => expect(readings()).toEqual([1770681600, 1770685200]));
  const [reading] = server.healthData.documentsOf(person.uid).values();
  expect(reading!.entries).toMatchObject([{ value: '60' }, { value: '62', timestamp: 1770682200 }]);
  expect(server.requestsTo('POST', /result_data_documents$/)).toHaveLength(2);

  emit({ ...heard, startTime: 1770688800 });
  const { tpDeviceManager } = reopened.userSpace!;
  await tpDeviceManager.removeTPDevice(tpDeviceManager.tpDevices[0]!);
  await vi.waitFor(() => expect(readings()).toContain(1770688800));
});
