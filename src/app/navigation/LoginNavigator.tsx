import { SafeAreaProvider } from 'react-native-safe-area-context';

import { signInRoutes } from '../sign_in/signInRoutes';
import { AppNavigationContainer } from './AppNavigationContainer';
import { kyvCreateStackNavigator } from './kyvCreateStackNavigator';

/**
 * Created once, outside the component: a navigator made during rendering would be a new component
 * type each time and lose its screens' state.
 */
const LoginStack = kyvCreateStackNavigator(signInRoutes);

/** What shows while nobody is signed in. */
export const LoginNavigator = () => (
  <SafeAreaProvider>
    <AppNavigationContainer>
      <LoginStack />
    </AppNavigationContainer>
  </SafeAreaProvider>
);
