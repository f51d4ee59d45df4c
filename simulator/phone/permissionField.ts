import type { PermissionName, PermissionState } from '../../src/platform/permissions';
import { element, optionsOf } from './dom';
import type { Phone } from './Phone';

const states: Record<PermissionState, string> = {
  denied: '还没有问过',
  granted: '允许',
  limited: '部分允许',
  blocked: '拒绝',
  unavailable: '手机没有',
};

/** Whether the app may use a part of the phone. */
export function permissionField(phone: Phone, name: PermissionName) {
  const field = element('select', {}, ...optionsOf(states));
  field.onchange = () => phone.app?.change({ permissions: { [name]: field.value as PermissionState } });
  const show = () => {
    field.disabled = !phone.app;
    if (phone.app) field.value = phone.app.settings.permissions[name];
  };
  phone.onChange(show);
  // The person has answered the app's own question.
  addEventListener('storage', show);
  return field;
}
