import { element, hint, panel } from '../dom';
import { permissionField } from '../permissionField';
import type { Phone } from '../Phone';

/** What the phone knows of the things around it: Bluetooth devices, where it is, and its Wi-Fi. */
export function surroundings(phone: Phone) {
  const bluetooth = element('input', { type: 'checkbox' });
  const location = element('input', { type: 'checkbox' });
  const position = element('input', { placeholder: '39.9, 116.3' });
  const wiFi = element('input', { placeholder: '没有连接' });

  bluetooth.onchange = () => phone.app?.change({ bluetooth: bluetooth.checked ? 'on' : 'off' });
  location.onchange = () => phone.app?.change({ locationOn: location.checked });
  position.onchange = () => {
    const [latitude = NaN, longitude = NaN] = position.value.split(/[,，]/).map(Number);
    if (Number.isFinite(latitude + longitude)) phone.app?.position.move({ latitude, longitude });
    show();
  };
  wiFi.onchange = () => phone.app?.change({ wiFi: wiFi.value });

  function show() {
    for (const field of [bluetooth, location, position, wiFi]) field.disabled = !phone.app;
    if (!phone.app) return;
    const { settings, position: place } = phone.app;
    bluetooth.checked = settings.bluetooth === 'on';
    location.checked = settings.locationOn;
    position.value = `${place.coordinates.latitude}, ${place.coordinates.longitude}`;
    wiFi.value = settings.wiFi;
  }
  phone.onChange(show);
  // The person has answered a question of the phone.
  addEventListener('storage', show);

  return panel(
    '蓝牙、位置和 Wi-Fi',
    element('label', {}, '蓝牙', bluetooth),
    element('label', {}, '位置服务', location),
    element('label', {}, '应用可以使用位置', permissionField(phone, 'location')),
    element('label', {}, '纬度和经度', position),
    element('label', {}, '手机的 Wi-Fi', wiFi),
    hint('家里的 Wi-Fi 叫 HOME-5G，密码是 12345678。'),
  );
}
