import type { ReactNode } from 'react';
import { Animated, StyleSheet, type TextStyle } from 'react-native';

const SIZE = 28;

export const moodText: TextStyle = {
  lineHeight: 40,
  textAlign: 'center',
  fontFamily: 'PingFang SC',
  fontSize: SIZE,
  fontWeight: '500',
  color: 'white',
};

interface EmergingProps {
  /** From 0 to 1. */
  shown: Animated.AnimatedInterpolation<number>;
  /** How large the text is at 0, and how opaque. */
  from: { size: number; opacity?: number };
  children: ReactNode;
}

/** Text that grows and comes out of the dark. Several can lie in one place. */
export function Emerging({ shown, from: { size, opacity = 0 }, children }: EmergingProps) {
  const between = (start: number) => shown.interpolate({ inputRange: [0, 1], outputRange: [start, 1] });
  return (
    <Animated.View style={[styles.emerging, { opacity: between(opacity), transform: [{ scale: between(size / SIZE) }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  emerging: { position: 'absolute' },
});
