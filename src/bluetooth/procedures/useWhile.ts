import { useCallback, useEffect, useState } from 'react';

/**
 * Keeps something going for as long as `isWanted` holds, such as a search while Bluetooth can be used. `begin` gives it with
 * the function that ends it. Also gives what replaces it with a new one.
 */
export function useWhile<Running extends object>(isWanted: boolean, begin: () => [Running, end: () => void]) {
  const [running, setRunning] = useState<Running>();
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!isWanted) return;
    const [started, end] = begin();
    setRunning(started);
    return () => {
      end();
      setRunning(undefined);
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- what `begin` uses later is for the next attempt
  }, [isWanted, attempt]);

  return [running, useCallback(() => setAttempt((last) => last + 1), [])] as const;
}
