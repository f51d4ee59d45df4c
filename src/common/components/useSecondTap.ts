import { useState } from 'react';

export const DOUBLE_TAP_MS = 250;

/** Tells the second of two quick taps on the button that opened this: it was not meant for what now lies there. */
export function useSecondTap() {
  const [openedAt] = useState(Date.now);
  return () => Date.now() - openedAt < DOUBLE_TAP_MS;
}
