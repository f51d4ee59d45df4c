import { DeviceHeight, DeviceWidth } from '../../../common/components/edges/deviceSize';

export const NODE_SIZE = 76;

/** Where the ladder stands. All other places are counted from its left top corner. */
export const ACTION_BOX = { HEIGHT: 0.52 * DeviceHeight, WIDTH: DeviceWidth };

/** The top of the climbing button before the first action is collected, and after the last one. */
export const ACTION_BUTTON = { BOTTOM: ACTION_BOX.HEIGHT - 40, TOP: -40 };

/** What the lines of the ladder say, from the bottom up. */
export const LINES = ['0', '20%', '40%', '60%', '80%', '完成'];

export interface Coordinate {
  left: number;
  top: number;
}

const CENTRE = DeviceWidth / 2;

/** Two places, as far from the centre on either side. */
const pair = (distance: number, top: number) => [
  { left: CENTRE - distance, top: top * ACTION_BOX.HEIGHT },
  { left: CENTRE + distance - NODE_SIZE, top: top * ACTION_BOX.HEIGHT },
];
const [outerLeft, outerRight] = pair(166, 160 / 442);
const [innerLeft, innerRight] = pair(98, 185 / 442);

/** Where the actions stand, the first ones first. */
export const ACTION_COORDINATE = [
  ...pair(98, 70 / 442),
  outerLeft,
  innerLeft,
  innerRight,
  outerRight,
  ...pair(128, 280 / 442),
] as readonly Coordinate[];

/** The button when this share of the day is collected. */
export const buttonAt = (share: number): Coordinate => ({
  left: (DeviceWidth - NODE_SIZE) / 2,
  top: ACTION_BUTTON.BOTTOM + share * (ACTION_BUTTON.TOP - ACTION_BUTTON.BOTTOM),
});
