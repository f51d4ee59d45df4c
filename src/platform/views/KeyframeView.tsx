import { useEffect, useMemo, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

/** How the view looks when its value is `at`. Between two frames it changes evenly. */
export interface Frame {
  at: number;
  opacity?: number;
  /** Pixels to the right. */
  translateX?: number;
  /** Pixels down. */
  translateY?: number;
  scale?: number;
  /** Degrees, clockwise. */
  rotate?: number;
}

export interface KeyframeViewProps extends ViewProps {
  /** From 0 to 1. Each names what the others name. */
  frames: readonly Frame[];
  /** How long the value takes from `from` to `to`. */
  millis: number;
  from?: number;
  to?: number;
  /** Begins again and again from 0 to 1. All loops that take the same time are in step, whenever they began to show. */
  loop?: boolean;
}

/** Changes with a value that runs from 0 to 1, or a part of that way, also while the script is busy. */
export function KeyframeView({ frames, millis, from = 0, to = 1, loop = false, style, ...props }: KeyframeViewProps) {
  const [own] = useState(() => new Animated.Value(from));
  const value = loop ? Loop.of(millis).value : own;

  useEffect(() => {
    if (loop) return Loop.of(millis).attach();
    own.setValue(from);
    const run = Animated.timing(own, { toValue: to, duration: millis, easing: Easing.linear, useNativeDriver: true });
    run.start();
    return () => run.stop();
  }, [own, millis, from, to, loop]);

  const look = useMemo(() => lookOf(frames, value), [frames, value]);
  return <Animated.View {...props} style={[style, look]} />;
}

function lookOf(frames: readonly Frame[], value: Animated.Value) {
  const follow = (outputRange: number[] | string[]) => value.interpolate({ inputRange: frames.map(({ at }) => at), outputRange });
  return {
    opacity: follow(frames.map(({ opacity = 1 }) => opacity)),
    transform: [
      { translateX: follow(frames.map(({ translateX = 0 }) => translateX)) },
      { translateY: follow(frames.map(({ translateY = 0 }) => translateY)) },
      { rotate: follow(frames.map(({ rotate = 0 }) => `${rotate}deg`)) },
      { scale: follow(frames.map(({ scale = 1 }) => scale)) },
    ],
  };
}

/** Runs while anybody shows it. */
class Loop {
  private static readonly all = new Map<number, Loop>();

  static of(millis: number) {
    const loop = Loop.all.get(millis) ?? new Loop(millis);
    Loop.all.set(millis, loop);
    return loop;
  }

  readonly value = new Animated.Value(0);
  private readonly run: Animated.CompositeAnimation;
  private users = 0;

  private constructor(millis: number) {
    const once = Animated.timing(this.value, { toValue: 1, duration: millis, easing: Easing.linear, useNativeDriver: true });
    this.run = Animated.loop(once);
  }

  attach() {
    if (!this.users++) this.run.start();
    return () => {
      if (--this.users) return;
      this.run.stop();
      this.run.reset();
    };
  }
}
