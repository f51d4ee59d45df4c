import { useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { MovingView } from '../../../platform/views/Motion';
import { asChosen } from '../controls/asChosen';
import { RowSwipe, type RowEnd } from './RowSwipe';
import { swipedSideways } from './swipeSideways';

interface SwipeRowProps {
  /** The buttons under each end of the row. */
  left?: ReactNode;
  right?: ReactNode;
  onPress: () => void;
  isChosen?: boolean;
  children: ReactNode;
}

/** A row that a finger moves aside, to the buttons below it. While it is open, a press only closes it. */
export function SwipeRow({ left, right, onPress, isChosen = false, children }: SwipeRowProps) {
  const [swipe] = useState(() => new RowSwipe());

  function press() {
    if (swipe.hasMoved) return;
    if (swipe.isOpen) swipe.close();
    else onPress();
  }

  return (
    <View>
      {/* First, so that a screen reader names the row before what can be done with it. */}
      <MovingView motion={swipe.motion} style={[styles.row, swipedSideways]} {...swipe.handlers}>
        <Pressable accessibilityRole="button" {...asChosen(isChosen)} onPress={press}>
          {children}
        </Pressable>
      </MovingView>
      {left && (
        <Buttons swipe={swipe} end="left">
          {left}
        </Buttons>
      )}
      {right && (
        <Buttons swipe={swipe} end="right">
          {right}
        </Buttons>
      )}
    </View>
  );
}

function Buttons({ swipe, end, children }: { swipe: RowSwipe; end: RowEnd; children: ReactNode }) {
  useEffect(() => () => swipe.setWidth(end, 0), [swipe, end]);
  // The Tab key gets here, too.
  const shownToKeys = { onKeyUp: () => swipe.open(end) };
  return (
    <View
      {...shownToKeys}
      style={[styles.buttons, { [end]: 0 }]}
      onLayout={({ nativeEvent }) => swipe.setWidth(end, nativeEvent.layout.width)}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { zIndex: 1 },
  buttons: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
});
