import { dragUpAndDown } from '../../../common/components/gestures/dragUpAndDown';
import { Motion } from '../../../platform/views/Motion';

const GLIDE_MS = 300;
/** Dragged further than this, it goes on by itself. */
const MIN_DRAG = 32;

/** Moves a sheet that rests at its full height, or lowered by `drop`. */
export class SheetMotion {
  readonly motion: Motion;
  /** Called when it has come up to its full height, and when it begins to leave it. */
  onOpenChange?: (isOpen: boolean) => void;
  private from = 0;

  readonly handlers = dragUpAndDown({
    start: () => (this.from = this.motion.translateY),
    onMove: (place) => {
      this.motion.moveTo({ translateY: Math.min(Math.max(place, 0), this.drop) });
      if (place > 0) this.setOpen(false);
    },
    onLetGo: () => {
      const way = this.motion.translateY - this.from;
      this.glide(Math.abs(way) > MIN_DRAG ? way > 0 : this.from > this.drop / 2);
    },
  });

  constructor(
    readonly drop: number,
    private isOpen = true,
  ) {
    this.motion = new Motion({ translateY: isOpen ? 0 : drop });
  }

  glide(isLowered: boolean) {
    if (isLowered) this.setOpen(false);
    void this.motion.glideTo({ translateY: isLowered ? this.drop : 0 }, GLIDE_MS).then(() => {
      // A finger can have caught it on its way.
      if (!isLowered && Math.round(this.motion.translateY) === 0) this.setOpen(true);
    });
  }

  private setOpen(isOpen: boolean) {
    if (isOpen === this.isOpen) return;
    this.isOpen = isOpen;
    this.onOpenChange?.(isOpen);
  }
}
