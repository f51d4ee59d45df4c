import type { RangeLevel } from './chartTypes';

export interface ChartPoint {
  x: number;
  y: number;
  stroke: string;
  fill: string;
  level: RangeLevel;
  isSelected: boolean;
}

export const RADIUS = 4;
/** For points that stand close. */
export const SMALL_RADIUS = 2.5;
/** For points that overlap all the same, such as those of every five minutes of a day. */
export const TINY_RADIUS = 0.5;
const SELECTED_RADIUS = 6;

/** Too high points up and too low points down, so that nobody has to tell the colours apart. */
const shapes: Record<RangeLevel, (x: number, y: number, radius: number) => string> = {
  normal: (x, y, r) => `<circle cx="${x}" cy="${y}" r="${r}"`,
  high: (x, y, r) => `<path d="M${x} ${y - 1.3 * r}L${x + 1.2 * r} ${y + r}H${x - 1.2 * r}Z"`,
  low: (x, y, r) => `<path d="M${x} ${y + 1.3 * r}L${x + 1.2 * r} ${y - r}H${x - 1.2 * r}Z"`,
};

/** One line of points, as SVG. */
export function drawPoints(points: readonly ChartPoint[], lineColor: string, usualRadius: number) {
  const line = points.map(({ x, y }) => `${round(x)} ${round(y)}`).join('L');
  const marks = points.map(({ x, y, stroke, fill, level, isSelected }) => {
    const shape = shapes[level](round(x), round(y), isSelected ? SELECTED_RADIUS : usualRadius);
    return `${shape} fill="${fill}" stroke="${stroke}" stroke-width="2" stroke-linejoin="round"/>`;
  });
  const path = points.length > 1 ? `<path d="M${line}" fill="none" stroke="${lineColor}" stroke-width="1.5"/>` : '';
  return path + marks.join('');
}

const round = (value: number) => Math.round(value * 10) / 10;
