import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ModalLayer } from '../../../platform/views/ModalLayer';
import { Button } from '../controls/Button';
import { useBottomEdge } from '../edges/bottomEdge';
import { BOTTOM_DANGER_HEIGHT, ifiPhoneX } from '../edges/safeArea';
import { TapsAround } from '../gestures/TapsAround';
import { useTheme } from '../theme';

interface ShareSheetProps {
  isVisible?: boolean;
  onClose: () => void;
  /** What lies between the dimmed screen and the sheet. */
  behind?: ReactNode;
  /** What floats over both. */
  above?: ReactNode;
  /** The text of the button that closes it. */
  cancel: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white sheet at the bottom of the dimmed screen. The back button and a tap beside it close it. */
export function ShareSheet({ isVisible = true, onClose, behind, above, cancel, style, children }: ShareSheetProps) {
  const { colors, spacings } = useTheme();
  const paddingBottom = Math.max(useBottomEdge(), ifiPhoneX(BOTTOM_DANGER_HEIGHT, 0));
  return (
    <ModalLayer aria-label="分享" visible={isVisible} onRequestClose={onClose} animationType="fade">
      <View style={styles.layer}>
        <TapsAround style={{ backgroundColor: colors.gray70 }} onPress={onClose} />
        {behind}
        <View style={[styles.sheet, { paddingBottom }, style]}>
          {children}
          <View style={{ height: spacings.thinLineWidth, backgroundColor: colors.lineGray }} />
          <Button style={styles.cancel} onPress={onClose}>
            {cancel}
          </Button>
        </View>
        {above}
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  sheet: { backgroundColor: 'white', overflow: 'hidden' },
  cancel: { height: 56 },
});
