// The native modules of Expo's packages. A call that is missing here fails the test that needs it.
import { randomFillSync, randomUUID } from 'node:crypto';

import { expo as app } from '../../../app.json';
import type { AndroidPhone } from './AndroidPhone';
import { fileSystemModule } from './files';
import { fetchModule } from './network';
import { SharedObject } from './SharedObject';
import { sqliteModule } from './sqlite';

/**
 * Playback does nothing, but the script can still create a player and call it.
 */
class VideoPlayer extends SharedObject {
  play() {}
  pause() {}
  replace() {}
}

/**
 * Builds the `expo` object that the packages' script side looks for. Modules that need the phone
 * itself, such as files, network and database, are made elsewhere from the same phone; the others
 * are answered here with fixed values.
 */
export function expoGlobal(phone: AndroidPhone) {
  const { promising } = phone.engine;
  // This map belongs to the storage, not to the phone, so secrets are still there for a new phone
  // with the same storage. A key without a secret is answered with null.
  const { secrets } = phone.storage;
  // One function serves many calls: each call gets a new promise, which settles on a later turn
  // with undefined.
  const done = promising(() => {});
  // Pickers answer as if the person had backed out, so no picture ever comes from them.
  const cancelled = promising(() => ({ canceled: true }));
  const granted = promising(() => ({ granted: true, status: 'granted', canAskAgain: true }));

  // Members wrapped in `promising` answer later, and the clock waits for them. Plain ones, such as
  // `getLoadedFonts` and `hide`, answer at once.
  const modules = {
    ExpoApplication: { nativeApplicationVersion: app.version },
    ExpoAsset: { downloadAsync: promising((name: string) => `file:///android_res/${name}`) },
    ExpoCamera: { getCameraPermissionsAsync: granted, requestCameraPermissionsAsync: granted },
    ExpoClipboard: { setStringAsync: done },
    ExpoCrypto: { getRandomValues: randomFillSync },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoDevice: { isDevice: true, brand: 'Lanqi', modelName: 'Test', osVersion: '15' },
    ExpoFetchModule: fetchModule(phone),
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: done },
    ExpoImageManipulator: {},
    ExpoIntentLauncher: {},
    ExpoKeepAwake: { activate: done, deactivate: done },
    ExpoLinearGradient: {},
    ExpoLocation: {
      hasServicesEnabledAsync: promising(() => true),
      getCurrentPositionAsync: promising(() => ({ coords: { latitude: 31, longitude: 121 } })),
      watchPositionImplAsync: done,
      removeWatchAsync: done,
    },
    ExpoSecureStore: {
      setValueWithKeyAsync: promising((secret: string, key: string) => void secrets.set(key, secret)),
      getValueWithKeyAsync: promising((key: string) => secrets.get(key) ?? null),
      deleteValueWithKeyAsync: promising((key: string) => void secrets.delete(key)),
    },
    ExpoSpeech: { maxSpeechInputLength: 4000, getVoices: promising(() => [{ language: 'zh-CN' }]), speak: done, stop: done },
    ExpoSplashScreen: { preventAutoHideAsync: done, hide: () => (phone.showsSplash = false) },
    ExpoSQLite: sqliteModule(phone),
    ExpoVideo: { VideoPlayer, VideoThumbnail: SharedObject },
    ExponentConstants: { manifest: JSON.stringify(app), executionEnvironment: 'bare' },
    ExponentFileSystem: fileSystemModule(phone),
    ExponentImagePicker: { launchImageLibraryAsync: cancelled, launchCameraAsync: cancelled },
  };

  // All four base classes are the same one. The modules are built on it too, so that the script
  // can add listeners to any of them.
  return {
    ...{ EventEmitter: SharedObject, NativeModule: SharedObject, SharedObject, SharedRef: SharedObject },
    modules: Object.fromEntries(
      Object.entries(modules).map(([name, members]) => [name, Object.assign(new SharedObject(), members)]),
    ),
    uuidv4: randomUUID,
    // The answer is the same for every view: no attributes and no direct events of its own.
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
}
