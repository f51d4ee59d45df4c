import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { Icon, type IconName } from '../../../common/components/icons/Icon';
import { Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

interface ActionButtonProps {
  title: string;
  /** Stands behind the title. */
  icon?: IconName;
  accessibilityLabel?: string;
  /** Of its ground, and of its words. */
  color: string;
  textColor: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** Give it a key that changes with what it does: the second half of a double tap was meant for what it did before. */
export function ActionButton({ title, icon, accessibilityLabel, color, textColor, style, onPress }: ActionButtonProps) {
  const { bigText } = useTheme();
  const isSecondTap = useSecondTap();
  // Who asks for big text can't read such pale colours.
  const ink = bigText ? 'gray' : textColor;
  return (
    <Button
      accessibilityLabel={accessibilityLabel}
      style={[styles.button, { backgroundColor: color }, style]}
      onPress={() => isSecondTap() || onPress()}
    >
      <Title2TextV2 color={ink} style={styles.title}>
        {title}
      </Title2TextV2>
      {icon && <Icon icon={icon} size={28} color={ink} />}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', gap: 8, minWidth: 223, minHeight: 48, paddingHorizontal: 24, borderRadius: 24 },
  title: { fontVariant: ['tabular-nums'] },
});
