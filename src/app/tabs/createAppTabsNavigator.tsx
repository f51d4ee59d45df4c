import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useDeferredValue, useEffect, useLayoutEffect, useState, type ReactNode } from 'react';

import { DeviceBackExit } from '../../common/components/phone/DeviceBackExit';
import { useTheme } from '../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { lazyScreen } from '../../common/lazyScreen';
import MineDrawer from '../../features/mine/components/MineDrawer';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { kyvCreateStackNavigator } from '../../navigation/kyvCreateStackNavigator';
import { OpenLink } from '../../navigation/links/OpenLink';
import type { ScreenProps } from '../../navigation/routeTypes';
import type { AppSpace } from '../AppSpace';
import { AppTabBar } from './AppTabBar';
import { appTabs, tabRoute } from './appTabs';

// Most starts need neither.
const RegistrationWizard = lazyScreen(() => import('../../features/wizard/RegistrationWizard'));
const NewUserGuide = lazyScreen(() => import('../../features/wizard/NewUserGuide'));

const GUIDANCE_KEY = 'hasDoneNewGuidance';

type UserRootProps = FromAppContext<'appSpace' | 'userProfile' | 'userSpace' | 'userHealthInfo'> & ScreenProps<'UserRoot'>;

/** The first screen of an account: what must be answered first, then the tabs. */
export function createAppTabsNavigator() {
  return withAppContext(['appSpace', 'userProfile', 'userSpace', 'userHealthInfo'])(function UserRoot({
    appSpace,
    userProfile,
    userSpace,
    userHealthInfo,
    navigation,
  }: UserRootProps) {
    const { colors } = useTheme();
    // Without a profile, as after its copy was damaged, nobody knows what the person has answered.
    const [guiding, setGuiding] = useState(() => userProfile.loaded && !(userProfile.gender && userProfile.birthDate));
    const [guideDone, finishGuide] = useNewTabsGuide(appSpace);
    const [menuOpen, setMenuOpen] = useState(false);
    const [Tabs] = useState(() => createTabs(() => setMenuOpen(true)));

    // It shows under the phone's navigation bar.
    const backgroundColor = guiding ? colors.white : colors.dark;
    useLayoutEffect(() => navigation.setOptions({ cardStyle: { flex: 1, backgroundColor } }), [navigation, backgroundColor]);

    if (guiding) {
      return (
        <RegistrationWizard
          profile={userProfile}
          userSpace={userSpace}
          userInfo={userHealthInfo}
          bigText={appSpace.themeSettings.bigText}
          register={() => navigation.navigate('DeviceDiscovery')}
          onClose={() => setGuiding(false)}
        />
      );
    }
    if (guideDone === false) return <NewUserGuide navigation={navigation} onClose={finishGuide} />;
    return (
      <>
        {guideDone && <OpenLink forUser={userSpace.uid} navigation={navigation} />}
        <DeviceBackExit />
        <MineDrawer open={menuOpen} onClose={() => setMenuOpen(false)} navigation={navigation}>
          <Tabs enableExperiments={appSpace.experimentsSettings.enableExperiments} />
        </MineDrawer>
      </>
    );
  });
}

/** The guide to the new tabs shows once on a phone, whichever account completes it. Null: not known yet. */
function useNewTabsGuide({ experimentsSettings, kvStore }: AppSpace) {
  const [enabled] = useState(() => Boolean(experimentsSettings.getValue('enableNewTabs')));
  const [done, setDone] = useState<boolean | null>(null);

  useEffect(() => {
    kvStore.getItem(GUIDANCE_KEY).then(
      (stored) => setDone(Boolean(stored)),
      (error: unknown) => {
        console.error('Cannot read whether the guide was completed', error);
        setDone(true);
      },
    );
  }, [kvStore]);

  async function finish() {
    await kvStore.setItem(GUIDANCE_KEY, 1).catch((error: unknown) => console.error('The guide will show again', error));
    setDone(true);
  }
  return [enabled ? done : true, finish] as const;
}

/** A tab that opens for the first time. The bar shows it at once, also on a slow phone, and taps go before its screen. */
const AfterTabBar = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children;

function createTabs(openMenu: () => void) {
  const Tab = createBottomTabNavigator();
  const tabs = appTabs.map((tab) => ({
    ...tab,
    Stack: kyvCreateStackNavigator({
      [tab.name]: {
        screen: tab.screen,
        options: tab.header ?? appStackNavigationOptions({ title: tab.title, headerLeft: null }),
        initialParams: { showMainMenu: false, title: tab.title, openMenu },
      },
    }),
  }));

  return function Tabs({ enableExperiments }: { enableExperiments: boolean }) {
    const { colors } = useTheme();
    return (
      // The back button leaves the app from every tab, so the tabs keep no history.
      <Tab.Navigator
        backBehavior="none"
        screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: colors.dark } }}
        screenLayout={({ children }) => <AfterTabBar>{children}</AfterTabBar>}
        tabBar={(props) => <AppTabBar {...props} />}
      >
        {tabs
          .filter(({ experimental }) => !experimental || enableExperiments)
          .map((tab) => (
            <Tab.Screen key={tab.name} name={tabRoute(tab)} component={tab.Stack} options={{ title: tab.title }} />
          ))}
      </Tab.Navigator>
    );
  };
}
