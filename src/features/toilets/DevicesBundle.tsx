/*
 * Registers the screens for the account's toilets, their fingerprint readers, automatic tests and
 * measuring devices with the app's router, in a single call made when the app is created. Each
 * entry pairs a screen behind a dynamic import with the options for its header. Most titles are
 * fixed texts, while those of Device and DeviceInfo come from the toilet in the route's params.
 * The route tables for adding a toilet and for measuring devices are spread into the same object,
 * so all names share one namespace.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import { legacyHeader } from '../../navigation/legacyHeader';
import { measuringDeviceRoutes } from '../measuring_devices/measuringDeviceRoutes';
import type { MeasuringDeviceRoutes } from '../measuring_devices/routes';
import { addingRoutes } from './adding/addingRoutes';
import { bluetoothHeader, rising } from './bluetoothHeader';
import { DEVICE_MESSAGE_CHANNEL_INFO } from './DeviceManager';
import { onLightGray } from './onLightGray';
import type { DeviceRoutes } from './routes';
import { liveToilet } from './ToiletDevice';

/**
 * Params can come from a link, so they are not taken to hold a toilet. With { device: {} }
 * liveToilet gives undefined and the title becomes an empty string; a real toilet without a name
 * ends up the same way.
 */
const nameOf = (params: unknown) => liveToilet(params)?.name ?? '';

/**
 * The imports sit inside arrow functions, so building this table loads no screen module by itself;
 * lazyScreen decides when to call them.
 */
export const DevicesBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // In an object literal a later key replaces an earlier one of the same name. A route in
    // addingRoutes would therefore override an entry above it, and measuringDeviceRoutes, spread
    // last, would override any other. DeviceMessages takes its header title and its initial params
    // from the same channel constant, so the two cannot drift apart.
    routes.register<DeviceRoutes & MeasuringDeviceRoutes>({
      Devices: {
        screen: lazyScreen(() => import('./screens/Devices')),
        options: appStackNavigationOptions(({ theme }) => ({ title: '我的设备', ...onLightGray(theme) })),
      },
      Device: {
        screen: lazyScreen(() => import('./screens/Device')),
        options: appStackNavigationOptions(({ route, theme }) => ({ title: nameOf(route.params), ...onLightGray(theme) })),
      },
      DeviceInfo: {
        screen: lazyScreen(() => import('./screens/DeviceInfo')),
        options: appStackNavigationOptions(({ route }) => ({ title: nameOf(route.params) })),
      },
      DeviceEdit: { screen: lazyScreen(() => import('./screens/DeviceEdit')), options: legacyHeader('编辑设备名称') },
      DeviceAdd: { screen: lazyScreen(() => import('./screens/DeviceAdd')), options: legacyHeader('设备管理') },
      DipstickInfo: {
        screen: lazyScreen(() => import('./screens/DipstickInfo')),
        options: appStackNavigationOptions({ title: '耗材信息' }),
      },
      DeviceFaultHelp: {
        screen: lazyScreen(() => import('./screens/DeviceFaultHelp')),
        options: appStackNavigationOptions({ title: '' }),
      },
      DeviceNetworkHelp: {
        screen: lazyScreen(() => import('./screens/DeviceNetworkHelp')),
        options: appStackNavigationOptions({ title: '' }),
      },
      HelpAndDeviceInstructor: {
        screen: lazyScreen(() => import('./screens/HelpAndDeviceInstructor')),
        options: appStackNavigationOptions({ title: '帮助与设备说明' }),
      },
      RemoteController: {
        screen: lazyScreen(() => import('./reader/RemoteController')),
        options: appStackNavigationOptions({ title: '', float: true, animateElements: ['background'] }),
      },
      RemoteControllerPairing: {
        screen: lazyScreen(() => import('./reader/RemoteControllerPairing')),
        options: bluetoothHeader('添加指纹识别仪', () => rising),
      },
      FingerprintRegister: {
        screen: lazyScreen(() => import('./reader/shared/FingerprintRegister')),
        options: bluetoothHeader('添加指纹', () => rising),
        // Without a toilet it takes any reader nearby.
        acceptsLink: ({ debugDeviceMode }) => !debugDeviceMode,
      },
      AutoTest: {
        screen: lazyScreen(() => import('./auto_test/AutoTest')),
        options: appStackNavigationOptions(({ theme }) => ({ title: '无扰检测', ...onLightGray(theme) })),
      },
      AutoTestConfig: {
        screen: lazyScreen(() => import('./auto_test/AutoTestConfig')),
        options: appStackNavigationOptions(({ theme }) => ({ title: '无扰时间设置', ...onLightGray(theme) })),
      },
      MiniProgramsQR: {
        screen: lazyScreen(() => import('./visitors/MiniProgramsQR')),
        options: appStackNavigationOptions(({ theme }) => ({ title: '二维码', ...onLightGray(theme) })),
      },
      ...addingRoutes,
      DeviceMessages: {
        screen: lazyScreen(() => import('../messages/shared/DefaultMessageBox')),
        options: appStackNavigationOptions({ title: DEVICE_MESSAGE_CHANNEL_INFO.title }),
        initialParams: { channelId: DEVICE_MESSAGE_CHANNEL_INFO.id, title: DEVICE_MESSAGE_CHANNEL_INFO.title },
      },
      ...measuringDeviceRoutes,
    });
  },
};
