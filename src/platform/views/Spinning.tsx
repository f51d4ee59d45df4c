import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing } from 'react-native';

export interface SpinningProps {
  size: number;
  /** How long one turn takes, in milliseconds. */
  turn: number;
  children: ReactNode;
}

/** Turns what is in it for as long as it shows, also while the script is busy. */
export function Spinning({ size, turn, children }: SpinningProps) {
  const [angle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(angle, { toValue: 1, duration: turn, easing: Easing.linear, useNativeDriver: true }),
    );
    turning.start();
    return () => turning.stop();
  }, [angle, turn]);

  const rotate = angle.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ width: size, height: size, transform: [{ rotate }] }}>{children}</Animated.View>;
}
