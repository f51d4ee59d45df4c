/*
 * Registers the routes of the toilets and measuring devices when the app is created, with a screen
 * and header options for each. Titles come from a fixed text, from the toilet that the route's
 * parameters lead to, or from the older kind of header. Options that need the theme or the route
 * are functions, since neither is known at the time of registering. Names without a screen of
 * their own get their entries from `comingRoutes`.
 */
import { IconNames } from '../../../common/components/Icon';
import type { AppTheme } from '../../../common/components/theme';
import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../../navigation/comingRoutes';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { FeatureBundle } from '../../../navigation/Hooks';
import { baseNavigationOptions } from '../../../navigation/legacyHeader';
import { DEVICE_MESSAGE_CHANNEL_INFO } from './DeviceManager';
import type { DeviceRoutes } from './routes';
import { liveToilet } from './ToiletDevice';

/**
 * Taken from the function itself, so that the type follows when `baseNavigationOptions` changes
 * what it accepts.
 */
type LegacyScreen = Parameters<typeof baseNavigationOptions>[0];

/** What a link puts into the parameters stays out of these headers. */
const legacyHeader = (title: string) => (screen: LegacyScreen) =>
  baseNavigationOptions({ ...screen, route: { params: { title } } });

/**
 * The title is the name of what `liveToilet` finds for the parameters. When it finds nothing, the
 * header stays blank and drawing goes on, which matters because a route can be opened with
 * parameters that fit no toilet.
 */
const nameOf = (params: unknown) => liveToilet(params)?.name ?? '';

/**
 * Gives the header and the ground behind it one colour, so that they read as a single surface. It
 * takes the theme as an argument and is called inside the options, which lets the colour follow
 * the theme in use. The result is spread beside a title and sets no title itself.
 */
const onLightGray = ({ colors: { lightGray } }: AppTheme) => ({
  headerStyle: { backgroundColor: lightGray },
  backgroundStyle: { backgroundColor: lightGray },
});

/** The screens of the toilets and measuring devices. */
export const DevicesBundle: FeatureBundle = {
  // The screens are imported inside functions, so this call fills the table of routes without
  // loading their modules. The type argument has the compiler check the names and options against
  // `DeviceRoutes`.
  onAppCreate({ routes }) {
    // Order matters in this table. The list from `comingRoutes` is spread last and would replace
    // an entry of the same name above it, so a route that gets a screen here must be taken off
    // that list. `DeviceMessages` is built the other way round: its entry is picked out of the
    // result of `comingRoutes`, and `initialParams` comes after the spread, so that the channel's
    // id and title win over any that the entry has.
    routes.register<DeviceRoutes>({
      Devices: {
        screen: lazyScreen(() => import('./screens/Devices')),
        options: appStackNavigationOptions(({ navigation, theme }) => ({
          title: '我的设备',
          ...onLightGray(theme),
          headerRight: (
            <NavigationIconButton
              right
              icon={IconNames.ADD}
              accessibilityLabel="添加设备"
              onPress={() => navigation.navigate('DeviceAdd')}
            />
          ),
        })),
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
      DeviceDiscovery: {
        screen: lazyScreen(() => import('./screens/DeviceDiscovery')),
        options: appStackNavigationOptions({ title: '添加设备', showBorder: false }),
      },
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
      DeviceMessages: {
        ...comingRoutes('DeviceMessages').DeviceMessages,
        initialParams: { channelId: DEVICE_MESSAGE_CHANNEL_INFO.id, title: DEVICE_MESSAGE_CHANNEL_INFO.title },
      },
      ...comingRoutes(
        'ThirdPartyDevice',
        'ThirdPartyDeviceInfo',
        'ThirdPartyDeviceEdit',
        'SNAddDevice',
        'DeviceNotFound',
        'FingerprintRegister',
        'RemoteControllerPairing',
        'DeviceWifi',
        'WifiNotFound',
        'DeviceWifiEdit',
        'TPDeviceDiscovery',
        'TPDeviceBind',
        'ThirdPartyDeviceTest',
        'ADProc_ValidPassword_Start',
        'ADProc_Add_Start',
        'ADProc_Wifi_Start',
      ),
    });
  },
};
