import { PanResponder, type GestureResponderEvent, type PanResponderGestureState } from 'react-native';

import { FIFTH_RING_SIZE, FIRST_RING_SIZE, FOURTH_RING_SIZE, SECOND_RING_SIZE, WINDOW_WIDTH } from '../sizes';
import type { SpectrumChoice } from '../SpectrumChoice';
import type { RingsMotion } from './RingsMotion';

/** A touch that began on a name counts for the rings once it has moved so far. */
const SLOP = 5;
const SWIPE = WINDOW_WIDTH * 0.1;
const SWIPE_HEIGHT = 80;
const DRAG = 20;
/** Beyond it, a drag turns a ring no further. */
const LONGEST_DRAG = 540;
/** How far beside a ring a tap still means it. */
const BAND = 10;

const bands = [
  { typeIndex: 2, size: SECOND_RING_SIZE },
  { typeIndex: 4, size: FOURTH_RING_SIZE },
  { typeIndex: 5, size: FIFTH_RING_SIZE },
];

interface Wishes {
  choice: SpectrumChoice;
  motion: RingsMotion;
  openDna: () => void;
}

/** By how many degrees a ring turns that a finger drags up or down. */
export function degreesOfDrag(dy: number) {
  const drag = Math.max(-LONGEST_DRAG, Math.min(dy, LONGEST_DRAG));
  return 270 * Math.asin(drag / LONGEST_DRAG);
}

/** Swipes from ring to ring, turns the one in front, and finds out which is tapped. */
export class RingGestures {
  readonly handlers = PanResponder.create({
    onStartShouldSetPanResponderCapture: () => (this.hasMoved = false),
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) > SLOP,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => this.wishes.motion.inFront?.rotation.hold(),
    onPanResponderMove: (_, move) => this.drag(move),
    onPanResponderRelease: (touch, move) => this.letGo(touch, move),
    onPanResponderTerminate: () => this.wishes.motion.turnOn(),
  }).panHandlers;
  /** Where the rings have their centre on the overview, in the view that is touched. */
  centre = { x: 0, y: 0 };
  /** A mouse that has dragged a name, and lets go over it, would otherwise press it. */
  hasMoved = false;
  private isDrag = false;

  constructor(private readonly wishes: Wishes) {}

  private drag({ dx, dy }: PanResponderGestureState) {
    const { inFront } = this.wishes.motion;
    this.hasMoved ||= Math.max(Math.abs(dx), Math.abs(dy)) >= DRAG;
    if (!inFront || Math.abs(dx) >= SWIPE || Math.abs(dy) < DRAG) return;
    this.isDrag = true;
    inFront.rotation.turnBy(degreesOfDrag(dy));
  }

  private letGo({ nativeEvent: { locationX, locationY } }: GestureResponderEvent, { dx, dy }: PanResponderGestureState) {
    const { choice, motion } = this.wishes;
    const { position, typeIndex } = choice;
    if (Math.abs(dx) > SWIPE && Math.abs(dy) < SWIPE_HEIGHT) choice.selectPosition(position - Math.sign(dx));
    else {
      if (!typeIndex && !this.isDrag) this.tap(Math.hypot(locationX - this.centre.x, locationY - this.centre.y));
      this.isDrag = false;
    }
    if (choice.typeIndex === typeIndex) motion.turnOn();
  }

  private tap(distance: number) {
    if (distance <= FIRST_RING_SIZE / 2) return this.wishes.openDna();
    const band = bands.find(({ size }) => Math.abs(distance - size / 2) <= BAND);
    if (band) this.wishes.choice.select(band.typeIndex);
  }
}
