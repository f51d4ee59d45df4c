/*
 * Answers permission requests from the virtual phone's settings, and asks the person only while
 * the state is `denied`. The answer is stored as `granted` or `blocked`, so a later request
 * returns it without a dialog.
 */
import type { PermissionName, Permissions } from '../permissions';
import { ask } from './systemUi';
import { virtualPhone } from './virtualPhone';

const questions: Record<PermissionName, string> = {
  bluetooth: '允许“澜栖”使用蓝牙吗？',
  camera: '允许“澜栖”拍摄照片和录制视频吗？',
  location: '允许“澜栖”获取此设备的位置信息吗？',
  photos: '允许“澜栖”访问照片吗？',
};

const check = async (name: PermissionName) => virtualPhone.settings.permissions[name];

/** As a phone does it: a refusal is for good. */
async function request(name: PermissionName, reason?: string) {
  const state = await check(name);
  if (state !== 'denied') return state;
  const isAllowed = await ask({ title: questions[name], message: reason, no: '拒绝', yes: '允许' });
  const answer = isAllowed ? 'granted' : 'blocked';
  // `change` merges this one name into the stored permissions; the others stay as they are.
  virtualPhone.change({ permissions: { [name]: answer } });
  return answer;
}

export const permissions: Permissions = { check, request };
