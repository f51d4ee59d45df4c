import { useState, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { targetDrawings, type TargetId } from '../../img/targetDrawings';
import { Button } from '../controls/Button';
import { useHasLeft } from '../hooks/useHasLeft';

interface TargetButtonProps {
  id: TargetId;
  disabled?: boolean;
  /** It shows that it works until this has ended. */
  onPress: () => void | Promise<void>;
  /** Called then, unless the person has closed the sheet meanwhile. */
  onDone?: () => void;
  /** The label. */
  children: ReactNode;
}

/** One way to share, a quarter of the row wide. */
export function TargetButton({ id, disabled, onPress, onDone, children }: TargetButtonProps) {
  const { color, body } = targetDrawings[id];
  const [isBusy, setIsBusy] = useState(false);
  const hasLeft = useHasLeft();

  async function press() {
    const work = onPress();
    setIsBusy(Boolean(work));
    await work;
    if (hasLeft()) return;
    setIsBusy(false);
    onDone?.();
  }

  return (
    <Button disabled={disabled} style={[styles.button, disabled && styles.disabled]} onPress={() => void press()}>
      <View style={[styles.icon, { backgroundColor: `${color}1F` }]}>
        {isBusy ? <ActivityIndicator color={color} /> : <Drawing body={body} viewBox="0 0 24 24" color={color} />}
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
