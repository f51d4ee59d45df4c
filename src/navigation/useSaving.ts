import { useRef } from 'react';

import type { Hud } from '../common/components/dialogs/Hud';
import { saveUnderHud } from '../common/components/dialogs/saveUnderHud';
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

  /** Tells whether it has closed the form. */
  async function save(work: () => Promise<unknown>) {
    // While it closes, the form can still be tapped.
    if (!isOpen(navigation, route.key)) return false;
    const closes = (await saveUnderHud(hud, work, failureText)) && isOpen(navigation, route.key);
    if (closes) closeScreen(navigation, route.key);
    return closes;
  }

  return { hud, save };
}
