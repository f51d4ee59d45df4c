/*
 * Draws a wide button with a text title on top of Button, with its colours taken from the theme.
 * It stretches across its parent, and `style` comes last, so a caller can override both size and
 * ground.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Title2TextV2 } from '../text/typography';
import { useTheme } from '../theme';
import { Button } from './Button';

interface MainButtonProps {
  title: string;
  disabled?: boolean;
  /** On a dark ground. */
  dark?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The one thing to do on a screen. */
export function MainButton({ title, disabled = false, dark = false, style, onPress }: MainButtonProps) {
  const { colors } = useTheme();
  // Matters only while disabled: an enabled button has the main colour and a white title on either
  // ground.
  const faint = dark ? colors.white10 : colors.lightGray;
  return (
    <Button
      disabled={disabled}
      style={[styles.button, { backgroundColor: disabled ? faint : colors.main }, style]}
      onPress={onPress}
    >
      <Title2TextV2 color={!disabled ? 'white' : dark ? 'white30' : 'gray35'}>{title}</Title2TextV2>
    </Button>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch', minHeight: 52, borderRadius: 26 } });
