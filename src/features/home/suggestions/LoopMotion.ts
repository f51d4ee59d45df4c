import { swipeSideways, turnAfter } from '../../../common/components/swipeSideways';
import { Motion } from '../../../platform/views/Motion';

const GLIDE_MS = 300;

/** Lets a finger turn a ring of cards, one at a time: after the last comes the first. */
export class LoopMotion {
  readonly motions: readonly Motion[];
  readonly handlers = swipeSideways({
    canBegin: () => this.motions.length > 1,
    onStart: () => this.onSwipe(true),
    onMove: (distance) => this.place(this.front - this.within(distance / this.width)),
    onLetGo: (reach, distance) => this.letGo(distance, turnAfter(reach, this.width)),
  });
  private front = 0;

  constructor(
    cards: number,
    private readonly width: number,
    private readonly onSwipe: (isSwiping: boolean) => void,
    private readonly onShow: (front: number) => void,
  ) {
    this.motions = Array.from({ length: cards }, (_, index) => new Motion({ translateX: index * width }));
  }

  turnTo(card: number) {
    if (card !== this.front) this.glide({ from: this.front, to: this.front + Math.sign(card - this.front), card });
  }

  /** To the next card, or from the last one to the first. */
  turnOn() {
    this.glide({ from: this.front, to: this.front + 1, card: this.wrap(this.front + 1) });
  }

  private letGo(distance: number, step: number) {
    this.onSwipe(false);
    const from = this.front - this.within(distance / this.width);
    // A flick back only takes back what was turned.
    const to = step * distance > 0 ? this.front : this.front + step;
    this.glide({ from, to, card: this.wrap(to) });
  }

  /** A finger turns to the next card at most. */
  private within(turned: number) {
    return Math.min(Math.max(turned, -1), 1);
  }

  private place(position: number) {
    this.motions.forEach((motion, index) => motion.moveTo({ translateX: this.offset(index, position) * this.width }));
  }

  /** Brings the card to the place `to`, together with what is in view. The others wait outside. */
  private glide({ from, to, card }: { from: number; to: number; card: number }) {
    this.motions.forEach((motion, index) => {
      const offset = this.offset(index, from);
      const start = index === card ? to - from : Math.abs(offset) < 1 ? offset : 2;
      motion.moveTo({ translateX: start * this.width });
      void motion.glideTo({ translateX: (start + from - to) * this.width }, GLIDE_MS);
    });
    this.front = card;
    this.onShow(card);
  }

  /** How many cards to the right it lies, or less than one to the left. */
  private offset(index: number, position: number) {
    const toTheRight = this.wrap(index - position);
    return toTheRight > this.motions.length - 1 ? toTheRight - this.motions.length : toTheRight;
  }

  private wrap(position: number) {
    const cards = this.motions.length;
    return ((position % cards) + cards) % cards;
  }
}
