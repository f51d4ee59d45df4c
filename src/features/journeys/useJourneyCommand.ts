import { useRef } from 'react';

import type { Hud } from '../../common/components/dialogs/Hud';
import { runUnderHud } from '../../common/components/dialogs/runUnderHud';
import type { Navigation } from '../../navigation/routeTypes';
import { whenInFront } from '../../navigation/whenInFront';
import type { JourneyChange } from './journeyCommands';
import type { JourneyManager } from './JourneyManager';

/**
 * Lets a screen join or leave a journey: a spinner holds it until the server has carried that out, and then it leads on.
 * After a failure people are told, and can try again. Place a `Hud` with this ref in the screen.
 */
export function useJourneyCommand(navigation: Navigation, journeyManager: JourneyManager) {
  const hud = useRef<Hud>(null);

  async function send(command: JourneyChange, leadOn: () => void) {
    const isDone = await runUnderHud(hud, () => journeyManager.carryOut(command));
    if (isDone && !journeyManager.session.ended) whenInFront(navigation, leadOn);
  }

  return { hud, send };
}
