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

/** With a ring in front: how far from its centre the names begin, and how large they are. */
const TO_NAMES = 290;
const NAME_SCALE = 0.9;
const EDGE = 4;
const SIX_CHARACTERS = 106;

/** Where the centre of the rings stands while one of them is in front: far enough left for the names on it. */
export const FRONT_X = Math.min(20, WINDOW_WIDTH - EDGE - SIX_CHARACTERS * NAME_SCALE - TO_NAMES);
/** Longer names are cut. */
export const NAME_ROOM = (WINDOW_WIDTH - EDGE - TO_NAMES - FRONT_X) / NAME_SCALE;
