import { View } from 'react-native';

import { SlidableModal } from '../../common/components/sheets/SlidableModal';
import { useTheme } from '../../common/components/theme';
import type { BleEnvProps } from '../BleEnv';
import { BleEnvNotReadyState } from './BleEnvNotReadyState';

interface BleMissingSheetProps extends BleEnvProps {
  /** Somebody wants to use Bluetooth. The sheet goes by itself once that is possible. */
  isWanted: boolean;
  height?: number;
  onClose: () => void;
}

/** Comes up over a screen that works without Bluetooth, when people get to what does not. */
export function BleMissingSheet({ isWanted, height = 420, onClose, ...env }: BleMissingSheetProps) {
  const { colors } = useTheme();
  return (
    <SlidableModal
      visible={isWanted && isBleMissing(env)}
      blankCloseDisabled
      onClose={onClose}
      onBack={onClose}
      style={{ backgroundColor: colors.lightGray }}
    >
      <View style={{ flexShrink: 1, height }}>
        <BleEnvNotReadyState {...env} />
      </View>
    </SlidableModal>
  );
}

/** Before the phone has been looked at, nothing counts as missing. */
export const isBleMissing = ({ inited, ready }: Pick<BleEnvProps, 'inited' | 'ready'>) => inited && !ready;
