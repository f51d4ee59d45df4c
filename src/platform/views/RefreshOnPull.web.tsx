import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';

import type { RefreshOnPullProps } from './RefreshOnPull';
import { useLatest } from './useLatest';

/** How far the content follows before letting go asks for news, and where it rests until they are there. */
const ENOUGH = 56;
/** The content moves half as far as the finger. */
const RESISTANCE = 0.5;

/** React Native's does nothing in a browser. Follows a finger or the mouse that pulls at the top of the content. */
export function RefreshOnPull({ refreshing, onRefresh, color, style, children }: RefreshOnPullProps) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const askWhenPulledFar = useLatest((distance: number) => {
    if (distance >= ENOUGH && !refreshing) onRefresh();
  });

  useEffect(
    () =>
      followPull(frame.current as unknown as HTMLElement, setPulled, (distance) => {
        setPulled(0);
        askWhenPulledFar.current(distance);
      }),
    [askWhenPulledFar],
  );

  const offset = Math.max(pulled, refreshing ? ENOUGH : 0);
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {offset > 0 && (
        <View style={[styles.indicator, { opacity: Math.min(offset / ENOUGH, 1) }]}>
          <ActivityIndicator color={color} />
        </View>
      )}
      <View style={[styles.content, { transform: offset ? [{ translateY: offset }] : [] }, pulled ? undefined : gliding]}>
        {children}
      </View>
    </View>
  );
}

function followPull(frame: HTMLElement, onMove: (distance: number) => void, onLetGo: (distance: number) => void) {
  let start: number | null = null;
  let distance = 0;

  function begin(y: number, target: EventTarget | null) {
    start = isAtTop(target as HTMLElement, frame) ? y : null;
    distance = 0;
  }
  function move(y: number, event: Event) {
    if (start === null) return;
    distance = Math.max(0, (y - start) * RESISTANCE);
    onMove(distance);
    // The page must not scroll, nor text be selected, while the content is pulled.
    if (distance > 0 && event.cancelable) event.preventDefault();
  }
  function end() {
    if (start !== null && distance > 0) onLetGo(distance);
    start = null;
  }

  const listening = new AbortController();
  const { signal } = listening;
  frame.addEventListener('touchstart', ({ touches, target }) => begin(touches[0]!.clientY, target), { signal, passive: true });
  frame.addEventListener('touchmove', (event) => move(event.touches[0]!.clientY, event), { signal, passive: false });
  frame.addEventListener('touchend', end, { signal });
  frame.addEventListener('touchcancel', end, { signal });
  frame.addEventListener('mousedown', ({ clientY, target }) => begin(clientY, target), { signal });
  window.addEventListener('mousemove', (event) => move(event.clientY, event), { signal });
  window.addEventListener('mouseup', end, { signal });
  return () => listening.abort();
}

/** Nothing from the touched element up to the frame has been scrolled. */
function isAtTop(element: HTMLElement | null, frame: HTMLElement): boolean {
  if (!element || element === frame) return true;
  return element.scrollTop <= 0 && isAtTop(element.parentElement, frame);
}

const gliding = { transitionProperty: 'transform', transitionDuration: '200ms' } as unknown as ViewStyle;

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  content: { flex: 1, minHeight: 0 },
  indicator: { position: 'absolute', top: 0, left: 0, right: 0, height: ENOUGH, justifyContent: 'center' },
});
