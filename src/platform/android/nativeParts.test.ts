/*
 * Tests the Android parts for dialogs, permissions, surroundings, files and the installer
 * together, against one make-believe phone. The `native` object holds the state of that phone:
 * what the person would answer, what was asked and opened, the visible dialog and the files. The
 * mocked packages read and change it, and the tests set it up beforehand and look at it
 * afterwards. It is hoisted because the mock factories, which run before the rest of the module,
 * refer to it.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { Dialog } from '../../common/components/dialogs/Dialog';
import type { AlertButton } from '../alert';
import { NetworkError } from '../http';
import { DownloadStatus } from '../installer';
import { createMemoryPhone } from '../memory/memoryPhone';
import { installPhone } from '../phone';

/** Stands for the phone behind the packages, as they document it. */
const native = vi.hoisted(() => ({
  answers: {} as Record<string, string>,
  asked: [] as string[],
  isAsking: false,
  opened: [] as unknown[],
  /** There is one at most. */
  dialog: undefined as { title: string; buttons: AlertButton[] } | undefined,
  appState: 'active',
  onAppState: () => {},
  isLocationOn: false,
  network: { type: 'wifi', details: { ssid: 'HOME-5G' as string | null } },
  files: new Map<string, string>(),
  download: { status: 200, content: 'PK installer', isCut: false },
}));

vi.mock('react-native', () => {
  const PERMISSIONS = {
    ACCESS_FINE_LOCATION: 'place',
    ACCESS_COARSE_LOCATION: 'area',
    BLUETOOTH_SCAN: 'search',
    BLUETOOTH_CONNECT: 'connect',
  };
  // Notes each question in `asked`, even one that is refused. A permission without a prepared
  // answer is denied.
  const request = async (name: string) => {
    native.asked.push(name);
    return native.answers[name] ?? 'denied';
  };
  return {
    Platform: { Version: 34 },
    NativeModules: {
      PermissionsAndroid: { shouldShowRequestPermissionRationale: async (name: string) => native.asked.includes(name) },
    },
    AppState: {
      get currentState() {
        return native.appState;
      },
      // Keeps just the listener added last. A test calls it by hand after changing `appState`, for
      // nothing here calls it by itself.
      addEventListener: (_: 'change', listener: () => void) => (native.onAppState = listener),
    },
    Alert: {
      // Like the system, it replaces the dialog before it without a word, and drops one that comes
      // while the app is away.
      alert(title: string, _message: string, buttons: AlertButton[]) {
        if (native.appState === 'active') native.dialog = { title, buttons };
      },
    },
    PermissionsAndroid: {
      PERMISSIONS,
      RESULTS: { GRANTED: 'granted', DENIED: 'denied', NEVER_ASK_AGAIN: 'never_ask_again' },
      // A prepared answer counts only once its question was asked, so setting `answers` alone
      // grants nothing.
      check: async (name: string) => native.asked.includes(name) && native.answers[name] === 'granted',
      // Android 12 ignores who asks for the exact place alone.
      request: async (name: string) => (name === 'place' ? 'denied' : request(name)),
      async requestMultiple(names: string[]) {
        // While one question is open, the system drops all others. React Native takes that for a refusal.
        if (native.isAsking) return Object.fromEntries(names.map((name) => [name, 'never_ask_again']));
        native.isAsking = true;
        // The names are asked in the order given, which is why a test can compare `asked` with a
        // list.
        const answers = await Promise.all(names.map(async (name) => [name, await request(name)] as const));
        native.isAsking = false;
        return Object.fromEntries(answers);
      },
    },
  };
});
vi.mock('react-native-ble-plx', () => ({ BleManager: class {} }));
vi.mock('expo-location', () => ({ hasServicesEnabledAsync: async () => native.isLocationOn }));
vi.mock('@react-native-community/netinfo', () => ({
  default: { configure() {}, fetch: async () => native.network },
  NetInfoStateType: { wifi: 'wifi' },
}));
vi.mock('expo-intent-launcher', () => ({
  ActivityAction: { LOCATION_SOURCE_SETTINGS: 'location settings' },
  ResultCode: { Success: -1, Canceled: 0 },
  // Reports 0, a cancelled result, whatever was opened. So it serves both for a person who refuses
  // Bluetooth and for settings that the person simply leaves again.
  async startActivityAsync(action: string, parameters?: object) {
    native.opened.push([action, parameters]);
    native.isLocationOn = true; // the person switches it on there
    return { resultCode: 0 };
  },
}));
vi.mock('expo-file-system/legacy', () => ({
  cacheDirectory: 'file:///cache/',
  documentDirectory: 'file:///documents/',
  // Clears all files, whichever path is given, which is enough while a test uses one directory.
  deleteAsync: async () => native.files.clear(),
  makeDirectoryAsync: async () => {},
  readDirectoryAsync: async (directory: string) => [...native.files.keys()].map((uri) => uri.slice(directory.length + 1)),
  getInfoAsync: async (uri: string) => ({ exists: native.files.has(uri), size: native.files.get(uri)?.length }),
  getContentUriAsync: async (uri: string) => uri.replace('file://', 'content://files'),
  // Encodes the slice as Expo would: the first two characters of 'PK installer' give 'UEs=', those
  // of '<html>' give 'PGg='.
  readAsStringAsync: async (uri: string, { position, length }: { position: number; length: number }) =>
    btoa(native.files.get(uri)!.slice(position, position + length)),
  async moveAsync({ from, to }: { from: string; to: string }) {
    native.files.set(to, native.files.get(from)!);
    native.files.delete(from);
  },
  // Nobody catches what breaks while it reads the body.
  downloadAsync: () => new Promise(() => {}),
  createDownloadResumable: (_url: string, uri: string) => ({
    async downloadAsync() {
      // The file is written before the transfer can fail, as a cut download also leaves something
      // behind.
      native.files.set(uri, native.download.content);
      if (native.download.isCut) throw new Error('unexpected end of stream');
      return { status: native.download.status, headers: { 'content-type': 'image/png' } };
    },
    async cancelAsync() {},
  }),
}));

