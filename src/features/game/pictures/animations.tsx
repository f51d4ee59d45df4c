/*
 * Draws the light, sparks and sprigs that move over or behind a plant. The shapes are SVG strings
 * built once when the module loads, in the plants' own view box, so they line up with any plant of
 * the same size. Each exported component hands such a string and a list of keyframes to Layer,
 * which fills its parent. Growing effects play once, while the shine of a ripe plant stacks three
 * loops of equal length.
 */
import { StyleSheet } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView, type Frame } from '../../../platform/views/KeyframeView';
import { PLANT_VIEW_BOX } from './plantDrawings';

export const GROWING_MS = 1000;
const SHINE_MS = 2400;

const star = '<path d="M0-12C1.5-3.5 3.5-1.5 12 0 3.5 1.5 1.5 3.5 0 12-1.5 3.5-3.5 1.5-12 0-3.5-1.5-1.5-3.5 0-12z"/>';
const sprig =
  '<g stroke="#fff" stroke-width="2.5" stroke-linejoin="round"><path fill="#5fb77c" d="M0 12C-13 11-18 2-16-9-6-6 1 0 0 12z"/><path fill="#a6dc8c" d="M0 12C-2-3 6-13 19-15c1 13-6 24-19 27z"/></g>';

/** By the places, such as "34 96". */
const scattered = (shape: string, ...places: string[]) =>
  places.map((place, nth) => `<g transform="translate(${place}) scale(${nth % 2 ? 0.75 : 1.1})">${shape}</g>`).join('');

/**
 * The ellipse finds its gradient by id, so the id and the url(#…) must change together.
 */
const light = `<radialGradient id="garden-light"><stop stop-color="#fff3c4" stop-opacity=".8"/><stop offset="1" stop-color="#fff3c4" stop-opacity="0"/></radialGradient><ellipse cx="100" cy="130" rx="98" ry="104" fill="url(#garden-light)"/>`;
/**
 * Sizes alternate by position in the list: the first star is drawn at 1.1, the second at 0.75.
 */
const stars = (...places: string[]) => `<g fill="#ffcf5a">${scattered(star, ...places)}</g>`;
const sparks = stars('34 96', '58 44', '164 84', '146 150', '108 20', '44 160');
const sprigs = scattered(sprig, '22 178', '46 128', '178 170', '156 118');
const twinkles = [stars('30 50', '186 112', '140 8'), stars('172 46', '12 108', '62 12')] as const;

const flash: Frame[] = [
  { at: 0, scale: 0.5, opacity: 0 },
  { at: 0.35, scale: 0.9, opacity: 0.9 },
  { at: 1, scale: 1.15, opacity: 0 },
];
const rise: Frame[] = [
  { at: 0, translateY: 20, opacity: 0 },
  { at: 0.3, translateY: -10, opacity: 1 },
  { at: 0.7, translateY: -50, opacity: 1 },
  { at: 1, translateY: -80, opacity: 0 },
];
/**
 * Starts and ends on the same values, so the loop repeats without a jump.
 */
const breathe: Frame[] = [
  { at: 0, scale: 0.94, opacity: 0.6 },
  { at: 0.5, scale: 1.04, opacity: 1 },
  { at: 1, scale: 0.94, opacity: 0.6 },
];
/**
 * Dark for the whole second half, which leaves that time to the other group of stars.
 */
const twinkle: Frame[] = [
  { at: 0, opacity: 0 },
  { at: 0.25, opacity: 1 },
  { at: 0.5, opacity: 0 },
  { at: 1, opacity: 0 },
];
/**
 * Mirrors the times: the peak at 0.25 moves to 0.75, or from 600 to 1800 ms of the loop. Mirroring
 * also turns the order round, so reverse() puts the times back in ascending order.
 */
const twinkleLater = twinkle.map(({ at, opacity }) => ({ at: 1 - at, opacity })).reverse();

interface LayerProps {
  body: string;
  frames: readonly Frame[];
  /**
   * Chooses the duration too: SHINE_MS when set, otherwise GROWING_MS.
   */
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
    <Layer loops body={twinkles[0]} frames={twinkle} />
    <Layer loops body={twinkles[1]} frames={twinkleLater} />
  </>
);
