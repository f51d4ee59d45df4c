import { useRef, useState } from 'react';

import type { Hud } from '../../../common/components/Hud';
import { runUnderHud } from '../../../common/components/runUnderHud';
import { closeScreen } from '../../../navigation/closeScreen';
import type { Navigation } from '../../../navigation/routeTypes';

interface Form {
  navigation: Navigation;
  route: { key: string };
}

/** Saves what a form holds, and closes the form. After a failure it stays as the person has left it. */
export function useSaving({ navigation, route }: Form, failureText: string) {
  const hud = useRef<Hud>(null);
  const [isSaving, setSaving] = useState(false);

  async function save(work: () => Promise<unknown>) {
    setSaving(true);
    const isSaved = await runUnderHud(hud, work, failureText);
    setSaving(false);
    if (isSaved) closeScreen(navigation, route.key);
  }

  return { hud, isSaving, save };
}
