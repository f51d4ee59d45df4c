import type { Alert } from './alert';
import type { AppLife } from './appLife';
import type { BackButton } from './backButton';
import type { BackgroundWork } from './backgroundWork';
import type { Bluetooth } from './bluetooth';
import type { BraceletModule } from './braceletModule';
import type { Clipboard } from './clipboard';
import type { Databases } from './databases';
import type { DeviceId } from './deviceId';
import type { DeviceInformation } from './deviceInformation';
import type { Files } from './files';
import type { Http } from './http';
import type { ICFatScaleManager } from './ICFatScaleManager';
import type { Ids } from './ids';
import type { Installer } from './installer';
import type { KeepAwake } from './keepAwake';
import type { Keyboard } from './keyboard';
import type { KeyValueStorage } from './keyValueStorage';
import type { Links } from './links';
import type { LocationSetting } from './locationSetting';
import type { NativeValues } from './nativeValues';
import type { Notifications } from './notifications';
import type { OutsideAnalytics } from './outsideAnalytics';
import type { Permissions } from './permissions';
import type { PhotoLibrary } from './photoLibrary';
import type { PicturePicker } from './picturePicker';
import type { Pictures } from './pictures';
import type { Position } from './position';
import type { Pushes } from './pushes';
import type { ScriptUpdates } from './scriptUpdates';
import type { Secrets } from './secrets';
import type { ShareManager } from './shareManager';
import type { Speech } from './speech';
import type { SplashScreen } from './splashScreen';
import type { StatusBar } from './statusBar';
import type { Toast } from './toast';
import type { UncaughtErrors } from './uncaughtErrors';
import type { Vibration } from './vibration';
import type { WebSockets } from './webSockets';
import type { WeChat } from './weChat';
import type { WiFi } from './wiFi';

/** Everything the app asks of the phone it runs on. */
export interface Phone {
  /** Which phone the app behaves for. Never ask React Native's `Platform.OS`: in a browser it says "web". */
  platformName: 'android' | 'ios';
  /** The server to talk to unless the build names another. */
  homeServer: string;
  alert: Alert;
  appLife: AppLife;
  backButton: BackButton;
  backgroundWork: BackgroundWork;
  bluetooth: Bluetooth;
  bracelets: BraceletModule;
  clipboard: Clipboard;
  databases: Databases;
  deviceId: DeviceId;
  deviceInformation: DeviceInformation;
  fatScales: ICFatScaleManager;
  files: Files;
  http: Http;
  ids: Ids;
  installer: Installer;
  keepAwake: KeepAwake;
  keyboard: Keyboard;
  keyValueStorage: KeyValueStorage;
  links: Links;
  locationSetting: LocationSetting;
  nativeValues: NativeValues;
  notifications: Notifications;
  outsideAnalytics: OutsideAnalytics;
  permissions: Permissions;
  photoLibrary: PhotoLibrary;
  picturePicker: PicturePicker;
  pictures: Pictures;
  position: Position;
  pushes: Pushes;
  scriptUpdates: ScriptUpdates;
  secrets: Secrets;
  shareManager: ShareManager;
  speech: Speech;
  splashScreen: SplashScreen;
  statusBar: StatusBar;
  toast: Toast;
  uncaughtErrors: UncaughtErrors;
  vibration: Vibration;
  weChat: WeChat;
  webSockets: WebSockets;
  wiFi: WiFi;
}

/** The phone. The entry installs it before anything else runs; unit tests install one that lives in memory. */
export const phone = {} as Phone;

export function installPhone(parts: Phone) {
  // Getters are kept, so that a value that can change (the platform name in tests) stays live.
  Object.defineProperties(phone, Object.getOwnPropertyDescriptors(parts));
}
