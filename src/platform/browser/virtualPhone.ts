import type { AppState } from '../appLife';
import type { BackHandler } from '../backButton';
import type { BluetoothState } from '../bluetooth';
import { nativeValueDefaults } from '../nativeValues';
import type { PermissionName, PermissionState } from '../permissions';
import { SimulatedBluetooth } from '../SimulatedBluetooth';
import { SimulatedBracelet } from '../SimulatedBracelet';
import { SimulatedFatScale } from '../SimulatedFatScale';
import { SimulatedPosition } from '../SimulatedPosition';
import { sqliteDatabases } from '../sqliteDatabases';
import { standardWebSockets } from '../standardWebSockets';
import type { StatusBarStyle } from '../statusBar';
import { deviceId } from './deviceId';
import { keyValueStorage } from './keyValueStorage';
import { VirtualCamera } from './VirtualCamera';
import { VirtualDownloads } from './VirtualDownloads';
import { VirtualPhotoLibrary } from './VirtualPhotoLibrary';
import { VirtualPushes } from './VirtualPushes';
import { VirtualShareManager } from './VirtualShareManager';
import { VirtualVoice } from './VirtualVoice';
import { VirtualWeChat } from './VirtualWeChat';

const SETTINGS_KEY = 'virtualPhone';
/** What surrounds the phone, too, in a page that another server delivers. */
const simulator = process.env.EXPO_PUBLIC_API_ENDPOINT || location.origin;

type Permissions = Record<PermissionName, PermissionState>;

/** What holds from one start to the next, as an installed package and a phone's make do. */
const defaultSettings = {
  platformName: 'android' as 'android' | 'ios',
  systemVersion: '14',
  ...nativeValueDefaults,
  appVersion: '2.3.1',
  permissions: { bluetooth: 'granted', camera: 'denied', location: 'granted', photos: 'denied' } as Permissions,
  bluetooth: 'on' as BluetoothState,
  locationOn: true,
  /** The network that the phone is in; without a name, none. */
  wiFi: 'HOME-5G',
  notificationsAllowed: true,
  canCall: true,
  /** A language, for a voice without a sound. Else the phone speaks with the voices of the browser. */
  virtualVoice: '',
  weChatInstalled: true,
  weChatSupported: true,
  /** Bytes per second; with 0 nothing arrives. */
  downloadSpeed: 2 * 1024 * 1024,
  /** The version of the installer that was fetched. */
  installerOnPhone: '',
  offeredScript: null as { label: string; size: number } | null,
  pendingScript: '',
  scriptLabel: '',
};

type Settings = typeof defaultSettings;

/**
 * The phone around the app in a browser. The phone page and the browser tests drive it from outside, as
 * `window.virtualPhone`; the app itself knows only the interfaces of the platform layer.
 */
export class VirtualPhone {
  // The app silences the console, so this is where to look for errors: those that nobody caught, and those it logged.
  readonly uncaughtErrors: unknown[] = [];
  readonly loggedErrors: unknown[] = [];
  readonly keyValueStorage = keyValueStorage;
  readonly databases = sqliteDatabases;
  readonly pushes = new VirtualPushes(() => this.settings, deviceId.getUDID);
  readonly position = new SimulatedPosition();
  readonly camera = new VirtualCamera();
  readonly voice = new VirtualVoice();
  readonly bluetooth = new SimulatedBluetooth(simulator, standardWebSockets(WebSocket), this.settings.bluetooth);
  readonly bracelet = new SimulatedBracelet();
  readonly fatScale = new SimulatedFatScale();
  readonly weChat = new VirtualWeChat(() => this.settings, simulator);
  readonly photoLibrary = new VirtualPhotoLibrary();
  readonly shareManager = new VirtualShareManager(() => this.settings);
  clipboard = '';
  readonly downloads = new VirtualDownloads(() => this.settings);
  /** What the app gave to others to open, the phone's settings among them. */
  readonly openedLinks: string[] = [];
  onLinkOpen = (_url: string) => {};
  /** How long each time, in milliseconds. */
  readonly vibrations: number[] = [];
  onVibrate = (_millis: number) => {};
  /** What an outside service learns of how the app is used: "event …", "begin …" and "end …" of a page. */
  readonly analytics: string[] = [];
  statusBarStyle: StatusBarStyle = 'dark-content';
  keptAwakeBy = 0;
  appState: AppState = 'active';

  private backHandlers: { handle: BackHandler }[] = [];
  private readonly stateListeners = new Set<(state: AppState) => void>();

  get settings(): Settings {
    const kept: Partial<Settings> = JSON.parse(localStorage.getItem(SETTINGS_KEY) ?? '{}');
    return { ...defaultSettings, ...kept, permissions: { ...defaultSettings.permissions, ...kept.permissions } };
  }

  /** What the app reads only once takes effect with its next start. */
  change({ permissions, ...changes }: Partial<Omit<Settings, 'permissions'>> & { permissions?: Partial<Permissions> }) {
    const { settings } = this;
    const changed = { ...settings, ...changes, permissions: { ...settings.permissions, ...permissions } };
    localStorage.setItem(SETTINGS_KEY, JSON.stringify(changed));
    this.bluetooth.turn(changed.bluetooth);
  }

  /** Onto the clipboard of the machine, too, where the browser allows it. */
  copy(text: string) {
    this.clipboard = text;
    navigator.clipboard?.writeText(text).catch(() => {});
  }

  vibrate(millis: number) {
    this.vibrations.push(millis);
    this.onVibrate(millis);
  }

  pressBack() {
    const taken = this.backHandlers.toReversed().some(({ handle }) => handle());
    if (!taken) this.closeApp();
  }

  /** The person goes to another app, comes back, or pulls down the notifications ("inactive"). */
  setAppState(state: AppState) {
    if (state === this.appState) return;
    this.appState = state;
    this.stateListeners.forEach((listener) => listener(state));
  }

  closeApp() {
    // A page of its own, so that nothing of the app goes on running.
    location.replace(new URL('closed.html', document.baseURI));
  }

  onBackPress(handle: BackHandler) {
    const entry = { handle };
    this.backHandlers = [...this.backHandlers, entry];
    return () => {
      this.backHandlers = this.backHandlers.filter((other) => other !== entry);
    };
  }

  onStateChange(listener: (state: AppState) => void) {
    this.stateListeners.add(listener);
    return () => void this.stateListeners.delete(listener);
  }
}

export const virtualPhone = new VirtualPhone();

declare global {
  interface Window {
    virtualPhone: VirtualPhone;
  }
}
