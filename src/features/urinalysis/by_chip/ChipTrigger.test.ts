/*
 * Tests `ChipTrigger` against a simulated world in which one person owns two toilets, each with a
 * common kind of chip and another one. `atScreen` signs in, loads the toilets, stores what the
 * phone should remember and only then enters the trigger. The tests follow the choice from there:
 * how it is made, kept, restored and cleaned, and how a start reports its result.
 */
import { runInAction } from 'mobx';
import { expect, onTestFinished, test, vi } from 'vitest';

import { chips } from '../../../../simulator/world/toilets/Toilets';
import { startWorld } from '../../../../tests/storeWorld';
import { ChipTrigger } from './ChipTrigger';

const MOBILE = '13900000039';
const COMMON = 'toilet_dipstick_v60';
const OTHER = 'toilet_dipstick_v70';

/** Somebody with two toilets, who remembers this. */
async function atScreen(remembered?: unknown) {
  const world = await startWorld();
  const { uid } = world.server.addAccount({ mobile: MOBILE });
  const [first, second] = ['0001BBBK0039', '0002BBBK0039'].map((serialNumber) =>
    world.server.toilets.add({ serialNumber, owner: uid, chips: [chips(), chips({ category_id: OTHER })] }),
  );
  first!.pace.millis = 0;
  const appSpace = await world.startApp();
  await appSpace.joinUserSpace(await world.signIn(appSpace, MOBILE));
  onTestFinished(() => appSpace.userSpace?.exit());
  const { deviceManager, session } = appSpace.userSpace!;
  await deviceManager.fetchDevices();
  // It must be stored before `enter`, which reads it once.
  if (remembered !== undefined) await session.kvStore.setItem('trigger_selected_info', remembered);
  const openResult = vi.fn();
  const trigger = new ChipTrigger(deviceManager, openResult);
  const leave = trigger.enter();
  onTestFinished(leave);
  await vi.waitFor(() => expect(trigger.inited).toBe(true));
  const kept = () => session.kvStore.getItem('trigger_selected_info');
  return { ...world, deviceManager, trigger, leave, openResult, kept, first: first!, second: second! };
}

test('the first toilet and its first usable chips are chosen, and each choice is kept', async () => {
  const { trigger, kept, deviceManager, first, second } = await atScreen();
  expect([trigger.selectedDevice?.id, trigger.selectedDipstickCategory?.id]).toEqual([first.id, COMMON]);
  trigger.selectDipstickCategory(OTHER);
  deviceManager.selectDefaultTriggerDeviceId(second.id);
  // The second toilet had no choice yet, so its first usable kind is taken. That begins a new map,
  // which is why the first toilet's choice is not in it.
  await vi.waitFor(async () => expect(await kept()).toEqual({ device: second.id, dipsticks: { [second.id]: COMMON } }));
});

test('a remembered choice comes back, and stays though its chips are used up', async () => {
  const id = 'kyv-toilet-device.0002BBBK0039';
  const { trigger, deviceManager, second } = await atScreen({ device: id, dipsticks: { [id]: OTHER, gone: COMMON } });
  expect(trigger).toMatchObject({ selectedDevice: { id }, selectedDipstickCategory: { id: OTHER }, startLabel: '立即启动' });
  // The second slot holds the remembered kind. Its category is still listed when no chips are
  // left, so the saved id still finds it and no other kind is chosen.
  second.state.slots[1]!.dipstick!.left_count = 0;
  await deviceManager.fetchDevices();
  expect(trigger).toMatchObject({ selectedDipstickCategory: { id: OTHER }, startLabel: '无可用芯片' });
  // Now both slots are used up and the toilet itself cannot test, which the label tells before
  // anything about chips.
  second.state.slots[0]!.dipstick!.left_count = 0;
  await deviceManager.fetchDevices();
  expect(trigger.startLabel).toBe('设备当前不可检测');
});

test('what the phone remembers can be anything, and the last toilet can go', async () => {
  // A list is no device id and an object matches no category id, so both choices fall back to the
  // first toilet and its first usable kind.
  const { trigger, deviceManager, first } = await atScreen({
    device: ['?'],
    dipsticks: { 'kyv-toilet-device.0001BBBK0039': {} },
  });
  expect(trigger).toMatchObject({ selectedDevice: { id: first.id }, selectedDipstickCategory: { id: COMMON } });
  // The change runs the trigger's autorun at once, so the default id is already null on the next
  // line.
  runInAction(() => (deviceManager.devices = []));
  expect([trigger.selectedDevice, deviceManager.defaultTriggerDeviceId]).toEqual([undefined, null]);
});

test('a start names the chips alone, happens once, and its result opens only while somebody waits', async () => {
  const { trigger, server, openResult, leave } = await atScreen();
  // The first call marks itself as requesting before it waits for anything, so the second returns
  // without a request.
  await Promise.all([trigger.trigger(), trigger.trigger()]);
  const starts = server.requestsTo('POST', /start_urinalysis_actions$/).map(({ body }) => body);
  expect(starts).toEqual([{ dipstick_type: COMMON, report_types: null, box_index: null }]);
  // One call with undefined: the start had no failure to hand over.
  expect(openResult.mock.calls).toEqual([[undefined]]);
  const second = trigger.trigger();
  // Somebody leaves while the start is still being awaited, so its result must not open and the
  // count stays at one.
  leave();
  await second;
  expect(openResult).toHaveBeenCalledOnce();
});
