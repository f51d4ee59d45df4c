import { useEffect, useState } from 'react';

import { IconNames } from '../../../common/components/icons/Icon';
import { DeviceBack } from '../../../common/components/phone/DeviceBack';
import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import { kyvCreateStackNavigator } from '../../../navigation/kyvCreateStackNavigator';
import type { RouteEntry } from '../../../navigation/RouteRegistry';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { onLightGray } from '../onLightGray';
import { AddDeviceProcedure, type Page } from './AddDeviceProcedure';
import { liveHandle } from './ProcedurePageHandle';
import AddDevicePage from './screens/AddDevicePage';

/** Who closes a page gives up the whole procedure. */
const options = appStackNavigationOptions(({ theme, route }) => ({
  title: '',
  ...onLightGray(theme),
  headerLeft: (
    <NavigationIconButton left icon={IconNames.CLOSE} accessibilityLabel="关闭" onPress={liveHandle(route.params)?.cancel} />
  ),
}));

const pages: Record<Page, RouteEntry> = {
  ValidPassword: { screen: AddDevicePage, options, initialParams: { mode: 'validOnly' } },
  Wifi: { screen: lazyScreen(() => import('./screens/DeviceWifi')), options },
  Add: { screen: AddDevicePage, options, initialParams: { mode: 'add' } },
  Rename: { screen: AddDevicePage, options, initialParams: { mode: 'rename' } },
};

/** The pages of one procedure, which go together: no way leads back from one to the last. */
function ProcedureStack({ navigation, route }: ScreenProps<'ADProc_Add_Start'>) {
  const { procedure } = route.params ?? {};
  const [Pages] = useState(() => {
    const prefix = route.name.replace(/Start$/, '');
    const routes = Object.entries(pages).map(([name, entry]) => [`${prefix}${name}`, entry]);
    return kyvCreateStackNavigator(Object.fromEntries(routes), { screenOptions: { gestureEnabled: false } });
  });
  const isLive = procedure instanceof AddDeviceProcedure;
  useEffect(() => {
    if (!isLive) return;
    procedure.pagesScreen = navigation;
    return () => {
      procedure.pagesScreen = undefined;
      procedure.cancel();
    };
  }, [isLive, procedure, navigation]);

  if (!isLive) return null;
  return (
    <>
      <DeviceBack onPress={() => navigation.goBack()} />
      <Pages />
    </>
  );
}

export default ProcedureStack;
