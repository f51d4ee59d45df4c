import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

interface BottomButtonProps {
  title: string;
  disabled?: boolean;
  onPress: () => void;
}

/** What there is to do on a screen, at its bottom. Where that changes, give it its title as the key, as a `ControlButton`. */
export function BottomButton({ title, disabled, onPress }: BottomButtonProps) {
  const { colors } = useTheme();
  const isSecondTap = useSecondTap();
  return (
    <View style={styles.bar}>
      <Button
        style={[styles.button, { borderColor: colors.gray }, disabled && styles.disabled]}
        disabled={disabled}
        onPress={() => isSecondTap() || onPress()}
      >
        <Title2TextV2>{title}</Title2TextV2>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingBottom: 16, paddingTop: 12, paddingHorizontal: 24, backgroundColor: 'white' },
  button: { alignSelf: 'stretch', minHeight: 52, borderWidth: 2, borderRadius: 26 },
  disabled: { opacity: 0.35 },
});
