/*
 * Registers the routes of the devices when the app is created. `DeviceDiscovery` is given its
 * screen here; the other names get their entries from `comingRoutes`.
 */
import type { FeatureBundle } from '../../../navigation/Hooks';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../../navigation/comingRoutes';
import { lazyScreen } from '../../../common/lazyScreen';
import type { DeviceRoutes } from './routes';

/** The screens of the toilets and measuring devices. */
export const DevicesBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // The import stands in a function, so registering the route does not load the module of the
    // screen. The spread comes last and would replace an entry of the same name above it, so a
    // route that gets its own screen has to leave the list of names.
    routes.register<DeviceRoutes>({
      DeviceDiscovery: {
        screen: lazyScreen(() => import('./screens/DeviceDiscovery')),
        options: appStackNavigationOptions({ title: '添加设备', showBorder: false }),
      },
      ...comingRoutes(
        'Devices',
        'Device',
        'ThirdPartyDevice',
        'DeviceInfo',
        'ThirdPartyDeviceInfo',
        'ThirdPartyDeviceEdit',
        'DeviceAdd',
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
    });
  },
};
