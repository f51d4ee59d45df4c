/*
 * Lays its children in a row on a diagonal gradient, with faint rings in the bottom right corner.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Drawing } from '../../../../platform/views/Drawing';

/**
 * The centre is the corner of the 74 by 74 viewBox, so just a quarter of each ring is seen.
 */
const rings =
  '<g fill="none" stroke="#fff" stroke-opacity=".05" stroke-width="10"><circle cx="74" cy="74" r="28"/><circle cx="74" cy="74" r="52"/></g>';

/** The ground of what is to do, and of its absence. */
export function Card({ ground, children }: { ground: readonly [string, string]; children: ReactNode }) {
  // Follows the window as it changes. A width of 375 gives a minimum height of about 81; above 500
  // it is fixed at 94.
  const { width } = useWindowDimensions();
  return (
    <LinearGradient
      colors={ground}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.card, { minHeight: width > 500 ? 94 : (74 / 343) * width }]}
    >
      <View style={styles.rings}>
        <Drawing viewBox="0 0 74 74" body={rings} />
      </View>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 12,
    overflow: 'hidden',
  },
  rings: { position: 'absolute', right: 0, bottom: 0, width: 74, height: 74 },
});
