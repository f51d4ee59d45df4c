import { useRef } from 'react';

import { Dialog } from '../../common/components/dialogs/Dialog';
import type { Hud } from '../../common/components/dialogs/Hud';
import { runUnderHud } from '../../common/components/dialogs/runUnderHud';
import type { CalendarActions } from './CalendarActions';

export type ChangeName = '打卡' | '补卡' | '删除' | '添加' | '修改';

/**
 * Lets a screen change actions: a spinner holds it until the change has come to its end, which people are told. Place a
 * `Hud` with this ref in the screen.
 */
export function useActionChange(calendarActions: CalendarActions, onDone?: (name: ChangeName) => void) {
  const hud = useRef<Hud>(null);

  /**
   * Completes when the person has read that it is done, or failed, and says which. Of a tap while another change is on its way
   * it says nothing, since that was not sent.
   */
  async function change(name: ChangeName, send: () => Promise<unknown>, ending: EndingTexts = { title: `${name}成功` }) {
    const isDone = await runUnderHud(hud, () => calendarActions.change(send));
    // Who has left the screen meanwhile sees the calendar.
    if (!isDone || !hud.current) return isDone;
    onDone?.(name);
    await Dialog.alert({ ...ending, confirmText: '我知道了' });
    return true;
  }
  return { hud, change };
}

interface EndingTexts {
  title: string;
  message?: string;
}
