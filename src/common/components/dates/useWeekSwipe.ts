import dayjs from 'dayjs';
import { useLayoutEffect, useRef, useState } from 'react';
import { PanResponder, type LayoutChangeEvent } from 'react-native';

import { Motion } from '../../../platform/views/Motion';
import { DeviceWidth } from '../legacyStyles';

const GLIDE_MS = 300;
const SWIPE_START = 6;
/** A flick counts for as far as it would go in this time. */
const FLICK_MS = 180;
/** The part of the width that turns to another week. */
const TURN = 0.3;

/** Lets a finger carry a week away, or bring the one beside it. `sunday` is the first day of the week that shows. */
export function useWeekSwipe(sunday: string, turn: (weeks: number) => void) {
  const [motion] = useState(() => new Motion({}));
  const [isSwiping, setIsSwiping] = useState(false);
  const width = useRef(DeviceWidth);
  const current = useRef(turn);
  current.current = turn;

  const [handlers] = useState(() => {
    const within = (distance: number) => Math.min(Math.max(distance, -width.current), width.current);
    function letGo(distance: number) {
      setIsSwiping(false);
      if (Math.abs(distance) > TURN * width.current) current.current(-Math.sign(distance));
      else void motion.glideTo({ translateX: 0 }, GLIDE_MS);
    }
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > SWIPE_START && Math.abs(dx) > Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setIsSwiping(true),
      onPanResponderMove: (_, { dx }) => motion.moveTo({ translateX: within(dx) }),
      onPanResponderRelease: (_, { dx, vx }) => letGo(dx + vx * FLICK_MS),
      onPanResponderTerminate: () => letGo(0),
    }).panHandlers;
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
