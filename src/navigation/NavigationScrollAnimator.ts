import { Animated } from 'react-native';

import { NAVIGATION_TOP_AREA_HEIGHT } from './headerHeight';

interface AnimatorOptions {
  initialInput?: number;
  inputRange?: [from: number, to: number];
}

/** Lets a header follow how far its screen has been scrolled. */
export class NavigationScrollAnimator {
  readonly inputValue: Animated.Value;
  /** From 0 at the start of the range to 1 at its end. */
  readonly normalizedValue: Animated.AnimatedInterpolation<number>;
  /** For the scroll view that drives the header. */
  readonly scrollProps: object;

  constructor(
    initialInput: number,
    readonly inputRange: [from: number, to: number],
  ) {
    this.inputValue = new Animated.Value(initialInput);
    this.normalizedValue = this.interpolate({ outputRange: [0, 1] });
    this.scrollProps = {
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: this.inputValue } } }], { useNativeDriver: false }),
      decelerationRate: 0.992,
      scrollEventThrottle: 1,
    };
  }

  interpolate<Output extends number | string>({ outputRange }: { outputRange: Output[] }) {
    return this.inputValue.interpolate<Output>({
      inputRange: this.inputRange,
      outputRange: outputRange as number[] | string[],
      extrapolate: 'clamp',
    });
  }
}

export function createNavigationScrollAnimator({
  inputRange = [0, NAVIGATION_TOP_AREA_HEIGHT],
  initialInput = inputRange[0],
}: AnimatorOptions = {}) {
  return new NavigationScrollAnimator(initialInput, inputRange);
}
