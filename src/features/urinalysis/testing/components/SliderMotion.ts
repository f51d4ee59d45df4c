import { dragUpAndDown } from '../../../../common/components/gestures/dragUpAndDown';
import { Motion } from '../../../../platform/views/Motion';

export const HOLD_MS = 333;
const RETURN_MS = 200;

/** `holding`: it has been pulled all the way, but not for long enough. `toStart`: let go now, and it starts. */
export type SliderState = 'sliding' | 'holding' | 'toStart';

interface SliderWishes {
  /** How far it can be pulled down. */
  travel: number;
  onState: (state: SliderState) => void;
  /** The slider stays down until this has settled. */
  onStart: () => Promise<unknown>;
  /** It was touched, but that starts nothing. */
  onInVain: () => void;
}

/** A slider that starts something when it is pulled all the way down, held there, and let go. */
export class SliderMotion {
  isDisabled = false;
  readonly place = new Motion({ translateY: 0 });
  /** What stands below fades as the slider comes down. */
  readonly below = new Motion({ opacity: 1 });
  readonly handlers = dragUpAndDown({
    canBegin: () => !this.isDisabled && !this.isBusy,
    start: () => 0,
    onMove: (offset) => this.follow(offset),
    onLetGo: () => void this.letGo(),
    onInterrupt: () => void this.springBack(),
  });

  /** For those who cannot pull: a key, or what a screen reader offers. */
  readonly startAtOnce = () => {
    if (this.isDisabled || this.isBusy) return;
    this.follow(this.wishes.travel);
    this.enter('toStart');
    void this.letGo();
  };

  private state: SliderState = 'sliding';
  private offset = 0;
  private isBusy = false;
  private holding?: ReturnType<typeof setTimeout>;

  constructor(private readonly wishes: SliderWishes) {}

  async springBack() {
    this.enter('sliding');
    if (!this.offset) return;
    this.offset = 0;
    this.isBusy = true;
    void this.below.glideTo({ opacity: 1 }, RETURN_MS, 'inOut');
    await this.place.glideTo({ translateY: 0 }, RETURN_MS, 'inOut');
    this.isBusy = false;
  }

  private follow(offset: number) {
    if (this.isDisabled || this.isBusy) return;
    const { travel } = this.wishes;
    this.offset = Math.max(0, Math.min(offset, travel));
    this.place.moveTo({ translateY: this.offset });
    this.below.moveTo({ opacity: 1 - this.offset / travel });
    if (this.offset < travel) this.enter('sliding');
    else if (this.state === 'sliding') this.enter('holding');
  }

  private async letGo() {
    const isStart = this.state === 'toStart';
    this.enter('sliding');
    if (isStart) {
      this.isBusy = true;
      await this.wishes.onStart();
    } else {
      this.wishes.onInVain();
    }
    await this.springBack();
  }

  private enter(state: SliderState) {
    if (state === this.state) return;
    this.state = state;
    clearTimeout(this.holding);
    if (state === 'holding') this.holding = setTimeout(() => this.enter('toStart'), HOLD_MS);
    this.wishes.onState(state);
  }
}
