import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { TapsAround } from '../../../common/components/gestures/TapsAround';
import { Title3TextV2 } from '../../../common/components/text/typography';
import { ModalLayer } from '../../../platform/views/ModalLayer';

interface PartingDialogProps {
  /** Who would leave the family. */
  name: string;
  onCancel: () => void;
  onConfirm: () => void;
}

export const PartingDialog = ({ name, onCancel, onConfirm }: PartingDialogProps) => (
  <ModalLayer visible animationType="fade" onRequestClose={onCancel}>
    <View style={styles.layer}>
      <TapsAround style={styles.ground} onPress={onCancel} />
      <View style={styles.box}>
        <Title3TextV2 accessibilityRole="header" color="white" style={styles.title}>
          {`确定要把该家庭成员（${name}）移出群聊吗？`}
        </Title3TextV2>
        <View style={styles.buttons}>
          <Button style={styles.button} onPress={onCancel}>
            <Title3TextV2 color="white75">取消</Title3TextV2>
          </Button>
          <Button style={[styles.button, styles.second]} onPress={onConfirm}>
            <Title3TextV2 color="red">确定</Title3TextV2>
          </Button>
        </View>
      </View>
    </View>
  </ModalLayer>
);

const LINE = { borderColor: 'rgba(255,255,255,0.12)' };

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  ground: { backgroundColor: 'rgba(0,0,0,0.7)' },
  box: { width: '100%', maxWidth: 320, borderRadius: 20, backgroundColor: '#2A2A2A' },
  title: { margin: 24, textAlign: 'center' },
  buttons: { ...LINE, flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  button: { flex: 1, minHeight: 52 },
  second: { ...LINE, borderLeftWidth: StyleSheet.hairlineWidth },
});
