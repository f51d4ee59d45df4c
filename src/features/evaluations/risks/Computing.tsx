/*
 * Draws a pulsing drop between two spreading rings, as three layers of the same size that loop
 * with one common duration. The shapes are drawn around the origin of the view box and take their
 * colour from `color`.
 */
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView } from '../../../platform/views/KeyframeView';

const MILLIS = 2400;

/** Two rings on the water, one half a turn behind the other. */
const ring = [
  { at: 0, scale: 0.35, opacity: 0 },
  { at: 0.15, scale: 0.45, opacity: 0.8 },
  { at: 1, scale: 1, opacity: 0 },
];
/**
 * This is `ring` moved by 0.5, so a change to one needs the same in the other. Halfway, `ring` has
 * scale 0.675 and opacity 0.47, which is where this one starts and ends. The jump from 1 back to
 * 0.35 at 0.501 can't be seen, as the opacity is 0 on both sides.
 */
const nextRing = [
  { at: 0, scale: 0.675, opacity: 0.47 },
  { at: 0.5, scale: 1, opacity: 0 },
  { at: 0.501, scale: 0.35, opacity: 0 },
  { at: 0.65, scale: 0.45, opacity: 0.8 },
  { at: 1, scale: 0.675, opacity: 0.47 },
];
const drop = [
  { at: 0, scale: 1 },
  { at: 0.25, scale: 0.88 },
  { at: 0.5, scale: 1 },
  { at: 0.75, scale: 0.88 },
  { at: 1, scale: 1 },
];

/**
 * Radius 52 and half the stroke reach 53.5, just inside the 54 of the view box.
 */
const circle = '<circle r="52" fill="none" stroke="currentColor" stroke-width="3"/>';
const shape = '<path fill="currentColor" d="M0-24C5-13 17-4 17 8a17 17 0 0 1-34 0c0-12 12-21 17-32z"/>';

/** The server is working out a value. */
export const Computing = ({ size, color }: { size: number; color: string }) => (
  <View style={{ width: size, height: size }}>
    {[
      { frames: ring, body: circle },
      { frames: nextRing, body: circle },
      { frames: drop, body: shape },
    ].map(({ frames, body }, nth) => (
      <KeyframeView key={nth} loop frames={frames} millis={MILLIS} style={StyleSheet.absoluteFill}>
        <Drawing viewBox="-54 -54 108 108" color={color} body={body} />
      </KeyframeView>
    ))}
  </View>
);
