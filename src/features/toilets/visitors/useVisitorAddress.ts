/*
 * Loads the address for visitors when a component mounts and again when the device changes. A
 * failure is kept as a flag beside the address, and the returned `load` clears that flag and tries
 * again.
 */
import { useCallback, useEffect, useState } from 'react';

import { recordOf, text } from '../../../ground/readers';
import type { ToiletDevice } from '../ToiletDevice';

const answerWithAddress = recordOf({ url: text }, {});

async function fetchVisitorAddress({ session, id, serialNumber }: ToiletDevice) {
  const answer = await session.requestHealthCenterApi(`/users/${session.uid}/devices/${encodeURIComponent(id)}/wxqr`, {
    request: { params: { serial_number: serialNumber } },
  });
  const url = answerWithAddress(answer)?.url;
  if (!url) throw new Error('The server gave no address for visitors');
  return url;
}

/** What the visitors' code of a toilet says, once it is there, and the way to try again. */
export function useVisitorAddress(device: ToiletDevice) {
  const [url, setUrl] = useState<string>();
  const [hasFailed, setFailed] = useState(false);

  // Catches its own errors, so callers need not. Its identity depends on `device`, which is what
  // makes the effect below run again for another one.
  const load = useCallback(async () => {
    setFailed(false);
    try {
      setUrl(await fetchVisitorAddress(device));
    } catch (error) {
      console.warn('Cannot load the code for visitors', error);
      setFailed(true);
    }
  }, [device]);

  // `void` hides the promise, because an effect may return only a cleanup function.
  useEffect(() => void load(), [load]);
  return { url, hasFailed, load };
}
