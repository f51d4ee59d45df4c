import { ChipGauge } from '../components/ChipGauge';
import type { ChipSlot } from '../toiletRecords';

/** How full one slot for chips is. */
export const Slot = ({ slot, height }: { slot: ChipSlot; height: number }) => (
  <ChipGauge kind="slot" chip={slot.dipstick} length={height} />
);
