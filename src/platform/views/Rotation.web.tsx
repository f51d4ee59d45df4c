import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import type { Rotation as PhoneRotation, TurningViewProps as PhoneProps } from './Rotation';

const FOLLOW_MS = 80;

/** First it glides to an angle, then it turns on from there, if it turns at all. */
interface Course {
  from: number;
  to: number;
  glide: number;
  millisPerTurn?: number;
}

/** The browser turns the views by itself; React Native's animations would compute each frame in the script. */
export class Rotation implements Pick<PhoneRotation, 'turn' | 'hold' | 'turnBy'> {
  private readonly views = new Map<HTMLElement, { sign: 1 | -1; animations: Animation[] }>();
  private course: Course = { from: 0, to: 0, glide: 0 };
  private start: CSSNumberish | null = 0;
  private held = 0;

  constructor(private readonly direction: 'clockwise' | 'counterclockwise' = 'clockwise') {}

  turn(millisPerTurn: number, homeIn = 0) {
    const from = this.angle;
    this.go({ from, to: homeIn ? 360 * Math.round(from / 360) : from, glide: homeIn, millisPerTurn });
  }

  hold() {
    this.held = this.angle;
    this.go({ from: this.held, to: this.held, glide: 0 });
  }

  turnBy(degrees: number) {
    this.go({ from: this.angle, to: this.held + degrees, glide: FOLLOW_MS });
  }

  attach(view: HTMLElement, sign: 1 | -1) {
    this.views.set(view, { sign, animations: [] });
    this.play(view);
    return () => {
      this.stop(view);
      this.views.delete(view);
    };
  }

  private get angle() {
    const { from, to } = this.course;
    const [glide, turn] = [...this.views.values()][0]?.animations.map(({ effect }) => effect?.getComputedTiming().progress) ?? [];
    return typeof turn === 'number' ? to + this.fullTurn * turn : from + (to - from) * (glide ?? 1);
  }

  private get fullTurn() {
    return this.direction === 'clockwise' ? 360 : -360;
  }

  private go(course: Course) {
    this.course = course;
    this.start = document.timeline.currentTime;
    for (const view of this.views.keys()) this.play(view);
  }

  /** Views that come later are in step with the others. */
  private play(view: HTMLElement) {
    this.stop(view);
    const { from, to, glide, millisPerTurn } = this.course;
    const shown = this.views.get(view)!;
    const frames = (...angles: number[]) => angles.map((angle) => ({ transform: `rotate(${shown.sign * angle}deg)` }));
    Object.assign(view.style, frames(to)[0]);
    shown.animations = [view.animate(frames(from, to), { duration: glide, easing: 'cubic-bezier(0.25, 1, 0.5, 1)' })];
    if (millisPerTurn) {
      const turn = { duration: millisPerTurn, delay: glide, iterations: Infinity };
      shown.animations.push(view.animate(frames(to, to + this.fullTurn), turn));
    }
    for (const animation of shown.animations) animation.startTime = this.start;
  }

  private stop(view: HTMLElement) {
    this.views.get(view)?.animations.forEach((animation) => animation.cancel());
  }
}

type TurningViewProps = Omit<PhoneProps, 'rotation'> & { rotation: Rotation };

export function TurningView({ rotation, upright = false, ...props }: TurningViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => rotation.attach(view.current as unknown as HTMLElement, upright ? -1 : 1), [rotation, upright]);
  return <View {...props} ref={view} />;
}
