import { Motion } from '../../../platform/views/Motion';
import { Rotation } from '../../../platform/views/Rotation';
import { FRONT_X, WINDOW_WIDTH } from '../sizes';
import { RINGS_ANIMATED_VALUES, type RingsLook } from './ringLooks';

const MOVE_MS = 1000;
const TIPS_MS = 200;
const BELOW = 20;

const CLOSED = { scale: 0.98, opacity: 0 };
const OPEN = { scale: 1, opacity: 1 };

/** Milliseconds for a turn: while the ring is in front, and otherwise. */
interface Pace {
  slow: number;
  fast: number;
}

export class RingMotion {
  readonly layer = new Motion({ scale: 1, opacity: 1 });
  readonly drawing: Motion;
  readonly names = new Motion({ opacity: 0 });
  /** What stands for the names while they are hidden. */
  readonly dots = new Motion({ opacity: 1 });

  constructor(
    readonly rotation = new Rotation(),
    private readonly pace?: Pace,
    brightness = 1,
  ) {
    this.drawing = new Motion({ opacity: brightness });
  }

  turn(isInFront: boolean, homeIn?: number) {
    if (this.pace) this.rotation.turn(isInFront ? this.pace.slow : this.pace.fast, homeIn);
  }

  nameItems(isInFront: boolean, { millis, delay }: RingsLook['names']) {
    void this.names.glideTo({ opacity: isInFront ? 1 : 0 }, millis, 'settle', delay);
    void this.dots.glideTo({ opacity: isInFront ? 0 : 1 }, millis, 'settle', delay);
  }
}

/** Moves the rings, natively: between two touches the script has nothing to do. */
export class RingsMotion {
  readonly place = new Motion({});
  readonly zoom = new Motion({ scale: 1 });
  readonly tips = new Motion({ opacity: 1 });
  /** What opens around the risks while they are in front. */
  readonly bloom = new Motion(CLOSED);
  readonly rings = [
    new RingMotion(),
    new RingMotion(new Rotation(), { fast: 14_000, slow: 140_000 }, 0.6),
    new RingMotion(),
    new RingMotion(new Rotation('counterclockwise'), { fast: 16_000, slow: 150_000 }),
    new RingMotion(new Rotation(), { fast: 60_000, slow: 160_000 }),
  ] as const;
  private typeIndex = 0;

  /** Each time, the rings go back to where they began to turn: so there are always surroundings in view. */
  show(typeIndex: number) {
    this.typeIndex = typeIndex;
    const look = RINGS_ANIMATED_VALUES[typeIndex]!;
    const place = typeIndex ? { translateX: FRONT_X - WINDOW_WIDTH / 2, translateY: BELOW } : { translateX: 0, translateY: 0 };
    void this.place.glideTo(place, MOVE_MS, 'settle');
    void this.zoom.glideTo({ scale: look.canvasScale }, look.millis, 'settle');
    void this.tips.glideTo({ opacity: typeIndex ? 0 : 1 }, TIPS_MS, 'settle');
    void this.bloom.glideTo(typeIndex === 5 ? OPEN : CLOSED, look.millis, 'inOut');
    this.rings.forEach((ring, index) => {
      const [isInFront, brightness] = [ring === this.inFront, look.drawing[index]];
      void ring.layer.glideTo({ opacity: look.opacity[index], scale: look.scale[index] }, look.millis, 'settle');
      if (brightness !== undefined) void ring.drawing.glideTo({ opacity: brightness }, look.millis, 'settle');
      ring.nameItems(isInFront, look.names);
      ring.turn(isInFront, MOVE_MS);
    });
  }

  /** The ring that a finger can turn. */
  get inFront() {
    return this.typeIndex ? this.rings[this.typeIndex - 1] : undefined;
  }

  turnOn() {
    for (const ring of this.rings) ring.turn(ring === this.inFront);
  }

  rest() {
    for (const { rotation } of this.rings) rotation.hold();
  }
}
