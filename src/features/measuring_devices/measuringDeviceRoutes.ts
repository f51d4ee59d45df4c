/*
 * Tells the navigator how to load and head each screen for measuring devices. The screens come
 * through dynamic imports, so their modules are asked for by lazyScreen and not by loading this
 * table. Titles that depend on a device are worked out from the route parameters, the others are
 * fixed or empty.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { legacyHeader } from '../../navigation/legacyHeader';
import { bluetoothHeader, rising } from '../toilets/bluetoothHeader';
import { onLightGray } from '../toilets/onLightGray';
import { liveTPDevice } from './TPDevice';

/**
 * The keys must stay the same as those of MeasuringDeviceRoutes, since the screens navigate by
 * these names and take their parameter types from there.
 */
export const measuringDeviceRoutes = {
  ThirdPartyDevice: {
    screen: lazyScreen(() => import('./screens/ThirdPartyDevice')),
    options: appStackNavigationOptions(({ route, theme }) => ({
      title: liveTPDevice(route.params)?.name ?? '',
      ...onLightGray(theme),
    })),
  },
  ThirdPartyDeviceInfo: {
    screen: lazyScreen(() => import('./screens/ThirdPartyDeviceInfo')),
    options: appStackNavigationOptions({ title: '设备信息' }),
  },
  ThirdPartyDeviceEdit: {
    screen: lazyScreen(() => import('./screens/ThirdPartyDeviceEdit')),
    options: legacyHeader('编辑设备名称'),
  },
  TPDeviceDiscovery: {
    screen: lazyScreen(() => import('./adding/TPDeviceDiscoveryScreen')),
    options: bluetoothHeader('', () => rising),
  },
  TPDeviceBind: {
    screen: lazyScreen(() => import('./adding/TPDeviceBindScreen')),
    options: bluetoothHeader('', () => rising),
    acceptsLink: () => false, // it adds the device without a tap
  },
  ThirdPartyDeviceTest: {
    screen: lazyScreen(() => import('./measuring/TPDeviceTestScreen')),
    options: appStackNavigationOptions(({ theme }) => ({ title: '', ...onLightGray(theme) })),
  },
};
