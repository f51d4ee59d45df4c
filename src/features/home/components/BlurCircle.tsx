/*
 * Draws a solid dot of 8 points over a wider radial gradient in the same colour.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/**
 * Pairs of offset and opacity, from the centre to the rim. The last opacity is 0, so the glow ends
 * without an edge.
 */
const glow = [
  [0, 0.1],
  [0.2, 0.6],
  [0.4, 0.45],
  [0.6, 0.2],
  [0.8, 0.05],
  [1, 0],
];

/** A dot that glows in the colour of a level. */
export function BlurCircle({ color }: { color: string }) {
  // Each dot needs its own gradient id, or dots drawn in one document could take each other's
  // colour.
  const id = useId();
  const stops = glow.map(([offset, opacity]) => `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`);
  return (
    <View style={styles.place}>
      <View style={styles.glow}>
        <Drawing
          viewBox="0 0 24 24"
          body={`<radialGradient id="${id}">${stops.join('')}</radialGradient><circle cx="12" cy="12" r="12" fill="url(#${id})"/>`}
        />
      </View>
      <View style={[styles.dot, { backgroundColor: color }]} />
    </View>
  );
}

/**
 * The glow is 24 wide around a dot of 8, so an offset of -8 centres it: (24 - 8) / 2. Being
 * absolute, it takes no room in the layout.
 */
const styles = StyleSheet.create({
  place: { width: 8, height: 8 },
  glow: { position: 'absolute', top: -8, left: -8, width: 24, height: 24 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
