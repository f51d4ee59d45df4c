import { StyleSheet, View } from 'react-native';

import { Glow } from '../shared/Glow';

const fading = [
  [0, 0.55],
  [0.2, 0.45],
  [0.3, 0.4],
  [0.4, 0.35],
  [0.6, 0.2],
  [0.8, 0.1],
  [0.9, 0.05],
  [1, 0],
] as const;

/** The light of a level, from the upper right corner of the screen. */
export const LevelGlow = ({ color }: { color: string }) => (
  <View style={styles.glow}>
    <Glow color={color} fading={fading} />
  </View>
);

const styles = StyleSheet.create({
  glow: { position: 'absolute', top: -230, right: -280, width: 600, height: 600, pointerEvents: 'none' },
});
