import type { Dipstick } from './toiletRecords';

export type FillState = 'empty' | 'expired' | 'usedUp' | 'low' | 'normal';

const LOW = 0.1;
const SHORTEST_NORMAL = 0.2;

/** From 0 to 1. */
export const fillRatio = ({ left_count = 0, max_count = 0 }: Dipstick = {}) =>
  max_count > 0 ? Math.min(Math.max(left_count / max_count, 0), 1) : 0;

/** A chip box that has expired is called so, also when it is used up. */
export function fillState(chip?: Dipstick): FillState {
  if (!chip) return 'empty';
  if (chip.expired) return 'expired';
  const ratio = fillRatio(chip);
  if (ratio === 0) return 'usedUp';
  return ratio <= LOW ? 'low' : 'normal';
}

/** How much of a gauge is filled: the ratio alone decides, but a little can always be seen. */
export function fillLength(ratio: number, whole: number) {
  if (ratio > LOW) return whole * Math.max(ratio, SHORTEST_NORMAL);
  return ratio > 0 ? Math.floor(whole / 5) : Math.ceil(whole / 10);
}
