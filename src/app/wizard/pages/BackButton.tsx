import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/Icon';

export const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Button accessibilityLabel="返回" style={styles.button} onPress={onPress}>
    <Icon icon={IconNames.BACKWARD} size={24} color="gray" />
  </Button>
);

// Its icon stands in line with the texts below it.
const styles = StyleSheet.create({ button: { width: 56, height: 56, marginLeft: -16 } });
