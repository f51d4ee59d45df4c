import { Animated, Easing, type ViewProps } from 'react-native';

export interface Place {
  translateX: number;
  translateY: number;
  scale: number;
  /** Of its height alone. */
  scaleY: number;
  opacity: number;
}

/** `out` begins at full speed, `inOut` gently, and `settle` is nearly there after a third of the time. All end gently. */
export type Curve = 'out' | 'inOut' | 'settle';

const easings: Record<Curve, (value: number) => number> = {
  out: Easing.out(Easing.circle),
  inOut: Easing.inOut(Easing.ease),
  settle: Easing.bezier(0.25, 1, 0.5, 1),
};

const UNMOVED: Place = { translateX: 0, translateY: 0, scale: 1, scaleY: 1, opacity: 1 };

/** Moves a `MovingView`. Its glides stay smooth while the script is busy, for example with the next screen. */
export class Motion {
  /** How far to the right and down it is now, also in the middle of a glide. */
  translateX: number;
  translateY: number;
  readonly style;
  private readonly values: Record<keyof Place, Animated.Value>;

  constructor(start: Partial<Place>) {
    const { translateX, translateY, scale, scaleY, opacity } = { ...UNMOVED, ...start };
    this.translateX = translateX;
    this.translateY = translateY;
    this.values = {
      translateX: new Animated.Value(translateX, { useNativeDriver: true }),
      translateY: new Animated.Value(translateY, { useNativeDriver: true }),
      scale: new Animated.Value(scale, { useNativeDriver: true }),
      scaleY: new Animated.Value(scaleY, { useNativeDriver: true }),
      opacity: new Animated.Value(opacity, { useNativeDriver: true }),
    };
    this.values.translateX.addListener(({ value }) => (this.translateX = value));
    this.values.translateY.addListener(({ value }) => (this.translateY = value));
    this.style = {
      opacity: this.values.opacity,
      transform: [
        { translateX: this.values.translateX },
        { translateY: this.values.translateY },
        { scale: this.values.scale },
        { scaleY: this.values.scaleY },
      ],
    };
  }

  /** Puts it there at once, also out of a glide. */
  moveTo(place: Partial<Place>) {
    for (const key of keysOf(place)) this.values[key].setValue(place[key]!);
  }

  /** Completes when it is there, or has been sent elsewhere. */
  glideTo(place: Partial<Place>, millis: number, curve: Curve = 'out', delay = 0) {
    const glides = keysOf(place).map((key) =>
      Animated.timing(this.values[key], {
        toValue: place[key]!,
        duration: millis,
        delay,
        easing: easings[curve],
        useNativeDriver: true,
      }),
    );
    return new Promise<void>((resolve) => Animated.parallel(glides).start(() => resolve()));
  }
}

const keysOf = (place: Partial<Place>) => Object.keys(place) as (keyof Place)[];

export const MovingView = ({ motion, style, ...props }: ViewProps & { motion: Motion }) => (
  <Animated.View {...props} style={[style, motion.style]} />
);
