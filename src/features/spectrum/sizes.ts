import { DeviceWidth } from '../../common/components/edges/deviceSize';

/** The side of the square that the rings are drawn in. */
export const RING_CONTAINER_SIZE = 310;

/** Diameters. The third ring fills the square. */
export const FIRST_RING_SIZE = 30;
export const SECOND_RING_SIZE = 100;
export const FOURTH_RING_SIZE = 212;
export const FIFTH_RING_SIZE = 281;

/** The width of the bar of show types. */
export const RING_WIDTH = DeviceWidth - 64;

export const WINDOW_WIDTH = DeviceWidth;