/**
 * Loaded here, after the phone is set up, because `alert` registers its listener while it loads.
 */
const { alert } = await import('./alert');
const { permissions } = await import('./permissions');
const { bluetooth, locationSetting, wiFi } = await import('./surroundings');
const { files } = await import('./files');
const { installer } = await import('./installer');

beforeEach(() => {
  // The dialog, app state, network and download are not reset, so they carry over from one test to
  // the next.
  Object.assign(native, { answers: {}, asked: [], opened: [], isLocationOn: false });
  native.files.clear();
});

test('newer phones are asked for each side of Bluetooth, and not for photos that the app only adds', async () => {
  expect(await permissions.check('bluetooth')).toBe('denied');
  native.answers = { search: 'granted', connect: 'never_ask_again' };
  // Looking alone says 'denied'; that the person wants no more questions comes out only by asking.
  // One granted side is not enough.
  expect([await permissions.check('bluetooth'), await permissions.request('bluetooth')]).toEqual(['denied', 'blocked']);
  native.answers.connect = 'granted';
  expect(await permissions.check('bluetooth')).toBe('granted');
  // With nothing asked, the make-believe check would deny a permission, so 'granted' for photos
  // shows that the system was left out of it.
  native.asked = [];
  expect([await permissions.check('photos'), await permissions.request('photos')]).toEqual(['granted', 'granted']);
  expect(native.asked).toEqual([]);
});

/**
 * Presses a button of the visible dialog and returns its title. The dialog is cleared first,
 * because the press may bring up the next one at once, and clearing afterwards would wipe that
 * out.
 */
function answer(button: string) {
  const { title, buttons } = native.dialog!;
  native.dialog = undefined;
  buttons.find(({ text }) => text === button)!.onPress!();
  return title;
}

test('the place is asked for together with the area, and whoever has refused both reads why first', async () => {
  expect(await permissions.request('location', '蓝牙需要')).toBe('denied');
  expect(native.asked).toEqual(['area', 'place']);

  const again = permissions.request('location', '蓝牙需要');
  // The dialog comes some asynchronous steps after the request, hence the polling.
  await expect.poll(() => native.dialog).toBeDefined();
  // Set before the button is pressed, since the system's question follows the press.
  native.answers = { area: 'granted', place: 'denied' };
  expect([answer('确认'), await again]).toEqual(['位置权限', 'granted']);
  expect(await permissions.check('location')).toBe('granted'); // the area will do
});

test('who asks for two things at once gets both questions answered, and what is granted waits for no question', async () => {
  native.answers = { search: 'granted', connect: 'granted', area: 'denied', place: 'denied' };
  // Both begin without waiting. Had the second reached the system while the first was open, it
  // would have got 'never_ask_again' instead of a plain refusal.
  const answers = [permissions.request('bluetooth'), permissions.request('location')];
  expect(await Promise.all(answers)).toEqual(['granted', 'denied']);

  const open = permissions.request('location', '蓝牙需要');
  await expect.poll(() => native.dialog).toBeDefined();
  // The location request still hangs on its dialog here, so this would never end if a granted
  // permission had to queue behind it.
  expect(await permissions.request('bluetooth')).toBe('granted');
  answer('确认');
  await open;
});

