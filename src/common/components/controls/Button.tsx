import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

interface ButtonProps extends Omit<PressableProps, 'style' | 'hitSlop' | 'children'> {
  /** The opacity while it is pressed. */
  activeOpacity?: number;
  /** How far around it a finger still finds it. */
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const Button = ({ activeOpacity, hitSlop, style, children, ...props }: ButtonProps) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={hitSlop}
    {...props}
    style={({ pressed }) => [styles.button, style, pressed && { opacity: activeOpacity || 0.5 }]}
  >
    {/* A browser knows no hitSlop, but finds a button by what lies in it. */}
    {hitSlop && <View style={[StyleSheet.absoluteFill, { margin: -hitSlop }]} />}
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center', minWidth: 30, minHeight: 30 } });
