import { useRef, type RefObject } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps, type View } from 'react-native';

/** What stays free between the field that is typed in and the keyboard. */
const SPACE_BELOW_FIELD = 128;

/**
 * For forms: the field that is typed in stays in sight, buttons work while the keyboard is open, dragging hides it.
 * The screen or the sheet around it makes room for the keyboard, so here that shows as a smaller height.
 */
export function FormScrollView(props: Omit<ScrollViewProps, 'onLayout' | 'onFocus'>) {
  const view = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const height = useRef(0);

  function showField() {
    if (!Keyboard.isVisible() || !content.current) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(
      content.current,
      (_left, top, _width, fieldHeight) => {
        const y = top + fieldHeight + SPACE_BELOW_FIELD - height.current;
        view.current?.scrollTo({ y: Math.max(0, Math.min(y, top)) });
      },
      () => {}, // a field of another screen
    );
  }

  return (
    <ScrollView
      {...props}
      ref={view}
      innerViewRef={content as RefObject<View>}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onFocus={showField}
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
        showField();
      }}
    />
  );
}
