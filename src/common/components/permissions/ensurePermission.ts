import type { PermissionName } from '../../../platform/permissions';
import { phone } from '../../../platform/phone';
import { Dialog } from '../dialogs/Dialog';

interface PermissionTexts {
  /** This phone does not have what is asked for. */
  unavailable: string;
  /** Where to allow it, once the phone no longer asks. */
  blocked: { android: string; ios: string };
}

/** Whether the app may use it in full, after asking the person where that still helps. Failures count as a no. */
export async function ensurePermission(name: PermissionName, texts: PermissionTexts) {
  try {
    return await askForPermission(name, texts);
  } catch (error) {
    logPermissionError(error);
    return false;
  }
}

/** The same for callers that treat a failure differently from a no. */
export async function askForPermission(name: PermissionName, texts: PermissionTexts) {
  const state = await phone.permissions.check(name);
  if (state === 'unavailable') await Dialog.alert({ title: texts.unavailable, confirmText: '好的' });
  if (state === 'blocked') await pointToSettings(texts.blocked);
  return (state === 'denied' ? await phone.permissions.request(name) : state) === 'granted';
}

export const logPermissionError = (error: unknown) => console.error('Error when check permission', error);

async function pointToSettings({ android, ios }: PermissionTexts['blocked']) {
  if (phone.platformName === 'ios') return Dialog.alert({ message: ios, confirmText: '好的' });
  const answer = await Dialog.confirm({ title: '权限申请', message: android, confirmText: '设置' });
  if (answer === 'confirm') await phone.links.openAppSettings();
}
