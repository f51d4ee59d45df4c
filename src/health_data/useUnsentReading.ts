import { useEffect, useRef } from 'react';

import type { HealthDataManager } from './HealthDataManager';

/**
 * For a form that sends a new reading. From the first try on the phone has a copy, which the next start sends when the app
 * was closed meanwhile. Whoever closes the form after a failure has given up.
 */
export function useUnsentReading({ unsentReadings }: HealthDataManager, id: string) {
  const isSending = useRef(false);
  useEffect(() => () => void (isSending.current || unsentReadings.drop(id)), [unsentReadings, id]);

  /** `written` is what `add` of the panel model takes, and `send` calls it. */
  return async function keepWhile(send: () => Promise<unknown>, pannelId: string, ...written: readonly unknown[]) {
    unsentReadings.hold({ id, pannelId, written });
    isSending.current = true;
    try {
      await send();
      unsentReadings.drop(id);
    } finally {
      isSending.current = false;
    }
  };
}