// The second question arrives in the background and waits. On return it is shown as the newest,
// covering the first; once it is answered, the first comes up again and can still be cancelled.
// The array is evaluated from left to right, which gives the presses their order.
test('no question gets lost under a later one, or while the app is away', async () => {
  installPhone(createMemoryPhone({ alert }).phone);
  const first = Dialog.confirm({ title: '作废？' });
  native.appState = 'background';
  void Dialog.alert({ title: '分享失败' });
  native.appState = 'active';
  native.onAppState();
  expect([answer('确认'), answer('取消'), await first]).toEqual(['分享失败', '作废？', 'cancel']);
});

// Both questions share one signal, and the later one is visible when it fires. Pressing its button
// finds the earlier one withdrawn too, so no dialog follows, and both promises end in undefined.
test('a question that was taken back stays, but its buttons do nothing, and it does not come again', async () => {
  installPhone(createMemoryPhone({ alert }).phone);
  const withdrawal = new AbortController();
  const questions = ['退出？', '删除？'].map((title) => Dialog.confirm({ title, until: withdrawal.signal }));
  withdrawal.abort();
  expect([answer('确认'), native.dialog]).toEqual(['删除？', undefined]);
  expect(await Promise.all(questions)).toEqual([undefined, undefined]);
});

test('the person is asked to switch on Bluetooth, and may refuse', async () => {
  native.answers = { search: 'granted', connect: 'granted' };
  // The result code 0 stands for a refusal, which has to reach the caller as an error.
  await expect(bluetooth.enable()).rejects.toThrow();
  expect(native.opened).toEqual([['android.bluetooth.adapter.action.REQUEST_ENABLE', undefined]]);
});

test('the location is switched on in the phone’s settings', async () => {
  expect(await locationSetting.isOn()).toBe(false);
  // The result code is 0 here as well, so true cannot come from it; the switch was turned on while
  // the settings were open.
  expect(await locationSetting.openSettings()).toBe(true);
  expect(native.opened).toEqual([['location settings', undefined]]);
});

test('the phone names its network only when it may', async () => {
  expect(await wiFi.networkName()).toBe('HOME-5G');
  // A missing name is an error for the caller, not an empty one.
  native.network.details.ssid = null;
  await expect(wiFi.networkName()).rejects.toThrow();
});

test('a download that is cut fails, and can be tried again', async () => {
  const download = () => files.download({ url: 'https://storage/picture', path: '/cache/picture' });
  native.download.isCut = true;
  // The mocked plain download never settles, so this would run into the time limit if `files` used
  // that one.
  await expect(download()).rejects.toThrow(NetworkError);
  native.download.isCut = false;
  expect(await download()).toEqual({ status: 200, type: 'image/png' });
});

test('a file that is gone is not read as the words that say so', async () => {
  // The answer has a readable body in spite of its status, so without a look at the status its
  // words would become the file.
  vi.stubGlobal('fetch', async () => new Response('File not found', { status: 404 }));
  await expect(files.readBlob('/cache/picture')).rejects.toThrow('/cache/picture');
});

test('a whole installer is handed to the system, and a sign-in page is none', async () => {
  const arrived = async (version: string) => {
    const id = await installer.download('https://server/app', version);
    // The state is RUNNING from the moment `download` returns, so polling ends only when the
    // transfer has finished or failed.
    await expect.poll(async () => (await installer.getDownloadStatus(id))?.status).not.toBe(DownloadStatus.RUNNING);
    return (await installer.getDownloadStatus(id))!.status;
  };
  native.download.content = '<html>Welcome to our hotel</html>';
  // The page came with status 200; its first two bytes give it away. It stays behind as `part`,
  // which neither of the next two calls takes for an installer.
  expect(await arrived('2.4.0')).toBe(DownloadStatus.FAILED);
  expect(await installer.isApkDownloaded('2.4.0')).toBe(false);
  await expect(installer.install()).rejects.toThrow();

  native.download.content = 'PK installer';
  // The same version can be fetched again after a failure, under a new number.
  expect(await arrived('2.4.0')).toBe(DownloadStatus.FINISHED);
  expect([await installer.isApkDownloaded('2.4.0'), await installer.isApkDownloaded('2.5.0')]).toEqual([true, false]);
  await installer.install();
  const data = 'content://files/cache/installer/2.4.0.apk';
  expect(native.opened).toEqual([['android.intent.action.VIEW', expect.objectContaining({ data, flags: 1 })]]);
});
