import { useCallback, useEffect, useRef } from 'react';

/** Tells, after any wait, whether what has asked is no longer on the screen. */
export function useHasLeft() {
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => void (hasLeft.current = true);
  }, []);
  return useCallback(() => hasLeft.current, []);
}
