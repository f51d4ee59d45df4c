import { element, panel } from '../dom';
import type { Phone } from '../Phone';

/** Whether the phone lets the app notify, the number on the app's icon, and whether it can call. */
export function notifications(phone: Phone) {
  const allowed = element('input', { type: 'checkbox' });
  const canCall = element('input', { type: 'checkbox' });
  const badge = element('output', {}, '0');
  const showBadge = () => (badge.value = String(phone.app?.pushes.badgeNumber ?? badge.value));

  allowed.onchange = () => phone.app?.change({ notificationsAllowed: allowed.checked });
  canCall.onchange = () => phone.app?.change({ canCall: canCall.checked });
  phone.onChange(() => {
    allowed.disabled = canCall.disabled = !phone.app;
    if (!phone.app) return;
    allowed.checked = phone.app.settings.notificationsAllowed;
    canCall.checked = phone.app.settings.canCall;
    phone.app.pushes.onBadgeChange = showBadge;
    showBadge();
  });
  return panel(
    '通知与电话',
    element('label', {}, '允许通知', allowed),
    element('label', {}, '图标上的数字（iOS）', badge),
    element('label', {}, '可以打电话', canCall),
  );
}
