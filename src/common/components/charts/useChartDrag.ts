import { useState } from 'react';
import { PanResponder } from 'react-native';

import type { Motion } from '../../../platform/views/Motion';
import { useLatest } from '../../../platform/views/useLatest';
import { swipeSideways } from '../gestures/swipeSideways';

interface DragHandlers {
  isEnabled: boolean;
  /** How far the window can be moved to each side, in px. */
  room: readonly [left: number, right: number];
  onTap: (x: number) => void;
  /** Gets how far the finger has carried the content to the right. */
  onLetGo: (distance: number) => void;
}

const TAP_PX = 8;
/** Beyond the data the content follows less. */
const RESISTANCE = 0.3;

/**
 * Sideways the content follows the finger; up and down the page scrolls. `tap` is for a view within that of `drag`: Android
 * asks only once, when a view gets the touch, whether the page may still take it away.
 */
export function useChartDrag(motion: Motion, handlers: DragHandlers) {
  const latest = useLatest(handlers);
  const [responders] = useState(() => {
    let start = 0;
    let tapX = 0;
    const follow = (dx: number) => {
      const [left, right] = latest.current.room;
      const distance = start + dx;
      const within = Math.min(Math.max(distance, -right), left);
      return within + (distance - within) * RESISTANCE;
    };
    const drag = swipeSideways({
      canBegin: () => latest.current.isEnabled,
      onStart: () => (start = motion.translateX),
      onMove: (dx) => motion.moveTo({ translateX: follow(dx) }),
      onLetGo: (reach) => latest.current.onLetGo(follow(reach)),
    });
    const tap = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onShouldBlockNativeResponder: () => false,
      onPanResponderGrant: ({ nativeEvent }) => (tapX = nativeEvent.locationX),
      onPanResponderRelease(_, { dx, dy }) {
        if (Math.abs(dx) <= TAP_PX && Math.abs(dy) <= TAP_PX) latest.current.onTap(tapX);
      },
    }).panHandlers;
    return { drag, tap };
  });
  return responders;
}
