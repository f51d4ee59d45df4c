import { useMemo } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

/** How soon it is where a finger wants it. */
const FOLLOW_MS = 80;
/** Over how many degrees a thing on the ring comes and goes. */
const FADE = 10;

/** Turns `TurningView`s, also while the script is busy. */
export class Rotation {
  /** In degrees, clockwise. */
  private readonly angle = new Animated.Value(0, { useNativeDriver: true });
  readonly style = { transform: [{ rotate: degreesOf(this.angle, 1) }] };
  readonly uprightStyle = { transform: [{ rotate: degreesOf(this.angle, -1) }] };
  private held = 0;

  constructor(private readonly direction: 'clockwise' | 'counterclockwise' = 'clockwise') {}

  /** Of what stands there on the ring, for `RightSideView`. */
  opacityAt(place: number, reach: number) {
    const fromLeft = Animated.modulo(Animated.add(this.angle, place + 90), 360);
    const inputRange = [180 - reach - FADE, 180 - reach, 180 + reach, 180 + reach + FADE];
    return fromLeft.interpolate({ inputRange, outputRange: [0, 1, 1, 0], extrapolate: 'clamp' });
  }

  /** Turns on without end. With `homeIn` it first goes back to where it began, the shorter way, in so many milliseconds. */
  turn(millisPerTurn: number, homeIn = 0) {
    this.angle.stopAnimation((angle) => {
      if (!homeIn) return this.turnOn(angle, millisPerTurn);
      const home = 360 * Math.round(angle / 360);
      this.glideTo(home, homeIn, ({ finished }) => finished && this.turnOn(home, millisPerTurn));
    });
  }

  /** Stands still, and can be turned by hand. */
  hold() {
    this.angle.stopAnimation((angle) => (this.held = angle));
  }

  /** Turns clockwise by so many degrees from where it was taken hold of. */
  turnBy(degrees: number) {
    this.glideTo(this.held + degrees, FOLLOW_MS);
  }

  private turnOn(from: number, millisPerTurn: number) {
    const toValue = from + (this.direction === 'clockwise' ? 360 : -360);
    const turn = Animated.timing(this.angle, { toValue, duration: millisPerTurn, easing: Easing.linear, useNativeDriver: true });
    Animated.loop(turn).start();
  }

  private glideTo(toValue: number, duration: number, onEnd?: Animated.EndCallback) {
    Animated.timing(this.angle, { toValue, duration, easing: Easing.bezier(0.25, 1, 0.5, 1), useNativeDriver: true }).start(
      onEnd,
    );
  }
}

const degreesOf = (angle: Animated.Value, sign: 1 | -1) =>
  angle.interpolate({ inputRange: [0, 360], outputRange: ['0deg', `${sign * 360}deg`] });

export interface TurningViewProps extends ViewProps {
  rotation: Rotation;
  /** Stands in a view that turns with it, and stays upright. */
  upright?: boolean;
}

export const TurningView = ({ rotation, upright = false, style, ...props }: TurningViewProps) => (
  <Animated.View {...props} style={[style, upright ? rotation.uprightStyle : rotation.style]} />
);

export interface RightSideViewProps extends ViewProps {
  rotation: Rotation;
  /** Where on the ring it stands, in degrees clockwise from the top. */
  angle: number;
  /** How far from the right it still shows, in degrees. */
  reach: number;
}

/** Stands in a view that turns, and shows while that has it on the right. */
export function RightSideView({ rotation, angle, reach, style, ...props }: RightSideViewProps) {
  const opacity = useMemo(() => rotation.opacityAt(angle, reach), [rotation, angle, reach]);
  return <Animated.View {...props} style={[style, { opacity }]} />;
}
