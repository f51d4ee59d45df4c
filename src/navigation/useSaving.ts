import { useRef } from 'react';

import type { Hud } from '../common/components/dialogs/Hud';
import { runUnderHud } from '../common/components/dialogs/runUnderHud';
import { useBusy } from '../common/components/hooks/useBusy';
import { closeScreen } from './closeScreen';
import { isOpen } from './movesFrom';
import type { Navigation } from './routeTypes';

interface Form {
  navigation: Navigation;
  route: { key: string };
}

/** Saves what a form holds, and closes the form. After a failure it stays as the person has left it. */
export function useSaving({ navigation, route }: Form, failureText: string) {
  const hud = useRef<Hud>(null);
  const { isBusy: isSaving, isBusyNow, keepBusy } = useBusy();

  /** Tells whether it has closed the form. */
  async function save(work: () => Promise<unknown>) {
    if (isBusyNow()) return false;
    keepBusy(true);
    const isSaved = await runUnderHud(hud, work, failureText);
    // Once saved it stays busy: the form can still be tapped while it closes.
    if (!isSaved) keepBusy(false);
    const closes = isSaved && isOpen(navigation, route.key);
    if (closes) closeScreen(navigation, route.key);
    return closes;
  }

  return { hud, isSaving, save };
}
