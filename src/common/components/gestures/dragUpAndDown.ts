import { PanResponder, type ViewStyle } from 'react-native';

interface DragWishes {
  /** Whether it may be taken hold of now. */
  canBegin?: () => boolean;
  /** Where it is when somebody takes hold of it. */
  start: () => number;
  /** Where the finger has it now, from there. */
  onMove: (offset: number) => void;
  onLetGo: () => void;
  /** The phone has taken the touch away. */
  onInterrupt?: () => void;
}

/** For a view that a finger or the mouse drags up and down. Nothing else takes the touch over. */
export function dragUpAndDown({ canBegin = () => true, start, onMove, onLetGo, onInterrupt = onLetGo }: DragWishes) {
  let from = 0;
  return PanResponder.create({
    onStartShouldSetPanResponder: canBegin,
    onMoveShouldSetPanResponder: canBegin,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => onMove((from = start())),
    onPanResponderMove: (_, { dy }) => onMove(from + dy),
    onPanResponderRelease: onLetGo,
    onPanResponderTerminate: onInterrupt,
  }).panHandlers;
}

/** The style of such a view. Otherwise a browser takes a drag for scrolling, or for choosing text. */
export const draggedUpAndDown = { touchAction: 'none', userSelect: 'none' } as ViewStyle;
