import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SideShadow, type Sides } from './SideShadow';

interface ShadowWrapperProps {
  shadowColor?: string;
  /** How thick the shadow is. */
  shadowRadius?: number;
  shadowOpacity?: number;
  /** Callers pass it; the shadow is the same. */
  shadowOffset?: { width: number; height: number };
  /** Callers pass it; the shadow is the same. */
  borderRadius?: number;
  side?: Sides;
  /** The least height. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Draws its shadow itself, where the phone's own would not do: along chosen sides only. */
export function ShadowWrapper({
  shadowColor: color,
  shadowRadius: border,
  shadowOpacity: opacity,
  side,
  height = 0,
  style,
  children,
}: ShadowWrapperProps) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  if (!size) return <View style={styles.area} onLayout={({ nativeEvent: { layout } }) => setSize(layout)} />;
  return (
    <SideShadow setting={{ width: size.width, height: Math.max(size.height, height), color, border, opacity, side, style }}>
      {children}
    </SideShadow>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, alignSelf: 'stretch' } });
