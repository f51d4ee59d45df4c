import { withAppContext } from '../withAppContext';
import type { Session } from '../session';
import { AppNavigator } from './AppNavigator';
import { LoginNavigator } from './LoginNavigator';

/** The whole window: the current account's screens, or the sign-in. */
export const RootView = withAppContext(['session'])(function RootView({ session }: { session?: Session }) {
  // Another account starts with fresh screens, which is what the key is for.
  return session ? <AppNavigator key={session.uid} /> : <LoginNavigator />;
});
