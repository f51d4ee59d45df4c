import { clearTimers } from 'mobx-react-lite';

import { plainBackgroundWork } from '../backgroundWork';
import type { Phone } from '../phone';
import { sqliteDatabases } from '../sqliteDatabases';
import { standardWebSockets } from '../standardWebSockets';
import { followBrowserBack } from './browserBack';
import { chooseWithSpace } from './chooseWithSpace';
import { database } from './database';
import { deviceId, ids } from './deviceId';
import { files } from './files';
import { http } from './http';
import { installer } from './installer';
import { keepKeysOffHiddenScreens } from './keepKeysOffHiddenScreens';
import { keepScreensInPlace } from './keepScreensInPlace';
import { keyValueStorage } from './keyValueStorage';
import { links } from './links';
import { permissions } from './permissions';
import { picturePicker } from './picturePicker';
import { pictures } from './pictures';
import { runOnce } from './runOnce';
import { scriptUpdates } from './scriptUpdates';
import { secrets } from './secrets';
import { speech } from './speech';
import { bluetooth, locationSetting, wiFi } from './surroundings';
import { showAlert, showToast } from './systemUi';
import { uncaughtErrors } from './uncaughtErrors';
import { virtualPhone } from './virtualPhone';

window.virtualPhone = virtualPhone;
runOnce();
// It opens while the app's script still runs.
void database;
followBrowserBack();
keepScreensInPlace();
chooseWithSpace();
keepKeysOffHiddenScreens();
// MobX would clear its timers only once the page's memory is freed. By then the next page has timers of the same numbers.
window.addEventListener('pagehide', clearTimers);
document.addEventListener('visibilitychange', () => virtualPhone.setAppState(document.hidden ? 'background' : 'active'));

export const browserPhone: Phone = {
  homeServer: location.origin,
  get platformName() {
    return virtualPhone.settings.platformName;
  },
  get nativeValues() {
    return virtualPhone.settings;
  },
  get deviceInformation() {
    const { systemVersion, appVersion } = virtualPhone.settings;
    return { brand: 'Lanqi', model: 'Virtual Phone', systemVersion, isEmulator: false, appVersion };
  },

  bluetooth,
  bracelets: virtualPhone.bracelet,
  backgroundWork: plainBackgroundWork(),
  outsideAnalytics: {
    onEvent: (name) => void virtualPhone.analytics.push(`event ${name}`),
    onPageStart: (name) => void virtualPhone.analytics.push(`begin ${name}`),
    onPageEnd: (name) => void virtualPhone.analytics.push(`end ${name}`),
  },
  databases: sqliteDatabases,
  deviceId,
  fatScales: virtualPhone.fatScale,
  files,
  http,
  installer,
  keyValueStorage,
  links,
  locationSetting,
  notifications: { areAllowed: async () => virtualPhone.settings.notificationsAllowed },
  permissions,
  photoLibrary: virtualPhone.photoLibrary,
  picturePicker,
  pictures,
  position: virtualPhone.position,
  pushes: virtualPhone.pushes,
  scriptUpdates,
  secrets,
  shareManager: virtualPhone.shareManager,
  speech,
  uncaughtErrors,
  weChat: virtualPhone.weChat,
  webSockets: standardWebSockets(WebSocket),
  wiFi,

  alert: { show: showAlert },
  toast: { show: showToast },
  appLife: {
    get state() {
      return virtualPhone.appState;
    },
    onStateChange: (listener) => virtualPhone.onStateChange(listener),
    exit: () => virtualPhone.closeApp(),
  },
  backButton: { subscribe: (handler) => virtualPhone.onBackPress(handler) },
  clipboard: { setText: (text) => virtualPhone.copy(text) },
  ids,
  keyboard: {
    dismiss: () => document.activeElement instanceof HTMLElement && document.activeElement.blur(),
  },
  keepAwake: {
    request() {
      virtualPhone.keptAwakeBy++;
      return () => void virtualPhone.keptAwakeBy--;
    },
  },
  splashScreen: { hide: () => document.getElementById('splash')?.remove() },
  statusBar: { setStyle: (style) => (virtualPhone.statusBarStyle = style) },
  vibration: { vibrate: (millis) => virtualPhone.vibrate(millis) },
};
