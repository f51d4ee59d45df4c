import { useCallback, useEffect, useState } from 'react';

/** Loads when the screen opens, and again when the person asks for it. */
export function useLoad(load: () => Promise<unknown>, failure: string) {
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');

  const run = useCallback(async () => {
    setStatus('loading');
    try {
      await load();
      setStatus('loaded');
    } catch (error) {
      console.warn(failure, error);
      setStatus('failed');
    }
    // eslint-disable-next-line react-hooks/exhaustive-deps -- what a screen loads stays the same
  }, []);

  useEffect(() => void run(), [run]);
  return [status, () => void run()] as const;
}
