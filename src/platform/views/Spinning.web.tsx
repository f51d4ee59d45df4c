import { View, type ViewStyle } from 'react-native';

import type { SpinningProps } from './Spinning';

/** The browser turns it by itself; React Native's animations would stand still while the script is busy. */
export function Spinning({ size, turn, children }: SpinningProps) {
  return <View style={[{ width: size, height: size, animationDuration: `${turn}ms` } as ViewStyle, turning]}>{children}</View>;
}

const turning = {
  animationKeyframes: [{ '0%': { transform: 'rotate(0deg)' }, '100%': { transform: 'rotate(360deg)' } }],
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as ViewStyle;
