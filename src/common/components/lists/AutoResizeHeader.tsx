import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import type { NavigationScrollAnimator } from '../../../navigation/NavigationScrollAnimator';

interface AutoResizeHeaderProps {
  height: number;
  scrollAnimator: NavigationScrollAnimator;
  children?: ReactNode;
}

/** A header that grows upwards while its list is pulled down past the top, so that no gap opens above it. */
export function AutoResizeHeader({ height, scrollAnimator, children }: AutoResizeHeaderProps) {
  const grown = scrollAnimator.inputValue.interpolate({
    inputRange: [-1, 0],
    outputRange: [height + 1, height],
    extrapolateRight: 'clamp',
  });
  return (
    <View style={{ height, width: '100%' }}>
      <Animated.View style={[styles.layer, { height: grown }]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', bottom: 0, width: '100%' } });
