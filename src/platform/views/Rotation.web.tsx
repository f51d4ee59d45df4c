import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { TurningViewProps as PhoneProps, Rotation as PhoneRotation } from './Rotation';

const FOLLOW_MS = 80;

interface Course {
  /** In degrees, clockwise. */
  from: number;
  to: number;
  millis: number;
  isEndless?: boolean;
}

/** The browser turns the views by itself; React Native's animations would compute each frame in the script. */
export class Rotation implements Pick<PhoneRotation, 'turn' | 'hold' | 'turnBy'> {
  /** 1 turns with the rotation, -1 against it. */
  private readonly views = new Map<HTMLElement, { sign: 1 | -1; animation?: Animation }>();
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

  attach(view: HTMLElement, sign: 1 | -1) {
    this.views.set(view, { sign });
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
    const [start, end] = [from, to].map((angle) => ({ transform: `rotate(${shown.sign * angle}deg)` }));
    shown.animation?.cancel();
    Object.assign(view.style, end);
    shown.animation = view.animate([start!, end!], {
      duration: millis,
      iterations: isEndless ? Infinity : 1,
      easing: isEndless ? 'linear' : 'cubic-bezier(0.25, 1, 0.5, 1)',
    });
    shown.animation.startTime = this.start;
  }
}

type TurningViewProps = Omit<PhoneProps, 'rotation'> & { rotation: Rotation };

export function TurningView({ rotation, upright = false, ...props }: TurningViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => rotation.attach(view.current as unknown as HTMLElement, upright ? -1 : 1), [rotation, upright]);
  return <View {...props} ref={view} />;
}
