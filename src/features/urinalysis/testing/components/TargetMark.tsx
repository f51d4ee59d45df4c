/*
 * Draws two faint green discs and a green ring around one centre, at a fixed size and without any
 * state.
 */
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../../common/components/theme';

/** Marks where a toilet can be added. */
export function TargetMark() {
  const { colors } = useTheme();
  return (
    <View style={styles.mark}>
      <View style={[disc(112), { backgroundColor: colors.green, opacity: 0.05 }]} />
      <View style={[disc(80), { backgroundColor: colors.green, opacity: 0.1 }]} />
      <View style={[disc(46), { borderWidth: 6, borderColor: colors.green }]} />
    </View>
  );
}

/**
 * Absolute placing takes the discs out of the column, so the centring of the parent stacks them on
 * one point. A radius of half the size makes each a circle.
 */
const disc = (size: number) => ({ position: 'absolute', width: size, height: size, borderRadius: size / 2 }) as const;

const styles = StyleSheet.create({
  mark: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', marginTop: 112, width: 112, height: 112 },
});
