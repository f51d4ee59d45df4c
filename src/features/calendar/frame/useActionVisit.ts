import { useState } from 'react';

import { closeScreen } from '../../../navigation/closeScreen';
import { useActionChange, type ChangeName } from '../useActionChange';
import type { ActionScreenProps } from './actionScreen';

export type ActionVisit = ReturnType<typeof useActionVisit>;

/** What a person has changed since they opened the screen of an action, and their way back. */
export function useActionVisit({ calendarActions, navigation, route }: ActionScreenProps) {
  const [done, setDone] = useState<readonly ChangeName[]>([]);
  const { hud, change } = useActionChange(calendarActions, (name) => setDone((done) => [...done, name]));

  function leave() {
    if (!navigation.isFocused()) return; // the second of two quick taps
    const { onReload } = route.params ?? {};
    if (done.length && typeof onReload === 'function') onReload();
    closeScreen(navigation, route.key);
  }
  return { hud, change, leave, done };
}
