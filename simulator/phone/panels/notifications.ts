import { element, panel } from '../dom';
import type { Phone } from '../Phone';

/** Whether the phone lets the app notify, and the number on the app's icon. */
export function notifications(phone: Phone) {
  const allowed = element('input', { type: 'checkbox' });
  const badge = element('output', {}, '0');
  const showBadge = () => (badge.value = String(phone.app?.pushes.badgeNumber ?? badge.value));

  allowed.onchange = () => phone.app?.change({ notificationsAllowed: allowed.checked });
  phone.onChange(() => {
    allowed.disabled = !phone.app;
    if (!phone.app) return;
    allowed.checked = phone.app.settings.notificationsAllowed;
    phone.app.pushes.onBadgeChange = showBadge;
    showBadge();
  });
  return panel('通知', element('label', {}, '允许通知', allowed), element('label', {}, '图标上的数字（iOS）', badge));
}
