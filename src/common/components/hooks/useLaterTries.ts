import { useEffect, useRef } from 'react';

import { useLatest } from '../../../platform/views/useLatest';

const FIRST_MS = 5000;
const LONGEST_MS = 300_000;

/** Tries again what a busy server has refused, after longer and longer waits, for as long as its place is there. */
export function useLaterTries(hasFailed: boolean, tryAgain: () => unknown) {
  const wait = useRef(FIRST_MS);
  const latest = useLatest(tryAgain);
  useEffect(() => {
    if (!hasFailed) return;
    const timer = setTimeout(() => latest.current(), wait.current);
    wait.current = Math.min(2 * wait.current, LONGEST_MS);
    return () => clearTimeout(timer);
  }, [hasFailed, latest]);
}
