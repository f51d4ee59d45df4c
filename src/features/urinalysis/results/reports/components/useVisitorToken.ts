import { useState } from 'react';

import { text } from '../../../../../ground/readers';

/** As long as the server lets somebody in with it. */
const LIFETIME_MS = 15 * 60 * 1000;

/** Lets others read something for a while. Asked for again, the last token stays until the new one is there. */
export function useVisitorToken(ask: () => Promise<{ token?: unknown } | undefined>) {
  const [held, setHeld] = useState<{ token: string; endsAt: number }>();

  async function renew() {
    const endsAt = Date.now() + LIFETIME_MS;
    if (held && held.endsAt < Date.now()) setHeld(undefined);
    const token = text((await ask())?.token);
    if (!token) throw new Error('The answer holds no token');
    setHeld({ token, endsAt });
  }

  return { token: held?.token, renew };
}
