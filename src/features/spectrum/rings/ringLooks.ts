/** How the rings stand while one part of the spectrum is in front. Lists run from the centre outwards. */
export interface RingsLook {
  /** How long the rings take to it. */
  millis: number;
  canvasScale: number;
  opacity: readonly number[];
  scale: readonly number[];
  /** Opacities of the drawings behind the items. A ring that is missing keeps its own. */
  drawing: Readonly<Record<number, number>>;
  /** When the names fade in or out. */
  names: { millis: number; delay?: number };
}

/** By show type. */
export const RINGS_ANIMATED_VALUES: Readonly<Record<number, RingsLook>> = {
  0: {
    millis: 1000,
    canvasScale: 1,
    opacity: [1, 1, 1, 1, 1],
    scale: [1, 1, 1, 1, 1],
    drawing: { 1: 0.6, 4: 0.5 },
    names: { millis: 500 },
  },
  2: {
    millis: 2000,
    canvasScale: 5,
    opacity: [0.4, 1, 1, 0.2, 0.2],
    scale: [1, 1, 2, 1.3, 1.6],
    drawing: { 1: 0.25, 4: 0.6 },
    names: { millis: 500 },
  },
  4: {
    millis: 1000,
    canvasScale: 2.5,
    opacity: [0.4, 0.2, 0.5, 1, 0.2],
    scale: [0.6, 0.6, 0.8, 1, 1.44],
    drawing: { 1: 0.2, 4: 0.6 },
    names: { millis: 500 },
  },
  5: {
    millis: 1000,
    canvasScale: 1.8,
    opacity: [0.4, 0.2, 0.5, 0.2, 1],
    scale: [0.56, 0.56, 0.72, 0.83, 1],
    drawing: { 1: 0.6, 4: 0.2 },
    names: { millis: 1000, delay: 500 },
  },
};
