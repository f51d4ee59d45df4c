import { PermissionsAndroid, Platform } from 'react-native';

import type { PermissionName, Permissions, PermissionState } from '../permissions';

const PHOTOS_HAVE_THEIR_OWN_PERMISSION = 33;

function nativeName(name: PermissionName) {
  const { CAMERA, READ_MEDIA_IMAGES, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  if (name === 'camera') return CAMERA;
  return Number(Platform.Version) >= PHOTOS_HAVE_THEIR_OWN_PERMISSION ? READ_MEDIA_IMAGES : WRITE_EXTERNAL_STORAGE;
}

const answers: Record<string, PermissionState> = {
  [PermissionsAndroid.RESULTS.GRANTED]: 'granted',
  [PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN]: 'blocked',
};

export const permissions: Permissions = {
  // Android tells only when it is asked whether a refusal was for good.
  check: async (name) => ((await PermissionsAndroid.check(nativeName(name))) ? 'granted' : 'denied'),
  request: async (name) => answers[await PermissionsAndroid.request(nativeName(name))] ?? 'denied',
};
