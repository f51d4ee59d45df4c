import { PanResponder } from 'react-native';

import { Motion } from '../../../../platform/views/Motion';

const GLIDE_MS = 300;
const SWIPE_START = 6;
/** A flick counts for as far as it would go in this time. */
const FLICK_MS = 180;
/** Beyond the ends the pages follow less. */
const RESISTANCE = 0.3;

/** Moves a row of pages with the finger. */
export class PageMotion {
  readonly track = new Motion({ translateX: 0 });
  private place = 0;

  readonly handlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > SWIPE_START && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (_, { dx }) => this.track.moveTo({ translateX: -this.follow(dx) * this.width }),
    onPanResponderRelease: (_, { dx, vx }) => this.turn(-Math.sign(Math.round((dx + vx * FLICK_MS) / this.width))),
    onPanResponderTerminate: () => this.turn(0),
  }).panHandlers;

  constructor(
    private readonly width: number,
    /** `Infinity` for a row without ends, on both sides. */
    private readonly last: number,
    private readonly onTurn: (place: number) => void,
  ) {}

  turn(step: number) {
    this.place = this.within(this.place + step);
    this.onTurn(this.place);
    void this.track.glideTo({ translateX: -this.place * this.width }, GLIDE_MS);
  }

  within(place: number) {
    return this.last === Infinity ? place : Math.min(Math.max(place, 0), this.last);
  }

  private follow(dx: number) {
    const place = this.place - dx / this.width;
    const within = this.within(place);
    return within + (place - within) * RESISTANCE;
  }
}
