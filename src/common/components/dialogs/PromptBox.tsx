import { useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ModalLayer } from '../../../platform/views/ModalLayer';
import { useLatest } from '../../../platform/views/useLatest';
import { DeviceBack } from '../phone/DeviceBack';

interface PromptBoxProps {
  isVisible: boolean;
  onClose: () => void;
  /** Seconds until it closes by itself, counted from its creation. */
  duration?: number;
  /** Taps do not close it. */
  blankCloseDisabled?: boolean;
  /** Taps beside the box go to the screen, which can be used at once. */
  isOpen?: boolean;
  componentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A short notice over the screen that goes by itself. */
export function PromptBox({
  isVisible,
  onClose,
  duration,
  blankCloseDisabled,
  isOpen,
  componentStyle,
  children,
}: PromptBoxProps) {
  const [millis] = useState((duration || 2) * 1000);
  const close = useLatest(onClose);
  useEffect(() => {
    const timer = setTimeout(() => close.current(), millis);
    return () => clearTimeout(timer);
  }, [close, millis]);

  if (isOpen && isVisible) {
    return (
      <View style={[styles.layer, styles.open]}>
        <DeviceBack onPress={onClose} />
        <Pressable accessible={false} tabIndex={-1} style={[styles.box, componentStyle]} onPress={onClose}>
          {children}
        </Pressable>
      </View>
    );
  }
  return (
    <ModalLayer visible={isVisible} onRequestClose={onClose}>
      <Pressable accessible={false} tabIndex={-1} style={styles.layer} onPress={blankCloseDisabled ? undefined : onClose}>
        <View style={[styles.box, componentStyle]}>{children}</View>
      </Pressable>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  open: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  box: { position: 'absolute', alignItems: 'stretch', justifyContent: 'space-between', borderRadius: 16, overflow: 'hidden' },
});
