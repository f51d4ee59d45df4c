import { soonOrNever, type Coordinates, type Position } from './position';

/** Where a phone of ours is. It can be taken elsewhere, lose its way, and keep people waiting. */
export class SimulatedPosition implements Position {
  /** "silent" never answers until it knows again; "lost" says that it does not know. */
  state: 'known' | 'silent' | 'lost' = 'known';
  private place: Coordinates = { latitude: 39.9, longitude: 116.3 };
  private readonly followers = new Set<(position: Coordinates) => void>();
  private waiting: ((position: Coordinates) => void)[] = [];

  get coordinates() {
    return this.place;
  }

  current() {
    return soonOrNever(this.answer());
  }

  follow(onChange: (position: Coordinates) => void) {
    this.followers.add(onChange);
    if (this.state === 'known') queueMicrotask(() => this.followers.has(onChange) && onChange(this.place));
    return () => void this.followers.delete(onChange);
  }

  /** Takes the phone somewhere, where it finds its way again. */
  move(place: Coordinates = this.place) {
    this.place = place;
    this.state = 'known';
    this.waiting.splice(0).forEach((tell) => tell(place));
    this.followers.forEach((tell) => tell(place));
  }

  private async answer() {
    if (this.state === 'lost') throw new Error('The phone does not know where it is');
    if (this.state === 'known') return this.place;
    return new Promise<Coordinates>((resolve) => this.waiting.push(resolve));
  }
}
