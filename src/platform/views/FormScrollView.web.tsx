import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

const SPACE_BELOW_FIELD = 128;

/** A phone's browser opens the keyboard over the page, and tells of it by a smaller visual viewport. */
export function FormScrollView(props: ScrollViewProps) {
  const view = useRef<ScrollView>(null);
  useEffect(() => {
    const frame = view.current as unknown as HTMLElement;
    function showField() {
      const field = document.activeElement;
      // A button that is pressed gets the focus, too, and must not move away from under the finger.
      if (!(field instanceof HTMLElement) || !frame.contains(field) || !field.matches('input, textarea')) return;
      field.style.scrollMarginBottom = `${SPACE_BELOW_FIELD}px`;
      field.scrollIntoView({ block: 'nearest' });
    }
    frame.addEventListener('focusin', showField);
    window.visualViewport?.addEventListener('resize', showField);
    return () => {
      frame.removeEventListener('focusin', showField);
      window.visualViewport?.removeEventListener('resize', showField);
    };
  }, []);
  return <ScrollView {...props} ref={view} keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" />;
}
