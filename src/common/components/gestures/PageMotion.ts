import { Motion } from '../../../platform/views/Motion';
import { swipeSideways } from './swipeSideways';

const GLIDE_MS = 300;
/** Beyond the ends the pages follow less. */
const RESISTANCE = 0.3;

/** Moves a row of pages with the finger. */
export class PageMotion {
  readonly track = new Motion({ translateX: 0 });
  private place = 0;

  readonly handlers = swipeSideways({
    canBegin: () => this.canTurn(),
    onMove: (distance) => this.track.moveTo({ translateX: -this.follow(distance) * this.width }),
    onLetGo: (reach) => this.turn(Math.abs(reach) < this.leastSwipe ? 0 : -Math.sign(reach)),
  });

  constructor(
    private readonly width: number,
    private readonly last: number,
    private readonly onTurn: (place: number) => void,
    private readonly canTurn = () => true,
    private readonly leastSwipe = width / 2,
  ) {}

  turnTo(place: number) {
    if (place !== this.place) this.turn(place - this.place);
  }

  private turn(step: number) {
    this.place = this.within(this.place + step);
    this.onTurn(this.place);
    void this.track.glideTo({ translateX: -this.place * this.width }, GLIDE_MS);
  }

  private within(place: number) {
    return Math.min(Math.max(place, 0), this.last);
  }

  private follow(distance: number) {
    const place = this.place - distance / this.width;
    const within = this.within(place);
    return within + (place - within) * RESISTANCE;
  }
}
