/*
 * Draws two layers of water and some drops as one picture, whose wave height and ink follow from
 * the level. It lies behind the page's head and lets touches through.
 */
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** The higher the risk, the rougher the water. */
const waves = { mainGround: 8, normal: 12, warn: 24, alert: 38 };

/**
 * Four arcs of 94, 94, 94 and 93 span the 375 of the view box, and the path then closes along the
 * top, so everything above the wavy edge is filled. `height` places the control points; the edge
 * itself swings by three quarters of it, 28.5 for 38.
 */
const wave = (y: number, height: number) =>
  `M0 ${y}c31-${height} 63-${height} 94 0s63 ${height} 94 0 63-${height} 94 0 62 ${height} 93 0V0H0z`;

const drops = `<path d="M296 66c6 13 20 22 20 37a20 20 0 0 1-40 0c0-15 14-24 20-37z"/>
<path d="M336 44c3.500 7 11 12 11 21a11 11 0 0 1-22 0c0-9 7.500-14 11-21z"/><circle cx="262" cy="60" r="5"/>`;

/** Behind the head of a page, across the full width. */
export function PageGround({ level }: { level: keyof typeof waves }) {
  const height = waves[level];
  const [ink, strength] = level === 'mainGround' ? ['#DDC8AF', 1] : ['#fff', 0.6];
  return (
    <View style={styles.ground}>
      <Drawing
        viewBox="0 0 375 260"
        body={`<g fill="${ink}"><path fill-opacity="${0.14 * strength}" d="${wave(212, height)}"/><path fill-opacity="${0.16 * strength}" d="${wave(168, height * 0.8)}"/><g fill-opacity="${0.34 * strength}">${drops}</g></g>`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, right: 0, left: 0, aspectRatio: 375 / 260, pointerEvents: 'none' },
});
