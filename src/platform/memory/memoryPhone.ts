/*
 * Builds a complete phone out of maps, simulated devices and parts that do nothing, and returns it
 * together with the objects behind it. A test acts on the code through `phone`, then looks into
 * the maps and `shown`, or steers the simulated devices. Each call makes fresh maps, files,
 * databases and devices, so phones do not see each other's data. Requests over `http` and web
 * sockets are real ones.
 */
import { v1 as timeBasedUuid } from 'uuid';
import { WebSocket } from 'ws';

import { plainBackgroundWork } from '../backgroundWork';
import { fetchHttp } from '../fetchHttp';
import { noInstaller } from '../installer';
import { nativeValueDefaults } from '../nativeValues';
import { noOutsideAnalytics } from '../outsideAnalytics';
import type { Phone } from '../phone';
import { noPushes } from '../pushes';
import { noScriptUpdates } from '../scriptUpdates';
import { noShareManager } from '../shareManager';
import { SimulatedBluetooth } from '../SimulatedBluetooth';
import { SimulatedBracelet } from '../SimulatedBracelet';
import { SimulatedFatScale } from '../SimulatedFatScale';
import { SimulatedPosition } from '../SimulatedPosition';
import { standardWebSockets } from '../standardWebSockets';
import { noWeChat } from '../weChat';
import { memoryDatabases } from './memoryDatabases';
import { memoryFiles } from './memoryFiles';

/**
 * Made once for the module: the phones and their simulated Bluetooth use the same object.
 */
const webSockets = standardWebSockets(WebSocket);

/** A phone for unit tests: what it keeps is gone with it, and what would be shown is recorded. */
export function createMemoryPhone({ homeServer = 'http://localhost', ...parts }: Partial<Phone> = {}) {
  // Backs `keyValueStorage`. A test can fill it before the code under test runs, or read it
  // afterwards without awaiting.
  const values = new Map<string, string>();
  // Apart from `values`, so that a test can tell whether something was kept as a secret or as a
  // plain value.
  const secrets = new Map<string, string>();
  // Alerts and toasts pile up in the order they were shown, while the clipboard holds just the
  // last text. An alert becomes one string: title "Error" with message "Try again" gives "Error:
  // Try again", and a missing half leaves no colon.
  const shown = { alerts: [] as string[], toasts: [] as string[], clipboard: '' };

  // Needs the server's address before the phone exists, which is why `homeServer` is taken out of
  // the options by name instead of staying in `parts`.
  const bluetooth = new SimulatedBluetooth(homeServer, webSockets);
  const bracelet = new SimulatedBracelet();
  const fatScale = new SimulatedFatScale();
  const position = new SimulatedPosition();

  // The defaults describe an obliging phone: permissions are granted, location is on, the app is
  // active. `parts` is spread last and wins, but it replaces whole members: whoever passes `files`
  // must pass all of its methods, as nothing is merged.
  const phone: Phone = {
    platformName: 'android',
    homeServer,
    bluetooth,
    bracelets: bracelet,
    fatScales: fatScale,
    nativeValues: nativeValueDefaults,
    backgroundWork: plainBackgroundWork(),
    outsideAnalytics: noOutsideAnalytics,
    databases: memoryDatabases(),
    deviceId: { getUDID: async () => 'memory-phone' },
    deviceInformation: { brand: 'Memory', model: 'Phone', systemVersion: '14', isEmulator: false, appVersion: '2.3.1' },
    files: memoryFiles(),
    http: fetchHttp(),
    ids: { timeBased: () => timeBasedUuid() },
    installer: noInstaller,
    keyValueStorage: {
      // A missing key gives null, as the interface promises; an empty string is a value and stays
      // one.
      get: async (key) => values.get(key) ?? null,
      // Goes by the keys asked for, not by those stored, so the order holds and a missing key
      // still gets its pair: asking for "a" and "b" with only "b" set to "1" gives ["a", null],
      // ["b", "1"].
      multiGet: async (keys) => keys.map((key) => [key, values.get(key) ?? null]),
      set: async (key, value) => void values.set(key, value),
      remove: async (key) => void values.delete(key),
      multiRemove: async (keys) => keys.forEach((key) => values.delete(key)),
      allKeys: async () => [...values.keys()],
    },
    scriptUpdates: noScriptUpdates,
    secrets: {
      keep: async (name, secret) => void secrets.set(name, secret),
      read: async (name) => secrets.get(name) ?? null,
      forget: async (name) => void secrets.delete(name),
    },
    alert: { show: ({ title, message }) => void shown.alerts.push([title, message].filter(Boolean).join(': ')) },
    toast: { show: (text) => void shown.toasts.push(text) },
    appLife: { state: 'active', onStateChange: () => () => {}, exit() {} },
    clipboard: { setText: (text) => void (shown.clipboard = text) },
    backButton: { subscribe: () => () => {} },
    keepAwake: { request: () => () => {} },
    keyboard: { dismiss() {} },
    links: { canOpen: async () => false, open: async () => {}, openAppSettings: async () => {} },
    locationSetting: { isOn: async () => true, openSettings: async () => true },
    notifications: { areAllowed: async () => true },
    permissions: { check: async () => 'granted', request: async () => 'granted' },
    photoLibrary: { save: async () => 'photo' },
    picturePicker: { takePhoto: async () => [], choosePhotos: async () => [], removeTemporaryFiles: async () => {} },
    pictures: { sizeOf: async () => ({ width: 0, height: 0 }), addressOf: String },
    position,
    pushes: noPushes,
    shareManager: noShareManager,
    speech: {
      // Speech is ready at once but has no voices, and listeners are dropped, so code that waits
      // for an event from it waits forever.
      voices: async () => [],
      setDefaultLanguage() {},
      whenReady: async () => {},
      say() {},
      stop() {},
      on: () => () => {},
    },
    splashScreen: { hide() {} },
    statusBar: { setStyle() {} },
    uncaughtErrors: { setScriptErrorHandler() {}, setNativeErrorHandler() {}, report() {} },
    vibration: { vibrate() {} },
    weChat: noWeChat,
    webSockets,
    wiFi: { networkName: async () => 'HOME-5G' },
    ...parts,
  };
  // These are the default parts. Where `parts` has replaced one, such as `bluetooth` or
  // `keyValueStorage`, the phone uses the replacement, and the object or map returned here no
  // longer shows what the phone does.
  return { phone, bluetooth, bracelet, fatScale, position, values, secrets, shown };
}
