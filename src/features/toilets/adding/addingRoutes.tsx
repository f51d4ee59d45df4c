import { View } from 'react-native';

import { lazyScreen } from '../../../common/lazyScreen';
import type { HeaderWishes } from '../../../navigation/appStackNavigationOptions';
import { NavigationButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';
import { bluetoothHeader, rising } from '../bluetoothHeader';

/** A long press where nothing shows leads to another way to add a toilet, for those who were told of it. */
const entrance = (navigation: Navigation): HeaderWishes => ({
  ...rising,
  headerRight: (
    <NavigationButton accessible={false} aria-hidden tabIndex={-1} onLongPress={() => navigation.navigate('DeviceAdd')}>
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
  DeviceDiscovery: { screen: lazyScreen(() => import('./screens/DeviceDiscovery')), options: bluetoothHeader('', entrance) },
  DeviceNotFound: { screen: lazyScreen(() => import('./screens/DeviceNotFound')), options: bluetoothHeader() },
  SNAddDevice: {
    screen: lazyScreen(() => import('./screens/SNAddDevice')),
    options: bluetoothHeader('扫码添加设备', entrance),
    acceptsLink: () => false, // it adds the toilet without a tap
  },
  DeviceWifi: { screen: lazyScreen(() => import('./screens/DeviceWifi')), options: bluetoothHeader('配置设备WIFI') },
  DeviceWifiEdit: { screen: lazyScreen(() => import('./screens/DeviceWifiEdit')), options: bluetoothHeader('配置设备WIFI') },
  WifiNotFound: { screen: lazyScreen(() => import('./screens/WifiNotFound')), options: bluetoothHeader() },
  ADProc_ValidPassword_Start: procedure,
  ADProc_Wifi_Start: procedure,
  ADProc_Add_Start: procedure,
};
