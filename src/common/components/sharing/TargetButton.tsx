import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/Drawing';
import { targetDrawings, type TargetId } from '../../img/targetDrawings';
import { Button } from '../controls/Button';

interface TargetButtonProps {
  id: TargetId;
  disabled?: boolean;
  onPress: () => void;
  /** The label. */
  children: ReactNode;
}

/** One way to share, a quarter of the row wide. */
export function TargetButton({ id, disabled, onPress, children }: TargetButtonProps) {
  const { color, body } = targetDrawings[id];
  return (
    <Button disabled={disabled} style={[styles.button, disabled && styles.disabled]} onPress={onPress}>
      <View style={[styles.icon, { backgroundColor: `${color}1F` }]}>
        <Drawing body={body} viewBox="0 0 24 24" color={color} />
      </View>
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { width: '25%' },
  disabled: { opacity: 0.35 },
  icon: { width: 44, height: 44, padding: 11, borderRadius: 22 },
});
