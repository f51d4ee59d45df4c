/*
 * Builds the card's background picture from SVG paths.
 */
import type { PannelDecoration } from '../../../../health_data/readings/PannelCard';

/**
 * `currentColor` takes the colour from outside, and the low opacities let the two waves deepen
 * where they overlap.
 */
const water =
  '<path fill="currentColor" fill-opacity=".12" d="M0 100c28-26 62-31 96-25 42 8 74 0 114-24v49z"/><path fill="currentColor" fill-opacity=".14" d="M52 100c34-17 66-17 98-10 24 5 42 3 60-6v16z"/>';
/**
 * Joined after the water and therefore painted over it.
 */
const drop =
  '<path fill="currentColor" fill-opacity=".28" d="M162 36c8 11 13 18 13 25a13 13 0 0 1-26 0c0-7 5-14 13-25z"/><path fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="2.5" stroke-linecap="round" d="M155 62c0 3 2 6 5 7"/>';

/** A drop that falls into still water. */
export const urineDecoration: PannelDecoration = { body: water + drop, width: 210, height: 100, color: 'urineMain' };
