import { Motion } from '../../../platform/views/Motion';
import { swipeSideways } from './swipeSideways';

const GLIDE_MS = 150;
/** How far beyond its buttons a row follows the finger. */
const LEEWAY = 20;

export type RowEnd = 'left' | 'right';

/** The finger on a row that has buttons under its ends. */
export class RowSwipe {
  /** One row at a time. */
  private static opened: RowSwipe | null = null;

  static closeOpened() {
    RowSwipe.opened?.close();
    RowSwipe.opened = null;
  }

  readonly motion = new Motion({});
  /** Letting go after a swipe is no press. */
  hasMoved = false;
  /** Of the buttons. */
  private readonly widths = { left: 0, right: 0 };
  /** How far to the right the row rests. */
  private offset = 0;

  readonly handlers = {
    ...swipeSideways({
      onStart: () => void (this.hasMoved = true),
      onMove: (distance) => this.motion.moveTo({ translateX: this.place(distance) }),
      onLetGo: (reach) => this.settle(this.place(reach)),
    }),
    onStartShouldSetResponderCapture: () => (this.hasMoved = false),
  };

  get isOpen() {
    return this.offset !== 0;
  }

  setWidth(end: RowEnd, width: number) {
    this.widths[end] = width;
    if (!width) this.close();
  }

  open(end: RowEnd) {
    if (RowSwipe.opened !== this) RowSwipe.closeOpened();
    RowSwipe.opened = this;
    this.glideTo(end === 'left' ? this.widths.left : -this.widths.right);
  }

  close() {
    this.glideTo(0);
  }

  private settle(place: number) {
    if (place > this.widths.left / 2) this.open('left');
    else if (place < -this.widths.right / 2) this.open('right');
    else this.close();
  }

  private glideTo(offset: number) {
    this.offset = offset;
    void this.motion.glideTo({ translateX: offset }, GLIDE_MS);
  }

  private place(distance: number) {
    const { left, right } = this.widths;
    return Math.max(right && -right - LEEWAY, Math.min(left && left + LEEWAY, this.offset + distance));
  }
}
