import type { NavigationState } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useTheme } from '../common/components/theme';
import { screenProps } from '../common/context/screenProps';
import { TempContext } from '../common/context/viewContexts';
import { withAppContext, type FromAppContext } from '../common/context/withAppContext';
import { NavPageEventsGenerator } from '../features/analytics/NavPageEventsGenerator';
import { AppNavigationContainer } from '../navigation/AppNavigationContainer';
import { kyvCreateStackNavigator } from '../navigation/kyvCreateStackNavigator';
import { QuestionsOfScreens } from '../navigation/QuestionsOfScreens';
import { StatusBarStyler } from '../navigation/StatusBarStyler';
import { phone } from '../platform/phone';
import { fixedRoutes } from './fixedRoutes';

/** All screens of one signed-in account. Another account gets a navigator of its own. */
export const AppNavigator = withAppContext(['appSpace', 'userSpace', 'messageCenter'])(function AppNavigator({
  appSpace,
  userSpace,
  messageCenter,
}: FromAppContext<'appSpace' | 'userSpace' | 'messageCenter'>) {
  const current = {
    theme: useTheme(),
    enableExperiments: appSpace.experimentsSettings.enableExperiments,
    unreadNum: messageCenter.unreadNum,
  };
  const [MainStack] = useState(() => {
    Object.assign(screenProps, current);
    const routes = { ...appSpace.routes.routes, ...fixedRoutes() };
    phone.pushes.offerScreens(Object.keys(routes));
    return kyvCreateStackNavigator(routes, { initialRouteName: 'UserRoot' });
  });
  const [onStateChange] = useState(followPages);

  useEffect(() => {
    // The screens are painted before the stores open lines and ask the server.
    const timer = setTimeout(() => userSpace.notifyDidForeground(MainStack));
    return () => {
      clearTimeout(timer);
      userSpace.notifyWillBackground();
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- one notice each, to the account that this was built for
  }, []);

  return (
    <TempContext.Provider value={current}>
      <AppNavigationContainer onStateChange={onStateChange}>
        <QuestionsOfScreens />
        <MainStack />
      </AppNavigationContainer>
    </TempContext.Provider>
  );
});

function followPages() {
  const pages = new NavPageEventsGenerator();
  const statusBar = new StatusBarStyler();
  return (state?: NavigationState) => {
    const page = pages.onNavStateChange(state);
    if (page) statusBar.onScreenChange(page);
  };
}
