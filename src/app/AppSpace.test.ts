import { describe, expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../tests/storeWorld';
import { MeasuringDevicesBundle } from '../features/measuring_devices/MeasuringDevicesBundle';
import { MessageManager } from '../features/messages/MessageManager';
import { keepCapture } from '../platform/captures';

const MOBILES = ['13900000001', '13900000012'];

/** Two accounts whose uids begin alike, signed in one after the other. */
async function twoAccounts() {
  const world = await startWorld();
  const [one, twelve] = ['1', '12'].map((uid, index) => world.server.addAccount({ uid, mobile: MOBILES[index]!, name: uid }));
  const appSpace = await world.startApp();
  for (const mobile of [MOBILES[1]!, MOBILES[0]!]) await appSpace.joinUserSpace(await world.signIn(appSpace, mobile));
  for (const { session } of appSpace.userSpaces) {
    await session.kvStore.setItem('reading', 1);
    await session.fileStore.createFile('picture.png');
  }
  return { ...world, appSpace, one: one!, twelve: twelve! };
}

const uidsOf = ({ userSpaces }: { userSpaces: { uid: string }[] }) => userSpaces.map(({ uid }) => uid);

test('what somebody was sharing when the phone ended the app is gone with the next start', async () => {
  const { phone, startApp } = await startWorld();
  await keepCapture((path) => phone.files.write(path, 'card', 'utf-8'));
  await startApp();
  await vi.waitFor(async () => expect(await phone.files.list('/cache')).toEqual([]));
});

describe('starting with saved accounts', () => {
  test('an account that the server declares invalid goes with all its data, and only that one', async () => {
    const { one, startApp, values, secrets, phone } = await twoAccounts();
    one.valid = false;

    const appSpace = await startApp();

    await vi.waitFor(() => expect([...values.keys()].filter((key) => /User\.1#/.test(key))).toEqual([]));
    expect(appSpace.preferences.getItem('appState')).toEqual({ uid: '12', uids: ['12'] });
    expect(values.has('_KV#User.12#reading')).toBe(true);
    expect([...secrets.keys()]).toEqual(['session.12']);
    expect(await phone.files.list('/documents/_store/_user_1')).toEqual([]);
    expect(await phone.files.list('/documents/_store/_user_12')).toEqual(['picture.png']);
  });

  test('without a server every account stays, in order', async () => {
    const { server, startApp } = await twoAccounts();
    server.cutLine();
    const appSpace = await startApp();
    expect(uidsOf(appSpace)).toEqual(['1', '12']);
    expect(appSpace.userSpace?.uid).toBe('1');
  });

  test.each([
    ['a web page, as a hotel sends it', { webPage: true }],
    ['nothing', { status: 200 }],
    ['something else', { fields: { valid: {} } }],
  ])('when the server answers with %s, every account stays', async (_, fault) => {
    const { server, startApp } = await twoAccounts();
    server.next('GET', /validity$/, { ...fault, times: Infinity });
    expect(uidsOf(await startApp())).toEqual(['1', '12']);
  });

  test('a silent server holds nobody up, and what it says later counts then', async () => {
    const { one, server, startApp, values } = await twoAccounts();
    one.valid = false;
    const silence = server.next('GET', /validity$/, { hold: true, times: Infinity });
    const appSpace = await startApp();
    expect(uidsOf(appSpace)).toEqual(['1', '12']);
    silence.release();
    await vi.waitFor(() => expect(uidsOf(appSpace)).toEqual(['12']));
    await vi.waitFor(() => expect([...values.keys()].filter((key) => key.includes('User.1#'))).toEqual([]));
  });

  test('without the list of accounts everybody whose token is on the phone stays', async () => {
    const { startApp, values } = await twoAccounts();
    values.set('_P#_App#appState', 'o:{"uid":"1","ui');
    expect(uidsOf(await startApp()).sort()).toEqual(['1', '12']);
  });

  test('what a sign-in has left that was cut short is deleted', async () => {
    const { server, startApp, signIn, values, secrets, phone } = await startWorld();
    server.addAccount({ uid: '1', mobile: MOBILES[0]! });
    const session = await signIn(await startApp(), MOBILES[0]!);
    await session.fileStore.createFile('picture.png');
    await startApp();
    expect([...values.keys()].filter((key) => key.includes('User.'))).toEqual([]);
    expect(secrets.size).toBe(0);
    expect(await phone.files.list('/documents/_store/_user_1')).toEqual([]);
  });

  test('what cannot be deleted does not keep the app from starting', async () => {
    const { startApp, values, phone } = await twoAccounts();
    values.set('_P#_User.3#session', 'o:{"uid":"3"}');
    phone.files.makeDirectory = () => Promise.reject(new Error('The phone is full'));
    expect(uidsOf(await startApp())).toEqual(['1', '12']);
  });

  test('an account whose token is gone is left out, and its data untouched', async () => {
    const { startApp, secrets, values } = await twoAccounts();
    secrets.delete('session.1');
    expect(uidsOf(await startApp())).toEqual(['12']);
    expect(values.has('_KV#User.1#reading')).toBe(true);
  });
});

test('a fresh phone saves that nobody is signed in', async () => {
  const { startApp, values } = await startWorld();
  const appSpace = await startApp();
  expect(appSpace.userSpace).toBeNull();
  expect(values.get('_P#_App#appState')).toBe('o:{"uid":null,"uids":[]}');
});

test('switching shows a known account only', async () => {
  const { appSpace } = await twoAccounts();
  appSpace.switchUserSpace('12');
  appSpace.switchUserSpace('nobody');
  expect(appSpace.userSpace?.uid).toBe('12');
  expect(uidsOf({ userSpaces: appSpace.backgroundUserSpaces })).toEqual(['1']);
});

test('signing in again as an account that is here leaves its data alone and is refused', async () => {
  const { appSpace, signIn } = await twoAccounts();
  const again = await signIn(appSpace, MOBILES[0]!);
  await expect(appSpace.joinUserSpace(again)).rejects.toThrow('UserSpace with uid 1 already exists');
  expect(await appSpace.userSpace?.session.kvStore.getItem('reading')).toBe(1);
});

test('an answer of 401 signs the account out before the request fails, and the next one shows', async () => {
  const { appSpace, server, values } = await twoAccounts();
  server.next('POST', '/api/users/1/tags', { status: 401 });

  const uidsAtFailure = appSpace.userSpace!.profile.addTag('early bird').catch(() => uidsOf(appSpace));
  expect(await uidsAtFailure).toEqual(['12']);
  expect(appSpace.userSpace?.uid).toBe('12');
  await vi.waitFor(() => expect([...values.keys()].some((key) => key.includes('User.1#'))).toBe(false));
});

test('a deletion that fails at the sign-out keeps nothing else on the phone', async () => {
  const { appSpace, phone, values } = await twoAccounts();
  phone.secrets.forget = () => Promise.reject(new Error('locked'));
  await appSpace.userSpace!.exit();
  expect([...values.keys()].filter((key) => key.includes('User.1#'))).toEqual([]);
});

test('a store or a feature that fails does not keep the app from starting', async () => {
  const start = vi.spyOn(MessageManager.prototype, 'start').mockImplementation(() => {
    throw new Error('broken');
  });
  const { server, startApp, signIn } = await startWorld();
  const failing = vi.fn(() => {
    throw new Error('broken');
  });
  const working = vi.fn();
  const appSpace = await startApp(
    { onAppCreate: failing, onUserSpaceStart: failing },
    { onAppCreate: working, onUserSpaceStart: working },
  );
  await appSpace.joinUserSpace(await signIn(appSpace, server.addAccount({ mobile: MOBILES[0]! }).profile.mobile));

  expect(appSpace.userSpace).not.toBeNull();
  expect(start).toHaveBeenCalled();
  expect(failing).toHaveBeenCalledTimes(2);
  expect(working).toHaveBeenCalledTimes(2);
  start.mockRestore();
});

test.each([
  ['as its stores begin', 0],
  ['later', 40],
])('no line, timer or question of an account outlives a sign-out %s', async (_, seconds) => {
  const { server, startApp, signIn } = await startWorld();
  const appSpace = await startApp(MeasuringDevicesBundle);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      await vi.advanceTimersByTimeAsync(1000);
      await fetch(server.url); // by then, what was asked before has arrived
    }
  };
  await appSpace.joinUserSpace(await signIn(appSpace, server.demo.profile.mobile));
  const userSpace = appSpace.userSpace!;
  userSpace.notifyDidForeground(null);
  await pass(seconds);
  expect(server.sockets.open.length > 0).toBe(seconds > 0);

  await userSpace.exit();
  userSpace.notifyWillBackground();
  await pass(40);
  const asked = server.requests.length;
  await pass(40);
  expect(server.sockets.open.map(({ path }) => path)).toEqual([]);
  expect(vi.getTimerCount()).toBe(0);
  expect(server.requests.slice(asked).map(({ path }) => path)).toEqual([]);
});
