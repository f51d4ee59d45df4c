import { StyleSheet } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView, type Frame } from '../../../platform/views/KeyframeView';
import { PLANT_VIEW_BOX } from './plantDrawings';

export const GROWING_MS = 1000;
const SHINE_MS = 2400;

const star =
  '<path d="M0-12C1.500-3.500 3.500-1.500 12 0 3.500 1.500 1.500 3.500 0 12-1.500 3.500-3.500 1.500-12 0-3.500-1.500-1.500-3.500 0-12z"/>';
const sprig =
  '<path fill="#5fb77c" d="M0 8C-9 7-12 1-11-6-4-5 1 0 0 8z"/><path fill="#8ed08f" d="M0 8C-1-2 4-9 13-10c1 9-4 16-13 18z"/>';

type Spot = readonly [x: number, y: number, scale: number];
const scattered = (shape: string, spots: readonly Spot[]) =>
  spots.map(([x, y, scale]) => `<g transform="translate(${x} ${y}) scale(${scale})">${shape}</g>`).join('');

const light = `<radialGradient id="garden-light"><stop stop-color="#fff3c4" stop-opacity=".9"/><stop offset="1" stop-color="#fff3c4" stop-opacity="0"/></radialGradient><ellipse cx="100" cy="130" rx="98" ry="104" fill="url(#garden-light)"/>`;
const sparks = `<g fill="#ffd972">${scattered(star, [
  [34, 96, 1],
  [164, 84, 1.1],
  [58, 44, 0.7],
  [146, 150, 0.8],
  [44, 160, 0.7],
  [108, 24, 0.9],
])}</g>`;
const sprigs = scattered(sprig, [
  [28, 190, 0.9],
  [172, 182, 1],
  [52, 150, 0.7],
  [150, 138, 0.8],
]);
const twinkles = [
  `<g fill="#ffcf5a">${scattered(star, [
    [22, 84, 1],
    [176, 132, 0.9],
    [122, 12, 0.8],
  ])}</g>`,
  `<g fill="#ffcf5a">${scattered(star, [
    [178, 56, 1.1],
    [18, 150, 0.8],
    [66, 22, 0.7],
  ])}</g>`,
];

const flash: Frame[] = [
  { at: 0, scale: 0.5, opacity: 0 },
  { at: 0.35, scale: 0.9, opacity: 1 },
  { at: 1, scale: 1.15, opacity: 0 },
];
const rise: Frame[] = [
  { at: 0, translateY: 20, opacity: 0 },
  { at: 0.3, translateY: -10, opacity: 1 },
  { at: 0.7, translateY: -50, opacity: 1 },
  { at: 1, translateY: -80, opacity: 0 },
];
const breathe: Frame[] = [
  { at: 0, scale: 0.94, opacity: 0.6 },
  { at: 0.5, scale: 1.04, opacity: 1 },
  { at: 1, scale: 0.94, opacity: 0.6 },
];
const twinkle: Frame[] = [
  { at: 0, opacity: 0 },
  { at: 0.25, opacity: 1 },
  { at: 0.5, opacity: 0 },
  { at: 1, opacity: 0 },
];
const twinkleLater = twinkle.map(({ at, opacity }) => ({ at: 1 - at, opacity })).reverse();

interface LayerProps {
  body: string;
  frames: readonly Frame[];
  loops?: boolean;
}

const Layer = ({ body, frames, loops }: LayerProps) => (
  <KeyframeView frames={frames} millis={loops ? SHINE_MS : GROWING_MS} loop={loops} style={StyleSheet.absoluteFill}>
    <Drawing viewBox={PLANT_VIEW_BOX} body={body} />
  </KeyframeView>
);

/** Over a plant that has just grown. */
export const GrowingLight = () => <Layer body={light + sparks} frames={flash} />;

/** For a plant that has further to grow. */
export const GrowingSprigs = () => <Layer body={sprigs} frames={rise} />;

/** Behind a plant that can be harvested. */
export const RipeShine = () => (
  <>
    <Layer loops body={light} frames={breathe} />
    <Layer loops body={twinkles[0]!} frames={twinkle} />
    <Layer loops body={twinkles[1]!} frames={twinkleLater} />
  </>
);
