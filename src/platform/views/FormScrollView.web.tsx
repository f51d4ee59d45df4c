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
    // React Native's own way leaves the field with every scrolling, also with the one that brings it into view.
    function leaveField({ target }: TouchEvent) {
      const field = document.activeElement;
      if (field !== target && field instanceof HTMLElement && frame.contains(field)) field.blur();
    }
    frame.addEventListener('focusin', showField);
    frame.addEventListener('touchmove', leaveField, { passive: true });
    window.visualViewport?.addEventListener('resize', showField);
    return () => {
      frame.removeEventListener('focusin', showField);
      frame.removeEventListener('touchmove', leaveField);
      window.visualViewport?.removeEventListener('resize', showField);
    };
  }, []);
  return <ScrollView {...props} ref={view} keyboardShouldPersistTaps="handled" />;
}
