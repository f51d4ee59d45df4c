import { useRef } from 'react';

import type { Hud } from '../common/components/dialogs/Hud';
import { runUnderHud, type OnFailure } from '../common/components/dialogs/runUnderHud';
import { saveUnderHud } from '../common/components/dialogs/saveUnderHud';
import { closeScreen } from './closeScreen';
import { isOpen } from './movesFrom';
import type { Navigation } from './routeTypes';

interface Form {
  navigation: Navigation;
  route: { key: string };
}

/** Saves or deletes what a form holds, and closes the form. After a failure it stays as the person has left it. */
export function useSaving({ navigation, route }: Form, onFailure?: OnFailure) {
  const hud = useRef<Hud>(null);

  /** For a piece of work, which then tells whether it has closed the form. */
  const closeAfter = (run: typeof saveUnderHud | typeof runUnderHud) => async (work: () => Promise<unknown>) => {
    // While it closes, the form can still be tapped.
    if (!isOpen(navigation, route.key)) return false;
    const closes = Boolean(await run(hud, work, onFailure)) && isOpen(navigation, route.key);
    if (closes) closeScreen(navigation, route.key);
    return closes;
  };

  return {
    hud,
    save: closeAfter(saveUnderHud),
    /** Of what was deleted there is nothing left to change, however long that took. */
    remove: closeAfter(runUnderHud),
  };
}
