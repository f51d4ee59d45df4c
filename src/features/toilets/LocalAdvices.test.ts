/*
 * Checks which advice card somebody gets for a given set of toilets, where following it leads, and
 * that a finished card stays away. The helpers build toilets from plain records, start
 * LocalAdvices with a partial session and device manager, and press the first card while noting
 * what it opens. Stores made for the same user share their data, which the last test relies on
 * when it starts the advice again.
 */
import { expect, test } from 'vitest';

import type { Session } from '../../ground/session';
import { KVStore } from '../../ground/storage';
import type { Navigation } from '../../navigation/routeTypes';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import type { DeviceManager } from './DeviceManager';
import { AdviceIds, LocalAdvices } from './LocalAdvices';
import type { ToiletDevice } from './ToiletDevice';
import { ToiletState } from './ToiletState';

installPhone(createMemoryPhone().phone);

/** A toilet; with a list of people, one whose reader knows a finger of each. */
const toilet = (name: string, fingersOf?: string[]) =>
  new ToiletState({
    device_id: name,
    name,
    remote_controller: fingersOf && { fingerprints: fingersOf.map((uid) => ({ id: uid, uid })) },
  }) as ToiletDevice;

const start = (...devices: ToiletDevice[]) => startWith({ devices, state: 'loaded' });

/**
 * The casts let two partial objects pass for the real ones, so LocalAdvices may use no more than
 * uid and kvStore of the session here.
 */
async function startWith(deviceManager: Pick<DeviceManager, 'devices' | 'state'>) {
  const session = { uid: 'me', kvStore: KVStore.createUserStore('me') } as Session;
  const advices = new LocalAdvices({ session, deviceManager: deviceManager as DeviceManager });
  // Not awaited yet, so that the next line sees the moment before storage has answered, when no
  // card may show.
  const starting = advices.start();
  expect(advices.currentAdvices).toEqual([]);
  await starting;
  return advices;
}

/** Follows the first card. In a list, the choice is taken. */
function follow(advices: LocalAdvices, choice = 0) {
  // Sheets and navigation go into one list, so the tests also check their order and that nothing
  // else was opened.
  const seen: unknown[] = [];
  const navigation = { navigate: (...opened: unknown[]) => seen.push(opened) } as unknown as Navigation;
  const ActionSheet: Parameters<LocalAdvices['currentAdvices'][number]['onPress']>[0]['ActionSheet'] = {
    showActionSheetWithOptions({ options }, onAction) {
      seen.push(options);
      onAction(choice);
    },
  };
  advices.currentAdvices[0]!.onPress({ navigation, ActionSheet });
  return seen;
}

// In the last two rows the session belongs to 'me'. A reader that knows 'you' alone still leaves
// the fingerprint advice, while one finger of 'me' on any reader ends it.
test.each([
  ['no toilet', [], ['device.bindToilet']],
  ['a toilet without a reader', [toilet('a')], ['device.addRC']],
  ["a reader that knows others' fingers", [toilet('a'), toilet('b', ['you'])], ['device.addFP']],
  ['a finger of their own', [toilet('a', ['you']), toilet('b', ['me'])], []],
])('somebody with %s is advised on the next step', async (_, devices, expected) => {
  expect((await start(...devices)).currentAdvices.map(({ id }) => id)).toEqual(expected);
});

test('nobody is advised to add a toilet before it is known that there is none', async () => {
  expect((await startWith({ devices: [], state: 'failed' })).currentAdvices).toEqual([]);
});

test('a card leads on, and asks for the toilet only where there is a choice', async () => {
  const ways = ['扫码绑定', '蓝牙扫描绑定', '取消'];
  const none = await start();
  expect(follow(none, 0)).toEqual([ways, ['Scan', { handlers: ['DEVICE'] }]]);
  expect(follow(none, 1)).toEqual([ways, ['DeviceDiscovery']]);
  expect(follow(none, 2)).toEqual([ways]);

  const [a, b] = [toilet('a'), toilet('b')];
  // No list of options comes first here, which shows that a single toilet is opened without
  // asking.
  expect(follow(await start(a))).toEqual([['RemoteControllerPairing', { device: a }]]);
  const two = await start(a, b);
  expect(follow(two, 1)).toEqual([
    ['a', 'b', '取消'],
    ['RemoteControllerPairing', { device: b }],
  ]);
  expect(follow(two, 2)).toEqual([['a', 'b', '取消']]);
});

test('a card that was followed is gone for good', async () => {
  const advices = await start();
  advices.findCurrentAdvice(AdviceIds.BIND_TOILET)!.finish();
  expect(advices.currentAdvices).toEqual([]);
  expect(advices.historyAdvices).toMatchObject([{ id: 'device.bindToilet', status: 'done', history: true }]);
  expect((await start()).currentAdvices).toEqual([]);

  // An unreadable entry must not count as ended, so the card comes back.
  await advices.session.kvStore.setItem('local_advices', { advices: { 'device.bindToilet': 'damaged' } });
  expect((await start()).currentAdvices).toHaveLength(1);
});
