import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Title2TextV2 } from '../../../common/components/text/typography';
import { PLAIN_ACCENT } from '../questionnaires/colorsOf';

interface ActionButtonProps {
  title: string;
  color?: string;
  /** For what is possible here, but not the usual way on. */
  isSecond?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A wide button, such as one in the colour of its questionnaire. */
export const ActionButton = ({ title, color = PLAIN_ACCENT, isSecond, disabled = false, onPress }: ActionButtonProps) => (
  <Button
    disabled={disabled}
    style={[styles.button, { borderColor: color }, !isSecond && { backgroundColor: color }, disabled && styles.disabled]}
    onPress={onPress}
  >
    <Title2TextV2 color={isSecond ? color : 'white'} style={styles.title}>
      {title}
    </Title2TextV2>
  </Button>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: 8,
    alignSelf: 'stretch',
    minHeight: 52,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 26,
  },
  title: { textAlign: 'center' },
  disabled: { opacity: 0.5 },
});
