import { PanResponder, type ViewStyle } from 'react-native';

const SWIPE_START = 6;
/** A flick counts for as far as it would go in this time. */
const FLICK_MS = 180;

interface SwipeWishes {
  canBegin?: () => boolean;
  onStart?: () => void;
  /** How far to the right the finger has come. */
  onMove: (distance: number) => void;
  /** `reach` is how far it would have gone on its own, or 0 when the phone has taken the touch away. */
  onLetGo: (reach: number, distance: number) => void;
}

/** For pages and cards that a finger turns. What moves up and down stays free to scroll. */
export function swipeSideways({ canBegin = () => true, onStart, onMove, onLetGo }: SwipeWishes) {
  /** The way to the start, which React Native forgets. To a slow phone a quick swipe can be that alone. */
  let before = 0;
  return PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => {
      before = dx;
      return canBegin() && Math.abs(dx) > SWIPE_START && Math.abs(dx) > Math.abs(dy);
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: onStart,
    onPanResponderMove: (_, { dx }) => onMove(dx),
    onPanResponderRelease: (_, { dx, vx }) => onLetGo(before + dx + vx * FLICK_MS, dx),
    onPanResponderTerminate: (_, { dx }) => onLetGo(0, dx),
  }).panHandlers;
}

/** The style of such a view. Otherwise a browser takes a swipe for scrolling, or for choosing text. */
export const swipedSideways = { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle;

/** 1 for the next page, -1 for the one before, and 0 for the same. */
export const turnAfter = (reach: number, width: number) => -Math.sign(Math.round(reach / width));
