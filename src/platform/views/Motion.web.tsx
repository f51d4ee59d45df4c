import { View, type ViewProps } from 'react-native';

import type { Curve, Motion as PhoneMotion, Place } from './Motion';

const easings: Record<Curve, string> = {
  out: 'cubic-bezier(0, 0.55, 0.45, 1)',
  inOut: 'ease-in-out',
  settle: 'cubic-bezier(0.25, 1, 0.5, 1)',
};

/** The browser glides by itself; React Native's animations would compute each frame in the script. */
export class Motion implements Pick<PhoneMotion, 'translateX' | 'translateY' | 'moveTo' | 'glideTo'> {
  private view: HTMLElement | null = null;
  private glide?: Animation;

  constructor(private place: Partial<Place>) {}

  get translateX() {
    return this.view ? new DOMMatrix(getComputedStyle(this.view).transform).e : (this.place.translateX ?? 0);
  }

  get translateY() {
    return this.view ? new DOMMatrix(getComputedStyle(this.view).transform).f : (this.place.translateY ?? 0);
  }

  readonly attach = (view: unknown) => {
    this.view = view as HTMLElement | null;
    this.moveTo({});
  };

  moveTo(place: Partial<Place>) {
    this.glide?.cancel();
    this.place = { ...this.place, ...place };
    if (this.view) Object.assign(this.view.style, css(this.place));
  }

  async glideTo(place: Partial<Place>, millis: number, curve: Curve = 'out', delay = 0) {
    if (!this.view) return this.moveTo(place);
    const { transform, opacity } = getComputedStyle(this.view);
    const start = { transform, opacity };
    this.moveTo(place);
    this.glide = this.view.animate([start, css(this.place)], {
      duration: millis,
      delay,
      easing: easings[curve],
      fill: 'backwards',
    });
    await this.glide.finished.catch(() => {}); // it was sent elsewhere
  }
}

const css = ({ translateX = 0, translateY = 0, scale, scaleY, opacity = 1 }: Partial<Place>) => ({
  transform: `translate(${translateX}px, ${translateY}px) scale(${scale ?? 1}) scaleY(${scaleY ?? 1})`,
  opacity: String(opacity),
  // With it the browser would enlarge the pixels of the first drawing, and never draw again.
  willChange: scale === undefined && scaleY === undefined ? 'transform, opacity' : 'auto',
});

export const MovingView = ({ motion, ...props }: ViewProps & { motion: Motion }) => <View {...props} ref={motion.attach} />;
