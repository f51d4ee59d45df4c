import { useEffect, useRef, useState } from 'react';

import { show } from '../../../../../common/components/dialogs/toast';
import { stopwatch } from '../../../../../ground/clock';
import { text } from '../../../../../ground/readers';

/** As long as the server lets somebody in with it. */
const LIFETIME_MS = 15 * 60 * 1000;

/**
 * Lets others read something for a while: `ask` gets the token for it. Asked for again, the last one stays until the new
 * one is there.
 */
export function useSharing(ask: () => Promise<{ token?: unknown } | undefined>) {
  const [held, setHeld] = useState<{ token: string; age: () => number }>();
  const [isSharing, setIsSharing] = useState(false);
  const isWaitedFor = useRef(false);

  function setOpen(isOpen: boolean) {
    isWaitedFor.current = isOpen;
    setIsSharing(isOpen);
  }
  useEffect(() => () => void (isWaitedFor.current = false), []);

  async function renew() {
    const age = stopwatch();
    if (held && held.age() > LIFETIME_MS) setHeld(undefined);
    const token = text((await ask())?.token);
    if (!token) throw new Error('The answer holds no token');
    setHeld({ token, age });
  }

  function share() {
    setOpen(true);
    renew().catch(() => isWaitedFor.current && show('网络异常，请重试'));
  }

  return { token: held?.token, isSharing, renew, share, close: () => setOpen(false) };
}
