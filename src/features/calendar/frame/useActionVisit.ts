import { useRef, useState } from 'react';

import * as toast from '../../../common/components/dialogs/toast';
import { reasonOf } from '../../../ground/requests';
import { closeScreen } from '../../../navigation/closeScreen';
import { useActionChange, type ChangeName } from '../useActionChange';
import type { ActionScreenProps } from './actionScreen';

export type ActionVisit = ReturnType<typeof useActionVisit>;

/** What a person has changed today since they opened the screen of an action, and their ways out. */
export function useActionVisit({ action, today, calendarActions, navigation, route }: ActionScreenProps) {
  const [changes, setChanges] = useState<readonly { name: ChangeName; day: string }[]>([]);
  const done = changes.filter(({ day }) => day === today).map(({ name }) => name);
  const hasChanged = useRef(false); // who leaves right after a change does so before the screen is drawn again
  const { hud, change } = useActionChange(calendarActions, note);

  function note(name: ChangeName) {
    hasChanged.current = true;
    setChanges((changes) => [...changes, { name, day: today }]);
  }

  /** A change for which nobody waits. It counts as done unless it fails, which people learn wherever they are then. */
  async function changeInPassing(name: ChangeName, send: () => Promise<unknown>) {
    note(name);
    try {
      await calendarActions.change(send);
      return true;
    } catch (error) {
      setChanges((changes) => changes.filter((other) => other.name !== name));
      if (!calendarActions.session.ended) toast.show(reasonOf(error));
      return false;
    }
  }

  function leave() {
    if (!navigation.isFocused()) return; // the second of two quick taps
    const { onReload } = route.params ?? {};
    if (hasChanged.current && typeof onReload === 'function') onReload();
    closeScreen(navigation, route.key);
  }

  /** For whoever has done all that there was to do. */
  function openCalendar() {
    if (navigation.isFocused()) navigation.navigate('AppTab#Calendar');
  }

  const isMadeUp = action.expired_finish || done.includes('补卡');
  return { hud, change, changeInPassing, leave, openCalendar, done, isMadeUp };
}
