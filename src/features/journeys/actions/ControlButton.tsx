import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { Icon, type IconName } from '../../../common/components/icons/Icon';
import { Title2TextV2 } from '../../../common/components/text/typography';
import type { JourneyActionLook } from './journeyActionLooks';

interface ControlButtonProps {
  title: string;
  icon?: IconName;
  look: JourneyActionLook;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** Give it its title as the key where that changes: the second half of a double tap was meant for what stood there before. */
export function ControlButton({ title, icon, look: { actionBgColor, ink }, style, onPress }: ControlButtonProps) {
  const isSecondTap = useSecondTap();
  return (
    <Button style={[styles.button, { backgroundColor: actionBgColor }, style]} onPress={() => isSecondTap() || onPress()}>
      {icon && <Icon icon={icon} size={20} color={ink} />}
      <Title2TextV2 color={ink}>{title}</Title2TextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', gap: 8, minWidth: 196, minHeight: 52, paddingHorizontal: 16, borderRadius: 26 },
});
