import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { ModalLayer } from '../../../platform/views/ModalLayer';
import { Button } from '../controls/Button';
import { TapsAround } from '../gestures/TapsAround';
import { Title3Text } from '../text/typography';
import { useTheme } from '../theme';

interface NoticeModalProps {
  isVisible: boolean;
  onClose: () => void;
  footText?: string;
  footerStyle?: StyleProp<ViewStyle>;
  footTextStyle?: StyleProp<TextStyle>;
  /** Of the box; it gives the ground. */
  componentStyle?: StyleProp<ViewStyle>;
  /** A tap beside the box does nothing. */
  blankCloseDisabled?: boolean;
  children?: ReactNode;
}

/** A box in the middle of the screen with something to read, and one button that closes it. */
export function NoticeModal({
  isVisible,
  onClose,
  footText = '知道了',
  blankCloseDisabled,
  children,
  ...look
}: NoticeModalProps) {
  const { colors } = useTheme();
  return (
    <ModalLayer visible={isVisible} onRequestClose={onClose}>
      <View style={styles.layer}>
        <TapsAround style={{ backgroundColor: colors.gray70 }} onPress={blankCloseDisabled ? undefined : onClose} />
        <View style={[styles.box, look.componentStyle]}>
          <ScrollView style={styles.content}>{children}</ScrollView>
          <Button style={[styles.footer, look.footerStyle]} onPress={onClose}>
            <Title3Text color="rgba(54,195,191,1)" style={look.footTextStyle}>
              {footText}
            </Title3Text>
          </Button>
        </View>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { maxWidth: '86%', maxHeight: '86%', borderRadius: 16, overflow: 'hidden' },
  /** Scrolls where the screen is too small for it, so that the button stays in sight. */
  content: { flexGrow: 0 },
  footer: { flexDirection: 'row', alignSelf: 'stretch', minHeight: 52 },
});
