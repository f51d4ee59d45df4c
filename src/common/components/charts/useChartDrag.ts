import { useState } from 'react';
import { PanResponder, type GestureResponderEvent } from 'react-native';

import type { Motion } from '../../../platform/views/Motion';
import { useLatest } from '../useLatest';

interface DragHandlers {
  isEnabled: boolean;
  /** How far the window can be moved to each side, in px. */
  room: readonly [left: number, right: number];
  onTap: (x: number) => void;
  /** Gets how far the finger has carried the content to the right. */
  onLetGo: (distance: number) => void;
}

const TAP_PX = 8;
/** A flick carries the content on as far as it would go in this time. */
const FLICK_MS = 180;
/** Beyond the data the content follows less. */
const RESISTANCE = 0.3;

/** Sideways the content follows the finger; up and down the page scrolls. */
export function useChartDrag(motion: Motion, handlers: DragHandlers) {
  const latest = useLatest(handlers);
  const [responder] = useState(() => {
    let start = 0;
    let startX = 0;
    const follow = (dx: number) => {
      const [left, right] = latest.current.room;
      const distance = start + dx;
      const within = Math.min(Math.max(distance, -right), left);
      return within + (distance - within) * RESISTANCE;
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: (_, { dx, dy }) => latest.current.isEnabled && Math.abs(dx) > Math.abs(dy) + TAP_PX,
      onPanResponderTerminationRequest: (_, { dx }) => Math.abs(dx) <= TAP_PX,
      onPanResponderGrant(event) {
        start = motion.translateX;
        startX = event.nativeEvent.locationX;
      },
      onPanResponderMove(_, { dx }) {
        if (latest.current.isEnabled && Math.abs(dx) > TAP_PX) motion.moveTo({ translateX: follow(dx) });
      },
      onPanResponderRelease(_: GestureResponderEvent, { dx, dy, vx }) {
        if (Math.abs(dx) <= TAP_PX && Math.abs(dy) <= TAP_PX) latest.current.onTap(startX);
        else if (latest.current.isEnabled) latest.current.onLetGo(follow(dx + vx * FLICK_MS));
      },
      onPanResponderTerminate: () => latest.current.onLetGo(motion.translateX),
    });
  });
  return responder.panHandlers;
}
