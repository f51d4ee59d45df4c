import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';

export const OPEN_WIDTH = 80;
const FARTHEST = 100;
const SWIPE_START = 6;

/** The finger on a row that opens to the left. */
export class Swipe {
  readonly offset = new Animated.Value(0);
  isOpen = false;
  isLocked = false;
  /** Letting go after a swipe is no press. */
  hasMoved = false;

  readonly handlers = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => {
      this.hasMoved = false;
      return false;
    },
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > SWIPE_START && Math.abs(dx) > Math.abs(dy),
    onPanResponderGrant: () => void (this.hasMoved = true),
    onPanResponderMove: (_, gesture) => this.offset.setValue(this.place(gesture)),
    onPanResponderRelease: (_, gesture) => this.settle(this.place(gesture) < -OPEN_WIDTH / 2),
    onPanResponderTerminate: () => this.settle(this.isOpen),
  }).panHandlers;

  settle(isOpen: boolean) {
    this.isOpen = isOpen;
    Animated.timing(this.offset, { toValue: isOpen ? -OPEN_WIDTH : 0, duration: 150, useNativeDriver: false }).start();
  }

  lock(isLocked: boolean) {
    this.isLocked = isLocked;
    if (isLocked) this.settle(false);
  }

  private place({ dx }: PanResponderGestureState) {
    if (this.isLocked) return 0;
    return Math.max(-FARTHEST, Math.min(0, dx - (this.isOpen ? OPEN_WIDTH : 0)));
  }
}
