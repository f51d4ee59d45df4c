import { ActivityIndicator, StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

interface FormButtonProps {
  title: string;
  /** Stands beside a spinner while the work goes on, which holds the button. */
  busyTitle?: string;
  isBusy?: boolean;
  /** Something is still missing. Unless it is also `disabled`, people can try all the same. */
  isPale?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export function FormButton({ title, busyTitle, isBusy = false, disabled = false, isPale = disabled, onPress }: FormButtonProps) {
  const { colors } = useTheme();
  const ink = isBusy || isPale ? colors.gray35 : colors.gray;
  return (
    <Button disabled={isBusy || disabled} style={[styles.button, { borderColor: ink }]} onPress={onPress}>
      {isBusy && <ActivityIndicator accessibilityLabel="请稍候" size="small" color={colors.main} />}
      {(!isBusy || busyTitle) && <Title3TextV2 color={ink}>{isBusy ? busyTitle : title}</Title3TextV2>}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', gap: 8, alignSelf: 'stretch', minHeight: 52, borderWidth: 1, borderRadius: 26 },
});
