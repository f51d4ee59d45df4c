/*
 * Lists a toilet's settings as rows, leaving out those that the device gives no ground for. Most
 * rows open another screen; the self-cleaning time is changed in place, and for that alone
 * screenState is passed on.
 */
import { observer } from 'mobx-react-lite';

import { IconNames } from '../../../common/components/icons/Icon';
import type { Navigation } from '../../../navigation/routeTypes';
import { DeviceSettingRow, DeviceSettingRows } from '../shared/DeviceSettingRow';
import type { ToiletDevice } from '../ToiletDevice';
import { AutocleanTime } from './AutocleanTime';
import type { ScreenState } from './ScreenState';

interface DeviceSettingsProps {
  device: ToiletDevice;
  screenState: ScreenState;
  navigation: Navigation;
}

/** The rows that lead to everything else about a toilet. */
export const DeviceSettings = observer(function DeviceSettings({ device, screenState, navigation }: DeviceSettingsProps) {
  // The header reads the name from the parameters, and only when they are set.
  const showNewName = () => navigation.setParams({ device });
  // AutoTest gets only the id, because its wrapper looks the device up in the account's list; the
  // other routes opened here get the device itself.
  return (
    <DeviceSettingRows>
      <DeviceSettingRow
        title="设备名称"
        value={device.name}
        icon={IconNames.EDIT}
        onPress={() => navigation.navigate('DeviceEdit', { device, onSuccess: showNewName })}
      />
      <DeviceSettingRow
        title="设备网络"
        value={device.network.essid || '未联网'}
        icon={IconNames.AFTER}
        onPress={() => navigation.navigate('DeviceWifi', { device })}
      />
      {(device.remoteController || device.supportedControllers.length > 0) && (
        <RemoteControllerRow device={device} navigation={navigation} />
      )}
      {device.autocleanTime && <AutocleanTime device={device} screenState={screenState} />}
      {device.supportAutoTest && (
        <DeviceSettingRow
          title="无扰检测"
          icon={IconNames.AFTER}
          onPress={() => navigation.navigate('AutoTest', { deviceId: device.id })}
        />
      )}
      <DeviceSettingRow
        title="帮助与设备说明"
        icon={IconNames.AFTER}
        onPress={() => navigation.navigate('HelpAndDeviceInstructor', { device })}
      />
      <DeviceSettingRow
        title="设备出厂信息"
        icon={IconNames.AFTER}
        onPress={() => navigation.navigate('DeviceInfo', { device })}
      />
    </DeviceSettingRows>
  );
});

/**
 * Shows the paired controller with its address, or that none is paired. The parent renders it when
 * there is a controller or at least one supported kind.
 */
const RemoteControllerRow = observer(function RemoteControllerRow({
  device,
  navigation,
}: Pick<DeviceSettingsProps, 'device' | 'navigation'>) {
  const { remoteController, supportedControllers } = device;
  // One supported controller that the person can pair is enough to offer pairing.
  const canPair = supportedControllers.some(({ pairing }) => pairing === 'by_user');
  // A paired controller leads to its own page, and an unpaired one to pairing if the person can do
  // that. Otherwise this is false, and the row loses both its icon and its press handler and only
  // informs.
  const route = remoteController ? 'RemoteController' : canPair && 'RemoteControllerPairing';
  return (
    <DeviceSettingRow
      title={remoteController?.name || '遥控'}
      value={remoteController ? remoteController.macAddress : '未配对'}
      icon={route && IconNames.AFTER}
      onPress={route ? () => navigation.navigate(route, { device }) : undefined}
    />
  );
});
