/*
 * Connects Bluetooth, the location switch and the Wi-Fi name to the virtual phone's settings, with
 * system dialogs where a person has to decide.
 */
import type { LocationSetting } from '../locationSetting';
import type { WiFi } from '../wiFi';
import { ask } from './systemUi';
import { virtualPhone } from './virtualPhone';

export const { bluetooth } = virtualPhone;

bluetooth.answer = async () => {
  const isWanted = await ask({ title: '“澜栖”想要打开蓝牙', no: '拒绝', yes: '允许' });
  if (isWanted) virtualPhone.change({ bluetooth: 'on' });
  return isWanted;
};

export const locationSetting: LocationSetting = {
  isOn: async () => virtualPhone.settings.locationOn,
  async openSettings() {
    if (await ask({ title: '位置信息', message: '手机设置', no: '返回', yes: '打开' })) virtualPhone.change({ locationOn: true });
    // Read afresh, so it is right after either answer.
    return virtualPhone.settings.locationOn;
  },
};

export const wiFi: WiFi = {
  async networkName() {
    const { wiFi, locationOn, permissions } = virtualPhone.settings;
    // Being in a network is not enough: location must be on and its permission exactly `granted`.
    if (!wiFi || !locationOn || permissions.location !== 'granted') throw new Error('The phone does not name its network');
    return wiFi;
  },
};
