import type { RefObject } from 'react';

import { reasonOf } from '../../ground/requests';
import { Hud, type HudOptions } from './Hud';

/**
 * Does a piece of work while a spinner holds the screen, and tells of a failure: with the given text, else with the
 * error's own. Says whether it succeeded. A screen that was left meanwhile has no HUD any more, so nothing is shown.
 */
export async function runUnderHud(
  hud: RefObject<Hud | null>,
  work: () => Promise<unknown>,
  failureText?: string,
  { offset }: Pick<HudOptions, 'offset'> = {},
) {
  hud.current?.show({ loading: true, delay: Hud.DELAY_NETWORK });
  try {
    await work();
    hud.current?.dismiss();
    return true;
  } catch (error) {
    console.error(error);
    hud.current?.show({ title: failureText || reasonOf(error), duration: Hud.DURATION_SHORT, offset });
    return false;
  }
}
