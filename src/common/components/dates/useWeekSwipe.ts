import dayjs from 'dayjs';
import { useLayoutEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { Motion } from '../../../platform/views/Motion';
import { useLatest } from '../../../platform/views/useLatest';
import { DeviceWidth } from '../edges/deviceSize';
import { swipeSideways } from '../gestures/swipeSideways';

const GLIDE_MS = 300;
/** The part of the width that turns to another week. */
const TURN = 0.3;

/** Lets a finger carry a week away, or bring the one beside it. `sunday` is the first day of the week that shows. */
export function useWeekSwipe(sunday: string, turn: (weeks: number) => void) {
  const [motion] = useState(() => new Motion({}));
  const [isSwiping, setIsSwiping] = useState(false);
  const width = useRef(DeviceWidth);
  const latestTurn = useLatest(turn);

  const [handlers] = useState(() => {
    const within = (distance: number) => Math.min(Math.max(distance, -width.current), width.current);
    function letGo(reach: number) {
      setIsSwiping(false);
      if (Math.abs(reach) > TURN * width.current) latestTurn.current(-Math.sign(reach));
      else void motion.glideTo({ translateX: 0 }, GLIDE_MS);
    }
    return swipeSideways({
      onStart: () => setIsSwiping(true),
      onMove: (distance) => motion.moveTo({ translateX: within(distance) }),
      onLetGo: letGo,
    });
  });

  // Drawn in the middle at once, the new week glides there from where it was.
  const shown = useRef(sunday);
  useLayoutEffect(() => {
    const isLater = dayjs(sunday).isAfter(shown.current);
    if (sunday === shown.current) return;
    shown.current = sunday;
    const from = motion.translateX + (isLater ? width.current : -width.current);
    motion.moveTo({ translateX: Math.min(Math.max(from, -width.current), width.current) });
    void motion.glideTo({ translateX: 0 }, GLIDE_MS);
  }, [sunday, motion]);

  return {
    motion,
    handlers,
    isSwiping,
    measure: ({ nativeEvent }: LayoutChangeEvent) => void (width.current = nativeEvent.layout.width),
  };
}
