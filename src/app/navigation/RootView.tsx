import { OpenLink } from '../links/OpenLink';
import { withAppContext } from '../withAppContext';
import type { Session } from '../session';
import { AppNavigator } from './AppNavigator';
import { LoginNavigator } from './LoginNavigator';

/** The whole window: the current account's screens, or the sign-in. The key gives another account fresh screens. */
export const RootView = withAppContext(['session'])(function RootView({ session }: { session?: Session }) {
  return (
    <>
      <OpenLink appRoot />
      {session ? <AppNavigator key={session.uid} /> : <LoginNavigator />}
    </>
  );
});
