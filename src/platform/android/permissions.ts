import type { PermissionResponse } from 'expo-camera';
import { PermissionsAndroid, Platform } from 'react-native';

import type { PermissionName, Permissions, PermissionState } from '../permissions';

const BLUETOOTH_HAS_ITS_OWN_PERMISSIONS = 31;
const PICTURES_ARE_ADDED_FREELY = 33;
const { ACCESS_FINE_LOCATION: LOCATION, BLUETOOTH_SCAN, BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;
const BLUETOOTH = [BLUETOOTH_SCAN, BLUETOOTH_CONNECT];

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

const answers: Record<string, PermissionState> = {
  [PermissionsAndroid.RESULTS.GRANTED]: 'granted',
  [PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN]: 'blocked',
};

const granted = async () => 'granted' as const;
const isSince = (version: number) => Number(Platform.Version) >= version;

/** The app only adds pictures, for which newer phones have no question. People choose those that it reads one by one. */
const photos: Questions = isSince(PICTURES_ARE_ADDED_FREELY)
  ? { check: granted, request: granted }
  : {
      check: async () => stateOf(await (await import('expo-media-library')).getPermissionsAsync(true)),
      request: async () => stateOf(await (await import('expo-media-library')).requestPermissionsAsync(true)),
    };

/** Older phones want the location for it, which has a question of its own. */
const bluetooth: Questions = isSince(BLUETOOTH_HAS_ITS_OWN_PERMISSIONS)
  ? {
      async check() {
        const allowed = await Promise.all(BLUETOOTH.map((permission) => PermissionsAndroid.check(permission)));
        return allowed.every(Boolean) ? 'granted' : 'denied';
      },
      async request() {
        const given = Object.values(await PermissionsAndroid.requestMultiple(BLUETOOTH));
        const refused = given.find((answer) => answer !== PermissionsAndroid.RESULTS.GRANTED);
        return refused ? (answers[refused] ?? 'denied') : 'granted';
      },
    }
  : { check: granted, request: granted };

const location: Questions = {
  check: async () => ((await PermissionsAndroid.check(LOCATION)) ? 'granted' : 'denied'),
  async request(reason) {
    const rationale = reason ? { title: '位置权限', message: reason, buttonPositive: '确认' } : undefined;
    return answers[await PermissionsAndroid.request(LOCATION, rationale)] ?? 'denied';
  },
};

const questions: Record<PermissionName, Questions> = {
  bluetooth,
  camera,
  location,
  photos,
};

export const permissions: Permissions = {
  check: (name) => questions[name].check(),
  request: (name, reason) => questions[name].request(reason),
};
