import type { RefObject } from 'react';

import { reasonOf } from '../../../ground/requests';
import { phone } from '../../../platform/phone';
import { Hud, type HudOptions } from './Hud';

/** People get the screen back after that, whatever becomes of the work. */
const PATIENCE_MS = 20_000;

/** The HUDs whose work is still on its way, each with whether people have the screen back. */
const busy = new WeakMap<RefObject<Hud | null>, boolean>();

/** The text for a failure, or what else tells of it. Without one the error's own text does. */
export type OnFailure = string | ((error: unknown) => void);

/** For failures that a HUD would tell too briefly: a toast stays until people have looked up from the button. */
export const inToast =
  (text: string | ((error: unknown) => string)): OnFailure =>
  (error) =>
    phone.toast.show(typeof text === 'string' ? text : text(error), 'middle');

interface Options extends Pick<HudOptions, 'mask' | 'offset'> {
  /** Reads again what the work was to change, when people no longer wait for it. */
  onTimeout?: () => void;
  patienceMillis?: number;
}

/**
 * Does a piece of work while a spinner holds the screen, and tells of a failure. Says whether it succeeded, also when that
 * turns out late. Until then the HUD takes no other work, so nothing is sent twice: of the second half of a double tap it
 * says nothing, and of a later one it tells people. A screen that was left meanwhile has no HUD any more, so nothing is
 * shown.
 */
export async function runUnderHud(
  hud: RefObject<Hud | null>,
  work: () => Promise<unknown>,
  onFailure?: OnFailure,
  { mask, offset, onTimeout, patienceMillis = PATIENCE_MS }: Options = {},
) {
  const tell = (title: string, duration = Hud.DURATION_SHORT) => hud.current?.show({ title, duration, offset });
  if (busy.has(hud)) {
    if (busy.get(hud)) tell('上一次操作尚未完成，请稍候', Hud.DURATION_LONG);
    return undefined;
  }
  busy.set(hud, false);
  hud.current?.show({ loading: true, mask, offset, delay: Hud.DELAY_NETWORK });
  const patience = setTimeout(() => {
    busy.set(hud, true);
    tell('超时', Hud.DURATION_LONG); // after so long a wait, people have looked away
    onTimeout?.();
  }, patienceMillis);
  try {
    await work();
    hud.current?.dismiss();
    return true;
  } catch (error) {
    console.error(error);
    if (typeof onFailure !== 'function') tell(onFailure || reasonOf(error));
    else if (hud.current) {
      hud.current.dismiss();
      onFailure(error);
    }
    return false;
  } finally {
    clearTimeout(patience);
    busy.delete(hud);
  }
}
