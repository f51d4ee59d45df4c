/*
 * Checks when a reading counts as new on a phone with two accounts, and which weighings are
 * refused or converted. startHousehold builds the world and hands out the same device as each
 * account sees it; its restart opens the app again on that world, so only marks that were kept can
 * answer. listenTo opens a session that ends with the test, and hearWeighing plays one scale frame
 * through such a session to its result.
 */
import dayjs from 'dayjs';
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import type { AppSpace } from '../../../app/AppSpace';
import { clock } from '../../../ground/clock';
import { TSECFatScaleConnection } from '../scale/TSECFatScaleConnection';
import type { MeasuringDevice } from './MeasuringDevice';

const METER = 'sphygmomanometer.AES-U181';
const SCALE = 'tsec_fat_scale.C8:B:12:34:56:78';
const CONNECTED_SCALE = 'ic_fat_scale.A1:B2:C3:D4:E5:F6';

/** Two accounts on one phone, which have both added the device. */
async function startHousehold(deviceId: string) {
  const world = await startWorld();
  const appSpace = await world.startApp();
  for (const { uid, profile } of [world.server.addPerson(), world.server.addPerson()]) {
    // The part after the dot serves as the address: C8:B:12:34:56:78 for SCALE, AES-U181 for
    // METER.
    world.server.measuringDevices.bind(uid, deviceId, { mac: deviceId.split('.')[1] });
    await appSpace.joinUserSpace(await world.signIn(appSpace, profile.mobile));
  }
  async function devicesOf({ userSpaces }: AppSpace) {
    // The devices are looked up only after both managers have finished loading.
    await Promise.all(userSpaces.map(({ tpDeviceManager }) => tpDeviceManager.waitForInit()));
    const [one, other] = userSpaces.map(({ tpDeviceManager }) => tpDeviceManager.getDevice(deviceId) as MeasuringDevice);
    return { one: one!, other: other! };
  }
  /** The marks of both accounts, after the app was closed and opened. */
  async function restart() {
    const { one, other } = await devicesOf(await world.startApp());
    return { one: one.lastReceivedData, other: other.lastReceivedData };
  }
  return { ...world, ...(await devicesOf(appSpace)), appSpace, restart };
}

function listenTo(device: MeasuringDevice) {
  const session = device.onCreateConnect();
  session.start();
  // Stops the listening even when an expectation fails, so that no scan or subscription reaches
  // into the next test.
  onTestFinished(() => session.stop());
  return session;
}

test.each([METER, SCALE, CONNECTED_SCALE])('a reading of %s is new once on this phone', async (deviceId) => {
  const { one, restart } = await startHousehold(deviceId);
  expect(one.lastReceivedData.isNew('first')).toBe(true);
  const { other } = await restart();
  // Asking isNew also keeps the mark. So 'first', asked by one account before the restart, is old
  // for the other, and 'second' is new only the first time.
  expect(['first', 'second', 'second'].map((mark) => other.isNew(mark))).toEqual([false, true, false]);
});

test('the marks that accounts have kept for themselves count for all, until the next reading', async () => {
  const { appSpace, restart } = await startHousehold(METER);
  const marks = ['23-5-17 9:30', '23-5-17 8:00'];
  for (const [index, { session }] of appSpace.userSpaces.entries()) {
    await session.preferences.clientPreferences.save(`last_reading.${METER}`, marks[index]);
  }
  const { one, other } = await restart();
  // Four questions, two marks for each of two accounts, and each must be answered with false,
  // whichever account had kept the mark.
  expect(marks.flatMap((mark) => [one.isNew(mark), other.isNew(mark)])).not.toContain(true);
  expect(one.isNew('23-5-18 7:00')).toBe(true);
  expect((await restart()).other.isNew(marks[0]!)).toBe(true); // as after a change of batteries
});

