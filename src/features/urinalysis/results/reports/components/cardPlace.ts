/** How far each card behind the first sticks out. */
const OFFSET = 12;

/** For a card that was swiped away, the one in front, and the three behind it. */
const scales = [0.85, 1, 0.85, 0.7, 0.7];
const opacities = [1, 1, 0.3, 0.2, 0];

/** Where a card lies: `position` is 0 in front, 1 next, -1 swiped away, and anything between while they move. */
export function cardPlace(position: number, width: number) {
  const behind = (scale: number, index: number) => (width * (1 - scale)) / 2 + OFFSET * (index - 2);
  const shifts = [-1.425 * width, ...scales.slice(1).map((scale, index) => behind(scale, index + 1))];
  return {
    translateX: valueAt(shifts, position),
    scale: valueAt(scales, position),
    opacity: valueAt(opacities, position),
  };
}

function valueAt(values: readonly number[], position: number) {
  const place = Math.min(Math.max(position, -1), 3) + 1;
  const [from = 0, to = from] = values.slice(Math.floor(place));
  return from + (to - from) * (place % 1);
}
