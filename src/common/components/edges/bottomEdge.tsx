// The app is drawn edge to edge: Android's window reaches under the navigation bar, and does not shrink for the keyboard.
// Every screen ends above both, since the stacks put it there, and its card lies under the bar.
// Only what lies in a `ModalLayer` has to ask.
import { createContext, use, useSyncExternalStore, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

function followKeyboard(redraw: () => void) {
  const listeners = [Keyboard.addListener('keyboardDidShow', redraw), Keyboard.addListener('keyboardDidHide', redraw)];
  return () => listeners.forEach((listener) => listener.remove());
}

/** Android counts from the top of the navigation bar, so one that floats has less than nothing. A browser's window shrinks instead. */
const keyboardHeight = () => (Keyboard.isVisible() ? Math.max(0, Keyboard.metrics()!.height) : 0);

/** How much of the window's lower end the navigation bar and the keyboard cover together. */
export const useBottomEdge = () => useSafeAreaInsets().bottom + useSyncExternalStore(followKeyboard, keyboardHeight);

const IsAbove = createContext(false);

/** Fills its place down to the navigation bar or the keyboard. Within another one, as in a stack in a screen, it fills it all. */
export function AboveBottomEdge({ children }: { children: ReactNode }) {
  const edge = useBottomEdge();
  return (
    <View style={[styles.above, { marginBottom: use(IsAbove) ? 0 : edge }]}>
      <IsAbove value>{children}</IsAbove>
    </View>
  );
}

// What has been moved below the edge must not show under the bar.
const styles = StyleSheet.create({ above: { flex: 1, overflow: 'hidden' } });
