import { Children, useLayoutEffect, useRef, type CSSProperties, type KeyboardEvent } from 'react';

import type { WheelProps } from './Wheel';

const PAGE = 10;

/** The browser's own scrolling, for finger and mouse wheel, with the keys of a spin button. */
export function Wheel({ label, valueText, index, onChange, rowHeight, rowsAround, children }: WheelProps) {
  const wheel = useRef<HTMLDivElement>(null);
  const shown = useRef(0);
  const rows = Children.toArray(children);
  const last = rows.length - 1;

  useLayoutEffect(() => {
    // While a person turns it, it is there already, or a little further.
    if (shown.current !== index) wheel.current!.scrollTop = index * rowHeight;
    shown.current = index;
  });

  function followScrolling() {
    const row = Math.min(Math.max(Math.round(wheel.current!.scrollTop / rowHeight), 0), last);
    shown.current = row;
    if (row !== index) onChange(row);
  }

  function pressKey(event: KeyboardEvent) {
    const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, PageUp: -PAGE, PageDown: PAGE, Home: -last, End: last };
    const by = steps[event.key];
    if (by === undefined) return;
    event.preventDefault();
    onChange(Math.min(Math.max(index + by, 0), last));
  }

  return (
    <div
      ref={wheel}
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuenow={index}
      aria-valuetext={valueText}
      style={{ ...styles.wheel, height: rowHeight, padding: `${rowsAround * rowHeight}px 0` }}
      onScroll={followScrolling}
      onKeyDown={pressKey}
    >
      {rows.map((row, at) => (
        <div
          key={at}
          aria-hidden
          style={styles.row}
          onClick={() => wheel.current!.scrollTo({ top: at * rowHeight, behavior: 'smooth' })}
        >
          {row}
        </div>
      ))}
    </div>
  );
}

const styles = {
  wheel: {
    overflowY: 'scroll',
    overscrollBehavior: 'contain',
    scrollbarWidth: 'none',
    scrollSnapType: 'y mandatory',
    cursor: 'pointer',
    borderRadius: 14,
    outlineColor: '#36C3BF',
  },
  row: { display: 'grid', scrollSnapAlign: 'center' },
} satisfies Record<string, CSSProperties>;
