import { Motion } from '../../../platform/views/Motion';
import { swipeSideways, turnAfter } from './swipeSideways';

const GLIDE_MS = 300;
/** Beyond the ends the pages follow less. */
const RESISTANCE = 0.3;

interface Carousel {
  count: number;
  width: number;
  /** After the last page comes the first. */
  loop: boolean;
  onSwipe: (isSwiping: boolean) => void;
  onShow: (page: number) => void;
}

/** Lets a finger turn pages, one at a time. */
export class CarouselMotion {
  readonly motions: readonly Motion[];
  readonly handlers = swipeSideways({
    canBegin: () => this.carousel.count > 1,
    onStart: () => this.carousel.onSwipe(true),
    onMove: (distance) => this.place(this.follow(distance)),
    onLetGo: (reach, distance) => this.letGo(distance, turnAfter(reach, this.carousel.width)),
  });
  private front = 0;

  constructor(private readonly carousel: Carousel) {
    this.motions = Array.from({ length: carousel.count }, (_, index) => new Motion({ translateX: index * carousel.width }));
  }

  /** However far it is, it comes in as the next one, or as the one before. */
  turnTo(page: number) {
    if (page !== this.front) this.glide({ from: this.front, to: this.front + Math.sign(page - this.front), page });
  }

  turnOn() {
    this.glide({ from: this.front, to: this.within(this.front + 1) });
  }

  private letGo(distance: number, step: number) {
    this.carousel.onSwipe(false);
    // A flick back only takes back what was turned.
    const to = step * distance > 0 ? this.front : this.within(this.front + step);
    this.glide({ from: this.follow(distance), to });
  }

  /** A finger turns to the next page at most. */
  private follow(distance: number) {
    const place = this.front - Math.min(Math.max(distance / this.carousel.width, -1), 1);
    const within = this.within(place);
    return within + (place - within) * RESISTANCE;
  }

  private within(place: number) {
    return this.carousel.loop ? place : Math.min(Math.max(place, 0), this.carousel.count - 1);
  }

  private place(position: number) {
    this.motions.forEach((motion, index) => motion.moveTo({ translateX: this.offset(index, position) * this.carousel.width }));
  }

  /** Brings the page to the place `to`, together with what is in view. The others wait outside. */
  private glide({ from, to, page = this.wrap(to) }: { from: number; to: number; page?: number }) {
    const { width, onShow } = this.carousel;
    this.motions.forEach((motion, index) => {
      const offset = this.offset(index, from);
      const start = index === page ? to - from : Math.abs(offset) < 1 ? offset : 2;
      motion.moveTo({ translateX: start * width });
      void motion.glideTo({ translateX: (start + from - to) * width }, GLIDE_MS);
    });
    this.front = page;
    onShow(page);
  }

  /** How many pages to the right it lies. In a loop, one that is partly in view on the left lies there. */
  private offset(index: number, position: number) {
    if (!this.carousel.loop) return index - position;
    const toTheRight = this.wrap(index - position);
    return toTheRight > this.carousel.count - 1 ? toTheRight - this.carousel.count : toTheRight;
  }

  private wrap(position: number) {
    const { count } = this.carousel;
    return ((position % count) + count) % count;
  }
}
