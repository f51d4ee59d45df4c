import type { PermissionName, Permissions, PermissionState } from '../permissions';
import { showAlert } from './systemUi';
import { virtualPhone } from './virtualPhone';

const questions: Record<PermissionName, string> = {
  camera: '允许“澜栖”拍摄照片和录制视频吗？',
  photos: '允许“澜栖”访问照片吗？',
};

const check = async (name: PermissionName) => virtualPhone.settings.permissions[name];

/** As a phone does it: a refusal is for good. */
async function request(name: PermissionName) {
  const state = await check(name);
  if (state !== 'denied') return state;
  const answer = await new Promise<PermissionState>((resolve) =>
    showAlert({
      title: questions[name],
      buttons: [
        { text: '拒绝', onPress: () => resolve('blocked') },
        { text: '允许', onPress: () => resolve('granted') },
      ],
    }),
  );
  virtualPhone.change({ permissions: { ...virtualPhone.settings.permissions, [name]: answer } });
  return answer;
}

export const permissions: Permissions = { check, request };
