import { RING_CONTAINER_SIZE } from '../sizes';

/** What the rings are drawn with, as SVG in the square of the rings. */

export const CENTRE = RING_CONTAINER_SIZE / 2;
/** How far light shines out of the square. */
export const BLEED = 20;
export const RING_VIEW_BOX = [-BLEED, -BLEED, RING_CONTAINER_SIZE + 2 * BLEED, RING_CONTAINER_SIZE + 2 * BLEED].join(' ');

const DEGREE = Math.PI / 180;

/** A place on a circle around the centre; the angle runs clockwise from the top. */
export const pointAt = (angle: number, radius: number) => ({
  x: CENTRE + radius * Math.sin(angle * DEGREE),
  y: CENTRE - radius * Math.cos(angle * DEGREE),
});

export const round = (value: number) => Math.round(value * 100) / 100;

interface Thread {
  radius: number;
  /** How far it swings in and out, and how often on its way round. */
  swing: number;
  waves: number;
  /** Where in a wave it begins, in degrees. */
  phase: number;
}

/** A closed line that swings around a circle. */
export function thread({ radius, swing, waves, phase }: Thread) {
  const steps = waves * 4;
  const step = (2 * Math.PI) / steps;
  const at = (index: number) => {
    const angle = index * step;
    const beat = waves * angle + phase * DEGREE;
    const distance = radius + swing * Math.sin(beat);
    const growth = swing * waves * Math.cos(beat);
    const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
    return {
      x: CENTRE + distance * sin,
      y: CENTRE - distance * cos,
      /** To the handle of the curve, along the line. */
      dx: ((growth * sin + distance * cos) * step) / 3,
      dy: ((distance * sin - growth * cos) * step) / 3,
    };
  };
  const curves = Array.from({ length: steps }, (_, index) => {
    const [from, to] = [at(index), at(index + 1)];
    return `C${[from.x + from.dx, from.y + from.dy, to.x - to.dx, to.y - to.dy, to.x, to.y].map(round).join(' ')}`;
  });
  return `M${round(at(0).x)} ${round(at(0).y)}${curves.join('')}z`;
}

interface Ribbon extends Omit<Thread, 'phase'> {
  threads: number;
  /** By how much the last thread is ahead of the first, in degrees of a wave. */
  twist: number;
}

/** Threads side by side, like silk that turns over. */
export const ribbon = ({ threads, twist, swing, ...way }: Ribbon) =>
  Array.from({ length: threads }, (_, index) => {
    const share = index / (threads - 1);
    const path = thread({ ...way, swing: swing * (1 - 0.75 * share), phase: twist * share });
    return `<path d="${path}" stroke-opacity="${round(0.25 + 0.75 * Math.abs(1 - 2 * share))}"/>`;
  }).join('');

type Stop = readonly [offset: number, opacity: number];

/** A disc whose light changes with the distance from its middle. */
export function glow(id: string, color: string, radius: number, stops: readonly Stop[], { x, y } = { x: CENTRE, y: CENTRE }) {
  const drawn = stops.map(
    ([offset, opacity]) => `<stop offset="${round(offset)}" stop-color="${color}" stop-opacity="${round(opacity)}"/>`,
  );
  return `<radialGradient id="${id}">${drawn.join('')}</radialGradient><circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="url(#${id})"/>`;
}

/** Light that fades to both sides of a circle. */
export function halo(
  id: string,
  color: string,
  { radius, width, strength }: { radius: number; width: number; strength: number },
) {
  const reach = radius + width;
  const stop = (share: number, opacity: number): Stop => [(radius + share * width) / reach, opacity * strength];
  return glow(id, color, reach, [stop(-1, 0), stop(-0.4, 0.35), stop(0, 1), stop(0.4, 0.35), stop(1, 0)]);
}

/** Colours from one corner of the square to the other, for lines: `stroke="url(#id)"`. */
export const sheen = (id: string, colors: readonly string[]) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="20" y1="20" x2="290" y2="290">${colors
    .map((color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`;
