/*
 * Registers the route names for toilets and measuring devices in one batch when the app is
 * created. All of them go through comingRoutes, and nothing else happens here.
 */
import type { FeatureBundle } from '../../app/Hooks';
import { comingRoutes } from '../../app/navigation/comingRoutes';

/** The screens of the toilets and measuring devices. */
export const DevicesBundle: FeatureBundle = {
  // Screens are opened by these exact strings, so renaming one means changing each navigate call
  // that uses it, and a name must be registered before anything navigates to it.
  onAppCreate({ routes }) {
    routes.register(
      comingRoutes(
        'Devices',
        'Device',
        'ThirdPartyDevice',
        'DeviceInfo',
        'ThirdPartyDeviceInfo',
        'ThirdPartyDeviceEdit',
        'DeviceAdd',
        'DeviceDiscovery',
        'SNAddDevice',
        'DeviceNotFound',
        'FingerprintRegister',
        'RemoteControllerPairing',
        'DeviceEdit',
        'RemoteController',
        'DeviceWifi',
        'WifiNotFound',
        'DeviceWifiEdit',
        'DipstickInfo',
        'DeviceFaultHelp',
        'DeviceNetworkHelp',
        'MiniProgramsQR',
        'DeviceMessages',
        'HelpAndDeviceInstructor',
        'TPDeviceDiscovery',
        'TPDeviceBind',
        'ThirdPartyDeviceTest',
        'ADProc_ValidPassword_Start',
        'ADProc_Add_Start',
        'ADProc_Wifi_Start',
        'AutoTest',
        'AutoTestConfig',
      ),
    );
  },
};
