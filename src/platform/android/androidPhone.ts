import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import { nativeApplicationVersion } from 'expo-application';
import { setStringAsync } from 'expo-clipboard';
import { getRandomBytes } from 'expo-crypto';
import * as Device from 'expo-device';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import * as SplashScreen from 'expo-splash-screen';
import { AppState, BackHandler, Keyboard, Linking, NativeModules, StatusBar, ToastAndroid, Vibration } from 'react-native';
import { v1 as timeBasedUuid } from 'uuid';

import type { AppState as State } from '../appLife';
import { keptDeviceId } from '../deviceId';
import { noFatScaleManager } from '../ICFatScaleManager';
import { nativeValueDefaults } from '../nativeValues';
import { noOutsideAnalytics } from '../outsideAnalytics';
import type { Phone } from '../phone';
import { noPushes } from '../pushes';
import { noScriptUpdates } from '../scriptUpdates';
import { noShareManager } from '../shareManager';
import { SimulatedFatScale } from '../SimulatedFatScale';
import { sqliteDatabases } from '../sqliteDatabases';
import { standardWebSockets } from '../standardWebSockets';
import { noWeChat } from '../weChat';
import { alert } from './alert';
import { backgroundWork } from './backgroundWork';
import { bracelets } from './bracelets';
import { files } from './files';
import { http } from './http';
import { installer } from './installer';
import { notifications } from './notifications';
import { permissions } from './permissions';
import { photoLibrary } from './photoLibrary';
import { picturePicker } from './picturePicker';
import { pictures } from './pictures';
import { position } from './position';
import { secrets } from './secrets';
import { speech } from './speech';
import { bluetooth, locationSetting, wiFi } from './surroundings';
import { uncaughtErrors } from './uncaughtErrors';

// Newer than the version that Expo names, which holds 6 MB at most, and deletes all of it when it once fails to open.
const storage = createAsyncStorage('phone');
/**
 * The random bytes come from Expo, since React Native does not itself bring the
 * `crypto.getRandomValues` that the library would look for. It wants 16 of them.
 */
const ids = { timeBased: () => timeBasedUuid({ rng: () => getRandomBytes(16) }) };
/**
 * Only ever counts up, so no two requests in one run share a tag.
 */
let keepAwakeRequests = 0;

// Called when the app's script begins, before the system would hide it by itself.
void SplashScreen.preventAutoHideAsync();

export const androidPhone: Phone = {
  platformName: 'android',
  homeServer: 'http://10.0.2.2:8080', // the machine that runs the emulator
  nativeValues: { ...nativeValueDefaults, ...NativeModules.GetConfigs },
  deviceInformation: {
    brand: Device.brand ?? '',
    model: Device.modelName ?? '',
    systemVersion: Device.osVersion ?? '',
    isEmulator: !Device.isDevice,
    appVersion: nativeApplicationVersion ?? '',
  },

  bracelets,
  bluetooth,
  locationSetting,
  wiFi,
  backgroundWork,
  outsideAnalytics: noOutsideAnalytics,
  databases: sqliteDatabases,
  deviceId: keptDeviceId({ get: (key) => storage.getItem(key), set: (key, value) => storage.setItem(key, value) }, ids),
  fatScales: Device.isDevice ? noFatScaleManager : new SimulatedFatScale(),
  files,
  http,
  installer,
  notifications,
  permissions,
  photoLibrary,
  picturePicker,
  pictures,
  position,
  pushes: noPushes,
  scriptUpdates: noScriptUpdates, // no service delivers them
  secrets,
  shareManager: noShareManager, // needs native code
  uncaughtErrors,
  webSockets: standardWebSockets(WebSocket),
  weChat: noWeChat,
  keyValueStorage: {
    get: (key) => storage.getItem(key),
    // Answers in the order of the keys asked for, with null for a missing one: ['a', 'b'], where
    // only a is stored as '1', gives [['a', '1'], ['b', null]].
    async multiGet(keys) {
      const values = await storage.getMany(keys);
      return keys.map((key) => [key, values[key] ?? null]);
    },
    set: (key, value) => storage.setItem(key, value),
    remove: (key) => storage.removeItem(key),
    multiRemove: (keys) => storage.removeMany(keys),
    allKeys: () => storage.getAllKeys(),
  },

  alert,
  toast: {
    // Any place but 'middle' ends up at the bottom.
    show: (text, place) =>
      ToastAndroid.showWithGravity(text, ToastAndroid.SHORT, place === 'middle' ? ToastAndroid.CENTER : ToastAndroid.BOTTOM),
  },
  appLife: {
    // A getter, because a plain property would keep the state that the app had at its start.
    get state() {
      return stateOf(AppState.currentState);
    },
    onStateChange(listener) {
      const subscription = AppState.addEventListener('change', (state) => listener(stateOf(state)));
      return () => subscription.remove();
    },
    exit: () => BackHandler.exitApp(),
  },
  backButton: {
    // A handler that returns true ends the matter; otherwise React Native goes on to the handler
    // subscribed before it, and at last leaves the app.
    subscribe(handler) {
      const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
      return () => subscription.remove();
    },
  },
  clipboard: { setText: (text) => void setStringAsync(text) },
  ids,
  keyboard: { dismiss: () => Keyboard.dismiss() },
  keepAwake: {
    request() {
      // Each request holds the screen under its own tag. With request-1 and request-2 open,
      // releasing the first leaves the screen on for the second.
      const tag = `request-${++keepAwakeRequests}`;
      const activated = activateKeepAwakeAsync(tag);
      // The release waits for the activation, or a release that follows at once could come first
      // and leave the screen on for good.
      return () => void activated.then(() => deactivateKeepAwake(tag));
    },
  },
  links: {
    canOpen: (url) => Linking.canOpenURL(url),
    open: (url) => Linking.openURL(url),
    openAppSettings: () => Linking.openSettings(),
  },
  speech,
  splashScreen: { hide: () => SplashScreen.hide() },
  statusBar: { setStyle: (style) => StatusBar.setBarStyle(style) },
  vibration: { vibrate: (millis) => Vibration.vibrate(millis) },
};

/**
 * React Native also knows states such as 'unknown'. Whatever is neither active nor inactive counts
 * as background, so listeners meet three values at most.
 */
function stateOf(state: string): State {
  return state === 'active' || state === 'inactive' ? state : 'background';
}
