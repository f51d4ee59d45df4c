import type { RefObject } from 'react';

import { Hud } from './Hud';
import { runUnderHud, type OnFailure } from './runUnderHud';

/**
 * Saves what a form holds, and says whether the form is to close. After "超时" it stays: people have it back, and can have
 * changed it since.
 */
export async function saveUnderHud(hud: RefObject<Hud | null>, save: () => Promise<unknown>, onFailure?: OnFailure) {
  let isLate = false;
  const isSaved = await runUnderHud(hud, save, onFailure, { onTimeout: () => (isLate = true) });
  if (isSaved && isLate) hud.current?.show({ title: '刚才提交的内容已保存，\n之后的改动尚未保存', duration: Hud.DURATION_LONG });
  return isSaved === true && !isLate;
}
