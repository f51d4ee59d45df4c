/*
 * Runs BleEnv against a phone in memory whose permissions, location switch and dialogs share the
 * one object held. Questions go through ask, which notes them in held.asked and answers with
 * held.agrees, so a test can compare both their order and the resulting props. Each test calls
 * open, which resets that object and mounts a new env, and mostly waits with guided until the
 * asking is over.
 */
import { afterEach, expect, test } from 'vitest';

import type { BluetoothState } from '../platform/bluetooth';
import { createMemoryPhone } from '../platform/memory/memoryPhone';
import type { PermissionState } from '../platform/permissions';
import { installPhone } from '../platform/phone';
import { BleEnv } from './BleEnv';

const held = {
  location: 'granted' as PermissionState,
  bluetooth: 'granted' as PermissionState,
  locationOn: true,
  /** The buttons that the person presses, and what else they agree to. */
  agrees: true,
  asked: [] as string[],
};

const ask = (question: string) => {
  held.asked.push(question);
  return held.agrees;
};

// One phone for all tests: the app follows the Bluetooth of the phone that it started on.
const { phone, bluetooth } = createMemoryPhone({
  permissions: {
    check: async (name) => held[name as 'location' | 'bluetooth'],
    // A request without a reason is noted as "may use bluetooth", which keeps it apart from
    // "bluetooth", the question to switch it on.
    async request(name, reason = `may use ${name}`) {
      return (held[name as 'location' | 'bluetooth'] = ask(reason) ? 'granted' : 'blocked');
    },
  },
  locationSetting: {
    isOn: async () => held.locationOn,
    openSettings: async () => (held.locationOn = ask('settings')),
  },
  alert: {
    show({ title, buttons }) {
      // The button is looked up by its text, so both labels must match those of the dialog
      // exactly.
      const answer = ask(title!) ? '去打开' : '取消';
      buttons.find(({ text }) => text === answer)!.onPress!();
    },
  },
});
bluetooth.answer = async () => ask('bluetooth');

let env: BleEnv;
// Ends the loop that looks again every two seconds. Left running, it would read held during the
// next test.
afterEach(() => env.unmount());

/** On an Android that wants to know the place, if no other is named. */
function open({
  state = 'on',
  android = '11',
  ...situation
}: Partial<typeof held> & { state?: BluetoothState; android?: string }) {
  installPhone({ ...phone, deviceInformation: { ...phone.deviceInformation, systemVersion: android } });
  Object.assign(held, { location: 'granted', bluetooth: 'granted', locationOn: true, agrees: true, asked: [] }, situation);
  // Comes before the mount, which starts the guide at once.
  bluetooth.turn(state);
  env = new BleEnv();
  env.mount();
}

/**
 * The mount waits for neither the guide nor the first look, so their end can only be polled for.
 */
const guided = () => expect.poll(() => [env.props.inited, env.onGuide]).toEqual([true, false]);

const LOCATION = '因系统要求，蓝牙使用时需打开定位功能';
const nothing = { location: 'denied', locationOn: false, state: 'off' } as const;

test('asks for nothing where nothing is missing', async () => {
  open({});
  await guided();
  expect(env.props.ready).toBe(true);
  expect(held.asked).toEqual([]);
});

test('asks for all that is missing, one after the other', async () => {
  open(nothing);
  await guided();
  // "settings" follows because the dialog was agreed to. The permission for Bluetooth is granted
  // from the start, so only the switch is asked for.
  expect(held.asked).toEqual([LOCATION, '位置服务', 'settings', 'bluetooth']);
  await expect.poll(() => env.props.ready).toBe(true);
});

test('asks for no place where Bluetooth needs none', async () => {
  // Version 12 is not below 12, so both conditions about the place hold although held denies them.
  open({ ...nothing, android: '12', agrees: false });
  await guided();
  expect(held.asked).toEqual(['bluetooth']);
  bluetooth.turn('on');
  expect(env.props.ready).toBe(true);
});

test('asks nobody twice, but notices what they switch on themselves', async () => {
  open({ ...nothing, agrees: false });
  await guided();
  // The refused dialog never gets as far as "settings".
  expect(held.asked).toEqual([LOCATION, '位置服务', 'bluetooth']);
  expect(env.props).toMatchObject({ locationEnabled: false, locationGranted: false, bleState: 'off', ready: false });
  Object.assign(held, { location: 'granted', locationOn: true });
  bluetooth.turn('on');
  await expect.poll(() => env.props.ready).toBe(true);
  expect(held.asked).toHaveLength(3);
});

test('who refuses Bluetooth to the app is told so, and not asked to switch it on', async () => {
  open({ bluetooth: 'denied', state: 'off', agrees: false });
  await guided();
  expect(held.asked).toEqual(['may use bluetooth']);
  bluetooth.turn('on');
  expect(env.props).toMatchObject({ bleGranted: false, ready: false });
});

test('waits until the phone knows whether Bluetooth is on, and asks no more once the screen is closed', async () => {
  // The manager turns "unknown" into "init", so inited stays false and the guide waits inside
  // switchOn.
  open({ state: 'unknown' });
  await expect.poll(() => env.updatedOnce).toBe(true);
  expect(env.props).toMatchObject({ inited: false, onGuide: true });
  env.unmount();
  // Bluetooth is now known to be off, which would lead to a question if switchOn did not check
  // again that the screen is still open.
  bluetooth.turn('off');
  await expect.poll(() => env.onGuide).toBe(false);
  expect(held.asked).toEqual([]);
});

test('what cannot be read counts as missing', async () => {
  // The replacement stays on the phone that the tests share, so a test that needs the real answer
  // has to run before this one.
  phone.locationSetting.isOn = () => Promise.reject(new Error('No answer'));
  open({ agrees: false });
  await guided();
  expect(env.props).toMatchObject({ locationEnabled: false, locationGranted: true, ready: false });
});
