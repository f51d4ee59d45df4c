import type { PermissionResponse } from 'expo-camera';
import { NativeModules, PermissionsAndroid, Platform, type Permission } from 'react-native';

import type { PermissionName, Permissions, PermissionState } from '../permissions';
import { alert } from './alert';

const BLUETOOTH_HAS_ITS_OWN_PERMISSIONS = 31;
const PICTURES_ARE_ADDED_FREELY = 33;
const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, BLUETOOTH_SCAN, BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;

type Questions = Record<keyof Permissions, (reason?: string) => Promise<PermissionState>>;

/** Expo remembers whether it has asked, so it can tell a refusal for good from a question that is still to come. */
const camera: Questions = {
  check: async () => stateOf(await (await import('expo-camera')).Camera.getCameraPermissionsAsync()),
  request: async () => stateOf(await (await import('expo-camera')).Camera.requestCameraPermissionsAsync()),
};

function stateOf({ granted, canAskAgain }: PermissionResponse) {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

const free: Questions = { check: async () => 'granted', request: async () => 'granted' };
const isSince = (version: number) => Number(Platform.Version) >= version;

/** The app only adds pictures, for which newer phones have no question. People choose those that it reads one by one. */
const photos: Questions = isSince(PICTURES_ARE_ADDED_FREELY)
  ? free
  : {
      check: async () => stateOf(await (await import('expo-media-library')).getPermissionsAsync(true)),
      request: async () => stateOf(await (await import('expo-media-library')).requestPermissionsAsync(true)),
    };

/** What is only wished for is asked for with the rest, and may be refused. */
const allOf = (sides: Permission[], wishes: Permission[] = []): Questions => ({
  async check() {
    const allowed = await Promise.all(sides.map((side) => PermissionsAndroid.check(side)));
    return allowed.every(Boolean) ? 'granted' : 'denied';
  },
  async request() {
    const answers = await PermissionsAndroid.requestMultiple([...sides, ...wishes]);
    const refused = sides.map((side) => answers[side]).find((answer) => answer !== PermissionsAndroid.RESULTS.GRANTED);
    if (!refused) return 'granted';
    return refused === PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN ? 'blocked' : 'denied';
  },
});

/** Older phones want the location for it, which has a question of its own. */
const bluetooth = isSince(BLUETOOTH_HAS_ITS_OWN_PERMISSIONS) ? allOf([BLUETOOTH_SCAN, BLUETOOTH_CONNECT]) : free;

/** Since Android 12, people can allow the area alone. Only the name of the Wi-Fi takes the exact place. */
const place = allOf([ACCESS_COARSE_LOCATION], [ACCESS_FINE_LOCATION]);

const location: Questions = {
  check: place.check,
  async request(message) {
    // Who has refused before reads why. React Native sees to that for single permissions only.
    if (message && (await NativeModules.PermissionsAndroid.shouldShowRequestPermissionRationale(ACCESS_FINE_LOCATION)))
      await new Promise<void>((onPress) => alert.show({ title: '位置权限', message, buttons: [{ text: '确认', onPress }] }));
    return place.request();
  },
};

const questions: Record<PermissionName, Questions> = {
  bluetooth,
  camera,
  location,
  photos,
};

let lastQuestion: Promise<unknown> = Promise.resolve();

export const permissions: Permissions = {
  check: (name) => questions[name].check(),
  /** One after the other: while a question is open, the system drops all others, which reads as a refusal for good. */
  async request(name, reason) {
    // An answer is lost with the activity that has asked, and then holds up all questions after it.
    if ((await questions[name].check()) === 'granted') return 'granted';
    const answer = lastQuestion.then(() => questions[name].request(reason));
    lastQuestion = answer.catch(() => {});
    return answer;
  },
};
