import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useSecondTap } from '../hooks/useSecondTap';

interface TapsAroundProps {
  /** Without it the taps go nowhere. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Lies behind a sheet or a box, over the whole screen, and takes the taps beside it. */
export function TapsAround({ onPress, style }: TapsAroundProps) {
  const isSecondTap = useSecondTap();
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, style]}
      onPress={() => isSecondTap() || onPress?.()}
    />
  );
}
