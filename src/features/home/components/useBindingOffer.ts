/*
 * Reads a stored flag once the screen is mounted, opens the binding screen if it is exactly true,
 * and clears it at once so that a later mount stays put.
 */
import { useEffect } from 'react';

import type { Session } from '../../../ground/session';
import type { Navigation } from '../../../navigation/routeTypes';

const REGISTER_KEY = 'showReigsterScreen';

/** Leads somebody who has just registered to their toilet, once. */
export function useBindingOffer(navigation: Navigation, session: Session) {
  useEffect(() => {
    const { clientPreferences } = session.preferences;
    if (clientPreferences.get<unknown>(REGISTER_KEY, false) !== true) return;
    navigation.navigate('BindToilet');
    void clientPreferences.save(REGISTER_KEY, false);
  }, [navigation, session]);
}
