import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../theme';
import { Button } from './Button';

interface MoreProps {
  onPress: () => void;
  children?: ReactNode;
}

/** Leads from the heading of a section, on a dark ground, to its whole list. */
export function More({ onPress, children }: MoreProps) {
  const { colors } = useTheme();
  const bar = [styles.bar, { backgroundColor: colors.white }];
  return (
    <Button accessibilityLabel="更多" style={styles.button} onPress={onPress}>
      <View style={styles.bars}>
        <View style={bar} />
        <View style={bar} />
        <View style={bar} />
      </View>
      {children}
    </Button>
  );
}

const REACH = 10;

const styles = StyleSheet.create({
  // It takes 24 px of the heading, but a finger finds more.
  button: { flexDirection: 'row', padding: REACH, margin: -REACH },
  bars: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2, width: 24, height: 24 },
  bar: { width: 2, height: 7 },
});
