import { useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';

import { useForwardDelete } from '../../../platform/views/useForwardDelete';

interface Selection {
  start: number;
  end: number;
}

const placeAt = (place: number): Selection => ({ start: place, end: place });

/** Keeps the place in a field that can show something else than what was typed: else the caret would go to its end. */
export function useCaret(shown: string) {
  /** A browser tells of it only when a key was pressed. */
  const selected = useRef(placeAt(shown.length));
  const isForwardDelete = useForwardDelete();
  const [selection, setSelection] = useState<Selection>();

  /** Where the caret stood before an edit. Delete counts as Backspace behind what it took, and a blank as the digit behind it. */
  function placeBefore(typed: string) {
    const { start, end } = selected.current;
    if (start !== end || !isForwardDelete()) return end;
    const behind = end + shown.length - typed.length;
    return shown.slice(end, behind) === ' ' ? behind + 1 : behind;
  }

  /** Where it belongs after the edit, unless that was refused. */
  function moveTo(place = selected.current.end, isThere = false) {
    selected.current = placeAt(place);
    if (!isThere) setSelection(selected.current);
  }

  const caretProps: TextInputProps = {
    selection,
    onSelectionChange({ nativeEvent }) {
      selected.current = nativeEvent.selection;
      setSelection(undefined);
    },
  };
  return { placeBefore, moveTo, caretProps };
}
