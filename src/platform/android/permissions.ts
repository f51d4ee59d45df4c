import type { PermissionResponse } from 'expo-camera';
import { PermissionsAndroid, Platform } from 'react-native';

import type { PermissionName, Permissions, PermissionState } from '../permissions';

const PHOTOS_HAVE_THEIR_OWN_PERMISSION = 33;
const LOCATION = PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION;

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

function photosPermission() {
  const { READ_MEDIA_IMAGES, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  return Number(Platform.Version) >= PHOTOS_HAVE_THEIR_OWN_PERMISSION ? READ_MEDIA_IMAGES : WRITE_EXTERNAL_STORAGE;
}

const answers: Record<string, PermissionState> = {
  [PermissionsAndroid.RESULTS.GRANTED]: 'granted',
  [PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN]: 'blocked',
};

const photos: Questions = {
  // Android tells only when it is asked whether a refusal was for good.
  check: async () => ((await PermissionsAndroid.check(photosPermission())) ? 'granted' : 'denied'),
  request: async () => answers[await PermissionsAndroid.request(photosPermission())] ?? 'denied',
};

const location: Questions = {
  check: async () => ((await PermissionsAndroid.check(LOCATION)) ? 'granted' : 'denied'),
  async request(reason) {
    const rationale = reason ? { title: '位置权限', message: reason, buttonPositive: '确认' } : undefined;
    return answers[await PermissionsAndroid.request(LOCATION, rationale)] ?? 'denied';
  },
};

const granted = async () => 'granted' as const;

const questions: Record<PermissionName, Questions> = {
  bluetooth: { check: granted, request: granted },
  camera,
  location,
  photos,
};

export const permissions: Permissions = {
  check: (name) => questions[name].check(),
  request: (name, reason) => questions[name].request(reason),
};
