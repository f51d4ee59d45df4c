import { reaction } from 'mobx';
import { useEffect } from 'react';

import { dismissOverlays } from '../platform/overlays';
import { privacyDialog } from '../features/agreements/privacyOverlay';
import { OpenLink } from '../navigation/links/OpenLink';
import type { Session } from '../ground/session';
import { withAppContext, type FromAppContext } from '../common/context/withAppContext';
import { AppNavigator } from './AppNavigator';
import { LoginNavigator } from './LoginNavigator';

type RootViewProps = FromAppContext<'appSpace'> & { session?: Session };

/** The whole window: the current account's screens, or the sign-in. The key gives another account fresh screens. */
export const RootView = withAppContext(['appSpace', 'session'])(function RootView({ appSpace, session }: RootViewProps) {
  useEffect(
    () =>
      reaction(
        () => appSpace.agreementsManager.agreed,
        (agreed) => agreed === false && privacyDialog.show(),
        { fireImmediately: true },
      ),
    [appSpace],
  );

  // What an account was asked is not for the next one to answer.
  useEffect(() => dismissOverlays, [session?.uid]);

  return (
    <>
      <OpenLink appRoot />
      {session ? <AppNavigator key={session.uid} /> : <LoginNavigator />}
    </>
  );
});
