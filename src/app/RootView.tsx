import { reaction } from 'mobx';
import { useEffect, type ComponentType } from 'react';

import { withAppContext, type FromAppContext } from '../common/context/withAppContext';
import { privacyDialog } from '../features/agreements/privacyOverlay';
import { ShareReceiver } from '../features/documents/receiving/ShareReceiver';
import type { Session } from '../ground/session';
import { OpenLink } from '../navigation/links/OpenLink';
import { dismissOverlays } from '../platform/overlays';
import { loadForAccount } from './loadForAccount';
import { LoginNavigator } from './LoginNavigator';

/** No account shows before its features have come, and this with them. */
let AppNavigator: ComponentType = () => null;

export async function loadFeatures() {
  const signedIn = await loadForAccount(() => import('./signedIn'));
  AppNavigator = signedIn.AppNavigator;
  return signedIn.features;
}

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
      <ShareReceiver />
    </>
  );
});
