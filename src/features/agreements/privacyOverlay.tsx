/*
 * Shows the consent pages in an overlay above the app, of which this module holds at most one.
 * `show` mounts it, and `removePrivacyDialog` takes it away, so that a later `show` can mount a
 * new one. Where the platform is not iOS, the overlay renders nothing, agrees by itself and
 * leaves.
 */
import { Suspense, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { lazyScreen } from '../../common/lazyScreen';
import { mountOverlay } from '../../platform/overlays';
import { phone } from '../../platform/phone';

const PrivacyNavigator = lazyScreen(() => import('./PrivacyNavigator'));

let overlay: ReturnType<typeof mountOverlay> | null = null;

/** Asks for consent to the agreements, over everything else. */
export const privacyDialog = {
  show() {
    // A second call while the overlay is up mounts nothing.
    overlay ??= mountOverlay(<PrivacyOverlay />);
  },
};

export function removePrivacyDialog() {
  overlay?.remove();
  overlay = null;
}

const PrivacyOverlay = withAppContext(['appSpace'])(function PrivacyOverlay({ appSpace }: FromAppContext<'appSpace'>) {
  // On Android people agree where they sign in, so nothing shows.
  const isAsked = phone.platformName === 'ios';
  useEffect(() => {
    if (isAsked) return;
    appSpace.agreementsManager.agree();
    removePrivacyDialog();
  }, [appSpace, isAsked]);

  if (!isAsked) return null;
  return (
    <Suspense>
      <View style={StyleSheet.absoluteFill}>
        <PrivacyNavigator />
      </View>
    </Suspense>
  );
});
