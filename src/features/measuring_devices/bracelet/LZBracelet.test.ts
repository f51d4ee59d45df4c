/*
 * Runs the measuring devices feature against a test server and bracelet, and checks which readings
 * and night notes reach the account. `startWearer` binds a bracelet, can fill the phone's storage
 * beforehand, signs in, and returns helpers that hand over data and look at the server and at what
 * the phone still keeps. Data goes from the bracelet's event into a hold on the phone and from
 * there to the upload. The tests interrupt this path with the background, a restart, a removal or
 * a lost answer.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { installPhone } from '../../../platform/phone';
import { SampleBracelet } from '../../../platform/SampleBracelet';
import { MeasuringDevicesBundle } from '../MeasuringDevicesBundle';
import { LZDeviceBinder } from './LZDeviceBinder';

const NOTES = /\/user_notebooks$/;
const START = 1770681600;
/**
 * The places count in steps of 300 seconds. Only 60 and 62 become entries; null, 0 and 255 are
 * dropped but still take up their places.
 */
const RATES = { dataType: 'heartRates', startTime: START, offset: 300, heartRates: [60, null, 62, 0, 255] };

/** Somebody who wears one, with what their phone has kept. */
async function startWearer(kept: Record<string, object> = {}) {
  const world = await startWorld();
  const { server, bracelet } = world;
  const person = server.addPerson();
  server.measuringDevices.bind(person.uid, 'lz_bracelet.C47C8D6A21F0', { mac: bracelet.mac });
  const appSpace = await world.startApp(MeasuringDevicesBundle);
  const session = await world.signIn(appSpace, person.profile.mobile);
  // `takeOver` looks for keys that begin with the device's id in upper case. It does so when the
  // device starts, so they must be stored before the user space is joined.
  for (const [name, value] of Object.entries(kept)) await session.kvStore.setItem(`C47C8D6A21F0.${name}`, value);
  await appSpace.joinUserSpace(session);
  async function show({ userSpace } = appSpace) {
    userSpace!.notifyDidForeground(null);
    await userSpace!.tpDeviceManager.waitForInit(); // then the bracelet runs, too
    return userSpace!;
  }
  return {
    ...world,
    show,
    handOver: (data: object) => bracelet.emit('receiveData', { deviceId: bracelet.deviceId, data }),
    readings: () => [...server.healthData.documentsOf(person.uid).values()],
    // The summary is the first entry of a note, and `awakeTime` has become `awake_time` in it.
    nights: () => server.notebooks.of(person.uid).map(({ entries }) => (entries![0] as { awake_time: number }).awake_time),
    keptKeys: async () => (await session.kvStore.keys()).filter((key) => /^unsent|^C47C/.test(key)),
  };
}

test('what the bracelet has just handed over outlasts a closed app, and its removal, and arrives once', async () => {
  const { server, startApp, show, handOver, readings, keptKeys } = await startWearer();
  const userSpace = await show();
  handOver(RATES);
  // Another start time is another subject, so this gets an id and a key of its own instead of
  // being joined with the first.
  handOver({ ...RATES, startTime: START + 3600 });
  await expect.poll(keptKeys).toHaveLength(2);
  expect(readings()).toEqual([]); // more could come about the same
  userSpace.notifyWillBackground();

  const { tpDeviceManager } = await show(await startApp(MeasuringDevicesBundle));
  const times = () => readings().map(({ start_time }) => start_time);
  // Sorting as text gives the right order here, since both times have ten digits.
  await expect.poll(() => times().sort()).toEqual([START, START + 3600]);
  const [reading] = readings().filter(({ start_time }) => start_time === START);
  // 62 stands at index 2, hence START + 2 * 300. `toMatchObject` also compares the lengths of
  // arrays, so a third entry would fail.
  expect(reading!.entries).toMatchObject([{ value: '60' }, { value: '62', timestamp: START + 600 }]);
  expect(server.requestsTo('POST', /result_data_documents$/)).toHaveLength(2);

  handOver({ ...RATES, startTime: START + 7200 });
  // The removal comes before three quiet seconds have passed, so the timer has not yet released
  // this reading.
  await tpDeviceManager.removeTPDevice(tpDeviceManager.tpDevices[0]!);
  await expect.poll(times).toContain(START + 7200);
});

test('a night is noted once, by the report that reaches furthest, also when the server’s answer gets lost', async () => {
  const { server, show, handOver, nights, keptKeys } = await startWearer();
  const userSpace = await show();
  const night = { dataType: 'sleepReport', sleepTime: START };
  server.next('POST', NOTES, { lost: true });
  // All three share one id, made of the device and the sleep time. 8 replaces 2, and 5 does not
  // replace 8, so START + 28800 is left.
  for (const hours of [2, 8, 5]) handOver({ ...night, awakeTime: START + hours * 3600 });
  userSpace.notifyWillBackground(); // it need not become quiet
  await show();
  await expect.poll(nights).toEqual([START + 8 * 3600]);
  // Each round sends the app away and brings it back, until nothing is kept any more. A repeated
  // upload carries the same id, so the count below stays at one.
  const comeBack = async () => {
    userSpace.notifyWillBackground();
    await show();
    return keptKeys();
  };
  await expect.poll(comeBack).toEqual([]);
  expect(nights()).toHaveLength(1);
});

test('the lists of an earlier version arrive', async () => {
  const entries = [{ term_ref: 'lab_tests:SpO2', value: '97', timestamp: START }];
  const { show, readings, nights, keptKeys } = await startWearer({
    received: {
      heartRates: [{ ...RATES, _id: 'new' }],
      bloodOxygen: [{ _id: 'x', list: [{ timestamp: START, bloodOxygen: 96 }] }],
    },
    heartRates: [{ ...RATES, _id: 'older', startTime: START - 3600 }],
    processedBloodOxygen: [{ _id: 'hour', entries }],
    sleepReport: [{ _id: 'night', sleepTime: START, awakeTime: START + 3600 }],
  });
  await show();
  // Nothing sends the app to the background here, so the release waits for three quiet seconds
  // after the last list.
  await expect.poll(keptKeys, { timeout: 15_000 }).toEqual([]);
  expect(readings().map(({ _id }) => _id)).toEqual(expect.arrayContaining(['new', 'older', 'hour']));
  // Two heart rate documents, the finished hour and one made from the raw oxygen are four. The
  // last gets a new id, since `takeOxygen` sees the list but not the 'x'.
  expect([readings().length, nights().length]).toEqual([4, 1]);
});

test('on an emulator the bracelet is bound without a wearer, and hands over all that one can measure', async () => {
  const { server, startApp, signIn } = await startWorld();
  const sample = new SampleBracelet();
  installPhone(createMemoryPhone({ homeServer: server.url, bracelets: sample }).phone);
  const appSpace = await startApp(MeasuringDevicesBundle);
  await appSpace.joinUserSpace(await signIn(appSpace, server.addPerson().profile.mobile));
  const { tpDeviceManager } = appSpace.userSpace!;
  appSpace.userSpace!.notifyDidForeground(null);
  const received: unknown[] = [];
  // Listens to the sample itself, and before the binding, so that no early data is missed.
  sample.on('receiveData', (payload) => received.push((payload as { data: { dataType: string } }).data.dataType));

  const peripheral = { id: sample.mac, type: 'lz_bracelet', name: 'Band', isBound: false };
  await new LZDeviceBinder(peripheral, tpDeviceManager, () => {}).bind();
  await expect.poll(() => received).toEqual(['heartRates', 'bloodOxygen', 'sleepReport']);
});
