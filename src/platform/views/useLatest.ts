import { useLayoutEffect, useRef } from 'react';

/**
 * Holds the newest of what each drawing brings anew, for what is called later: by a gesture, or at the end of a motion. It
 * stands for `useEffectEvent`, which in an observer keeps the values of the first drawing.
 */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useLayoutEffect(() => void (latest.current = value));
  return latest;
}
