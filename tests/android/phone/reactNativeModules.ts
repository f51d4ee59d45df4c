// The native modules of React Native, and of the packages that are built on them. One that is missing says so when it is asked for.
import { version } from 'react-native/package.json';

import type { AndroidPhone } from './AndroidPhone';
import { FRAME_MS, type Engine } from './Engine';
import { takePicture } from './files';
import { INSETS, WINDOW } from './layout';
import { mute } from './mute';
import { webSocketModule } from './network';
import type { Drawn } from './View';

const CONTAINED_BY = 16;

const MUTE =
  `BlobModule Clipboard DeviceEventManager DialogManagerAndroid HeadlessJsTaskSupport KeyboardObserver NativeReactNativeFeatureFlagsCxx
  Networking RNCWebViewModule RNSModule
  RNSVGRenderableModule RNSVGSvgViewModule SoundManager StatusBarManager ToastAndroid Vibration`.split(/\s+/);

export function reactNativeModules(phone: AndroidPhone) {
  const { engine, display, storage } = phone;
  const { promising, global } = engine;
  const constants = (values: object, methods?: object) => mute({ getConstants: () => engine.own(values), ...values, ...methods });
  const done = promising(() => {});
  const [major, minor, patch] = version.split('.').map(Number);
  const frame = { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height };

  return {
    ...Object.fromEntries(MUTE.map((name) => [name, mute()])),
    PlatformConstants: constants({ reactNativeVersion: { major, minor, patch }, Version: 35, Release: '15' }),
    DeviceInfo: constants({ Dimensions: { window: WINDOW, screen: WINDOW }, isEdgeToEdge: true }),
    SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
    I18nManager: constants({ isRTL: false, localeIdentifier: 'zh_CN' }),
    AppState: constants({ initialAppState: 'active' }),
    Appearance: mute({ getColorScheme: () => 'light' }),
    AccessibilityInfo: mute({ isReduceMotionEnabled: (answer: (isEnabled: boolean) => void) => answer(false) }),
    ExceptionsManager: { reportException: ({ message }: Error) => engine.report(message) },
    NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(() => engine.call(task)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (task: (deadline: object) => void) => global.setTimeout(task, 0, { timeRemaining: () => FRAME_MS }),
      cancelIdleCallback: global.clearTimeout,
    },
    NativeDOMCxx: {
      ...display.measuring,
      linkRootNode: () => ({}),
      compareDocumentPosition: ({ view }: Drawn, other: Drawn) => (other.view.lineage.includes(view) ? CONTAINED_BY : 0),
      getParentNode: ({ view }: Drawn) => view?.parent?.fiber,
    },
    NativeAnimatedModule: animatedModule(engine),
    WebSocketModule: webSocketModule(phone),
    IntentAndroid: { getInitialURL: promising(() => null), canOpenURL: promising(() => true), openURL: done, openSettings: done },
    PermissionsAndroid: {
      checkPermission: promising(() => true),
      shouldShowRequestPermissionRationale: promising(() => false),
      requestMultiplePermissions: promising((names: string[]) => Object.fromEntries(names.map((name) => [name, 'granted']))),
    },
    ImageLoader: { getSize: promising(() => ({ width: 400, height: 300 })) },
    FileReaderModule: {
      readAsDataURL: promising(({ blobId }: { blobId: string }) => `data:;base64,${phone.blobs.get(blobId)!.toString('base64')}`),
    },

    RNCSafeAreaContext: constants({ initialWindowMetrics: { insets: INSETS, frame } }),
    RNGestureHandlerModule: mute({ install: () => true }),
    RNViewShot: { captureRef: promising(() => takePicture(phone)) },
    RNCNetInfo: mute({ getCurrentState: promising(() => ({ type: 'wifi', isConnected: true, details: { ssid: 'home' } })) }),
    RNAsyncStorage: {
      getValues: promising((_name: string, keys: string[]) =>
        keys.map((key) => ({ key, value: storage.values.get(key) ?? null })),
      ),
      setValues: promising((_name: string, entries: { key: string; value: string }[]) =>
        entries.forEach(({ key, value }) => storage.values.set(key, value)),
      ),
      removeValues: promising((_name: string, keys: string[]) => keys.forEach((key) => storage.values.delete(key))),
      getKeys: promising(() => [...storage.values.keys()]),
    },
    // Switched on, with no device in reach.
    BlePlx: constants(
      Object.fromEntries(['ScanEvent', 'ReadEvent', 'StateChangeEvent', 'DisconnectionEvent'].map((name) => [name, name])),
      {
        state: promising(() => 'PoweredOn'),
        startDeviceScan: done,
        stopDeviceScan: done,
        cancelTransaction: done,
      },
    ),
  };
}

interface Animation {
  toValue: number;
  iterations?: number;
  frames?: number[];
}

/** Nothing moves, but an animation ends in its time. */
function animatedModule({ global }: Engine) {
  const running = new Map<number, NodeJS.Timeout>();
  return mute({
    startAnimatingNode(id: number, _node: number, { toValue, iterations, frames }: Animation, onEnd: (end: object) => void) {
      if (iterations === -1) return;
      const end = () => onEnd({ finished: true, value: toValue, offset: 0 });
      running.set(id, global.setTimeout(end, (frames?.length ?? 20) * FRAME_MS));
    },
    stopAnimation: (id: number) => global.clearTimeout(running.get(id)),
  });
}
