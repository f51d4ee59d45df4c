import type { PermissionResponse } from 'expo-camera';
import { PermissionsAndroid, Platform } from 'react-native';

import type { PermissionName, Permissions, PermissionState } from '../permissions';

const PHOTOS_HAVE_THEIR_OWN_PERMISSION = 33;

type Questions = Record<keyof Permissions, () => Promise<PermissionState>>;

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

const questions: Record<PermissionName, Questions> = { camera, photos };

export const permissions: Permissions = {
  check: (name) => questions[name].check(),
  request: (name) => questions[name].request(),
};
