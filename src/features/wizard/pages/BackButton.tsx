import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { Icon, IconNames } from '../../../common/components/icons/Icon';

export function BackButton({ onPress }: { onPress: () => void }) {
  // Else a double tap on the second page would sign the person out on the first.
  const isSecondTap = useSecondTap();
  return (
    <Button accessibilityLabel="返回" style={styles.button} onPress={() => isSecondTap() || onPress()}>
      <Icon icon={IconNames.BACKWARD} size={24} color="gray" />
    </Button>
  );
}

// Its icon stands in line with the texts below it.
const styles = StyleSheet.create({ button: { width: 56, height: 56, marginLeft: -16 } });
