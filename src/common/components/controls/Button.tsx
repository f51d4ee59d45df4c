import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

interface ButtonProps extends Omit<PressableProps, 'style'> {
  /** The opacity while it is pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
}

export const Button = ({ activeOpacity, style, ...props }: ButtonProps) => (
  <Pressable
    accessibilityRole="button"
    {...props}
    style={({ pressed }) => [styles.button, style, pressed && { opacity: activeOpacity || 0.5 }]}
  />
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center', minWidth: 30, minHeight: 30 } });
