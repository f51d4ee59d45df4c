import { swipeSideways, turnAfter } from '../../../../../common/components/gestures/swipeSideways';
import { Motion, type Place } from '../../../../../platform/views/Motion';
import { cardPlace } from './cardPlace';

const GLIDE_MS = 300;
/** At both ends the cards follow less. */
const RESISTANCE = 0.3;

/** Lets a finger leaf through a stack of cards. */
export class StackMotion {
  readonly handlers = swipeSideways({
    onStart: () => this.onSwipe(true),
    onMove: (distance) => this.place(this.follow(distance), (motion, place) => motion.moveTo(place)),
    onLetGo: (reach) => this.letGo(turnAfter(reach, this.width)),
  });

  private cards: readonly string[] = [];
  private readonly motions = new Map<string, Motion>();
  private front = 0;

  constructor(
    private readonly width: number,
    private readonly onSwipe: (isSwiping: boolean) => void,
  ) {}

  /** A card that joins the others comes in from the side. */
  motionOf(card: string, index: number) {
    const motion = this.motions.get(card) ?? new Motion(cardPlace(this.cards.length ? -1 : index, this.width));
    this.motions.set(card, motion);
    return motion;
  }

  /** A new first card comes to the front. */
  show(cards: readonly string[]) {
    if (cards[0] !== this.cards[0]) this.front = 0;
    this.cards = cards;
    this.settle(this.front);
  }

  private follow(distance: number) {
    const position = this.front - distance / this.width;
    const within = this.within(position);
    return within + (position - within) * RESISTANCE;
  }

  private letGo(step: number) {
    this.onSwipe(false);
    this.settle(this.front + step);
  }

  private settle(front: number) {
    this.front = this.within(front);
    this.place(this.front, (motion, place) => void motion.glideTo(place, GLIDE_MS));
  }

  private within(position: number) {
    return Math.min(Math.max(position, 0), this.cards.length - 1);
  }

  private place(front: number, move: (motion: Motion, place: Partial<Place>) => void) {
    this.cards.forEach((card, index) => move(this.motionOf(card, index), cardPlace(index - front, this.width)));
  }
}
