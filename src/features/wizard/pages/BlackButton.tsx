import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Title2TextV2 } from '../../../common/components/text/typography';

interface BlackButtonProps {
  title: string;
  disabled?: boolean;
  /** White, with a black border. */
  outlined?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

export function BlackButton({ title, disabled, outlined, style, onPress }: BlackButtonProps) {
  const ground = disabled ? styles.disabled : outlined ? styles.outlined : styles.black;
  const ink = disabled ? 'rgba(0,0,0,0.3)' : outlined ? '#000' : 'white';
  return (
    <Button disabled={disabled} style={[styles.button, ground, style]} onPress={onPress}>
      <Title2TextV2 color={ink}>{title}</Title2TextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', minHeight: 56, borderRadius: 28 },
  black: { backgroundColor: 'black' },
  disabled: { backgroundColor: 'rgba(0,0,0,0.1)' },
  outlined: { backgroundColor: 'white', borderWidth: 1, borderColor: 'black' },
});
