import { useCallback, useEffect, useState } from 'react';

import { useHasLeft } from '../../common/components/hooks/useHasLeft';
import { sleep } from '../../ground/async';
import { stopwatch } from '../../ground/clock';
import { createBaseAPIRequestor } from '../../ground/requests';

const RESEND_WAIT_SECS = 60;
const TICK_MS = 200;

const requestBaseApi = createBaseAPIRequestor();

/** Has a code sent to the number, and counts the seconds until another may be asked for. */
export function useVeriCodeRequest(mobile: string, usage: string, onFailure: () => void) {
  const [fetching, setFetching] = useState(false);
  const [waitingSecs, setWaitingSecs] = useState(0);
  const hasLeft = useHasLeft();

  const countDown = useCallback(async () => {
    const waited = stopwatch();
    for (let left = RESEND_WAIT_SECS; left > 0 && !hasLeft(); await sleep(TICK_MS)) {
      left = Math.max(0, RESEND_WAIT_SECS - Math.floor(waited() / 1000));
      setWaitingSecs(left);
    }
  }, [hasLeft]);

  const request = useCallback(async () => {
    setFetching(true);
    try {
      await requestBaseApi('/auth/vericode', { request: { method: 'POST', body: { mobile, usage, product: '澜栖' } } });
      void countDown();
    } catch {
      setWaitingSecs(0);
      onFailure();
    } finally {
      setFetching(false);
    }
  }, [mobile, usage, onFailure, countDown]);

  // eslint-disable-next-line react-hooks/exhaustive-deps -- one code for each time that the view opens
  useEffect(() => void request(), []);

  return { fetching, waitingSecs, request };
}
