import { StyleSheet, View } from 'react-native';

import { Glow } from './Glow';

const fading = [
  [0, 0.1],
  [0.2, 0.6],
  [0.4, 0.45],
  [0.6, 0.2],
  [0.8, 0.05],
  [1, 0],
] as const;

/** A dot that glows in the colour of a level. */
export const BlurCircle = ({ color }: { color: string }) => (
  <View style={styles.place}>
    <View style={styles.glow}>
      <Glow color={color} fading={fading} />
    </View>
    <View style={[styles.dot, { backgroundColor: color }]} />
  </View>
);

const styles = StyleSheet.create({
  place: { width: 8, height: 8 },
  glow: { position: 'absolute', top: -8, left: -8, width: 24, height: 24 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