test('a weight that nobody has is no weighing, and does not stand in the way of the sound one', async () => {
  const { server, one } = await startHousehold(SCALE);
  const session = listenTo(one);
  const hear = vi.spyOn(session as unknown as { hear(): void }, 'hear');
  // The first three are refused: no number twice, then 0x2710 = 10000, which is 1000.0 kg. The
  // last, 0x028d = 653, is 65.3 kg.
  for (const [high, low, properties] of [
    [0xff, 0xff, 0x01],
    [0xff, 0xff, 0x15], // in pounds with two decimals, which would make 298 kg
    [0x27, 0x10, 0x01],
    [0x02, 0x8d, 0x01],
  ] as const) {
    expect(session.modal_result).toBeNull();
    // All four frames carry the id 7, so the last one counts only if the refused ones have not
    // used that id up. The address bytes are written C8:B:12:34:56:78, without the zero of 0x0b,
    // as in SCALE.
    server.measuringDevices.scale.frame = [0xc0, 7, high, low, 0x13, 0x88, 0, 2, properties, 0xc8, 0x0b, 0x12, 0x34, 0x56, 0x78];
    const heard = () => JSON.stringify(hear.mock.lastCall);
    // Waits until this very frame was heard. Otherwise the check for null at the top of the loop
    // could pass before the frame had arrived.
    await vi.waitFor(() => expect(heard()).toContain([high, low, 0x13, 0x88, 0, 2, properties].join()));
  }
  expect(session.modal_result?.data).toMatchObject([{ value: 65.3 }]);
});

test('nor is it on the scale that keeps connected', async () => {
  const { fatScale, one } = await startHousehold(CONNECTED_SCALE);
  const session = listenTo(one);
  const weigh = (weight_kg: number) => fatScale.emit('weight A1:B2:C3:D4:E5:F6', { weight_kg, time: 1770681600 }, true);
  weigh(6553.5);
  expect(session.modal_result).toBeNull();
  weigh(65.35);
  expect(session.modal_result?.data).toMatchObject([{ value: '65.4' }]);
});

/** What the scale's session makes of a weighing, of 65.3 kg unless given. */
async function hearWeighing(
  { server, one }: Awaited<ReturnType<typeof startHousehold>>,
  { weight = [0x02, 0x8d], ohms = [0x13, 0x88], properties = 1 } = {},
) {
  // With the ids forgotten, only the marks kept by the device can tell a repeat.
  TSECFatScaleConnection['lastDataIds'].clear(); // as after a restart
  const session = listenTo(one);
  server.measuringDevices.scale.frame = [0xc0, 9, ...weight, ...ohms, 0, 2, properties, 0xc8, 0x0b, 0x12, 0x34, 0x56, 0x78];
  // The session says this once it has accepted a frame of its scale, also when the weighing is an
  // old one and leaves no result.
  await vi.waitFor(() => expect(session.connectStatus).toBe('已连接'));
  session.stop();
  return session.modal_result;
}

test('a resistance that nobody has counts as not measured, and does not cost the weight', async () => {
  const reading = await hearWeighing(await startHousehold(SCALE), { ohms: [0xff, 0xff] });
  expect(reading).toMatchObject({ data: [{ value: 65.3 }], extraData: { resistance: 0 } });
});

test('a weight in stones and pounds is told in kilograms, as people read them', async () => {
  // 0x19 means a steady weight in stones: 10 stones and 0x32 = 50 tenths of a pound give 63.5 + 5
  // / 2.2, about 65.8 kg.
  const reading = await hearWeighing(await startHousehold(SCALE), { weight: [0x0a, 0x32], properties: 0x19 });
  expect(reading?.data).toMatchObject([{ value: 65.8 }]);
});

test('a weighing that is still called out as the hour turns counts once, and an equal one of the next day anew', async () => {
  const household = await startHousehold(SCALE);
  const now = vi.spyOn(clock, 'dayjs');
  onTestFinished(() => now.mockRestore());
  // The mark holds the hour. At 08:00:10 the session also asks for the mark of five minutes
  // before, in hour 07, which the first weighing has left. A day later neither hour matches.
  for (const [time, isNew] of [
    ['2024-03-06T07:59:50', true],
    ['2024-03-06T08:00:10', false],
    ['2024-03-07T08:00:10', true],
  ] as const) {
    now.mockReturnValue(dayjs(time));
    expect(Boolean(await hearWeighing(household)), time).toBe(isNew);
  }
});
