import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../controls/Button';
import { MainButton } from '../controls/MainButton';
import { SlidableModal } from '../sheets/SlidableModal';
import { Title2TextV2 } from '../text/typography';

interface PickerSheetProps {
  title: string;
  onConfirm: () => void;
  onCancel: () => void;
  children: ReactNode;
}

/** What a sheet with wheels has around them. */
export const PickerSheet = ({ title, onConfirm, onCancel, children }: PickerSheetProps) => (
  <View style={styles.picker}>
    <Title2TextV2 style={styles.title}>{title}</Title2TextV2>
    {children}
    <MainButton title="确定" style={styles.confirm} onPress={onConfirm} />
    <Button style={styles.cancel} onPress={onCancel}>
      <Title2TextV2 color="gray70">取消</Title2TextV2>
    </Button>
  </View>
);

/** Lets a picker come up at the bottom. Each time, it begins anew with the value that it is given. */
export const inSheet =
  <Props extends { onCancel: () => void }>(Picker: ComponentType<Props>) =>
  (props: Props & { visible: boolean }) => (
    <SlidableModal visible={props.visible} onClose={props.onCancel} onBack={props.onCancel}>
      <Picker {...props} />
    </SlidableModal>
  );

const styles = StyleSheet.create({
  picker: { paddingHorizontal: 28, paddingBottom: 16 },
  title: { marginBottom: 16, textAlign: 'center' },
  confirm: { marginTop: 24 },
  cancel: { minHeight: 52, marginTop: 4 },
});
