import { PanResponder } from 'react-native';

import { Motion, type Place } from '../../../../../platform/views/Motion';
import { cardPlace } from './cardPlace';

const GLIDE_MS = 300;
const SWIPE_START = 6;
/** A flick counts for as far as it would go in this time. */
const FLICK_MS = 180;
/** At both ends the cards follow less. */
const RESISTANCE = 0.3;

/** Lets a finger leaf through a stack of cards. */
export class StackMotion {
  readonly handlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > SWIPE_START && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => this.onSwipe(true),
    onPanResponderMove: (_, { dx }) => this.place(this.follow(dx), (motion, place) => motion.moveTo(place)),
    onPanResponderRelease: (_, { dx, vx }) => this.letGo(-Math.sign(Math.round((dx + vx * FLICK_MS) / this.width))),
    onPanResponderTerminate: () => this.letGo(0),
  }).panHandlers;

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

  private follow(dx: number) {
    const position = this.front - dx / this.width;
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
