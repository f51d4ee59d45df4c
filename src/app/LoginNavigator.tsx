import { signInRoutes } from '../features/sign_in/signInRoutes';
import { AppNavigationContainer } from '../navigation/AppNavigationContainer';
import { kyvCreateStackNavigator } from '../navigation/kyvCreateStackNavigator';

const LoginStack = kyvCreateStackNavigator(signInRoutes);

/** What shows while nobody is signed in. */
export const LoginNavigator = () => (
  <AppNavigationContainer>
    <LoginStack />
  </AppNavigationContainer>
);
