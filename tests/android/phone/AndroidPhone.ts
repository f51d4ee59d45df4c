import type { WebSocket } from 'ws';

import { Display } from './Display';
import { Engine } from './Engine';
import { expoGlobal } from './expoModules';
import { INSETS, KEYBOARD_TOP, WINDOW } from './layout';
import { reactNativeModules } from './reactNativeModules';

/** What outlasts the app's end. */
export interface Storage {
  values: Map<string, string>;
  secrets: Map<string, string>;
  directory: string;
}

/**
 * Runs the Android script, with React Native's own renderer and the script side of every package. Only what is written in
 * Kotlin or C++ is stood in for.
 */
export class AndroidPhone {
  readonly engine: Engine;
  readonly display: Display;
  readonly blobs = new Map<string, Buffer>();
  readonly sockets = new Map<number, WebSocket>();
  showsSplash = true;
  private readonly scriptModules = new Map<string, () => { emit(name: string, event: unknown): void }>();

  constructor(
    readonly storage: Storage,
    report: (problem: unknown) => void,
  ) {
    this.engine = new Engine(report);
    this.display = new Display(this.engine);
    Object.assign(this.engine.global, {
      RN$Bridgeless: true,
      RN$registerCallableModule: this.scriptModules.set.bind(this.scriptModules),
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
      __nativeComponentRegistry__hasComponent: () => true,
      nativeFabricUIManager: this.display.uiManager,
      nativeLoggingHook() {},
      nativeModuleProxy: reactNativeModules(this),
      expo: expoGlobal(this),
    });
  }

  start(script: string) {
    this.engine.run(script, 'index.android.bundle');
    this.engine.overhearErrors();
    this.engine.run(`RN$AppRegistry.runApplication('kyv_app', { rootTag: 11, initialProps: {}, fabric: true })`);
  }

  /** An event of the phone, such as "keyboardDidShow". */
  emit(name: string, event: object) {
    this.engine.call(() => this.scriptModules.get('RCTDeviceEventEmitter')!().emit(name, this.engine.own(event)));
  }

  /** As `ReactRootView` tells it: its height counts from the top of the navigation bar, and the window keeps its size. */
  showKeyboard() {
    const height = WINDOW.height - INSETS.bottom - KEYBOARD_TOP;
    this.emit('keyboardDidShow', { endCoordinates: { screenX: 0, screenY: KEYBOARD_TOP, width: WINDOW.width, height } });
  }

  stop() {
    this.engine.stop();
    this.sockets.forEach((socket) => socket.terminate());
  }
}
