import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type {
  Rotation as PhoneRotation,
  RightSideViewProps as RightSideProps,
  TurningViewProps as TurningProps,
} from './Rotation';

const FOLLOW_MS = 80;
const FADE = 10;
/** In degrees. Between two steps a look changes evenly. */
const STEP = 10;

/** How a view looks when the rotation stands at an angle. */
type Look = (angle: number) => { transform: string } | { opacity: number };

interface Course {
  /** In degrees, clockwise. */
  from: number;
  to: number;
  millis: number;
  isEndless?: boolean;
}

/** The browser turns the views by itself; React Native's animations would compute each frame in the script. */
export class Rotation implements Pick<PhoneRotation, 'turn' | 'hold' | 'turnBy'> {
  private readonly views = new Map<HTMLElement, { look: Look; animation?: Animation }>();
  private course: Course = { from: 0, to: 0, millis: 0 };
  private start: CSSNumberish | null = 0;
  private held = 0;

  constructor(private readonly direction: 'clockwise' | 'counterclockwise' = 'clockwise') {}

  turn(millisPerTurn: number, homeIn = 0) {
    const from = this.angle;
    if (homeIn) {
      const home = { from, to: 360 * Math.round(from / 360), millis: homeIn };
      this.go(home);
      // It may have been sent elsewhere.
      setTimeout(() => this.course === home && this.turn(millisPerTurn), homeIn);
    } else {
      const fullTurn = this.direction === 'clockwise' ? 360 : -360;
      this.go({ from, to: from + fullTurn, millis: millisPerTurn, isEndless: true });
    }
  }

  hold() {
    this.held = this.angle;
    this.go({ from: this.held, to: this.held, millis: 0 });
  }

  turnBy(degrees: number) {
    this.go({ from: this.angle, to: this.held + degrees, millis: FOLLOW_MS });
  }

  attach(attached: unknown, look: Look) {
    const view = attached as HTMLElement;
    this.views.set(view, { look });
    this.play(view);
    return () => {
      this.views.get(view)?.animation?.cancel();
      this.views.delete(view);
    };
  }

  private get angle() {
    const { from, to } = this.course;
    const [view] = this.views.values();
    return from + (to - from) * (view?.animation?.effect?.getComputedTiming().progress ?? 1);
  }

  private go(course: Course) {
    this.course = course;
    this.start = document.timeline.currentTime;
    for (const view of this.views.keys()) this.play(view);
  }

  /** Views that come later are in step with the others. */
  private play(view: HTMLElement) {
    const shown = this.views.get(view)!;
    const { from, to, millis, isEndless } = this.course;
    const steps = Math.ceil(Math.abs(to - from) / STEP) || 1;
    const looks = Array.from({ length: steps + 1 }, (_, step) => shown.look(from + ((to - from) * step) / steps));
    shown.animation?.cancel();
    Object.assign(view.style, looks.at(-1));
    shown.animation = view.animate(looks, {
      duration: millis,
      iterations: isEndless ? Infinity : 1,
      easing: isEndless ? 'linear' : 'cubic-bezier(0.25, 1, 0.5, 1)',
    });
    shown.animation.startTime = this.start;
  }
}

type OfBrowser<Props> = Omit<Props, 'rotation'> & { rotation: Rotation };

export function TurningView({ rotation, upright = false, ...props }: OfBrowser<TurningProps>) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const sign = upright ? -1 : 1;
    return rotation.attach(view.current, (angle) => ({ transform: `rotate(${sign * angle}deg)` }));
  }, [rotation, upright]);
  return <View {...props} ref={view} />;
}

export function RightSideView({ rotation, angle: place, reach, ...props }: OfBrowser<RightSideProps>) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const fromRight = (angle: number) => Math.abs(((((place + angle + 90) % 360) + 360) % 360) - 180);
    return rotation.attach(view.current, (angle) => ({
      opacity: Math.max(0, Math.min((reach + FADE - fromRight(angle)) / FADE, 1)),
    }));
  }, [rotation, place, reach]);
  return <View {...props} ref={view} />;
}
