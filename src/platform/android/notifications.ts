import { PermissionsAndroid, Platform } from 'react-native';

import type { Notifications } from '../notifications';

const NOTIFICATIONS_HAVE_A_PERMISSION = 33;

export const notifications: Notifications = {
  async areAllowed() {
    if (Number(Platform.Version) < NOTIFICATIONS_HAVE_A_PERMISSION) return true;
    return PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
  },
};
