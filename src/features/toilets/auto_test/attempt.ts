import type { RefObject } from 'react';

import { Hud } from '../../../common/components/dialogs/Hud';
import { phone } from '../../../platform/phone';

/** Does a piece of work while a spinner holds the screen. Says whether it succeeded; if not, the person hears why. */
export async function attempt(
  hud: RefObject<Hud | null>,
  work: () => Promise<unknown>,
  reason: string | ((error: unknown) => string),
) {
  hud.current?.show({ loading: true, delay: Hud.DELAY_NETWORK });
  try {
    await work();
    return true;
  } catch (error) {
    console.warn('The toilet could not be told', error);
    // Without a HUD the screen has been left.
    if (hud.current) phone.toast.show(typeof reason === 'string' ? reason : reason(error), 'middle');
    return false;
  } finally {
    hud.current?.dismiss();
  }
}
