import { useRef } from 'react';

import { Dialog } from '../../common/components/Dialog';
import type { Hud } from '../../common/components/Hud';
import { runUnderHud } from '../../common/components/runUnderHud';
import type { CalendarActions } from './CalendarActions';

/**
 * Lets a screen change actions: a spinner holds it until the change has come to its end, which people are told. Place a
 * `Hud` with this ref in the screen.
 */
export function useActionChange(calendarActions: CalendarActions) {
  const hud = useRef<Hud>(null);

  async function change(word: '打卡' | '补卡' | '删除' | '添加', send: () => Promise<unknown>) {
    const isDone = await runUnderHud(hud, () => calendarActions.change(send));
    // Who has left the screen meanwhile sees the calendar.
    if (isDone && hud.current) void Dialog.alert({ title: `${word}成功`, confirmText: '我知道了' });
    return isDone;
  }
  return { hud, change };
}
