import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';
import { ActivityAction, ResultCode, startActivityAsync } from 'expo-intent-launcher';
import { hasServicesEnabledAsync } from 'expo-location';
import { BleManager } from 'react-native-ble-plx';

import type { LocationSetting } from '../locationSetting';
import type { WiFi } from '../wiFi';
import { AndroidBluetooth } from './AndroidBluetooth';
import { permissions } from './permissions';

const REQUEST_ENABLE = 'android.bluetooth.adapter.action.REQUEST_ENABLE';

export const bluetooth = new AndroidBluetooth(() => new BleManager(), {
  allows: async () => (await permissions.request('bluetooth')) === 'granted',
  switchesOn: async () => (await startActivityAsync(REQUEST_ENABLE)).resultCode === ResultCode.Success,
});

export const locationSetting: LocationSetting = {
  isOn: hasServicesEnabledAsync,
  async openSettings() {
    await startActivityAsync(ActivityAction.LOCATION_SOURCE_SETTINGS);
    return hasServicesEnabledAsync();
  },
};

export const wiFi: WiFi = {
  /** Android names the network only to apps that may know the place. */
  async networkName() {
    NetInfo.configure({ shouldFetchWiFiSSID: true });
    const { type, details } = await NetInfo.fetch(NetInfoStateType.wifi);
    const name = type === NetInfoStateType.wifi ? details.ssid : null;
    if (!name) throw new Error('The phone does not name its network');
    return name;
  },
};
