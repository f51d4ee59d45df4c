import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { Frame, KeyframeViewProps } from './KeyframeView';

/** The browser plays it by itself; React Native's animations would compute each frame in the script. */
export function KeyframeView({ frames, millis, from = 0, to = 1, loop = false, ...props }: KeyframeViewProps) {
  const view = useRef<View>(null);

  useLayoutEffect(() => {
    const share = to - from;
    const animation = (view.current as unknown as HTMLElement).animate(frames.map(css), {
      duration: share && millis / share,
      iterationStart: from,
      iterations: loop ? Infinity : share,
      fill: 'both',
    });
    // Counted from the opening of the page, all loops are in step.
    if (loop) animation.startTime = 0;
    return () => animation.cancel();
  }, [frames, millis, from, to, loop]);

  return <View {...props} ref={view} />;
}

const css = ({ at, opacity = 1, translateX = 0, translateY = 0, rotate = 0, scale = 1 }: Frame) => ({
  offset: at,
  opacity,
  transform: `translate(${translateX}px, ${translateY}px) rotate(${rotate}deg) scale(${scale})`,
});
