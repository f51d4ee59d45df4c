import { useEffect, useRef } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps } from 'react-native';

/** What stays free between the field that is typed in and the keyboard. */
export const SPACE_BELOW_FIELD = 128;

/** For forms: the field that is typed in stays in sight, buttons work while the keyboard is open, dragging hides it. */
export function FormScrollView(props: ScrollViewProps) {
  const view = useRef<ScrollView>(null);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () => {
      const field = TextInput.State.currentlyFocusedInput();
      if (field) view.current?.scrollResponderScrollNativeHandleToKeyboard(field, SPACE_BELOW_FIELD, true);
    });
    return () => subscription.remove();
  }, []);
  return <ScrollView {...props} ref={view} keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" />;
}
