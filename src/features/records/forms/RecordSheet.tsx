import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SlidableModal } from '../../../common/components/sheets/SlidableModal';
import { Title2TextV2 } from '../../../common/components/text/typography';

interface RecordSheetProps {
  visible: boolean;
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** Asks for one thing of a record. What lies in it starts anew with each opening. */
export const RecordSheet = ({ visible, title, onClose, children }: RecordSheetProps) => (
  <SlidableModal visible={visible} onClose={onClose} onBack={onClose}>
    <View style={styles.content}>
      <Title2TextV2 style={styles.title}>{title}</Title2TextV2>
      {children}
    </View>
    <Button accessibilityLabel="关闭" style={styles.cross} onPress={onClose}>
      <Icon icon={IconNames.CLOSE} color="gray70" />
    </Button>
  </SlidableModal>
);

const styles = StyleSheet.create({
  content: { flexShrink: 1, gap: 24, paddingHorizontal: 24, paddingBottom: 32 },
  title: { marginHorizontal: 32, textAlign: 'center' },
  cross: { position: 'absolute', top: 8, right: 8, width: 48, height: 48 },
});
