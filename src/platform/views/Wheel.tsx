import { Children, useLayoutEffect, useRef, type ReactNode } from 'react';
import { Pressable, ScrollView } from 'react-native';

export interface WheelProps {
  /** What is chosen here, for people who do not see it: "年". */
  label: string;
  /** The chosen row, as it is read out. */
  valueText: string;
  index: number;
  onChange: (index: number) => void;
  rowHeight: number;
  /** How many rows show above and below the chosen one. */
  rowsAround: number;
  /** The rows, each `rowHeight` high. */
  children: ReactNode;
}

/** A list that turns under the finger and comes to rest on a row, which is the chosen one. */
export function Wheel({ label, valueText, index, onChange, rowHeight, rowsAround, children }: WheelProps) {
  const wheel = useRef<ScrollView>(null);
  const shown = useRef(index);
  const rows = Children.toArray(children);

  function turnTo(row: number, animated: boolean) {
    wheel.current?.scrollTo({ y: row * rowHeight, animated });
  }

  function step(by: number) {
    onChange(Math.min(Math.max(index + by, 0), rows.length - 1));
  }

  useLayoutEffect(() => {
    // While a person turns it, it is there already.
    if (shown.current !== index) turnTo(index, false);
    shown.current = index;
  });

  return (
    <ScrollView
      ref={wheel}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ text: valueText }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      contentContainerStyle={{ paddingVertical: rowsAround * rowHeight }}
      nestedScrollEnabled
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      snapToInterval={rowHeight}
      style={{ height: (2 * rowsAround + 1) * rowHeight }}
      // Before that there is nothing to scroll to.
      onContentSizeChange={() => turnTo(shown.current, false)}
      onScroll={({ nativeEvent }) => {
        const row = Math.min(Math.max(Math.round(nativeEvent.contentOffset.y / rowHeight), 0), rows.length - 1);
        shown.current = row;
        if (row !== index) onChange(row);
      }}
    >
      {rows.map((row, at) => (
        // For fingers only: the wheel itself is the one stop of screen readers and keys.
        <Pressable key={at} aria-hidden accessible={false} focusable={false} onPress={() => turnTo(at, true)}>
          {row}
        </Pressable>
      ))}
    </ScrollView>
  );
}
