import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { Motion } from '../../../platform/views/Motion';
import { useLatest } from '../../../platform/views/useLatest';
import { draggedUpAndDown, dragUpAndDown } from '../gestures/dragUpAndDown';
import { useTheme } from '../theme';
import { belowScreen, RisingSheet, SPACER } from './RisingSheet';

const RETURN_MS = 200;
/** Let go with less than this share to be seen, the sheet closes. */
const SHARE_TO_STAY = 0.7;

interface SlidableModalProps {
  visible: boolean;
  /** Asks the owner to close it. */
  onClose: () => void;
  /** A tap beside it does nothing. */
  blankCloseDisabled?: boolean;
  /** The phone's back button does nothing unless this says otherwise. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet that comes up from the bottom, and can be dragged down by its handle to close it. */
export function SlidableModal({ visible, ...props }: SlidableModalProps) {
  const [isShown, setIsShown] = useState(visible);
  if (visible && !isShown) setIsShown(true);
  return isShown && <Sheet {...props} isOpen={visible} onGone={() => setIsShown(false)} />;
}

interface SheetProps extends Omit<SlidableModalProps, 'visible'> {
  isOpen: boolean;
  onGone: () => void;
}

function Sheet({ onClose, blankCloseDisabled, children, ...props }: SheetProps) {
  const [motion] = useState(belowScreen);
  const height = useRef(0);

  function letGo() {
    const shareToBeSeen = 1 - motion.translateY / height.current;
    if (shareToBeSeen >= SHARE_TO_STAY) void motion.glideTo({ translateY: 0 }, RETURN_MS);
    else onClose();
  }

  return (
    <RisingSheet
      {...props}
      motion={motion}
      maskOpacity={0.8}
      onMaskPress={blankCloseDisabled ? undefined : onClose}
      onHeight={(measured) => (height.current = measured)}
    >
      <Handle motion={motion} onLetGo={letGo} />
      {children}
    </RisingSheet>
  );
}

function Handle({ motion, onLetGo }: { motion: Motion; onLetGo: () => void }) {
  const { colors } = useTheme();
  const letGo = useLatest(onLetGo);
  const [handlers] = useState(() =>
    dragUpAndDown({
      start: () => motion.translateY,
      onMove: (offset) => motion.moveTo({ translateY: resist(offset) }),
      onLetGo: () => letGo.current(),
    }),
  );
  return (
    <View {...handlers} accessibilityLabel="向下拖动以关闭" style={[styles.handle, draggedUpAndDown]}>
      <View style={[styles.bar, { backgroundColor: colors.gray15 }]} />
    </View>
  );
}

/** Down, the sheet follows exactly; up, it follows less and less, and the spacer below it is never used up. */
const resist = (offset: number) => (offset >= 0 ? offset : SPACER * (Math.exp(offset / SPACER) - 1));

const styles = StyleSheet.create({
  handle: { height: 40, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 4, borderRadius: 2 },
});
