import { View } from 'react-native';

import { IconNames } from '../../../../common/components/Icon';
import { lazyScreen } from '../../../../common/lazyScreen';
import { appStackNavigationOptions, type HeaderWishes } from '../../../../navigation/appStackNavigationOptions';
import { NavigationButton } from '../../../../navigation/headerButtons';
import type { Navigation } from '../../../../navigation/routeTypes';
import { onLightGray } from '../onLightGray';

/** The page says its title itself, in large letters, until it is scrolled. */
const header = (title = '', wishes?: (navigation: Navigation) => HeaderWishes) =>
  appStackNavigationOptions(({ theme, navigation }) => ({
    title,
    animateElements: ['background', 'title'],
    ...onLightGray(theme),
    ...wishes?.(navigation),
  }));

/** A long press where nothing shows leads to another way to add a toilet, for those who were told of it. */
const entrance = (navigation: Navigation): HeaderWishes => ({
  animation: 'slide_from_bottom',
  backIcon: IconNames.CLOSE,
  headerRight: (
    <NavigationButton accessible={false} onLongPress={() => navigation.navigate('DeviceAdd')}>
      <View style={{ width: 48, height: 24 }} />
    </NavigationButton>
  ),
});

const procedure = {
  screen: lazyScreen(() => import('./ProcedureStack')),
  options: { headerShown: false },
  acceptsLink: () => false, // it works with a live procedure only
};

/** The screens that add a toilet, and bring one onto the Wi-Fi. */
export const addingRoutes = {
  DeviceDiscovery: { screen: lazyScreen(() => import('./screens/DeviceDiscovery')), options: header('', entrance) },
  DeviceNotFound: { screen: lazyScreen(() => import('./screens/DeviceNotFound')), options: header() },
  SNAddDevice: {
    screen: lazyScreen(() => import('./screens/SNAddDevice')),
    options: header('扫码添加设备', entrance),
    acceptsLink: () => false, // it adds the toilet without a tap
  },
  DeviceWifi: { screen: lazyScreen(() => import('./screens/DeviceWifi')), options: header('配置设备WIFI') },
  DeviceWifiEdit: { screen: lazyScreen(() => import('./screens/DeviceWifiEdit')), options: header('配置设备WIFI') },
  WifiNotFound: { screen: lazyScreen(() => import('./screens/WifiNotFound')), options: header() },
  ADProc_ValidPassword_Start: procedure,
  ADProc_Wifi_Start: procedure,
  ADProc_Add_Start: procedure,
};
