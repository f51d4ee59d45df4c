import { useState } from 'react';
import { stopwatch } from '../../../ground/clock';

export const DOUBLE_TAP_MS = 250;

/** Tells the second of two quick taps on the button that opened this: it was not meant for what now lies there. */
export function useSecondTap() {
  const [age] = useState(stopwatch);
  return () => age() < DOUBLE_TAP_MS;
}
