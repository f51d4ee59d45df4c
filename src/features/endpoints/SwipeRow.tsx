import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { OPEN_WIDTH, Swipe } from './Swipe';

interface SwipeRowProps {
  /** What opens under the right end of the row. */
  action: ReactNode;
  disabled: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A row that opens to the left. While it is open, a press only closes it. */
export function SwipeRow({ action, disabled, onPress, children }: SwipeRowProps) {
  const [swipe] = useState(() => new Swipe());
  useEffect(() => swipe.lock(disabled), [disabled, swipe]);

  function press() {
    if (swipe.hasMoved) return;
    if (swipe.isOpen) swipe.settle(false);
    else onPress();
  }

  return (
    <View>
      {!disabled && <View style={styles.action}>{action}</View>}
      <Animated.View style={[styles.row, { transform: [{ translateX: swipe.offset }] }]} {...swipe.handlers}>
        <Pressable accessibilityRole="button" onPress={press}>
          {children}
        </Pressable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  action: { position: 'absolute', top: 0, bottom: 0, right: 0, width: OPEN_WIDTH },
  row: { touchAction: 'pan-y' } as object, // sideways, a browser leaves the finger to the row
});
