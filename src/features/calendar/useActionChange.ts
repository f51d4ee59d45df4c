import { useRef } from 'react';

import { Dialog } from '../../common/components/Dialog';
import type { Hud } from '../../common/components/Hud';
import { runUnderHud } from '../../common/components/runUnderHud';
import type { CalendarActions } from './CalendarActions';

export type ChangeName = '打卡' | '补卡' | '删除' | '添加';

/**
 * Lets a screen change actions: a spinner holds it until the change has come to its end, which people are told. Place a
 * `Hud` with this ref in the screen.
 */
export function useActionChange(calendarActions: CalendarActions, onDone?: (name: ChangeName) => void) {
  const hud = useRef<Hud>(null);
  const isBusy = useRef(false); // a second tap can come before the spinner is drawn

  /** Completes when the person has read that it is done, or failed. */
  async function change(name: ChangeName, send: () => Promise<unknown>) {
    if (isBusy.current) return;
    isBusy.current = true;
    const isDone = await runUnderHud(hud, () => calendarActions.change(send));
    isBusy.current = false;
    // Who has left the screen meanwhile sees the calendar.
    if (!isDone || !hud.current) return;
    onDone?.(name);
    await Dialog.alert({ title: `${name}成功`, confirmText: '我知道了' });
  }
  return { hud, change };
}
